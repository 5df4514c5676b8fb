/*
 * Declares the shell with a damage budget, its tuning fields and the hooks that derived shells
 * build on. The reaction overrides feed ReduceAccumulatedDamage, which leads to Explode and then
 * to OnEplosiveDetonated; these three are virtual so that a subclass can change one stage and keep
 * the rest. State of the current flight is protected and gets reset at spawn.
 */
#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundName.h"
#include "game/projectiles/common/BorrowedTrail.h"

enum class ContactSource : int;
class CircleCollider;
class PointEffector;

namespace Logic::Projectile {

// A heavy shell with a budget of damage. It strikes with all that is left, pays what the target could take, flies on
// through what it broke, and explodes when nothing is left.
class BertaSteel : public BaseProjectile {
 public:
  // Also sets the number of shield passes, together with accumulatedDamagePerShieldIgnore.
  float maxAccumulatedDamage = 400;
  // 1 keeps the speed and 0.5 halves it; applied only to a dynamic body.
  float velocityReduceMultiplier = 1;  // at every hit
  EffectManager::EffectsType trailEffect = EffectManager::EffectsType::SteelCoreTrail;
  Ref<Transform> trailEffectPositionProvider;
  // May be left empty, unlike explodeEffector, which spawn uses without a check.
  Ref<CircleCollider> explodeCollider;
  Ref<PointEffector> explodeEffector;
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::Explosion;
  Ref<SceneObject> explosionExtension;  // a template
  bool isExplosionEffectEnabled = true;
  SoundName explosionSoundName;
  // Real time from the moment the budget is spent; 0 or less explodes at once.
  float explosionDelay = 0;
  bool overrideCanIgnoreShields = false;
  // Zero or less turns off paying for shield passes.
  float accumulatedDamagePerShieldIgnore = 100;
  bool disableFollowingTrajectoryOnCollision = false;
  bool restoreGravityScaleOnCollision = false;
  // Above zero it delays the trail's release after a contact and also turns on the speed limit
  // below.
  float unscrewTrailDelay = 0;
  float minVelocityToUnscrewTrailWithDelay = 0;
  // Works only when the shell has a relatedDisabler, whose timing it follows.
  bool explodeInClearZone = false;
  FIELDS(BertaSteel, BaseProjectile, maxAccumulatedDamage, velocityReduceMultiplier, trailEffect,
         trailEffectPositionProvider, explodeCollider, explodeEffector, explosionEffect, explosionExtension,
         isExplosionEffectEnabled, explosionSoundName, explosionDelay, overrideCanIgnoreShields,
         accumulatedDamagePerShieldIgnore, disableFollowingTrajectoryOnCollision, restoreGravityScaleOnCollision,
         unscrewTrailDelay, minVelocityToUnscrewTrailWithDelay, explodeInClearZone)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ChangeLaunchedSide(GameSide side) override;
  float GetProjectileDefaultDamage() override;
  // Skips the budget logic. BertaSteel calls it for its effect on the speed, RailSteel for the
  // value as well.
  float GetBaseDamage() { return BaseProjectile::GetProjectileDefaultDamage(); }
  void UnscrewChildEffect() { shootEffect.Release(); }

  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileCharacterReaction(Character::CharacterPart& part) override;
  void ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& part) override;
  void ProjectileTowerReaction(Towers::TowerPart&) override { SpendAllOnTower(); }
  void ProjectileTowerWeaponReaction(Towers::TowerWeapon&) override { SpendAllOnTower(); }
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  bool IgnoreShieldsUsed(int chargeCount) override;
  void SetFrozen(float frozenTime) override;
  void OnEnterClearZone() override;

  void OnPhysicsStep() override;
  void OnFrame() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  virtual void ReduceAccumulatedDamage(float value);
  virtual void Explode();
  virtual void OnEplosiveDetonated();
  Routine DelayDecrementAccumulatedDamage(float hp);

  // What is left of the budget; it may drop below zero.
  float accumulatedDamage = 0;
  bool isExploded = false;
  // Set by a clink or by coming to rest; unlike followTrajectory, a new Shoot doesn't undo it.
  bool followTrajectoryBlocked = false;
  float initialGravityScale = 1;
  BorrowedTrail shootEffect;
  // An empty handle means that no such timer is pending.
  Tween explosionDelayer, clearZoneDelayer, returnDelayer;

 private:
  void OnObjectDetected(ContactSource source, SceneObject& detected, float distance);
  int ShieldPasses() const;
  void SpendAllOnTower();
  void ComeToRest();
  void ShowExplosion();
};

}  // namespace Logic::Projectile
