/*
 * Holds the share by which cooldowns shrink, and keeps one entry in the skills manager from
 * creation to destruction.
 */
#pragma once
#include "game/abilities/armour/ArmourModuleBase.h"

// While it exists, the player's skills recharge faster.
class ThothArmourModule : public ArmourModuleBase {
  FIELDS(ThothArmourModule, ArmourModuleBase)

 public:
  float SkillsCooldownReducer() const { return skillsCooldownReducer; }
  void SetSkillsCooldownReducer(float share);

  void OnCreated() override { WriteMultiplier(); }
  void OnDestroyed() override;

 private:
  void WriteMultiplier() const;

  // Zero gives a multiplier of 1, which changes nothing.
  float skillsCooldownReducer = 0;
};
