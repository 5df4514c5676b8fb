#pragma once
#include "runtime/object/SceneObject.h"

// Turns its object round in the right-hand layout.
class FlipObject : public Component {
 public:
  bool isNeedRotation = true;  // also at night
  bool checkFlipOnEnable = false;
  FIELDS(FlipObject, Component, isNeedRotation, checkFlipOnEnable)

  bool IsFlipped() const { return isFlipped; }

  void OnCreated() override { CheckFlip(); }
  void OnEnabled() override {
    if (checkFlipOnEnable) CheckFlip();
  }

 private:
  void CheckFlip();

  bool isFlipped = false;
};
