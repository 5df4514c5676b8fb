/*
 * Declares a gunner who shoots in volleys and has his shield down meanwhile. Shoot starts
 * ShootQueue and keeps it in volley, so that frost, the game's end or a new shot can stop it.
 * ShootAnimEvent fires the bullets one by one and tells the routine through isQueueEnd when the
 * last has left.
 */
#pragma once
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"

class ParticleSystem;

// A gunner behind a shield, which he lowers for each volley.
class TowerAllyWeaponGuardian : public Logic::Towers::Weapon::TowerAllyWeaponThrower,
                                public Logic::Towers::Weapon::ITowerAllyCharacter {
 public:
  float aimingSpeedMultiplier = 4;
  int queueShootValue = 5;
  float shootPower = 10000;
  Ref<ParticleSystem> shootParticles;
  Ref<SceneObject> launcher, aimingBody;
  Ref<Logic::Towers::TowerWeaponPart> shield;  // its object may carry a ShieldBase too
  int minRotationAngle = -65, maxRotationAngle = 25;
  float rechargeShootQueue = 0.45f;
  FIELDS(TowerAllyWeaponGuardian, TowerAllyWeaponThrower, aimingSpeedMultiplier, queueShootValue, shootPower,
         shootParticles, launcher, aimingBody, shield, minRotationAngle, maxRotationAngle, rechargeShootQueue)

  void ShootAnimEvent();
  OPERATIONS(Component, ShootAnimEvent)

  void InitializeControl(Logic::Towers::TowerWeapon& towerWeapon) override;
  void StopShooting() override;
  void OnPartFrozen(Logic::Towers::TowerWeaponPart& part, float duration) override;

  void OnEnabled() override;
  void OnFrame() override;

 protected:
  Routine IsAimed() override;
  void Shoot() override;
  void OnGameEnded(bool isWin) override;
  void OnRepaired() override;

 private:
  static float AnimSpeed();
  Routine ShootQueue();
  void Play(const char* state);
  // Changes isShieldUp together with the shield itself; OnFrame relies on that flag to notice a
  // shield that must come down.
  void SetShieldUp(bool isUp);

  RoutineHandle volley;
  bool isQueueEnd = false, isShieldUp = false;
  // Bullets fired so far in the volley; back to 0 when it reaches queueShootValue.
  int counterShoot = 0;
};
