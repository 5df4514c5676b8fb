#pragma once
#include "game/data/progress/DataManager.h"
#include "runtime/input/Screen.h"

class ITouchZoneRestrictor {
 public:
  virtual ~ITouchZoneRestrictor() = default;
  virtual bool IsValid(Vector2 screenPosition) const = 0;
};

// Leaves one half of the screen to the thumb that aims; the other half belongs to the pedals.
class TouchZoneRestrictor : public ITouchZoneRestrictor {
 public:
  bool IsValid(Vector2 screenPosition) const override {
    float middle = static_cast<float>(Screen::width) / 2;
    bool isLeftHanded = Logic::Global::DataManager::instance->IsTankModeLeftHandControl();
    return isLeftHanded ? screenPosition.x < middle : screenPosition.x > middle;
  }
};
