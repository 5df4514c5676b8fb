#pragma once
#include "runtime/object/Component.h"

class Hashtable;

// Knows whether a boss is being fought, and lets that fight begin anew after a continue.
class TankModeContinueGameBossFighting : public Component {
  FIELDS(TankModeContinueGameBossFighting, Component)

 public:
  bool IsBossFighting() const { return isBossFighting; }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnBossTriggered(const Hashtable&) { isBossFighting = true; }
  void OnWaveStarted(const Hashtable&) { isBossFighting = false; }
  void OnEnemyKilled(const Hashtable& args);
  void OnPlayerSpawned(const Hashtable& args);

  bool isBossFighting = false;
};
