#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// Sucks the player's shots in, and lobs them back as one lump.
class EnemyVacuumCleaner : public SimpleWeaponGeneric {
 public:
  Ref<WeaponPart> rearWheel;  // without it the island holds the machine no longer
  FIELDS(EnemyVacuumCleaner, SimpleWeaponGeneric, rearWheel)

  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void OnBubbleStateChanged(bool state) override;
  void OnProjectileShooted(UniversalWeaponBase& weapon, Ref<Projectile::BaseProjectile>, ProjectileType) override;
  void OnProjectilePutInMortar();

 private:
  void SetHeldByIsland(bool held);
};

}  // namespace Logic::Weapon
