/*
 * Declares a ball that bursts after a number of hits or a short delay, and then pulls in shots for
 * a while. The public fields tune that course, and the private ones hold the state of one flight.
 * Contacts reach it in three ways: through its own trigger, through solid contacts and through the
 * trigger of a child. Other shots can set it off through IDetonatingProjectile.
 */
#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/level/props/ICollisionDetector.h"
#include "game/projectiles/common/OwnTrail.h"

class CircleCollider;
class PointEffector;

namespace Logic::Projectile {

namespace Effects {
class IProjectileDetonationEffect;
}

// A ball of energy that sinks into what it strikes before it bursts, and leaves a whirl that draws in and swallows the
// other side's shots.
class EnergeticBallProjectile : public BaseProjectile, public ICollisionDetector, public IDetonatingProjectile {
 public:
  // Counts tower parts, catapult parts and shots alike; with 1 the first of them bursts the ball.
  int maxHitForDetonate = 2;
  // In seconds, one after the other: the pause between burst and pull, then the pull itself.
  float timeToPulling = 0.5f, pullingDuration = 3;
  bool overrideCanIgnoreShields = false;
  // Read when overrideCanIgnoreShields is set, and passed on anew at each spawn.
  int ignoreCount = -1;
  EffectManager::EffectsType explodeEffect = EffectManager::EffectsType::EnergeticBallExplosion;
  // Runs from the first touch of a tower, catapult or character part, and lets the ball sink in
  // before it bursts.
  float firstHitToDetonationDelay = 0.1f;
  Ref<ParticleEmitControl> emitControl;             // its trail
  Ref<CircleCollider> energeticBallDestroyTrigger;  // on a child, beside a ChildToParentCollision
  Ref<SceneObject> effectParticle;                  // its look in flight
  FIELDS(EnergeticBallProjectile, BaseProjectile, maxHitForDetonate, timeToPulling, pullingDuration,
         overrideCanIgnoreShields, ignoreCount, explodeEffect, firstHitToDetonationDelay, emitControl,
         energeticBallDestroyTrigger, effectParticle)

  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ChangeLaunchedSide(GameSide side) override;
  void ProjectileFrozenFullShieldReaction() override { DetonateProjectile(); }
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void DetonateProjectile() override;

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
  void OnDestroyed() override;

 protected:
  void ScaleMotion(float factor) override;
  void RepelInternal(RepelSettings& settings) override;

 private:
  void ProjectileHitted(const SceneObject& target);
  void StrikeProjectile(SceneObject& other);
  void DetonateByDelay();
  Routine Detonation();
  void SetPulling(bool on);

  // Null in the shop, where ChangeLaunchedSide leaves the layers alone.
  Ref<PointEffector> pullEffector;
  // Optional: null when the object has no such component, so each use checks it.
  Ref<Effects::IProjectileDetonationEffect> detonationEffect;
  OwnTrail trail;
  bool isDetonated = false;
  int hitCount = 0;
  // Ids of the shots met in this flight, without duplicates.
  std::vector<int> hittedProjectiles;
  // Kept so that a second touch can see the timer running and the return can stop it.
  RoutineHandle delayedDetonation;
};

}  // namespace Logic::Projectile
