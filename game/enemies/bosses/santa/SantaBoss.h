#pragma once
#include "game/enemies/bosses/SelfFlownBoss.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

class ParticleSystem;
namespace Logic::Additional {
class Explosive;
class SantaPath;
class SantaPathPoint;
}  // namespace Logic::Additional
namespace Logic::Character {
class SantaCharacter;
}
namespace Logic::Global {
class LevelPresentsControll;
}
namespace Logic::Pathfind {
class FlyOnGridController;
}
namespace Logic::Projectile {
class SantaDeerRocket;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponSpawnUnit;
}

namespace Logic::Weapon {

// A sleigh behind rocket deer. It rides its paths across the sky and throws presents; a deer whose harness breaks flies
// at the tower, and without any deer the sleigh roams like a common flier. Its first part is the sleigh.
class SantaBoss : public SelfFlownBoss {
 public:
  float cooldownBetweenMoves = 1;
  float distanceBetweenRocketsAndBasePart = 12.3f;
  float flyingLikeBirdSpeed = 12.5f;
  float delayToFlyInPlayerSelfDirectedRocket = 0.4f;
  std::vector<float> dropPresentsRechargeTime = {0.2f, 1.5f}, dropPresentsMovingLikeBirdRechargeTime = {2, 3};
  float offsetFromRightSideToDropPresent = 5, offsetFromLeftSideToDropPresent = 20;
  Ref<WeaponPart> partEngine;
  Ref<SceneObject> movingPathObject;  // runs along the path, between the deer
  std::vector<Ref<Projectile::SantaDeerRocket>> rocketDeers;
  Ref<Character::SantaCharacter> dropPesentsCharacter;
  Ref<Additional::Explosive> explosive;
  std::vector<Ref<ParticleSystem>> engineSmallFire, engineLargeFire;
  std::vector<Ref<SceneObject>> PathesOrder;
  float rocketOffset = 1.4f;  // of each deer, sideways to the path
  Vector2 unitSize{2, 2};
  FIELDS(SantaBoss, SelfFlownBoss, cooldownBetweenMoves, distanceBetweenRocketsAndBasePart, flyingLikeBirdSpeed,
         delayToFlyInPlayerSelfDirectedRocket, dropPresentsRechargeTime, dropPresentsMovingLikeBirdRechargeTime,
         offsetFromRightSideToDropPresent, offsetFromLeftSideToDropPresent, partEngine, movingPathObject, rocketDeers,
         dropPesentsCharacter, explosive, engineSmallFire, engineLargeFire, PathesOrder, rocketOffset, unitSize)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartFlying(Vector3, float) override {}  // it starts itself
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnMovingPartFrozen() override;
  void OnMovingPartUnFrozen() override;
  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase&, Ref<Projectile::BaseProjectile> projectile,
                                     ProjectileType type) override;

  void ThrowPresent();  // at the moment when the thrower's hand lets go

  void OnCreated() override;
  void OnPhysicsStep() override;
  void OnDestroyed() override;

 protected:
  virtual void PathCompleted();
  void EndFlight();
  void ShakeOffProjectiles();

 private:
  Routine DropPresents();
  bool IsThrowerInWindow() const;
  void DropPresent();
  void ReleaseDeer(Projectile::SantaDeerRocket& deer);
  void SwitchOffModules();
  bool IsAnyMovingPartFrozen() const;
  bool IsAllDeersDestroyed() const;
  void DetonateExplosive(bool towerTouched);

  // Its flight: in SantaBossFlight.cpp
  void StartMoving();
  void SetOut();
  void WaypointReached(int waypoint);
  void PlaceTeam(float share);
  void PauseMoving() { movingTween.Pause(); }
  void UnpauseMoving();
  Routine UnpauseMoving(float delay);
  Routine DelayStartMoving();
  void StartMovingLikeFlyingWeapon();
  void EngineParticleStatus(bool isLarge);
  void StartFlyingSound();
  void StopFlyingSound();

  std::map<std::string, Ref<Additional::SantaPath>> createdPathes;
  Ref<Additional::SantaPath> actualMovingPath;
  std::optional<Path> route;  // the same, measured
  size_t pathOrder = 0;
  Tween movingTween, delayedStep, slowing;
  Ref<Additional::SantaPathPoint> movingLastChangedParamsPoint;
  float movingDistanceBetweenPoints = 0;
  Curve movingSpeedCurve;
  float speedMultiplier = 1;
  bool isPathMoving = false, isLikeBirdMoving = false;

  Vector2 basicOffset;                               // from the follower to the sleigh, at a path's start
  float basePartOffset = 0;                          // how high the sleigh rides above the path
  float percentOffsetBetweenRocketsAndBasePart = 0;  // the share of the path by which it trails
  std::vector<Vector3> startingWeaponPartsPos;
  std::vector<Quaternion> startingWeaponPartsRot;

  Ref<Global::LevelPresentsControll> presentsControl;
  Ref<UniversalWeapon::UniversalWeaponSpawnUnit> spawnUnitControl;
  Ref<Pathfind::FlyOnGridController> flyOnGridController;
};

}  // namespace Logic::Weapon
