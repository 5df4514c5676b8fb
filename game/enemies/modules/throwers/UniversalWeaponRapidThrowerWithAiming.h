#pragma once
#include "game/enemies/modules/throwers/UniversalWeaponThrowerWithAiming.h"

namespace Logic::Weapon::UniversalWeapon {

// A thrower who aims once and then throws a quick volley.
class UniversalWeaponRapidThrowerWithAiming : public UniversalWeaponThrowerWithAiming {
 public:
  int projectilesCount = 5;
  RangedFloat shootRate{0.08f, 0.12f};  // seconds between two throws
  std::string rapidFireEndTrigger = "rapid-end";
  FIELDS(UniversalWeaponRapidThrowerWithAiming, UniversalWeaponThrowerWithAiming, projectilesCount, shootRate,
         rapidFireEndTrigger)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void WeaponDestroyed() override;

 protected:
  void CannonShootTime() override;
  Tween RotateCannonToVelocityDirectionImpl(SequenceTarget& sequenceTarget) override;

 private:
  void OnShot(ProjectileRef);
  Routine RapidFireSequence();

  RoutineHandle rapidFire;
  bool isRapidFireShoting = false, isFirstShootInSequence = false;
  int currentProjectilesCount = 0;  // still to leave
};

}  // namespace Logic::Weapon::UniversalWeapon
