#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponCannon;
}

namespace Logic::Weapon {

// Grinds its way forward behind turning blades, and halts for each shot of its main gun.
class EnemyGroundMillVagen : public GroundWeaponGeneric {
 public:
  Ref<UniversalWeapon::UniversalWeaponCannon> mainWeapon;
  PlaySoundSettings damageSfx, moveStepSfx;
  float damageFxSpamTreshold = 0.5f;  // seconds between two sounds of damage
  FIELDS(EnemyGroundMillVagen, GroundWeaponGeneric, mainWeapon, damageSfx, moveStepSfx, damageFxSpamTreshold)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;

 private:
  void OnMainWeaponReadyToShoot();
  void OnDamaged(Collider& collider, float damage);
  void OnObjectDetected(SceneObject& blade, Collider& collider);

  SpamTresholdCoroutineHolder tresholder;
};

}  // namespace Logic::Weapon
