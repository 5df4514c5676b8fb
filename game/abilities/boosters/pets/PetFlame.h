/*
 * Declares a ground pet that shoots from a routine. The end of a recharge starts
 * FindEnemyAndShooting, and aiming and spraying are routines of their own beside it. The state of
 * a shot sits in fields, so that the routines and the hooks for freezing and thawing can share it.
 */
#pragma once
#include "game/abilities/boosters/pets/PetGroundWeaponGeneric.h"
#include "game/combat/damage/IHasProjectileInitializators.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/time/Tween.h"

// It turns its head to an enemy and breathes fire.
class PetFlame : public PetGroundWeaponGeneric, public IHasProjectileInitializators {
 public:
  std::string shotSoundName = "Pet_Flamethrower_Shot";
  float shotSoundVolume = 1;
  float shootDuration = 1;
  Ref<Transform> projectilePosition;
  Ref<SceneObject> launcher;
  // The defaults cover indexes 0 to 4, from 1.5 to 1.9.
  std::vector<float> damagePerPhysicsFrame{1.5f, 1.6f, 1.7f, 1.8f, 1.9f};  // by upgrade
  FIELDS(PetFlame, PetGroundWeaponGeneric, shotSoundName, shotSoundVolume, shootDuration, projectilePosition, launcher,
         damagePerPhysicsFrame)

  void InitializeWeapon(PetWeaponController& holder) override;
  void OnDisabled() override;
  // The base is named on purpose: a plain call would find this override again and never return.
  std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() override {
    return PetWeaponGeneric::ProjectileInitializators();
  }

 protected:
  void OnWeaponRecharged() override { StartRoutine(FindEnemyAndShooting()); }
  void OnPetFrozen(float duration) override;
  void OnPetUnfrozen() override;

 private:
  Routine FindEnemyAndShooting();
  Routine Aim();
  Routine Spray();
  void Ignite();
  void Extinguish();
  void EndShot();

  ProjectileType shootingProjectileType{};
  Ref<Logic::Projectile::BaseProjectile> fireStreamProjectile;
  Vector2 direction;
  Tween turning;
  bool isShootingProcess = false, thawsAfterShot = false;
};
