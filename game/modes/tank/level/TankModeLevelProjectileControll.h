#pragma once
#include "game/level/LevelProjectileControll.h"

// The projectiles of a tank level: weapon and slots are those of the garage.
class TankModeLevelProjectileControll : public Logic::Global::LevelProjectileControll {
  FIELDS(TankModeLevelProjectileControll, LevelProjectileControll)

 public:
  Ref<WeaponData> GetCurrentWeaponData() const override;
  std::pair<ProjectileType, ProjectileType> GetProjectilesInSlots() const override;

 protected:
  void UpdatePoolInfo(ProjectileType type, int poolIndex) override;
};
