#pragma once
#include "game/core/sound/SoundName.h"
#include "game/enemies/framework/CatapultBase.h"
#include "game/player/launchers/PlayerLauncher.h"

namespace Logic::Weapon::Catapult {

// The player's catapult: a finger draws its one spoon, the farther the stronger, and letting go throws.
// A kind says with what impulse it throws at the present AimingDistance.
//
// The template shows the spoon fully drawn. Its hinge's limits, 0 to a number of degrees, say how far it swings forward
// from there, and there it rests.
class PlayerCatapultBase : public PlayerLauncher<CatapultBase> {
 public:
  SoundName soundNameSpoonAiming = "CatapultAiming";
  SoundName catapultLaunchSound = "CatapultLaunch";
  FIELDS(PlayerCatapultBase, PlayerLauncher, soundNameSpoonAiming, catapultLaunchSound, aimHolder)

  void WeaponDestroyed() override;
  void Shoot(int spoonIndex) override;

 protected:
  virtual Vector2 ShootVector() const = 0;
  virtual void LoadProjectileToCatapult(int spoonIndex);
  void Pull() override;
  void LetGo() override;

  float AimingDistance() const;  // how far the finger has pulled, within the bounds of GameMath

 private:
  static void ForgetBroken(Spoon& spoon);
  void HoldSpoon();
  void LoosenSpoon();
};

}  // namespace Logic::Weapon::Catapult
