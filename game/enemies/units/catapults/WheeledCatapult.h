#pragma once
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/classic/EnemyCatapultBase.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::Catapult {

// A catapult that drives in by its own motors, as fast as that of its first wheel says, and throws from the moment it
// is seen.
class WheeledCatapult : public EnemyCatapultBase, public IGroundWeapon {
 public:
  std::vector<Ref<SceneObject>> catapultWheels;  // each with a WheelJoint and a WeaponPart
  Ref<Transform> visibilityDetectPoint;
  FIELDS(WheeledCatapult, EnemyCatapultBase, catapultWheels, visibilityDetectPoint)

  void StartWeaponMoving(float position, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void PauseWeaponMoving() override;
  bool IsAnyPartForMoveFrozen() const override;
  Event<>& onArrivedToDestination() override { return arrived; }
  void OnMovingPartFrozen() override { StopDrivingSound(); }
  void OnMovingPartUnFrozen() override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;

  void OnCreated() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override { StopDrivingSound(); }

 protected:
  virtual const char* DrivingSound() const = 0;
  virtual bool HasPassed(float x) const = 0;
  virtual void SetSpoonRotation(int spoonIndex) = 0;
  virtual void WindUp(int spoonIndex) = 0;  // a frame between the aim and the throw

  float AimedAngle(int spoonIndex) const;  // from its rest
  void SetCharacterAnimationTime(int spoonIndex);
  bool MayDrive() const { return isMoving && !isDestroyed && !IsAnyPartForMoveFrozen(); }
  void Drive(float shareOfSpeed);
  void StopDrivingSound();

  bool isMoving = false;

 private:
  Routine FasterMovingAfterSpawn();
  bool ComesIntoView();
  bool IsInView() const;
  void LeaveIfThrownOut();

  float movePosition = 0, secondsThrownOut = 0;
  bool isVisible = false;
  JointMotor wheelMotor, initialWheelMotor;
  RoutineHandle fasterStart;
  Event<> arrived;  // nobody is told
};

}  // namespace Logic::Weapon::Catapult
