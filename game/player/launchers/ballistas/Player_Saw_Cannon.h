/*
 * Declares a bow with its own sound, force and blade settings, which reach the base class through
 * overridden methods. A frame passes control on only while CanBeControlled holds, and the drag
 * then runs through the inherited aiming and firing.
 */
#pragma once
#include "game/core/sound/SoundName.h"
#include "game/player/launchers/ballistas/PlayerBallistaBase.h"

namespace Logic::Weapon::Ballista {

// A bow that throws spinning blades.
class Player_Saw_Cannon : public PlayerBallistaBase {
 public:
  SoundName shotSound;
  float shotSoundVolume = 0.5f;
  float shootForceMultiplier = 1.75f;
  float sawChargeTime = 0.01f;
  float sawRotationMultiplier = 3;
  float sawDamageMultiplier = 1;
  FIELDS(Player_Saw_Cannon, PlayerBallistaBase, shotSound, shotSoundVolume, shootForceMultiplier, sawChargeTime,
         sawRotationMultiplier, sawDamageMultiplier)

  Ref<Projectile::BaseProjectile> BorrowProjectileFromPool(ProjectileType type) override;
  void Shoot() override;
  void OnFrame() override {
    if (CanBeControlled()) MobileControl();
  }

 protected:
  float ShotSoundVolume() const override { return shotSoundVolume; }
  std::string ShotSound() const override { return shotSound; }
  void GetShootDistance() override;
  void RotateItself(float /*speedMulti*/) override { PlayerBallistaBase::RotateItself(1); }

  // Set on each borrowing, also when the base swaps the projectile, and cleared after the shot, so
  // that no fired blade is kept.
  Ref<Projectile::BaseProjectile> borrowedProjectile;
};

}  // namespace Logic::Weapon::Ballista
