/*
 * Declares the shared behaviour of barrels that fire hidden shells. The fields set the mass, force
 * and effects of a shot, while the overrides plug the barrel into the inherited aiming. A derived
 * launcher can replace the set-up of its hinge or reuse the helpers for power, muzzle effects and
 * frost.
 */
#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundName.h"
#include "game/player/launchers/SwivelLauncher.h"

class CannonShootForceIndicator;

namespace Logic::Weapon::Cannon {

// A barrel that turns with the drag. Its shell is hidden until it is fired.
class PlayerCannonBase : public SwivelLauncher {
 public:
  Ref<SceneObject> cannonLauncher;
  Ref<CannonShootForceIndicator> indicator;  // it may have none
  float overridedMass = 4;                   // of every shell
  float shootForceMultiplier = 15;
  float minPowerMultiplier = 1;
  // Scales only the power given beyond the longest pull, so a value below 1 can make a full pull
  // weaker than one just short of it.
  float maxPowerMultiplier = 0.6f;
  SoundName shootSoundEffect = "CannonShoot";
  EffectManager::EffectsType shootEffect = EffectManager::EffectsType::CannonShootTower;
  FIELDS(PlayerCannonBase, SwivelLauncher, cannonLauncher, indicator, overridedMass, shootForceMultiplier,
         minPowerMultiplier, maxPowerMultiplier, shootSoundEffect, shootEffect)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void WeaponDestroyed() override;
  Ref<Projectile::BaseProjectile> BorrowProjectileFromPool(ProjectileType type) override;
  void Shoot() override;
  void FreeLoadedCatapult() override;

  // The share of the pull, not of the impulse: it stops at 1 and ignores the multipliers.
  float ShootPowerNormalized() const { return shootPowerNormalized; }

 protected:
  // Has to leave the turning range set, since InitializeWeapon calls it in place of ReadHinge.
  virtual void InitializeLauncher() { ReadHinge(); }
  SceneObject& Swivel() const override { return *cannonLauncher; }
  void ProjectileChanged() override;
  void GetShootDistance() override;
  void SetPower(float power);  // along the barrel
  void PlayShootEffect(const Transform& muzzle) const;
  static bool IsAnyFrozen(const std::vector<Ref<WeaponPart>>& parts);  // and whole
  void ClearAim() override;

  Ref<Body> cannonRigidbody;
  float shootPowerNormalized = 0;
};

}  // namespace Logic::Weapon::Cannon
