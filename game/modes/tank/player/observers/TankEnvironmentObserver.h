#pragma once
#include "runtime/object/Component.h"

class Hashtable;

// Tells the level which of its marks the tank has reached.
class TankEnvironmentObserver : public Component {
 public:
  FIELDS(TankEnvironmentObserver, Component)

  void OnEnabled() override;
  void OnDisabled() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  bool IsBossAhead() const;
  void OnGameEnded(bool) { isGameEnded = true; }
  void OnLevelContinued() { isGameEnded = false; }
  void OnWaveStarted(const Hashtable&) { isGameEnded = isTriggered = false; }
  void OnPlayerSpawned(const Hashtable&) { isTriggered = false; }

  bool isGameEnded = false;
  bool isTriggered = false;  // the approach to the boss has begun
};
