#pragma once
#include <set>

#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/controls/BoundCall.h"

// Hands what a finger does on its element to operations that content names. One that takes over from another on the
// same pedal keeps it down.
class PointerUpDownListener : public Component, public IPressable, public IClickable {
 public:
  std::vector<BoundCall> pointerUp, pointerDows, pointerClick;
  FIELDS(PointerUpDownListener, Component, pointerUp, pointerDows, pointerClick)

  void OnPress(const Finger& finger) override {
    fingers.insert(finger.number);
    BoundCall::CallAll(pointerDows, *this);
  }
  void OnRelease(const Finger& finger) override {
    fingers.erase(finger.number);
    if (fingers.empty()) BoundCall::CallAll(pointerUp, *this);
  }
  void OnClick(const Finger&) override { BoundCall::CallAll(pointerClick, *this); }
  void OnDisabled() override { fingers.clear(); }

 private:
  std::set<int> fingers;
};
