/*
 * Declares a thrower whose aiming and release are separate, so the swing decides the moment of the
 * throw.
 */
#pragma once
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"

namespace Logic::Towers::Weapon {

// Lobs axes. Each leaves his hand when his swing says so.
class TowerAllyWeaponAxeThrower : public TowerAllyWeaponThrower, public ITowerAllyCharacter {
 public:
  // Aiming takes 1 / aimingSpeedMultiplier seconds, a quarter of a second at 4, so it must not be
  // zero. maxShootPower caps the power after shootForceMultiplier is applied.
  float shootForceMultiplier = 2, aimingSpeedMultiplier = 4, maxShootPower = 425;
  Ref<SceneObject> axeInHands;
  FIELDS(TowerAllyWeaponAxeThrower, TowerAllyWeaponThrower, shootForceMultiplier, aimingSpeedMultiplier, maxShootPower,
         axeInHands)

  void OnAnimatorEventShoot();
  void EnableAxeInHands() { axeInHands->SetActive(true); }
  OPERATIONS(Component, OnAnimatorEventShoot, EnableAxeInHands)

 protected:
  Routine IsAimed() override;
  void Shoot() override;
  virtual void CalculateShootPower(Vector3 place);

 private:
  float angle = 0, shootPower = 0;
};

}  // namespace Logic::Towers::Weapon
