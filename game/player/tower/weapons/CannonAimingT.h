#pragma once
#include "game/combat/damage/IHasCooldownMultipliers.h"
#include "game/core/sound/SoundName.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/player/tower/weapons/ITowerWeaponController.h"

namespace Logic::Towers {

// The cannon on a mount of the tower. It lobs volleys at an enemy that it picks by chance, and now and then falls
// short.
class CannonAimingT : public Component, public ITowerWeaponController, public IHasCooldownMultipliers {
 public:
  SoundName soundShootEffect = "CannonShoot";
  Ref<SceneObject> cannonLauncher;
  Ref<Transform> projectilePosition;
  float minAimingAngle = 0, maxAimingAngle = 0;
  float minShootPower = 250, maxShootPower = 350;
  float projectileScale = 0.7f;
  float shoowForceMultiplier = 12;  // from the speed under plain gravity to the impulse
  int shootAmount = 1;
  float delayBetweenShoots = 0;
  float minShootDelay = 1, maxShootDelay = 3;
  float missChance = 0.5f;
  FIELDS(CannonAimingT, Component, soundShootEffect, cannonLauncher, projectilePosition, minAimingAngle, maxAimingAngle,
         minShootPower, maxShootPower, projectileScale, shoowForceMultiplier, shootAmount, delayBetweenShoots,
         minShootDelay, maxShootDelay, missChance)

  Ref<TowerWeapon> GetTowerWeapon() const override { return towerControl; }
  Ref<SceneObject> GetSceneObject() const override { return object; }
  void InitializeControl(TowerWeapon& weapon) override;
  void PrepareNextShoot() override;
  void StopShooting() override;
  void Kill() override {}
  void OnPartFrozen(TowerWeaponPart&, float) override {}
  void Repair() override { isAlive = true; }
  ExtraValuesCollection* CooldownMultipliers() override { return &cooldownMultipliers; }

 protected:
  // Without targetSelected it plans a shot at random.
  virtual void CalculateShootPower(Vector3 target);
  virtual void Shoot();

  float previousAngle = 0, angle = 0, shootPower = 0;
  bool isAlive = false, targetSelected = false;

 private:
  Routine KeepShooting();
  Routine Thawed();
  Routine TurnBarrel();
  void FindAngleAndPower();

  Ref<TowerWeapon> towerControl;
  Ref<TowerWeaponPart> cannonPart;
  RoutineHandle shooting;
  ExtraValuesCollection cooldownMultipliers;
};

}  // namespace Logic::Towers
