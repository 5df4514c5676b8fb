/*
 * Declares a barrel that does no direct damage and does its harm through a splash and drops of
 * acid. The ways to break it meet in DestroyProjectile, guarded by a flag that lasts until the
 * next spawn.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IProjectileProjectileReaction.h"
#include "game/data/tuning/GameConsts.h"
#include "game/projectiles/common/OwnTrail.h"

enum class ContactSource : int;
class AcidParticle;

namespace Logic::Projectile {

class ProjectileDebris;

// A barrel that falls apart on what it hits, and throws its acid about.
class AcidBarrelProjectile : public BaseProjectile, public IProjectileProjectileReaction {
 public:
  // May be null: the barrel then breaks with a warning and no pieces.
  Ref<ProjectileDebris> debris;
  Ref<ParticleEmitControl> emitControl;
  FIELDS(AcidBarrelProjectile, BaseProjectile, debris, emitControl)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void SetAcidParams(float radius, float duration, float dps);  // they stay from flight to flight
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override { return 0; }
  // Touches with weapon parts and characters count after launch, so a barrel still waiting on its
  // weapon doesn't break against it.
  void ProjectileCatapultReaction(WeaponPart&) override { BreakIfLaunched(); }
  void ProjectileCharacterReaction(Character::CharacterPart&) override { BreakIfLaunched(); }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void DestroyProjectile();

  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  void OnObjectDetected(ContactSource source, SceneObject& detected, float distance);
  bool BreaksOn(const SceneObject& met) const;
  void BreakIfLaunched();
  void SpillAcid();
  void HandAcidTo(const std::vector<Ref<AcidParticle>>& drops) const;

  // Bound at initialisation, recalled at each spawn and left behind at each return.
  OwnTrail drips;
  bool isDestroyed = false;
  float detonateRadius = GameConsts::acidExplosionRadius;
  // This and the damage below go to the spilled drops, and start from the GameConsts values until
  // SetAcidParams replaces them.
  float acidDurationTime = GameConsts::acidDurationTime;
  float acidDamagePerSecond = GameConsts::acidDamagePerSecond;
};

}  // namespace Logic::Projectile
