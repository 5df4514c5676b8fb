#pragma once
#include "game/core/sound/SoundName.h"
#include "game/core/values/OptionalField.h"
#include "game/enemies/framework/ground/UnitSuspension.h"
#include "game/enemies/framework/ground/VolumeAdjusterByDistanceToPlayer.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/time/Tween.h"

namespace Logic::Character {
class CharacterBase;
}

ENUM(MovingSide, LeftToRight = 0, RightToLeft = 1)

namespace Logic::Weapon {

class SimpleWeaponGeneric;

// Drives the unit on its object by the motors of its wheels, towards a destination. Frost on a wheel or on the crew
// stops it until the thaw. The motor of the first wheel says how fast and how strong all are.
class UnitGroundMoving : public Component {
 public:
  using VolumeAdjustSettings = Weapon::VolumeAdjustSettings;

  SoundName movingSoundName;  // a loop
  float movingSoundVolume = 1;
  bool needStopMoving = false;                            // at the destination; otherwise it drives on
  Ref<WeaponPart> partToCheckPosition;                    // where this is, the unit is; without it nothing moves
  float speedUpBehindScreen = -10, speedUpOnScreen = -4;  // the push at each start
  std::vector<Ref<SceneObject>> wheels;                   // for a unit that names none itself
  UnitSuspension suspension;
  bool useAcceleration = false;
  float startMoveAccelerationDuration = 1, stopMoveAccelerationDuration = 1;
  Curve startMoveAcceleration = Curve::Line(0, 1), stopMoveAcceleration = Curve::Line(0, 1);
  OptionalField<VolumeAdjustSettings> adjustVolume;
  FIELDS(UnitGroundMoving, Component, movingSoundName, movingSoundVolume, needStopMoving, partToCheckPosition,
         speedUpBehindScreen, speedUpOnScreen, wheels, suspension, useAcceleration, startMoveAccelerationDuration,
         startMoveAcceleration, stopMoveAccelerationDuration, stopMoveAcceleration, adjustVolume)

  Event<> StartMoving, StopMoving, onArrivedToDestination;

  void SetWheels(const std::vector<Ref<SceneObject>>& objects) { suspension.SetWheels(objects); }
  void SetCharacters(const std::vector<Ref<Character::CharacterBase>>& crew) { weaponCharacters = crew; }
  void Initialize();
  void ResetState();
  void SetDestinationPosition(float XPos) { destinationMovingPosition = XPos; }

  // It drives to its destination, whatever position is given here.
  virtual void StartWeaponMoving(float movePosition, float speedMultiplier);
  virtual void StopWeaponMoving(bool triggerArrivedCallback);
  virtual void ForceStopMoving();  // takes most of the unit's swing
  virtual void PauseWeaponMoving() { StopWeaponMoving(false); }
  virtual void UnPauseWeaponMoving();
  virtual void OnArrivedToDestination();
  void ChangeMotorSpeed(float newSpeed);
  void SpeedUpMoving();

  void OnPartFrozen(WeaponPart&) { StopIfFrozen(); }
  void OnPartUnFrozen(WeaponPart&) { GoOnIfThawed(); }
  void OnCharacterFrozen() { StopIfFrozen(); }
  void OnCharacterUnFrozen() { GoOnIfThawed(); }
  void OnPartDestroyed(WeaponPart& part);
  void OnWeaponDestroyed() { StopMovingSound(); }

  void InitVolumeAdjuster();
  void PlayMovingSound();
  void StopMovingSound();
  void ForceStopMovingSound() { StopMovingSound(); }

  bool IsMoving() const { return isMoving; }
  void SetIsMovingObsolete(bool moving) { isMoving = moving; }
  bool IsArrived() const { return isArrived; }
  bool IsAnyPartForMoveFrozen() const;
  bool IsAllMovingPartsDestroyed() const;
  bool HasWheels() const { return !suspension.wheels.empty(); }
  float InitialSpeed() const { return initialWheelMotor.speed; }
  float StartMovingPosition() const { return startMovingPosition; }
  float DestinationMovingPosition() const { return destinationMovingPosition; }
  Vector2 CurrentPosition() const { return Tracked().Position(); }
  float CurrentPositionX() const { return CurrentPosition().x; }
  float CurrentEulerAngle() const { return Tracked().Angle(); }
  MovingSide GetMovingSide() const;
  MovingSide GetMovingSide(float destination) const;

  void OnFrame() override;
  void OnDisabled() override;

 private:
  Transform& Tracked() const;
  bool CanDrive() const;
  bool EngageWheels();
  float TurnOfWheels() const;
  void Accelerate(float speed);
  void StopIfFrozen();
  void GoOnIfThawed();
  void SoundReturned();

  Ref<SimpleWeaponGeneric> weapon;
  std::vector<Ref<Character::CharacterBase>> weaponCharacters;
  bool isMoving = false, isArrived = false;
  float startMovingPosition = 0, destinationMovingPosition = 0;
  JointMotor wheelMotor, initialWheelMotor;
  Tween accelerator;
  VolumeAdjusterByDistanceToPlayer volumeAdjuster;
};

}  // namespace Logic::Weapon
