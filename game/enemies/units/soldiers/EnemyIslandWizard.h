#pragma once
#include "game/enemies/framework/crew/EnemyCharacter.h"

class ParticleSystem;
namespace Logic::Additional {
class CustomWindZone;
}

// A wizard who steps out of a frost portal. By turns he casts ice over the enemy's islands, and a vortex at the player.
class EnemyIslandWizard : public Logic::Weapon::EnemyCharacter {
 public:
  float delayFirstShoot = 1;
  float delayBetweenMagic = 1;               // from the shield to the vortex
  Ref<ParticleSystem> frozenPortalParticle;  // he appears when its first particle's life is over
  Ref<ParticleSystem> applyFrozenShieldEffect;
  Ref<ParticleSystem> frozenWave;  // his clip shows it
  Ref<Logic::Additional::CustomWindZone> windZone;
  Ref<Transform> projectilePos;
  FIELDS(EnemyIslandWizard, Logic::Weapon::EnemyCharacter, delayFirstShoot, delayBetweenMagic, frozenPortalParticle,
         applyFrozenShieldEffect, frozenWave, windZone, projectilePos)

  void SpawnWeapon() override;
  void StartWeaponAI() override { StartApplyShield(); }
  void PartDestroyed(bool /*isCritical*/) override {}
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void OnBubbleStateChanged(bool isReleased) override;
  void WeaponDestroyed() override;

  void StartApplyShield();
  void ShowHideCharacter(bool isShown);
  void PlayCharacterAnim(const std::string& name, bool state);
  bool IsCharacterFrozen() const;  // or dancing
  void LoadProjectileFrozenVortex();
  Vector2 GetForce() const;
  void DisableFrozenVortex();

  void OnEnabled() override;
  void OnFrame() override;

 private:
  Routine Appear();
  Routine CastSpells();
  void CastShields();
  void CastVortex();
  float DrawCooldown() const;

  Ref<Logic::Projectile::BaseProjectile> projectileVortex;
  RoutineHandle spells;
  bool isWizardShow = false;
};
