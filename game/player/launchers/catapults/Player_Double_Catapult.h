/*
 * Adds a second bowl to the one-spoon catapult and mounts it on a tank. OnFrame passes control to
 * the inherited gesture handling, which calls back into the overrides to turn, load, aim and
 * shoot.
 */
#pragma once
#include "game/player/launchers/TankMountable.h"
#include "game/player/launchers/catapults/PlayerCatapultBase.h"

namespace Logic::Weapon::Catapult {

// Its spoon has two bowls. The second throws one of the weapon's plain projectiles, flatter and for free.
class Player_Double_Catapult : public TankMountable<PlayerCatapultBase> {
 public:
  SoundName catapultLaunchSound = "CatapultLaunch";
  Ref<Transform> additionalProjectilePosition;
  FIELDS(Player_Double_Catapult, TankMountable, catapultLaunchSound, additionalProjectilePosition)

  void SpawnWeapon() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override;
  void OnFrame() override {
    if (CanBeControlled()) AndroidControl();
  }

 protected:
  using PlayerCatapultBase::Aiming;
  // Only the main stone's path is previewed.
  void Aiming() override { Aiming(ShootVector(false)); }
  void SetSpoonRotation() override;
  void LoadProjectileToCatapult(int spoonIndex) override;
  void ThrowAdditional(Vector2 impulse, const std::shared_ptr<Global::IShotToken>& token);

  // Null while the second bowl is empty.
  Ref<Projectile::BaseProjectile> additionalProjectile;
  // Set by the first frame of a draw and cleared by Shoot; it guards the single reading of the
  // rest angle.
  bool isAiming = false;

 private:
  Vector2 ShootVector(bool isAdditional) const;
  void LoadAdditional();
};

}  // namespace Logic::Weapon::Catapult
