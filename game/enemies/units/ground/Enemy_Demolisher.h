#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/framework/classic/ClassicEnemy.h"
#include "game/level/props/ICollisionDetector.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/time/Tween.h"

class ChildToParentCollision;
class FixedJoint;
class LineRenderer;
class SpringJoint;

// A ram that rolls until something is in its way, and hammers at that with a sting on a spring.
class Enemy_Demolisher : public Logic::Weapon::WeaponGeneric,
                         public Logic::Weapon::ClassicEnemy,
                         public IGroundWeapon,
                         public ICharacterInWeapon,
                         public ICollisionDetector {
 public:
  std::vector<Ref<Logic::Character::CharacterBase>> weaponCharacters;  // the first one drives
  std::vector<Ref<SceneObject>> ramWheels;
  std::vector<Ref<Body>> partsWithFreezRotation;
  Ref<SceneObject> launcher;       // the arm; its hinge's limits are those of the aim, the lower one being higher
  Ref<SceneObject> launcherSting;  // below the arm, to which a spring and a weld tie it
  Ref<LineRenderer> launcherSpringLinerenderer;
  std::vector<Ref<ChildToParentCollision>> detectors;
  Ref<WeaponPart> launcherHolder;
  float AttackCooldown = 2;
  float StingTowardsDistance = 7.5f, StingTowardsFrequency = 10;  // of the spring, in the thrust
  float StingBackwardsDuration = 3.5f;
  float StingBackwardsDistance = 1.65f, StingBackwardsFrequency = 35;  // and at rest
  float MaxDamage = 50;
  float RadiusMultiplier = 1;
  // How a blow at the tower shakes the camera
  Vector3 stren{0, 0, 1};
  int vibr = 100;
  float randomn = 100;
  FIELDS(Enemy_Demolisher, Logic::Weapon::WeaponGeneric, weaponCharacters, ramWheels, partsWithFreezRotation, launcher,
         launcherSting, launcherSpringLinerenderer, detectors, launcherHolder, AttackCooldown, StingTowardsDistance,
         StingTowardsFrequency, StingBackwardsDuration, StingBackwardsDistance, StingBackwardsFrequency, MaxDamage,
         RadiusMultiplier, stren, vibr, randomn)

  // Its life
  void InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void SetWeaponCooldown(float /*min*/, float /*max*/) override {}
  void StartWeaponAI() override {}
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override;
  const std::vector<Ref<Logic::Character::CharacterBase>>& GetAllCharacters() const override {
    return weaponCharacters;
  }
  void CharacterKilled(Logic::Character::CharacterBase& character) override;
  void WeaponDestroyed() override;
  void EndGame(bool isWin);

  // Driving
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void PauseWeaponMoving() override;
  void UnPauseWeaponMoving() override;
  bool IsAnyPartForMoveFrozen() const override;
  Event<>& onArrivedToDestination() override { return arrived; }  // it has no destination

  // Frost and dances
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnMovingPartFrozen() override { StopWeaponMoving(); }
  void OnCharacterFrozen() override;
  void OnCharacterUnFrozen() override;
  void OnCharacterBeganDansing(Logic::Character::CharacterBase&) override { FreezeMechanism(); }
  void OnCharacterFinishedDansing(Logic::Character::CharacterBase&) override { UnfreezeMechanism(); }

  // The sting: in DemolisherAttack.cpp
  void StingFoundGoal(Collider& other);
  void StingLostGoal(Collider& other);
  void StingStack(const Contact& contact);
  void StingStackTrigger(Collider& other);
  float ModifiedDamage() const { return MaxDamage * damageMultipliers.Multiplier(); }
  float SimplifiedModifiedDamage() const;
  void OnDetectChildTrigger2D(SceneObject&, Collider& other) override { StingFoundGoal(other); }
  // When its goal breaks, the next one may have been within reach all along.
  void OnStayChildTrigger2D(SceneObject&, Collider& other) override { StingFoundGoal(other); }
  void OnExitChildTrigger2D(SceneObject&, Collider& other) override { StingLostGoal(other); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  WeaponGeneric& Unit() override { return *this; }
  ExtraValuesCollection* InternalDamageMultipliers() override { return &damageMultipliers; }

 private:
  static constexpr float noAngle = -1;

  Logic::Character::CharacterBase& Driver() const;
  Body& Hull() const;
  void LockRotation(bool locked);
  void DriveOrAttack();
  void PowerWheels();
  void HaltParts();
  void FreezeMechanism();
  void UnfreezeMechanism();

  bool IsHeldUp() const;
  void TurnArm();
  void ChooseAngle();
  bool IsArmAtAngle() const;
  void SetSpring(float distance, float frequency);
  Routine AttackCycle();
  Routine Thrust();
  void PullBack();
  void SpendThrust();
  void StrikeTower(const SceneObject& met, Vector2 point);

  Ref<Body> launcherStingRigidbody;
  Ref<SpringJoint> launcherSpring;
  Ref<FixedJoint> launcherStingFixedJoint;
  Ref<WeaponPart> launcherWeaponPart;  // the sting's
  Vector2 stingStartPosition;
  float stingStartPositionOffset = 0;
  JointMotor wheelMotor, initialWheelMotor;
  float minLauncherRotate = 0, maxLauncherRotate = 0, AngleToRotate = noAngle;
  Vector3 mainCameraRotation;
  Ref<Transform> crushGoal;
  RoutineHandle attackCycle;
  Tween goBackTween;
  Event<> arrived;
  int currentWeaponCharacters = 0;
  bool isMoving = false, isCanMoving = false, isCanAttack = false, isLauncherFreezed = false;
  bool isStingMovingTowards = false, isStingMovingBackwards = false;
  bool isGaveDamage = false;  // in this thrust
};
