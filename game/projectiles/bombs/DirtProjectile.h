/*
 * Splits a clod's work into breaking, which DetonateBomb does, and splattering the view, which the
 * public SetDirtEffect does. The two keep separate flags: a clod may break without a splash, and
 * once it has splashed, its trigger contacts no longer break it. The trail and the screen place
 * are members held by value, so they are reused with the object from flight to flight.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/projectiles/common/OwnTrail.h"
#include "game/projectiles/common/ScreenSpot.h"

class PointEffector;

namespace Logic::Projectile {

// A clod that hurts little, but splatters the player's view when it breaks near his crew.
class DirtProjectile : public BaseProjectile, public IDetonatingProjectile {
 public:
  Ref<ParticleEmitControl> emitControl;
  Ref<Collider> triggerCollider;            // what it reaches when it breaks
  Ref<Collider> smallTriggerCollider;       // what it breaks on
  int maxValueDirt = 12, minValueDirt = 2;  // blots
  // Scales the blots that are added to minValueDirt. The sum isn't clamped: at 1.5, a strength of
  // 1 gives 15 + 2 = 17 blots, more than maxValueDirt.
  float dirtMultiplierEffect = 0.75f;
  FIELDS(DirtProjectile, BaseProjectile, emitControl, triggerCollider, smallTriggerCollider, maxValueDirt, minValueDirt,
         dirtMultiplierEffect)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  float GetProjectileDefaultDamage() override { return 0; }
  void DetonateProjectile() override { DetonateBomb(); }
  void SetDirtEffect(bool isCatapultHit);  // once a flight
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 protected:
  void ScaleMotion(float factor) override;

 private:
  void MeetShield(const SceneObject& met);
  void DetonateBomb();
  void Disarm();
  std::optional<Vector2> GetPosForDirtEffect(float distance);

  Ref<PointEffector> pointEffector;
  OwnTrail trail;
  ScreenSpot positionGridPos;
  bool isDetonated = false, isDirtEffectPlay = false;
};

}  // namespace Logic::Projectile
