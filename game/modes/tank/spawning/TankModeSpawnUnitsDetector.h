#pragma once
#include "runtime/object/Component.h"

class Hashtable;

// Fires each spawn trigger that the right edge of the view has reached.
class TankModeSpawnUnitsDetector : public Component {
  FIELDS(TankModeSpawnUnitsDetector, Component)

 public:
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnGameStarted(const Hashtable& args);
  Routine TriggerCheckerTick();
};
