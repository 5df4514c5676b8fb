/*
 * Declares a flying pet that aims a launcher before it fires a shell. Finding an enemy and aiming
 * are routines that run over time, while working out the angle and firing are plain calls. The
 * first rotation of the launcher and two tweens are kept as fields, so they last from one shot to
 * the next.
 */
#pragma once
#include "game/abilities/boosters/pets/PetFlyWeaponGeneric.h"
#include "game/combat/damage/IHasProjectileInitializators.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/ProjectileSettings.h"
#include "game/core/sound/SoundName.h"
#include "runtime/time/Tween.h"

// It carries a small cannon, and works out the arc to its target.
class PetWarrior : public PetFlyWeaponGeneric, public IHasProjectileInitializators {
 public:
  Ref<Transform> projectilePosition;  // it fires along this x axis
  Ref<SceneObject> launcher;
  // Two entries are expected, the lower bound at index 0 and the upper at index 1.
  std::vector<float> shootingVelocity{325, 425};  // the impulse: from, to
  bool needInvertAngles = true;
  Logic::Weapon::UniversalWeapon::ProjectileSettings projectileSettings;
  SoundName soundEffectName{"CannonShoot"};
  EffectManager::EffectsType effectShootType = EffectManager::EffectsType::CannonShoot;
  FIELDS(PetWarrior, PetFlyWeaponGeneric, projectilePosition, launcher, shootingVelocity, needInvertAngles,
         projectileSettings, soundEffectName, effectShootType)

  void InitializeWeapon(PetWeaponController& holder) override;
  void OnDisabled() override;
  std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() override {
    return PetWeaponGeneric::ProjectileInitializators();
  }

 protected:
  void OnWeaponRecharged() override;

 private:
  Routine FindEnemyAndShooting();
  // A routine can outlive the statement that started it, so the shell comes as a Ref held by value
  // and not as a plain reference.
  Routine Aim(Ref<Logic::Projectile::BaseProjectile> shell);
  float BarrelAngleFor(const Logic::Projectile::BaseProjectile& shell) const;
  void Fire(Logic::Projectile::BaseProjectile& shell);
  void LowerBarrel();

  ProjectileType shootingProjectileType{};
  Vector3 initialLauncherRotation;
  Tween aiming, defaultRotator;
  float shootingForce = 0;
};
