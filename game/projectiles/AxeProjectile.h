#pragma once
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Projectile {

// The axe of the tower's axe thrower. It sticks in whatever is not iron, and hurts the same at any speed.
class AxeProjectile : public BaseProjectile {
 public:
  Ref<Collider> triggerCollider;  // finds what it hits; the first trigger of its object, unless content names it
  float rotationForce = 300;
  std::vector<float> damageValue{100, 150};  // from, to
  Ref<Collider> collision;                   // a further one, which follows its layer
  FIELDS(AxeProjectile, BaseProjectile, triggerCollider, rotationForce, damageValue, collision)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void ChangeLaunchedSide(GameSide side) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;

  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileCharacterReaction(Character::CharacterPart& character) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  virtual void ProjectileBirdReaction(SceneObject& bird);
  void ArmorRicochet(bool fromSpoon) override;
  void ProjectileUnstuck() override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  void RepelInternal(RepelSettings& settings) override;

 private:
  void StickIn(SceneObject& target);
};

}  // namespace Logic::Projectile
