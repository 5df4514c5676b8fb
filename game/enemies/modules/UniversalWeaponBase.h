#pragma once
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/modules/IUniversalWeaponBase.h"
#include "runtime/object/SceneObject.h"

class WeaponPart;
namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Global {
class LevelProjectileControll;
}

namespace Logic::Weapon::UniversalWeapon {

// One weapon built into a unit, with the stickmen who serve it. Its host calls
//   InitiazileWeapon once, then in each life Reset … StartWeaponShooting … StopWeaponShooting or WeaponDestroyed.
// In between it works by itself: a kind says in Work what it does when it is ready.
class UniversalWeaponBase : public Component {
 public:
  float minRechargeTime = 1, maxRechargeTime = 2;
  bool isFastShoot = false;                                     // the first shot of a life needs no loading
  std::vector<Ref<Character::CharacterBase>> weaponCharacters;  // who serves it
  std::string universalWeaponName = "None";                     // by which its host can stop it
  bool isIgnoreCheckDestroy = false;                            // its host does not live on for its sake
  FIELDS(UniversalWeaponBase, Component, universalWeaponName, isIgnoreCheckDestroy, minRechargeTime, maxRechargeTime,
         isFastShoot, weaponCharacters)

  virtual void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase);
  virtual void Reset();
  virtual void StartWeaponShooting(bool isFastShoot);
  virtual void StopWeaponShooting() { weaponIsActive = false; }
  virtual void WeaponDestroyed();

  // Ends its cycle where it stands. A kind also clears what those routines would have cleared.
  virtual void StopWeaponRoutines() { StopRoutines(); }
  virtual void SetSuperAccuracy() {}  // for kinds that aim

  // What becomes of its unit
  virtual void SetWeaponUpgrage(int /*upgrade*/) {}
  virtual void CharacterKilled() {}
  virtual void OnPartDestroyed() {}
  virtual void OnPartFrozen(WeaponPart&) {}
  virtual void OnPartUnFrozen(WeaponPart&) {}
  virtual void OnCharacterBeganDansing(Character::CharacterBase&) {}
  virtual void OnCharacterFinishedDansing(Character::CharacterBase&) {}
  std::string weaponName;

  virtual void StartWeaponRecharge(bool isFastShoot);
  virtual void FreeLoadedWeapon() {}  // lets go of what it was about to shoot

  bool IsDestroyed() const { return isDestroyed; }
  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  // One frame of a recharged weapon in view. After its shot it calls StartWeaponRecharge(false).
  virtual void Work() = 0;
  // What it can't do without is gone.
  virtual bool CheckLauncherDestroyed() const { return false; }

  const IEnemyWeapon& Enemy() const;  // its unit

  Ref<IUniversalWeaponBase> baseController;  // its host
  Ref<Global::LevelProjectileControll> projectileControll;

 private:
  Routine Recharge(float seconds);
  void LevelContinued() { StartWeaponShooting(false); }

  bool isDestroyed = false;
  bool weaponIsActive = false;
  bool weaponisRecharged = false;
  RoutineHandle weaponRechargeRoutine;
};

}  // namespace Logic::Weapon::UniversalWeapon
