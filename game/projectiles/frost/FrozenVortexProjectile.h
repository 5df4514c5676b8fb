#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/projectiles/common/OwnTrail.h"

namespace Logic::Projectile {

// The enemy's icy whirl. It grows on its way and passes through everything: it hurts what is the player's, and freezes
// his shots and throws them back.
class FrozenVortexProjectile : public BaseProjectile {
 public:
  Ref<ParticleEmitControl> emitControl;  // its trail
  float forceMultiplier = 10, maxSize = 5;
  float damage = 0, multiplierStickmanDamage = 0.1f;
  Ref<SceneObject> particle;  // stays where it was shot from
  FIELDS(FrozenVortexProjectile, BaseProjectile, emitControl, forceMultiplier, maxSize, damage,
         multiplierStickmanDamage, particle)

  float GetProjectileDefaultDamage() override { return 0; }
  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void SetFrozen(float /*frozenTime*/) override {}

  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 protected:
  void RepelInternal(RepelSettings&) override {}

 private:
  void ThrowBack(Ref<BaseProjectile> shot) const;
  void HitShield(const SceneObject& met) const;
  void HitStickman(Ref<Character::CharacterPart> limb) const;
  void HitPet(const SceneObject& met);
  void RecallParticle();

  OwnTrail trail;
  Tween scaleTween;
};

}  // namespace Logic::Projectile
