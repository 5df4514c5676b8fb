/*
 * Declares a ground boss that is also the owner of a shield, and keeps the state that its drive,
 * its saw attack and its frost handling share. Movement and attack exclude each other through
 * isAttacks, while isMovingBack remembers the direction of the current drive. The knees take their
 * orders as a KneeMovingStatus, which picks a speed from the lists and is remembered for the thaw.
 * After the ram begins, bossIsStartRam overrules the usual coming and going.
 */
#pragma once
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "runtime/physics/joints/Joint.h"

class CollisionDetect;
class HingeJoint;
class WheelJoint;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Shield {
class EnemyUniversalShield;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponSaw;
}

namespace Logic::Weapon {

// Drives up to the tower, swings the saw on its jointed arm into it, backs off, and comes again. Disarmed, it rams.
class RipperBoss : public GroundWeaponGeneric, public Shield::IShieldedEnemyWeapon {
 public:
  // The values are indexes into the two speed lists, so their numbers and the order of the list
  // entries have to change together.
  enum KneeMovingStatus { Static = 0, MovingUp = 1, MovingDown = 2 };

  float movingOffsetFromCenter = 8;  // where it backs off to
  float delayBeforeMoving = 1;
  std::vector<float> firstKneeSpeed{0, 100, -100}, secondKneeSpeed{0, 200, -200};  // by KneeMovingStatus
  float firstKneeAttack1Angle = 345;                                               // where the swing ends
  // Up and to the left, about 14.1 units a second in all; it drives the saw's body directly during
  // the cut, when the knee motors are off.
  Vector2 sawAttack1Velocity{-10, 10};
  float longestCut = 3;  // seconds: under a ledge of the tower the arm can't stretch
  Ref<HingeJoint> firstKnee, secondKnee;
  Ref<WeaponPart> sawPart;
  std::vector<Ref<WeaponPart>> sawMechanismParts;  // it needs all of them
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  Ref<Additional::Explosive> explosive;
  Ref<WeaponPart> controlPanelPart;
  FIELDS(RipperBoss, GroundWeaponGeneric, movingOffsetFromCenter, delayBeforeMoving, firstKneeSpeed, secondKneeSpeed,
         firstKneeAttack1Angle, sawAttack1Velocity, longestCut, firstKnee, secondKnee, sawPart, sawMechanismParts,
         collisionDetectors, explosive, controlPanelPart)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void OnArrivedToDestination() override;

  int ChargesLeft() const override;
  void ShieldDefenceActivated() override {}
  void ShieldDefenceDeactivated() override {}
  void ShieldDefenceHitted(bool maxHit) override;
  bool IsBaseWeaponDestroyed() const override { return IsDestroyed(); }
  // The qualified name matters: without it the method would call itself without end.
  Ref<WeaponGeneric> GetWeaponGeneric() override { return GroundWeaponGeneric::GetWeaponGeneric(); }

  void OnFrame() override;
  void OnPhysicsStep() override;

 protected:
  void OnEnemyFirstShow() override;
  // The ram needs something to drive on, so the boss fights on until its last moving part is
  // destroyed.
  bool FightsOnDisarmed() const override { return !IsAllMovingPartsDestroyed(); }

 private:
  void MovingForward();
  void MovingToCenter();
  void DriveTo(float x, bool isBack);
  Routine StartMovingWithDelay();
  Routine SawKneeAttack1(float toAngle);
  Routine UntilThawed();
  void MoveKnees(KneeMovingStatus first, KneeMovingStatus second);
  void UseKneeMotors(bool on);
  void FoldArm();
  void StartRamMoving();
  void CheckTowerRam();
  void DetonateExplosive(bool towerTouched);
  bool IsSawMechanismDestroyed() const;
  bool IsSawMechanismFrozen() const;
  void FreezeSawMechanism();
  void UnFreezeSawMechanism();
  void StopSawMechanism();
  // The first of the crew is the driver, so weaponCharacters must not be empty when this is
  // called.
  Character::CharacterBase& Driver() const { return *weaponCharacters.front(); }

  Ref<UniversalWeapon::UniversalWeaponSaw> sawWeapon;
  Ref<Shield::EnemyUniversalShield> enemyShield;
  Ref<WheelJoint> sawMotor;
  JointMotor initialSawMotor;
  // Holds the attack alone; the delayed drives are started without a handle and check the flags
  // when they wake.
  RoutineHandle attack;
  bool isAttacks = false, isSawAttacks = false;  // the whole attack, and its cut
  bool isMovingBack = false, isFirstMoving = false, isMechanismFreezed = false, bossIsStartRam = false;
  // Written by MoveKnees only and left alone by the freeze, which sets the motors directly;
  // otherwise the thaw would restore a standstill.
  KneeMovingStatus lastFirstKneeStatus = Static, lastSecondKneeStatus = Static;  // for the thaw
};

}  // namespace Logic::Weapon
