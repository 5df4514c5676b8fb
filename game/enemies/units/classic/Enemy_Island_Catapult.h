/*
 * A catapult whose first throw waits for a delay and whose spoons may turn either way.
 */
#pragma once
#include "game/enemies/framework/classic/EnemyCatapultBase.h"

namespace Logic::Weapon::Catapult {

// The plain catapult on an island.
class Enemy_Island_Catapult : public EnemyCatapultBase {
 public:
  // Makes CheckSpoonRotation compare against the negated target angle.
  bool invertSpoonAngle = false;
  std::vector<float> DelayAfterStartShooting = std::vector<float>(5);  // before its first throw, by upgrade
  FIELDS(Enemy_Island_Catapult, EnemyCatapultBase, invertSpoonAngle, DelayAfterStartShooting)

  void SpawnWeapon() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override { DropAllSeated(); }
  void OnCharacterUnFrozen() override;

  void SetSpoonRotation(int spoonIndex) { AimSpoonFromRest(spoonIndex); }
  void SetCharacterAnimationTime(int spoonIndex);
  bool CheckSpoonRotation(int spoonIndex) const;

  void OnFrame() override;

 private:
  // Game time before which OnFrame leaves the spoons alone; SpawnWeapon passes it to
  // DelayFirstShot.
  double canShootTime = 0;
};

}  // namespace Logic::Weapon::Catapult
