#pragma once
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/enemies/framework/ground/UnitGroundMoving.h"

namespace Logic::Weapon {

// A unit on wheels; the UnitGroundMoving beside it does the driving. A kind says where to: it calls
// SetDestinationPosition before StartWeaponMoving. One that has left the view again for good is removed.
class GroundWeaponGeneric : public SimpleWeaponGeneric, public IGroundWeapon {
 public:
  bool isStopAfterCharacterDead = true;
  std::vector<Ref<SceneObject>> wheels;  // each with a WeaponPart and a WheelJoint
  float destroyOutOfCameraDelay = 5;
  // For kinds that drive in a way of their own; the mover has its own values.
  JointMotor wheelMotor, initialWheelMotor;
  bool needStopMoving = false;
  SoundName movingSoundName;
  float movingSoundVolume = 1;
  float SpeedUpBehindScreen = -10, SpeedUpOnScreen = -4;
  float movingOffsetFromLeftSide = 10;
  float speedForRamMultiplier = 1;
  FIELDS(GroundWeaponGeneric, SimpleWeaponGeneric, isStopAfterCharacterDead, wheels, destroyOutOfCameraDelay,
         wheelMotor, initialWheelMotor, needStopMoving, movingSoundName, movingSoundVolume, SpeedUpBehindScreen,
         SpeedUpOnScreen, movingOffsetFromLeftSide, speedForRamMultiplier)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnBubbleStateChanged(bool state) override;

  void SetDestinationPosition(float XPos) { unitGroundMoving->SetDestinationPosition(XPos); }
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  virtual void ForceStopMoving() { unitGroundMoving->ForceStopMoving(); }
  void PauseWeaponMoving() override { unitGroundMoving->PauseWeaponMoving(); }
  void UnPauseWeaponMoving() override { unitGroundMoving->UnPauseWeaponMoving(); }
  virtual void OnArrivedToDestination() {}
  Event<>& onArrivedToDestination() override { return unitGroundMoving->onArrivedToDestination; }

  bool IsAnyPartForMoveFrozen() const override;  // or the crew dances
  bool IsAllMovingPartsDestroyed() const { return unitGroundMoving->IsAllMovingPartsDestroyed(); }
  MovingSide GetMovingSide() const { return unitGroundMoving->GetMovingSide(); }
  float InitialMovingSpeed() const { return unitGroundMoving->InitialSpeed(); }
  Vector2 CurrentPosition() const;  // of its body: its own object stays where it was spawned

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

  const std::vector<Ref<WeaponPart>>& PartOfWheels() const { return partOfWheels; }

 protected:
  Ref<UnitGroundMoving> unitGroundMoving;
  std::vector<Ref<WeaponPart>> partOfWheels;

 private:
  void HandOverWheels();
  void DestroyIfOutOfScreen();
  bool IsInView() const;
  void RemoveStray();

  bool isSpawned = false, wasSeenByCamera = false;
  RoutineHandle outOfCameraChecker, destroyOutOfCameraDelayer;
};

}  // namespace Logic::Weapon
