#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"

class ParticleSystem;

namespace Logic::Weapon {

// A quick-firing gun that scatters its empty cases, while its crew shakes with the salvo.
class EnemyFlak : public SimpleWeaponGeneric {
 public:
  Ref<ParticleSystem> bulletShell;
  Ref<WeaponPart> mainPart;
  FIELDS(EnemyFlak, SimpleWeaponGeneric, bulletShell, mainPart)

  void SpawnWeapon() override;
  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override;
  void OnWeaponRechargeStarted(UniversalWeaponBase&, float, bool) override { SetCrewAttacking(false); }

 private:
  void SetCrewAttacking(bool isAttack);
};

}  // namespace Logic::Weapon
