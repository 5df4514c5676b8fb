#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/rays/Laser.h"

namespace Logic::Shield {
class ShieldBase;
}

// A laser gun on its own: once activated it hurts, tick by tick, the first thing before its muzzle.
class LaserWeapon : public Laser, public IDamageSource {
 public:
  float minWidthLaser = 0.1f, maxWidthLaser = 1.5f;  // while it dies down, and afterwards
  float rateRefresh = 1;                             // seconds between ticks
  float durationLaserEffect = 5;
  float currentDamageLaser = 10;  // a second
  Ref<Transform> projectilePosition;
  std::vector<std::string> layersNameForDestruction;
  std::vector<std::string> ignoreTag;
  bool isForceDeactivateShields = false;
  FIELDS(LaserWeapon, Laser, minWidthLaser, maxWidthLaser, rateRefresh, durationLaserEffect, currentDamageLaser,
         projectilePosition, layersNameForDestruction, ignoreTag, isForceDeactivateShields)

  void ActivateLaser();
  void DeactivateLaser();
  OPERATIONS(Laser, ActivateLaser, DeactivateLaser)

  bool LaserAttack(bool isNewShoot);  // always false
  int GetLayers() const;
  bool IsHitIgnoreTag(const std::string& tag) const { return std::ranges::count(ignoreTag, tag) > 0; }
  float GetCurrentDamage() const { return currentDamageLaser * rateRefresh; }
  bool IsAvailableTowerPart(const SceneObject& towerPart) const;

  static Ref<Logic::Shield::ShieldBase> ShieldOf(const Collider& target);  // there may be none
  static void SwitchOff(Logic::Shield::ShieldBase& shield);

  void OnFrame() override;

 private:
  bool Burn(const Collider& target);  // false when the beam is to stay as it is
  void BurnShield(const Collider& target);
  Routine DieDown();

  double nextActionTime = 0;
  bool isLaserReleased = false;
  RoutineHandle laserEffect;
  bool laserAttacking = false;
};
