/*
 * Couples two kinds of module, and controls the collider that holds the machine on its island. A
 * projectile put in the mortar is reported to the vacuum cleaner modules; when such a module
 * shoots, the mortar fires in turn. The hold lasts from spawn until the rear wheel is destroyed.
 */
#include "game/enemies/units/island/EnemyVacuumCleaner.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/enemies/modules/air/UniversalWeaponVacuumCleaner.h"
#include "game/enemies/modules/mortars/UniversalWeaponMortar.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace Logic::Weapon {

using UniversalWeapon::UniversalWeaponVacuumCleaner;

void EnemyVacuumCleaner::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  SetHeldByIsland(true);
}

void EnemyVacuumCleaner::PartDestroyed(bool isCritical) {
  SimpleWeaponGeneric::PartDestroyed(isCritical);
  if (rearWheel->IsDestroyed()) SetHeldByIsland(false);
}

void EnemyVacuumCleaner::SetHeldByIsland(bool held) {
  // The cast to a reference throws std::bad_cast if the controller is of another type.
  dynamic_cast<EnemyWeaponController&>(*WeaponController()).detendCollider->SetEnabled(held);
}

void EnemyVacuumCleaner::OnProjectilePutInMortar() {
  for (const Ref<UniversalWeaponBase>& weapon : listOfWeapons)
    if (auto* cleaner = dynamic_cast<UniversalWeaponVacuumCleaner*>(weapon.Get())) cleaner->OnProjectilePutInMortar();
}

void EnemyVacuumCleaner::OnProjectileShooted(UniversalWeaponBase& weapon, Ref<Projectile::BaseProjectile>,
                                             ProjectileType) {
  // Shots reported by the mortar itself must stop here, or they would set it off again.
  if (!dynamic_cast<UniversalWeaponVacuumCleaner*>(&weapon)) return;
  for (const Ref<UniversalWeaponBase>& other : listOfWeapons)
    if (auto* mortar = dynamic_cast<UniversalWeapon::UniversalWeaponMortar*>(other.Get()))
      return mortar->WeaponShootOutside();
}

void EnemyVacuumCleaner::OnBubbleStateChanged(bool /*state*/) {
  for (const Ref<UniversalWeaponBase>& weapon : listOfWeapons)
    if (auto* cleaner = dynamic_cast<UniversalWeaponVacuumCleaner*>(weapon.Get())) cleaner->DeactivateVacuumCleaner();
}

}  // namespace Logic::Weapon
