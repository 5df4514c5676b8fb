#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/enemies/modules/IUniversalWeaponBase.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

class Animator;
class IEnemyWeapon;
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
// How it recharges, aims and fires is up to each kind.
class UniversalWeaponBase : public Component, public IDamageSource {
 public:
  std::string universalWeaponName = "None";  // by which its host can stop it
  bool isFastShoot = false;                  // the first recharge of a life is a short one
  float minRechargeTime = 1, maxRechargeTime = 2;
  bool shootAfterCharactersDeath = true;
  bool isCharacterDeathWhenDestroyed = true;  // its operators flee when its working part breaks
  bool isShootingWhenCharacterFrozen = true;
  bool isShootingWhenCharacterDancing = false;
  bool isIgnoreCheckDestroy = false;                            // its host does not live on for its sake
  bool isAutoActivate = true;                                   // it needs no order from its host
  int oversideScreenOffsetForShooting = 0;                      // how far above the view it may stand
  int boundScreenOffsetForShooting = 0;                         // the margin by which its unit counts as in view
  std::vector<Ref<Character::CharacterBase>> weaponCharacters;  // its operators; places may be empty
  FIELDS(UniversalWeaponBase, Component, universalWeaponName, isFastShoot, minRechargeTime, maxRechargeTime,
         shootAfterCharactersDeath, isCharacterDeathWhenDestroyed, isShootingWhenCharacterFrozen,
         isShootingWhenCharacterDancing, isIgnoreCheckDestroy, isAutoActivate, oversideScreenOffsetForShooting,
         boundScreenOffsetForShooting, weaponCharacters)

  Event<UniversalWeaponBase&> BaseDestroyed;
  std::string weaponName;  // its unit's, and the key of that one's projectiles

  // Its life
  virtual void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase);
  virtual void SetWeaponUpgrage(int upgrade);  // its unit knows its own level by then
  virtual void Reset();
  virtual void StartWeaponShooting(bool isFastShoot);
  virtual void StopWeaponShooting() { weaponIsActive = false; }
  // Ends its cycle where it stands. A kind also clears what those routines would have cleared.
  virtual void StopWeaponRoutines() { StopRoutines(); }
  virtual void WeaponDestroyed();
  virtual void StageDestroyed() { WeaponDestroyed(); }
  bool IsDestroyed() const { return isDestroyed; }

  // What a kind decides
  virtual void StartWeaponRecharge(bool isFastSpawnShoot) = 0;
  virtual void FreeLoadedWeapon() = 0;  // lets go of what it was about to shoot
  virtual bool CheackWeaponFreezed() { return false; }
  virtual void SetSuperAccuracy() {}  // for kinds that aim

  // What becomes of its unit
  virtual void OnPartFrozen(WeaponPart&) {}
  virtual void OnPartUnFrozen(WeaponPart&) {}
  virtual void OnPartDestroyed() {}
  virtual void OnCharacterBeganDansing(Character::CharacterBase&) {}
  virtual void OnCharacterFinishedDansing(Character::CharacterBase&) {}

  // Its operators
  virtual void CharacterKilled();
  virtual void EscapeCharacter();
  Routine StartEscapeCharacter();  // those who are frozen go when they have thawed
  bool IsAllCharacterDeath() const;
  bool IsCharacterControllWeapon(Ref<Character::CharacterBase> character) const;

  // It, or all its living operators, are not in view yet.
  bool IsWeaponOverSideScreen(const SceneObject& launcher) const;

  virtual const std::string& WeaponName() const { return universalWeaponName; }
  const std::string& GetUniversalWeaponName() const { return universalWeaponName; }
  const std::string& GetWeaponName() const { return weaponName; }
  void SetWeaponName(const std::string& name) { weaponName = name; }
  virtual float MinRechargeTime() const { return minRechargeTime; }
  virtual void SetMinRechargeTime(float seconds) { minRechargeTime = seconds; }
  virtual float MaxRechargeTime() const { return maxRechargeTime; }
  virtual void SetMaxRechargeTime(float seconds) { maxRechargeTime = seconds; }
  float GetRechargeTime() const;  // by chance
  void SetRechargeTime(float min, float max);
  bool IsWeaponRecharged() const { return weaponisRecharged; }
  void SetWeaponRecharged(bool recharged) { weaponisRecharged = recharged; }
  void SetWeaponActive(bool active) { weaponIsActive = active; }

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  // So many seconds at its unit's upgrade and the level's difficulty.
  float ScaledRechargeTime(float seconds) const;
  float StandardRechargeTime() const { return ScaledRechargeTime(GetRechargeTime()); }
  static float SimplifiedRechargeFactor();
  // Runs the routine that ends a recharge of so many seconds, and tells the unit.
  void BeginRecharge(Routine recharge, float seconds, bool isFast);
  static Routine WaitThawed(Ref<WeaponPart> part, float seconds);  // the wait neither begins nor ends in its frost
  // For kinds without a weapon, whose every recharge is a short one if their first is.
  float FastOrStandardRechargeTime() const {
    return isFastShoot ? 0.05f * SimplifiedRechargeFactor() : StandardRechargeTime();
  }

  // Its unit, which may be missing
  IEnemyWeapon* Enemy() const;
  bool IsUnitInBubble() const;
  bool IsUnitInView(float margin) const;
  static bool IsLeftBehindByTank(const SceneObject& launcher);
  static bool IsBelowTopAndLeftOfEdge(const Transform& launcher);
  float HostDamageMultiplier() const;

  Ref<Character::CharacterBase> FirstOperator() const;  // may be missing
  Ref<Animator> FirstOperatorAnimator() const;
  bool IsFirstOperatorFrozen() const;   // and alive
  bool IsFirstOperatorDancing() const;  // any forced animation counts as a dance
  bool IsAnyOperatorDancing() const;
  bool IsStoppedByCrewDeath() const { return IsAllCharacterDeath() && !shootAfterCharactersDeath; }
  bool IsStoppedByOperators() const {
    return !isShootingWhenCharacterFrozen && (IsFirstOperatorFrozen() || IsAnyOperatorDancing());
  }
  void TellOperatorsOfShot() const;
  void SetOperatorRolling(bool isRoll) const;  // he winds a cover open
  void EscapeUnlessGone();                     // may be called in every frame

  Ref<IUniversalWeaponBase> baseController;  // its host
  Ref<Global::LevelProjectileControll> projectileControll;
  RoutineHandle weaponRechargeRoutine;
  bool isDestroyed = false;
  bool weaponIsActive = false;
  bool weaponisRecharged = false;
  bool weaponAimingStarted = false;
  bool isStupid = false;  // it is to miss
  int counterDeathCharacter = 0;
  float shootSpeedMultiplier = 1;

 private:
  void LevelContinued();
};

}  // namespace Logic::Weapon::UniversalWeapon
