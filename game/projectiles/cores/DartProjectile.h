/*
 * Adds to the exploding core its own touch damage, its own flight weight and a set of trails made
 * from its emitters. Pool set-up must come first, since it sizes and binds the trails that
 * spawning, returning and destruction then go through.
 */
#pragma once
#include "game/projectiles/common/OwnTrail.h"
#include "game/projectiles/cores/SteelExplodeProjectile.h"

namespace Logic::Projectile {

// A light dart that flies almost straight. It hurts by its point, and explodes only on birds and shields of ice or
// energy.
class DartProjectile : public SteelExplodeProjectile {
 public:
  float collisionDamageMultiplier = 1;
  // Put on the body at each spawn; a strike or a freeze swaps it for the default scale.
  float gravity = 0.25f;
  // One trail is made for each entry at pool set-up, so later additions would have none.
  std::vector<Ref<ParticleEmitControl>> emitControl;
  FIELDS(DartProjectile, SteelExplodeProjectile, collisionDamageMultiplier, gravity, emitControl)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;
  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void SetFrozen(float frozenTime) override;
  void UnscrewChildEffect() override;
  void DisconnectEffects();
  void DisconnectEffect(int i) { trails.at(i).LeaveBehind(); }

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 protected:
  void InstantiateTrailEffect() override {}

 private:
  std::vector<OwnTrail> trails;
};

}  // namespace Logic::Projectile
