/*
 * Base for pets that roll on motorised wheels between two points and halt to attack. A derived pet
 * steers it through the status and the virtual hooks for shooting, stopping and arriving, while
 * the trip itself stays private.
 */
#pragma once
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "runtime/physics/joints/HingeJoint.h"

// A pet on wheels. It paces before the tower while it recharges, and stops to attack.
class PetGroundWeaponGeneric : public PetWeaponGeneric {
 public:
  // When false, OnFrame never ends a trip, and the pet rolls on past its destination.
  bool needStopMoving = true;
  std::vector<Ref<HingeJoint>> wheels;
  FIELDS(PetGroundWeaponGeneric, PetWeaponGeneric, needStopMoving, wheels)

  void InitializeWeapon(PetWeaponController& holder) override;
  void SpawnPet(Vector2 position) override;
  bool IsWalking() const override { return true; }
  Ref<Transform> EffectsParent() const override;
  void OnFrame() override;

 protected:
  // In Attack an arrival starts no new trip; StartWeaponRecharge brings Moving back.
  enum class Status { Moving, Attack };

  void StartWeaponRecharge() override;
  void OnPetFrozen(float duration) override;
  void OnPetUnfrozen() override;
  void GameEnded(bool isWin) override;
  void StartIgnoreSlowmo(float scaler) override { SetPace(scaler); }
  void StopIgnoreSlowmo(float) override { SetPace(1); }

  virtual void PetShoot();
  virtual void StopPetMoving();
  virtual void OnArrivedToDestination();
  void StartPetMoving();
  void MoveOn();  // to the next destination
  void ChangeMotorSpeed(float newSpeed);
  float GetNextDestination() const;
  bool IsAnyPartForMoveFrozen() const;

  Status status = Status::Moving;

 private:
  float X() const;
  void SetPace(float scaler);

  float startMovingPosition = 0, destinationMovingPosition = 0;
  bool isMoving = false;
  // The first is what the wheels run on now; the second is never altered after InitializeWeapon.
  JointMotor wheelMotor, initialWheelMotor;
  std::array<float, 2> destinationIntervalPos{};
};
