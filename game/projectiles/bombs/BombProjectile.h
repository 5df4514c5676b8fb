/*
 * Holds the settings, state and hooks shared by bombs that burst on first contact. Subclasses
 * change the behaviour by overriding DetonateBomb, the sound getters or the two reaction hooks,
 * while the collision handlers can stay common. The bomb also serves as the source that a
 * lingering explosion effect can ask for its object and side, even after the flight has ended.
 */
#pragma once
#include "game/combat/contacts/ICommonContactsDetectorObject.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectileEvents.h"
#include "game/core/sound/SoundName.h"
#include "game/projectiles/common/BorrowedTrail.h"

class CircleCollider;
class EffectData;
class PointEffector;

namespace Logic::Projectile {

// Goes off at its first contact, and hurts by its blast alone. The base of all that explodes so.
class BombProjectile : public BaseProjectile,
                       public IDetonatingProjectile,
                       public ICommonContactsDetectorObject,
                       public IDetonatingProjectileEvents {
 public:
  Ref<CircleCollider> triggerCollider;  // the area that the blast pushes in
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::Explosion;
  Ref<EffectData> explosionFx;  // when explosionEffect is None
  // When false, the effect is given no rotation; when true, it is turned by the average contact
  // normal, where a normal pointing straight up means no turn.
  bool rotateFxBySurfaceNormal = false;
  SoundName fireSfx = "Bombfire";
  SoundName explosionSfx = "Bomb_Explosion";
  Ref<EffectData> trailFx;
  // Where the trail starts; when null, the bomb's own position is used.
  Ref<Transform> trailFxPositionProvider;
  FIELDS(BombProjectile, BaseProjectile, triggerCollider, explosionEffect, explosionFx, rotateFxBySurfaceNormal,
         fireSfx, explosionSfx, trailFx, trailFxPositionProvider)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  // RoboBombProjectile subtracts this from its health when struck by the other side, so a hit by a
  // plain bomb costs it 0.
  float GetProjectileDefaultDamage() override { return 0; }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void SetFrozen(float frozenTime) override;

  void DetonateProjectile() override { DetonateBomb(); }
  virtual void DetonateBomb();
  bool IsDetonated() const { return isDetonated; }
  Ref<SceneObject> sourceObject() const override { return object; }
  GameSide sourceSide() const override {  // its fire outlasts its flight
    return Side() == GameSide::None ? CahcedLaunchSide() : Side();
  }

  virtual std::string DinamiteExplosionSound() const { return "Dynamite_Explosion"; }
  virtual std::string ExplosionSound() const { return explosionSfx; }
  // Read again at the stop, so an override mustn't change its answer during a flight, or the loop
  // started under the first name plays on.
  virtual std::string FireSound() const { return fireSfx; }

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDisabled() override;

 protected:
  void ScaleMotion(float factor) override;
  // The argument comes from a component lookup on the object met, so an override has to check it
  // for null, as RoboBombProjectile does.
  virtual void ProjectileCollisionProjectileReaction(Ref<BaseProjectile> /*projectile*/) {}
  virtual void GroundDefenceHitBombReact(SceneObject& /*defenceObj*/) {}

  Ref<PointEffector> pointEffector;
  bool isDetonated = false;
  BorrowedTrail trail;
  std::optional<Vector2> cachedSurfaceNormal;
  Ref<SceneObject> explosionFxInstance;

 private:
  void ShowExplosion();
  void StopFireSound();
};

}  // namespace Logic::Projectile
