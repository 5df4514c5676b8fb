#pragma once
#include "game/enemies/framework/classic/EnemyCatapultBase.h"

namespace Logic::Weapon::Catapult {

// Throws twice in quick succession before it recharges.
class Enemy_Island_HandCatapult : public EnemyCatapultBase {
 public:
  bool invertSpoonAngle = false;
  FIELDS(Enemy_Island_HandCatapult, EnemyCatapultBase, invertSpoonAngle)

  void SpawnWeapon() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override { DropAllSeated(); }

  void SetSpoonRotation(int spoonIndex);
  void SetCharacterAnimationTime(int spoonIndex) { PullWithCrew(spoonIndex); }
  bool CheckSpoonRotation(int spoonIndex) const;

  void OnFrame() override;

 private:
  bool twinLaunched = false;  // the next throw is the second of its pair
};

}  // namespace Logic::Weapon::Catapult
