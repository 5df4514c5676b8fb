/*
 * Makes the bolt go off instead of holding. A solid contact and a repel both run straight into
 * Detonate, while the reaction to weapon parts and the one for sticking are empty, so the
 * inherited paths that lead to them do nothing.
 */
#pragma once
#include "game/projectiles/harpoons/TrailedHarpoon.h"

namespace Logic::Projectile {

// A bolt with a charge. It never sticks, and hurts only by its blast.
class BallistaHarpoonExplosive : public TrailedHarpoon {
 public:
  Ref<Transform> explosionPoint;
  FIELDS(BallistaHarpoonExplosive, TrailedHarpoon, explosionPoint)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  // The base takes its speed anew through BaseProjectile's version by qualified name, so those
  // calls bypass this zero.
  float GetProjectileDefaultDamage() override { return 0; }
  void ProjectileCatapultReaction(WeaponPart&) override {}
  // The inherited ground, platform, tower and obstacle reactions all end in this method, so
  // emptying it disables them together.
  void ProjectileStuck(SceneObject&) override {}

  void OnContactEnter(const Contact&) override { Detonate(); }
  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;

 protected:
  void RepelInternal(RepelSettings&) override { Detonate(); }

 private:
  void Detonate();
  void SetBlasting(bool isBlasting);

  bool isExploded = false;
  Ref<Collider> explosionCollider;
  Ref<PointEffector> explosionEffector;
};

}  // namespace Logic::Projectile
