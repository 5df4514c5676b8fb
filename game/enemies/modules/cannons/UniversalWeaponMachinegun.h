#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon whose shot is a salvo. Its recoil may drive the barrel on with each round.
class UniversalWeaponMachinegun : public UniversalWeaponCannon {
 public:
  int countShots = 3;
  float delayBetweenShots = 0.2f;
  float motorRecoilSpeed = 0, maxMotorRecoilTorque = 0;  // of the launcher's hinge
  FIELDS(UniversalWeaponMachinegun, UniversalWeaponCannon, countShots, delayBetweenShots, motorRecoilSpeed,
         maxMotorRecoilTorque)

  bool isShooting = false;  // from the first round of a salvo to its end

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponRoutines() override;
  void WeaponShoot() override;
  void StopQueueShooting();  // the rest of a salvo is lost, and it recharges

 protected:
  virtual void EndQueueShooting() {}
  bool PlaysOwnShotSound() const override { return true; }
  Routine QueueShooting();
  bool WaitsForDancer() const { return !isShootingWhenCharacterFrozen && IsFirstOperatorDancing(); }

  Ref<HingeJoint> weaponJoint;
  JointMotor recoilMotor, fixedMotor;

 private:
  void Kick(JointMotor motor);
  void AbandonSalvo();

  RoutineHandle salvo;
};

}  // namespace Logic::Weapon::UniversalWeapon
