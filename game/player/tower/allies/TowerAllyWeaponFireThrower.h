/*
 * Declares a thrower whose shot is a spray that runs as a routine of its own, held in a handle.
 * IsAimed and Shoot are the steps which the base's prepare loop calls in turn.
 */
#pragma once
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"

namespace Logic::Towers::Weapon {

// Sprays a flame, which stays on his nozzle.
class TowerAllyWeaponFireThrower : public TowerAllyWeaponThrower, public ITowerAllyCharacter {
 public:
  float shootDuration = 2, aimingSpeedMultiplier = 4;
  int minRotationAngle = -65, maxRotationAngle = 25;
  Ref<SceneObject> aimingBody, spawnProjectile;
  Ref<TowerWeaponPart> fireThrower;
  float previousAngle = 0, shootPower = 0;
  FIELDS(TowerAllyWeaponFireThrower, TowerAllyWeaponThrower, shootDuration, aimingSpeedMultiplier, minRotationAngle,
         maxRotationAngle, aimingBody, spawnProjectile, fireThrower, previousAngle, shootPower)

  void OnLateFrame() override;

 protected:
  // Replaces the base's test, so isFlyingThing has no say here: recharge waits for isShooting
  // alone to fall.
  bool IsCanStartRecharge() const override { return !isShooting; }
  Routine IsAimed() override;
  void Shoot() override;
  void OnGameEnded(bool isWin) override;
  void OnRepaired() override;

 private:
  Routine Spray();
  void HideFlame();

  bool isFireThrowerFrozen = false, isShooting = false;
  RoutineHandle spraying;
  Ref<Projectile::BaseProjectile> projectile;
};

}  // namespace Logic::Towers::Weapon
