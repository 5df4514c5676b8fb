#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IStuckProjectile.h"
#include "game/combat/projectile/abilities/IStuckProjectileFailedCallback.h"

namespace Logic::Projectile {

// The enemy's harpoon; its drawing points to the left. Its detector decides where it sticks. A shot of the player that
// strikes it makes it his.
class HarpoonProjectile : public BaseProjectile, public IStuckProjectile, public IStuckProjectileFailedCallback {
 public:
  bool isForceFollowTrajectory = true;
  Ref<SceneObject> harpoonSprite;
  FIELDS(HarpoonProjectile, BaseProjectile, isForceFollowTrajectory, harpoonSprite)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void SetAsFreeProjectile() override;
  float GetProjectileDefaultDamage() override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;

  void ProjectileStuck(SceneObject& target) override;
  void ProjectileUnstuck() override;
  void OnStuckFailed() override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  void RepelInternal(RepelSettings& settings) override;
};

}  // namespace Logic::Projectile
