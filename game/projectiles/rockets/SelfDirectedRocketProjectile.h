/*
 * Describes a rocket that a separate follower component steers, and which hears of the path's end
 * through IFollowTweenPathBase. Launchers shape one flight with delayToFlyInPlayer and
 * SetAsStupid, both reset by the spawn, or fix its route with movingPath, which no method of this
 * class clears. Subclasses can change the side it takes and its answer to a shield.
 */
#pragma once
#include "game/core/sound/SoundName.h"
#include "game/level/paths/IFollowTweenPathBase.h"
#include "game/projectiles/common/OwnTrail.h"
#include "game/projectiles/rockets/RocketProjectile.h"

class ParticleSystem;
namespace Logic::Additional {
class FollowTweenPathByPhysics;
}

namespace Logic::Projectile {

// A moment after its shot it picks a block of the player's tower, and curves towards that.
class SelfDirectedRocketProjectile : public RocketProjectile, public Logic::Additional::IFollowTweenPathBase {
 public:
  // Must be set, as the init uses it unchecked; trailParticle may be null.
  Ref<Collider> reactTrigger;
  float delayToFlyInPlayer = 1;  // a launcher may change it for one flight
  float flyInPlayerSpeed = 35;
  // In degrees. The follower uses it on the path and FaceAlongFlight after it, so the rocket's
  // facing keeps the same offset when one takes over from the other.
  float followRotation = 180;
  // Looped under the object's id, so a rocket silences its own loop and not another's.
  SoundName rocketFlyingSound = "SelfDirectedRocket_Fly";
  std::vector<Ref<ParticleEmitControl>> emitControl;  // its flames
  Ref<ParticleSystem> trailParticle;
  // Entry 0 is overwritten at launch, so the real points start at entry 1. While this is filled,
  // no block is picked and the side stays as it was.
  std::vector<Vector3> movingPath;  // a fixed route
  FIELDS(SelfDirectedRocketProjectile, RocketProjectile, reactTrigger, delayToFlyInPlayer, flyInPlayerSpeed,
         followRotation, rocketFlyingSound, emitControl, trailParticle, movingPath)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using RocketProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void StartIgnoreSlowMotion() override;
  void StopIgnoreSlowMotion() override;
  void SetFrozen(float frozenTime) override;
  void SelectForTeleport(SceneObject& initiator) override;
  // Called during the delay, this also cancels the homing. It doesn't stop a path that is already
  // running.
  void FlyNoseFirst() { isRotationToVelocity = true; }
  void DetonateBomb() override;

  Ref<SceneObject> GetContainer() override { return object; }
  void OnTweenPathCompleted() override;
  // Asked when the path starts, not at the shot.
  virtual GameSide SideOnLaunch() const { return GameSide::AI; }
  virtual void OnDetectShield();

  void SetAsStupid(bool stupid) { isStupid = stupid; }  // it spares the blocks near the player
  Ref<Logic::Additional::FollowTweenPathByPhysics> PhysicsMove() const { return physicsMove; }
  void RemoveEvents();

  void OnPhysicsStep() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 protected:
  void RepelInternal(RepelSettings& settings) override;
  void StopMoving();

  bool isRotationToVelocity = false;  // nothing steers it any more

 private:
  Routine StartFlyInPlayer(float delay);
  std::vector<Vector3> GetRoutePoints() const;
  Ref<SceneObject> PickTarget() const;
  void SetTweenTimeScale(float scale);
  void DisconnectEffects();
  void StopFlyingSound();

  Ref<Logic::Additional::FollowTweenPathByPhysics> physicsMove;
  // One for each entry of emitControl, in the same order.
  std::vector<OwnTrail> flames;
  RoutineHandle pendingFlight;
  Tween movingTween;
  bool isStupid = false;
  float defaultDelayToFlyInPlayer = 1;
  float tweenTimeScale = 1;
};

}  // namespace Logic::Projectile
