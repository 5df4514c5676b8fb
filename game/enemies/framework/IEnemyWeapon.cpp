/*
 * Looks up an enemy's health factor by name and upgrade; an unnamed unit or a factor not above
 * zero yields 1.
 */
#include "game/enemies/framework/IEnemyWeapon.h"

#include "game/data/inventory/WeaponDataLoader.h"

float IEnemyWeapon::GetWeaponHealthMultiplier() const {
  if (CatapultName().empty()) return 1;
  float multiplier = WeaponDataLoader::instance->GetEnemyHPMultiplier(CatapultName(), CatapultUpgrade());
  return multiplier > 0 ? multiplier : 1;
}
