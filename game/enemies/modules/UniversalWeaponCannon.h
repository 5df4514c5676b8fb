#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundName.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"

namespace Logic::Weapon::UniversalWeapon {

// A barrel that turns on a hinge. It aims at some height on the player's side of the view, turns there and fires.
// It shoots to the left, so a smaller angle shoots higher.
class UniversalWeaponCannon : public UniversalWeaponWithProjectile {
 public:
  Ref<SceneObject> launcher;    // the barrel: a WeaponPart with a HingeJoint, whose limits are those of the aim
  float rotationSpeed = 0.75f;  // degrees a frame
  float bottomViewportOffset = 0.3f,
        topViewportOffset = 0.7f;  // the heights that it aims between, as shares of the view
  float shootForceMultiplier = 1;
  SoundName soundEffectName = "CannonShoot";
  EffectManager::EffectsType effectShootType = EffectManager::EffectsType::CannonShoot;
  FIELDS(UniversalWeaponCannon, UniversalWeaponWithProjectile, launcher, rotationSpeed, bottomViewportOffset,
         topViewportOffset, shootForceMultiplier, soundEffectName, effectShootType)

  void Reset() override;

 protected:
  void Work() override;
  bool CheckLauncherDestroyed() const override;

 private:
  void StartAiming();
  void RecalculateAngles();
  float AngleTo(float viewportHeight) const;
  void DrawShot();
  Vector2 GetShootingVelocity() const;
  bool WouldHitPlayer() const;
  void RotateLauncher();
  bool CheckCannonRotation() const;
  void WeaponShoot();
  void PlayShootEffect();

  bool weaponAimingStarted = false;
  float minLauncherBound = 0, maxLauncherBound = 0;  // what the hinge allows
  float minBound = 0, maxBound = 0;                  // where the player is
  float cannonRotationAngle = 0;                     // of the next shot
  float cannonShootForce = 0;                        // its impulse, below 0 to the left
};

}  // namespace Logic::Weapon::UniversalWeapon
