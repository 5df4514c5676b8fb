#pragma once
#include "runtime/object/Component.h"

// Breaks its part when that tips over or, if asked, falls.
class CheckAngle : public Component {
 public:
  bool isCheckPosition = false;
  float angleValueToDeath = 0.3f;  // the sine of half the angle: 0.3 is about 35 degrees
  float posValueToDeath = 5;
  float patience = 0;  // so many seconds it may have tipped over before it breaks
  FIELDS(CheckAngle, Component, isCheckPosition, angleValueToDeath, posValueToDeath, patience)

  void OnEnabled() override;
  void OnFrame() override;

 private:
  float Roll() const;

  float defaultRotation = 0, defaultPositionY = 0, secondsTipped = 0;
};
