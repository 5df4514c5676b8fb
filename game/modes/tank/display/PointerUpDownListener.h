#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/controls/BoundCall.h"

// Hands what a finger does on its element to operations that content names.
class PointerUpDownListener : public Component, public IPressable, public IClickable {
 public:
  std::vector<BoundCall> pointerUp, pointerDows, pointerClick;
  FIELDS(PointerUpDownListener, Component, pointerUp, pointerDows, pointerClick)

  void OnPress(const Finger&) override { BoundCall::CallAll(pointerDows, *this); }
  void OnRelease(const Finger&) override { BoundCall::CallAll(pointerUp, *this); }
  void OnClick(const Finger&) override { BoundCall::CallAll(pointerClick, *this); }
};
