#pragma once
#include "runtime/object/Component.h"

// Turns an object of tank mode about for a right-handed player.
class TankModeFlipObject : public Component {
 public:
  bool isNeedRotation = true;  // at night too
  bool checkFlipOnEnable = false;
  FIELDS(TankModeFlipObject, Component, isNeedRotation, checkFlipOnEnable)

  bool IsFlipped() const { return isFlipped; }

  void OnCreated() override { CheckFlip(); }
  void OnEnabled() override;

 private:
  void CheckFlip();

  bool isFlipped = false;
};
