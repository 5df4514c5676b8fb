/*
 * Declares a thrower whose shot takes two steps: Shoot begins the animation, and
 * OnAnimatorEventShoot lets the hammer go through the Throw routine.
 */
#pragma once
#include "game/player/tower/allies/TowerAllyWeaponTrajectoryThrower.h"

namespace Logic::Towers::Weapon {

// Throws a hammer that returns to his hand.
class TowerAllyWeaponHammerThrower : public TowerAllyWeaponTrajectoryThrower, public ITowerAllyCharacter {
 public:
  Ref<SceneObject> hummerInHands;
  FIELDS(TowerAllyWeaponHammerThrower, TowerAllyWeaponTrajectoryThrower, hummerInHands)

  void OnAnimatorEventShoot();
  void EnableHummerInHands() { hummerInHands->SetActive(true); }
  OPERATIONS(Component, OnAnimatorEventShoot, EnableHummerInHands)

  void InitializeControl(TowerWeapon& towerWeapon) override;
  void OnProjectileCompletedPath() override;
  void OnDisabled() override;

 protected:
  // Recharge is barred from the wind-up to the release by isShooting, and by isFlyingThing as long
  // as the base counts the hammer as in flight.
  bool IsCanStartRecharge() const override { return !isShooting && !isFlyingThing; }
  void Shoot() override;
  void OnUnFrozenWeapon() override;
  void OnRepaired() override;

 private:
  static constexpr const char* flightSound = "TowerHammerThrower_hammer_flying";
  Routine Throw();

  bool isShooting = false;
};

}  // namespace Logic::Towers::Weapon
