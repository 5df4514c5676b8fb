#pragma once
#include "runtime/object/Component.h"

// Breaks its part when that tips over or, if asked, falls.
class CheckAngle : public Component {
 public:
  bool isCheckPosition = false;
  float angleValueToDeath = 0.3f;  // the sine of half the angle: 0.3 is about 35 degrees
  float posValueToDeath = 5;
  FIELDS(CheckAngle, Component, isCheckPosition, angleValueToDeath, posValueToDeath)

  void OnEnabled() override;
  void OnFrame() override;

 private:
  float Roll() const;

  float defaultRotation = 0, defaultPositionY = 0;
};
