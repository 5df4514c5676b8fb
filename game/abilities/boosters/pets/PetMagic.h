/*
 * Declares a flying pet that shoots a projectile from a routine started when its weapon has
 * recharged. The handle of that routine is kept in a field, so that the other methods can reach a
 * shot that is still under way. What the shot looks and sounds like is set by fields, listed in
 * FIELDS beside those of the base.
 */
#pragma once
#include "game/abilities/boosters/pets/PetFlyWeaponGeneric.h"
#include "game/combat/damage/IHasProjectileInitializators.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/ProjectileSettings.h"
#include "game/core/sound/SoundName.h"

// It conjures a ball that finds its way to a part of an enemy.
class PetMagic : public PetFlyWeaponGeneric, public IHasProjectileInitializators {
 public:
  Ref<Transform> projectilePosition;
  Logic::Weapon::UniversalWeapon::ProjectileSettings projectileSettings;
  SoundName shotSoundName{"Pet_Mage_Shot"};
  float shotSoundVolume = 1;
  EffectManager::EffectsType shotEffect = EffectManager::EffectsType::MagicShot;  // the spell takes as long as this
  FIELDS(PetMagic, PetFlyWeaponGeneric, projectilePosition, projectileSettings, shotSoundName, shotSoundVolume,
         shotEffect)

  void InitializeWeapon(PetWeaponController& holder) override;
  void OnPetDestroyed() override;
  // Callers that know only the interface get the list of the pet base. Without the base's name the
  // call would come back here.
  std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() override {
    return PetWeaponGeneric::ProjectileInitializators();
  }

 protected:
  // A later recharge overwrites the handle, so it stands for the latest routine only.
  void OnWeaponRecharged() override { shooter = StartRoutine(FindEnemyAndShooting()); }
  void OnPetFrozen(float duration) override;
  void OnPetUnfrozen() override;

 private:
  Routine FindEnemyAndShooting();
  Routine Conjure();
  void Cast(Logic::Projectile::BaseProjectile& ball);
  void CancelShooting();

  ProjectileType shootingProjectileType{};
  Ref<SceneObject> shotEffectInstance;
  RoutineHandle shooter;
};
