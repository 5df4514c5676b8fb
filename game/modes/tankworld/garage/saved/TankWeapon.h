#pragma once
#include <array>

#include "game/modes/tankworld/garage/actions/TankWeaponShopActions.h"
#include "game/modes/tankworld/garage/saved/EquippedProjectile.h"
#include "game/modes/tankworld/garage/saved/GarageItem.h"

namespace Logic::Global::GameMode::TankMode {
// A main weapon in the garage, with its two slots for projectiles.
class TankWeapon : public GarageItem {
 public:
  TankWeapon(const std::string& prefix, int weaponUid, int maxUpgrade);

  std::array<EquippedProjectile, 2>& EquippedProjectiles() { return equippedProjectiles; }
  // Into the first empty slot. False when there is none, the projectile is in one already, or the weapon can't shoot
  // it.
  bool TryEquipProjectile(ProjectileType projectile, bool needSound);
  TankWeaponShopActions ShopActions() { return TankWeaponShopActions(*this); }

 private:
  std::string SlotPrefix() const;

  std::array<EquippedProjectile, 2> equippedProjectiles;
};
}  // namespace Logic::Global::GameMode::TankMode
