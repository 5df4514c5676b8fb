/*
 * Describes a falling capsule: its tunable distances and speed, the objects it is wired to, and
 * the callbacks that drive its flight. Three interfaces beside the weapon base link it to the path
 * follower, to whatever launches it and to the feelers on its parts. What InitializeWeapon finds
 * or computes stays in the private fields, where the flight and landing code reads it.
 */
#pragma once
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/level/paths/IFollowTweenPathBase.h"
#include "game/level/props/ICollisionDetector.h"

class CapsuleCollider;
class FixedJoint;
class ParticleSystem;

namespace Logic::Additional {
class Explosive;
class FollowTweenPathByPhysics;
}  // namespace Logic::Additional

namespace Logic::Weapon {

// A capsule that drops from the sky onto the open field, through whatever stands there. Landed, it opens and shoots.
class EnemySpaceMarines : public SimpleWeaponGeneric,
                          public Additional::IFollowTweenPathBase,
                          public IFlyingWeapon,
                          public ICollisionDetector {
 public:
  static constexpr float groundStuckYPos = -17.911f;
  // Static, so that one capsule knows where the one before it went; -1 matches no index, so the
  // first has nothing to avoid.
  static inline int lastSpawnPositionIndex = -1;  // of whichever capsule came last

  // Has to be 1 or more: the field's width is divided by it, and at 0 there would be no point to
  // land on.
  int countPointsOnFieldForSpawn = 4;
  float xOffsetForFallAngle = 10;  // it starts up to so far beside its landing point
  // Both are subtracted. The -10 therefore moves the start of the field 10 to the right, while the
  // 10 shifts every point, not just the last, 10 to the left.
  float xOffsetFromLeftScreenSize = -10, xOffsetFromRightScreenSize = 10;
  int movingSpeed = 10;
  Ref<WeaponPart> cover;                       // welded shut until the landing; then its hinge has it
  std::vector<Ref<Collider>> destroyTriggers;  // on during the descent
  Ref<ParticleSystem> flyingParticle;
  Ref<Additional::Explosive> explosive;
  FIELDS(EnemySpaceMarines, SimpleWeaponGeneric, countPointsOnFieldForSpawn, xOffsetForFallAngle,
         xOffsetFromLeftScreenSize, xOffsetFromRightScreenSize, movingSpeed, cover, destroyTriggers, flyingParticle,
         explosive)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnBubbleStateChanged(bool state) override;
  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile> projectile, ProjectileType) override;

  Ref<SceneObject> GetContainer() override { return object; }
  void OnTweenPathCompleted() override;

  void StartFlying(Vector3, float) override;
  void StopFlying();
  // Nothing to do in these: touches are dealt with in OnDetectChildTrigger2D and the landing in
  // OnTweenPathCompleted.
  void DestinationAchieved() override {}
  void CollisionWithGround() override {}
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart>) override {}
  void CollisionWithTower(Ref<Towers::TowerPart>) override {}
  void FrozenAllPart() override {}
  void WeaponHit(float) override {}

  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnDestroyed() override;

 private:
  void PlaceEndPoints();
  Vector3 GetEndPoint(int index) const;
  std::vector<Vector3> GetRoutePoints();
  bool IsRouteClear(Vector2 startPoint, Vector2 endPoint) const;
  static bool IsTaken(Vector3 endPoint);
  static bool IsHittedToAvailableObject(Ref<Collider> collider);
  void PassProjectile(Projectile::BaseProjectile& projectile);
  void IgnoreGroundForUnit(bool isIgnore);
  void IgnorePartsWithObject(Collider& collider, bool isIgnore);
  void SwitchDestroyTriggers(bool on);
  void DetonateExplosive(bool towerTouched);

  // Runs from left to right; lastSpawnPositionIndex is a position in this list.
  std::vector<Vector3> availableEndPoints;
  Ref<Additional::FollowTweenPathByPhysics> physicsMove;
  Ref<CapsuleCollider> colliderForSizeCheck;
  Ref<FixedJoint> coverFixedJoint;
};

}  // namespace Logic::Weapon
