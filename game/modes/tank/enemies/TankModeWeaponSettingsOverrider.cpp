/*
 * Collects the weapons below the unit at its start, inactive ones too, and sets their recharge
 * times in one of two ways. A boss takes fixed times from the level's boss table, while another
 * unit has the times of its weapons scaled by the level's complexity.
 */
#include "game/modes/tank/enemies/TankModeWeaponSettingsOverrider.h"

#include "game/core/util/Logger.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/modes/tank/enemies/LevelTuning.h"
#include "runtime/object/Search.h"

bool TankModeWeaponSettingsOverrider::IsBoss() const {
  auto unit = Get<Logic::Weapon::WeaponGeneric>();
  return unit && unit->CheckAbilities(WeaponSpecialAbilities::IsBoss);
}

void TankModeWeaponSettingsOverrider::OnStart() {
  rechargableWeapons = GetAllBelow<Logic::Weapon::UniversalWeapon::UniversalWeaponBase>(Inactive::Include);
  if (IsBoss()) return TakeTimesOfBossTable();
  Vector2 multiplier = LevelTuning::Complexity()->minMaxRechargeTimeMultiplier;
  SetAllWeaponsRechargeTimeMultiplier(multiplier.x, multiplier.y);
}

// Scales the times that are set now, so calls add up: a minimum of 2 with minMul 1.5 becomes 3,
// and after a second call 4.5.
void TankModeWeaponSettingsOverrider::SetAllWeaponsRechargeTimeMultiplier(float minMul, float maxMul) {
  for (const auto& weapon : rechargableWeapons) {
    weapon->SetMinRechargeTime(weapon->MinRechargeTime() * minMul);
    weapon->SetMaxRechargeTime(weapon->MaxRechargeTime() * maxMul);
  }
}

void TankModeWeaponSettingsOverrider::TakeTimesOfBossTable() {
  if (!LevelTuning::BossTable()) return Dev::Logger::LogError("Boss settings not found", object);
  // A weapon without settings in the table keeps its own times.
  for (const auto& weapon : rechargableWeapons)
    if (const WeaponSettings* settings = LevelTuning::OfBossWeapon(weapon->WeaponName())) {
      weapon->SetMinRechargeTime(settings->minMaxRechargeTime.x);
      weapon->SetMaxRechargeTime(settings->minMaxRechargeTime.y);
    }
}
