#pragma once
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/core/sound/SoundName.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/paths/IFollowTweenPathBase.h"

class ParticleSystem;

namespace Logic::Weapon {

// A ground unit that digs its way in, with dust above it, and fights once it has come up. A kind gives the route and
// calls StartUndergroundMoving.
class UnderGroundWeaponGeneric : public GroundWeaponGeneric,
                                 public Additional::IFollowTweenPathBase,
                                 public IAnubisRetributionProtection {
 public:
  float undergroundSpeedMoving = 20;
  SoundName undergroundMovingSound = "EnemyGroundBoer_MovingUnderGround";
  float yOffsetFromGround = -10, yOffsetGroundFromScreenBound = 3.5f;  // for the routes of its kinds
  std::vector<Ref<ParticleSystem>> groundParticles;
  Ref<Transform> groundParticlesPos;  // what the first of them follows
  float turnOnRoute = 0;              // 180 for one that is drawn facing left
  FIELDS(UnderGroundWeaponGeneric, GroundWeaponGeneric, undergroundSpeedMoving, undergroundMovingSound,
         yOffsetFromGround, yOffsetGroundFromScreenBound, groundParticles, groundParticlesPos, turnOnRoute)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  virtual void StartUndergroundMoving();
  virtual void OnCompletedUndergroundMoving();
  virtual std::vector<Vector3> GetRoutePoints() { return {Vector3{}}; }

  Ref<SceneObject> GetContainer() override { return object; }
  void OnTweenPathCompleted() override { isUnderground = false; }
  bool IsProtectsFtomAnubisRetributionSkill() const override { return isUnderground; }

  void OnPhysicsStep() override;
  void OnDisabled() override;

 protected:
  bool isUnderground = false;
  Tween movingTween;  // the wait before the route, then the route

 private:
  void FollowRoute();
  void RaiseDust(bool on);
};

}  // namespace Logic::Weapon
