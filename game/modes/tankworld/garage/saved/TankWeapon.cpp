/*
 * Gives a main weapon two projectile slots, named after its uid, and fills an empty one when the
 * weapon's data allows the projectile.
 */
#include "game/modes/tankworld/garage/saved/TankWeapon.h"

#include "game/core/sound/SoundsManager.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/text/Format.h"

namespace Logic::Global::GameMode::TankMode {
// The slots are built after the base because SlotPrefix reads uid. For uid 7 both get
// "TankWeapon_7_EquippedProjectile", and the index 0 or 1 tells them apart.
TankWeapon::TankWeapon(const std::string& prefix, int weaponUid, int maxUpgrade)
    : GarageItem(prefix, weaponUid, "_Upgrade", maxUpgrade),
      equippedProjectiles{{{SlotPrefix(), 0}, {SlotPrefix(), 1}}} {}

std::string TankWeapon::SlotPrefix() const { return FormatFixed("TankWeapon_{0}_EquippedProjectile", uid); }

bool TankWeapon::TryEquipProjectile(ProjectileType projectile, bool needSound) {
  // One search answers two questions: nullopt finds the first empty slot, a projectile finds the
  // slot that holds it.
  auto slotWith = [this](EquippedProjectile::Slot content) {
    return std::ranges::find(equippedProjectiles, content, &EquippedProjectile::Projectile);
  };
  auto empty = slotWith(std::nullopt);
  if (slotWith(projectile) != equippedProjectiles.end() || empty == equippedProjectiles.end()) return false;
  if (FirstIndexOf(TankModeManager::WeaponsDataContainer()[uid]->availableProjectilesToShoot, projectile) < 0)
    return false;
  empty->SetProjectile(projectile);
  if (needSound) SoundsManager::PlaySound("ProjectileEquip");
  return true;
}
}  // namespace Logic::Global::GameMode::TankMode
