#pragma once
#include "game/combat/damage/IHasDamageMultipliers.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/enemies/modules/UniversalWeaponBase.h"

class Collider;
class Laser;

namespace Logic::Weapon::UniversalWeapon {

// A beam that picks a place on the player's side and burns what it meets first, tick by tick and ever harder.
// Here weaponisRecharged is set while it recharges: it fires only while that is clear.
class UniversalWeaponLaser : public UniversalWeaponBase, public IHasDamageMultipliers {
 public:
  float minWidthLaser = 0.1f, maxWidthLaser = 1.5f;
  float durationScaleLaser = 2;  // width and damage grow for so long
  float durationLaserEffect = 5;
  float minDamageLaser = 1, maxDamageLaser = 3;  // a second
  int rechargeDelayMultiplier = 2;               // while an operator is frozen or dead
  float rateRefresh = 1;                         // seconds between ticks
  bool isAttackOnlyPlayerCriticalParts = false;  // in place of the tower
  bool isForceDeactivateShields = false;
  bool isCharacterAnimate = true;
  Ref<Laser> laser;
  Ref<WeaponPart> wheel;         // the crank, if it has one
  Ref<SceneObject> laserEnergy;  // glows while all is in order
  Ref<WeaponPart> launcher;
  Ref<Transform> projectilePosition;
  std::vector<std::string> layersNameForDestruction;
  std::vector<std::string> ignoreTag;
  FIELDS(UniversalWeaponLaser, UniversalWeaponBase, minWidthLaser, maxWidthLaser, durationScaleLaser,
         durationLaserEffect, minDamageLaser, maxDamageLaser, rechargeDelayMultiplier, rateRefresh,
         isAttackOnlyPlayerCriticalParts, isForceDeactivateShields, isCharacterAnimate, laser, wheel, laserEnergy,
         launcher, projectilePosition, layersNameForDestruction, ignoreTag)

  ExtraValuesCollection* DamageMultipliers() override { return &damageMultipliers; }
  virtual void ActivateLaser();
  virtual void DeactivateLaser();
  void StopLaserEffect();
  float GetCurrentDamage() const;  // of one tick

  void StartWeaponRecharge(bool isFastShoot) override;
  void FreeLoadedWeapon() override {}
  void StartWeaponShooting(bool isFastShoot) override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void Reset() override;
  void OnPartFrozen(WeaponPart&) override;
  void OnPartUnFrozen(WeaponPart&) override;
  void OnFrame() override;

 protected:
  virtual bool CheckLauncherDestroyed();  // and if so, the module is destroyed too
  bool SetLazer(bool isNewShoot);         // whether a tick was due and hit something
  Routine LaserEffect();
  Routine LaserRecharge(float time);

  void CharacterAnimState(bool isRotate) const;
  void SetWheelState(bool isFixed) const;
  bool IsAllCharactersFrozen() const;  // wheel and glow follow the answer
  bool IsCharactersFrozenOrDeath() const;
  bool IsAllCharacterPlayForceAnim() const;

  int GetLayers() const;
  bool IsHitIgnoreTag(const std::string& tag) const { return std::ranges::count(ignoreTag, tag) > 0; }
  bool IsAvailableTowerPart(const SceneObject& towerPart) const;

  double nextActionTime = 0;
  float currentDamageLaser = 0;
  bool isLaserReleased = false;  // the next tick begins a shot
  RoutineHandle laserEffectRoutine;
  Vector2 hitPos;
  bool isLaserActive = false;

 private:
  bool IsWheelFrozen() const;
  bool IsMachineFrozen() const;
  void ShowEnergy(bool shown) const;
  void HideBeam();
  void StartShot();

  // In UniversalWeaponLaserBurn.cpp
  std::optional<Vector2> ChooseTarget() const;
  std::optional<Vector2> ChooseTowerPart() const;
  void Burn(const Collider& target);
  void BurnShield(const Collider& target) const;
  void BurnShieldSkill(const SceneObject& thing) const;

  bool hasEverShot = false;
  ExtraValuesCollection damageMultipliers;
};

}  // namespace Logic::Weapon::UniversalWeapon
