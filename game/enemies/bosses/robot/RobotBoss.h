#pragma once
#include "game/enemies/bosses/SelfLedBoss.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/time/Tween.h"

class CollisionDetect;
enum class ProjectileType : int;
namespace Logic::Additional {
class Explosive;
}

// A machine on two legs. It strides from place to place and fires volleys at each, while the gun on its arm sweeps.
// Lamed, or without its pilot, it stands and fires on; without guns it walks into the tower and blows itself up.
// Its animations carry it: it only sets their flags, and watches where it is.
class RobotBoss : public Logic::Weapon::WeaponGeneric, public SelfLedBoss, public ICharacterInWeapon {
 public:
  // In NONE a routine is in charge.
  INNER_ENUM(StateRobot, MOVE = 0, STOP = 1, SHOOT = 2, DISARMED = 3, NO_LEGS = 4, CHARACTER_DEATH = 5, EXPLOSION = 6,
             STAY = 7, NONE = 8, FROZEN = 9, BROCKEN_LEGS = 10)

  StateRobot stateRobot = StateRobot::MOVE;
  float offsetRightBound = 8, offsetLeftBound = 35;  // from the edges of the view to the band in which it walks
  float minDistanceBetweenPos = 4;
  int maxQueueSteelCore = 2, maxQueueBullet = 3;
  float forceShootCannon = -500, forceShootBullet = -200;
  float shotDamageMultiplier = 1;
  Ref<Animator> animRobot;
  Ref<SceneObject> cannonTop, cannonBottom;  // they fire against their y axis
  Ref<SceneObject> gun;                      // its first child is its flash
  Ref<Transform> projectilePositionCannonTop, projectilePositionCannonBottom, projectilePositionGun;
  Ref<Logic::Character::CharacterBase> character;
  std::vector<Ref<SceneObject>> legsParts, footParts;  // parts named "8" break when both feet are gone
  std::vector<Ref<WeaponPart>> rightLeg;
  Ref<SceneObject> bodyPart;  // sinks until its origin is 2 above the lower edge of the view
  Ref<Logic::Additional::Explosive> explosive;
  std::vector<Ref<CollisionDetect>> collisionDetects;  // each beside a polygon
  FIELDS(RobotBoss, WeaponGeneric, stateRobot, offsetRightBound, offsetLeftBound, minDistanceBetweenPos,
         maxQueueSteelCore, maxQueueBullet, forceShootCannon, forceShootBullet, shotDamageMultiplier, animRobot,
         cannonTop, cannonBottom, gun, projectilePositionCannonTop, projectilePositionCannonBottom,
         projectilePositionGun, character, legsParts, footParts, rightLeg, bodyPart, explosive, collisionDetects)

  void EndStep();
  OPERATIONS(WeaponGeneric, EndStep)

  void InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnMovingPartFrozen() override { stateRobot = StateRobot::FROZEN; }
  void OnMovingPartUnFrozen() override;

  void StartWeaponMoving(float, float) override;
  void StopWeaponMoving() override;
  bool IsAnyPartForMoveFrozen() const override;

  const std::vector<Ref<Logic::Character::CharacterBase>>& GetAllCharacters() const override { return characters; }
  void CharacterKilled(Logic::Character::CharacterBase&) override;

  void GameEnded(bool isWin);

  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  using Shot = Ref<Logic::Projectile::BaseProjectile>;

  // RobotBoss.cpp
  static bool IsStiff(Ref<SceneObject> part);  // frozen, and still there
  void ForgetLastLife();
  void RunState();
  float GetNextMovePosition();
  void SetNextPosition();
  void Walk(bool isToTheLeft);
  void StandStill();
  void Moving();
  void CheckDistanceToPos();
  bool IsOutsideBand() const;
  void RobotStay();
  void BrockenRobot();
  void CheckActiveWeaponAnCharacter();
  void WalkAtTower();
  void SetFrontPassable(bool isPassable);
  void CheckFeet();
  void CheckShowed();
  void DetonateExplosive(bool atCollision);

  // RobotBossGuns.cpp
  Shot Load(ProjectileType kind, Ref<Transform> place, float scale);
  void ShootSteelCore(Ref<Transform> muzzle);
  void ShootBullet();
  void Volley();
  void TurnCannons(int angle);
  void CheckGunsFrozen();
  void GunShooting();
  Routine ShootBulletQueue();
  void StopSeries();
  bool HasCannon() const { return cannonTop->IsActive() || cannonBottom->IsActive(); }
  Routine TopThawed();
  Routine BothThawed();
  Routine EitherThawed();
  Routine PilotThawed();
  Routine ShowRecoil();
  Routine ShootSteelCoreQueue();
  Routine ShootSteelCoreQueueLegsFrozen();
  Routine ShootSteelCoreQueueAfterCharacterDeath();
  Routine ShootSteelCoreQueueAfterBrocken();

  std::vector<Ref<Logic::Character::CharacterBase>> characters;
  Ref<Animator> animatorCharacter;
  Ref<SceneObject> gunFireEffect;
  Vector3 bodyAtRest;
  float verticalExtend = 0, horizontalExtend = 0;
  float movePosition = 0, oldPosX = 0;
  bool isMoveToFirstPos = false, isOut = false;
  bool isBroken = false, isNoLegs = false, isRobotStay = false;
  bool isFrozenRobot = false;  // the frozen series runs
  bool isGunCanRotation = false, isGunFrozen = false, isGunDestroy = false;
  RoutineHandle shootSteel, shootingRoutine, shootBulletQueueRoutine;
  Tween topCannonTween, bottomCannonTween, gunTween, dropTween;
};
