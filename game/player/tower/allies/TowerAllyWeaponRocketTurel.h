/*
 * Declares a turret whose Shoot starts Salvo, a routine that fires from the spawn positions in
 * their order.
 */
#pragma once
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"

// A turret that empties its rack of rockets with each shot.
class TowerAllyWeaponRocketTurel : public Logic::Towers::Weapon::TowerAllyWeaponThrower {
 public:
  float aimingSpeedMultiplier = 4;
  float shootInterval = 0;  // 0: all at once
  // The two lists go together by index, one sprite for each position.
  std::vector<Ref<SceneObject>> spawnPositions, projectilesSprites;
  Ref<SceneObject> launcher;
  float shootPower = 900;
  int minRotationAngle = -65, maxRotationAngle = 25;
  FIELDS(TowerAllyWeaponRocketTurel, TowerAllyWeaponThrower, aimingSpeedMultiplier, shootInterval, spawnPositions,
         projectilesSprites, launcher, shootPower, minRotationAngle, maxRotationAngle)

 protected:
  Routine IsAimed() override;
  void Shoot() override;
  void OnGameEnded(bool) override { launcher->transform.SetRotation({}); }

 private:
  Routine Salvo();

  // Kept between turns, so the launcher swings on from where it last pointed.
  float previousAngle = 0;
};
