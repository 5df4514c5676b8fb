#pragma once
#include "game/abilities/boosters/defences/GroundDefenceBase.h"

// A spinning blade that grinds hard until it has dealt its budget of damage, and then has to spin up again.
class GroundDefenceSaw : public Logic::Defence::GroundDefenceBase {
 public:
  static constexpr const char* ActiveSaw = "ActivSaw";
  static constexpr const char* DisabledSaw = "None";

  Ref<SceneObject> childPartForSaw;  // goes with the first part when that is carried off
  float activeSawTickDamage = 50;
  float activeSawAccumulateHP = 500;
  float rechargeTime = 3;
  FIELDS(GroundDefenceSaw, GroundDefenceBase, childPartForSaw, activeSawTickDamage, activeSawAccumulateHP, rechargeTime)

  void SpawnDefence(int index) override;
  void Restore() override;
  void CausedDamage(float damage) override;
  void StopWorking() override;
  void DefenceFrozen() override;
  void DefenceUnfrozen() override;

 protected:
  void OnCacheValues() override;

 private:
  void SpinUp();
  Routine SpinDown();

  float currentActiveSawAccumulateHP = 0;
  bool isFrozen = false;
  RoutineHandle spinningDown;
};
