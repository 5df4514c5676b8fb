/*
 * Describes a plane moved by script along its waypoints until frost, a bubble or destruction stops
 * the steering. The public fields set up its template, while the private ones hold the state of
 * one flight, which SpawnWeapon resets. Damage, deaths, collisions and frost come in through the
 * overrides and may end in WeaponDestroyed.
 */
#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/flying/FlyBase.h"
#include "game/level/props/ICollisionDetector.h"

class Animator;
class WeaponDebris;
namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon::Fly {

// A bomber that crosses the sky once along its waypoints, and lets one bomb go near the fourth.
class EnemyPlane : public FlyBase, public ICharacterInWeapon, public ICollisionDetector {
 public:
  Ref<Animator> rotor;
  Ref<Transform> pathParent;  // holds the waypoints; it is placed as seen from the tower
  // Needs at least four entries, since the fourth is where the bomb is released. Reaching the
  // first loads the bomb, and reaching the last ends the flight.
  std::vector<Ref<Transform>> path;
  Ref<Transform> projectilePosition;
  Ref<SceneObject> doorMask;
  // Must not be empty: the frozen look is put on the first one.
  std::vector<Ref<Character::CharacterBase>> characters;
  Ref<WeaponDebris> debrises;
  // InitializeWeapon overwrites this with what it finds, which may be null.
  Ref<Additional::Explosive> explosive;  // the first below it; it goes off at the tower
  float maxHealth = 0;
  FIELDS(EnemyPlane, FlyBase, rotor, pathParent, path, projectilePosition, doorMask, characters, debrises, explosive,
         maxHealth)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponHit(float hitForce) override;
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return characters; }
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void CollisionWithTower(Ref<Towers::TowerPart> part) override;
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart> part) override;
  void CollisionWithGround() override;
  void FrozenAllPart() override;
  void OnMovingPartFrozen() override { StopFlyingSound(); }
  // The argument is ignored, so entering and leaving a bubble both stop the steering until the
  // next spawn.
  void OnBubbleStateChanged(bool /*state*/) override { isInBubble = true; }  // once freed, it falls
  void WeaponDestroyed() override;

  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  void FlyTowardsTarget();
  void TakeNextWayPoint();
  void LoadProjectile();
  void ReleaseBombNearTower();
  Ref<Projectile::BaseProjectile> UnhookBomb();
  void Shoot();
  void DropBomb();
  void PutBombAway();
  void FlyAaway();
  void SetFrozenLook(bool isIcy) const;
  void StopFlyingSound();

  // The waypoint it is heading for; equal to the path's size once the flight is over.
  int currentWayPointIndex = 0;
  // Empty from the spawn until the first frame of flight. After an obstacle it holds a point that
  // is not in the path.
  std::optional<Vector2> targetWayPoint;
  Vector3 initialPosition;
  Quaternion initialRotation;
  // Null before the first waypoint and after the release.
  Ref<Projectile::BaseProjectile> projectile;
  int currentWeaponCharacters = 0;
  float currentHealth = 0;
  // isFrozenPlane comes from FrozenAllPart and stands beside the inherited isFrozen; either one
  // stops the steering.
  bool isShoot = false, isFrozenPlane = false, isInBubble = false, isFlyAwayObstacle = false;
};

}  // namespace Logic::Weapon::Fly
