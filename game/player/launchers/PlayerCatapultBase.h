#pragma once
#include "game/enemies/framework/CatapultBase.h"
#include "game/player/launchers/AimingDots.h"
#include "game/player/launchers/ControlFinger.h"

namespace Logic::Weapon::Catapult {

// The player's catapult: a finger draws its one spoon, the farther the stronger, dots show the flight, and letting go throws.
// A kind says with what impulse it throws at the present aimingDistance.
//
// The template shows the spoon fully drawn. Its hinge's limits, 0 to a number of degrees, say how far it swings forward from there, and there
// it rests.
class PlayerCatapultBase : public CatapultBase {
 public:
  std::string soundNameSpoonAiming = "CatapultAiming";
  std::string catapultLaunchSound = "CatapultLaunch";
  Ref<Transform> aimHolder;  // of the dots
  FIELDS(PlayerCatapultBase, CatapultBase, soundNameSpoonAiming, catapultLaunchSound, aimHolder)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl, ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void Shoot(int spoonIndex) override;

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  virtual Vector2 ShootVector() const = 0;
  virtual void LoadProjectileToCatapult(int spoonIndex);

  float aimingDistance = 0;  // how far the finger has pulled, within the bounds of GameMath

 private:
  void Pull();
  void HoldSpoon();
  void LoosenSpoon();
  void LaunchSpoon();
  void Aiming();
  void ResetControlFinger();
  void GameEnded(bool isWin);

  ControlFinger controlFinger;
  AimingDots dots;
};

}  // namespace Logic::Weapon::Catapult
