#pragma once
#include "runtime/object/Component.h"

namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponBase;
}

// Gives the weapons of its unit the recharge times that the level wants, once.
class TankModeWeaponSettingsOverrider : public Component {
  FIELDS(TankModeWeaponSettingsOverrider, Component)

 public:
  bool IsBoss() const;
  void SetAllWeaponsRechargeTimeMultiplier(float minMul, float maxMul);

  void OnStart() override;

 private:
  void TakeTimesOfBossTable();

  std::vector<Ref<Logic::Weapon::UniversalWeapon::UniversalWeaponBase>> rechargableWeapons;
};
