#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/input/Screen.h"

// A press becomes a drag after the same way of the finger on every screen, however fine its pixels are.
class EventSystemDragTresholdSetter : public Component {
 public:
  static constexpr float InchToCm = 2.54f;

  float dragTreshold = 0.5f;  // in centimetres
  FIELDS(EventSystemDragTresholdSetter, Component, dragTreshold)

  void OnStart() override { Touchables::dragThreshold = std::trunc(dragTreshold * Screen::dotsPerInch / InchToCm); }
};
