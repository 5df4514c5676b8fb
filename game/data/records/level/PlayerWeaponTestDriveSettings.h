/*
 * Links weapons to the levels in which they are tried out. The container searches its list for the
 * level whose spawned weapon has the type asked for.
 */
#pragma once
#include "game/data/records/level/BonusLevelData.h"

// The levels in which weapons are tried out.
class PlayerWeaponTestDriveSettingsContainer : public Asset {
 public:
  std::vector<Ref<TestDriveLevelData>> settings;
  FIELDS(PlayerWeaponTestDriveSettingsContainer, Asset, settings)

  Ref<TestDriveLevelData> operator[](PlayerWeaponType weapon) const {
    // Each listed level must have a spawnedWeapon, as it is read without a test; the first match
    // wins.
    for (Ref<TestDriveLevelData> level : settings)
      if (level->spawnedWeapon->playerWeaponType == weapon) return level;
    // Null tells the caller that this weapon has no such level.
    return nullptr;
  }
};

// Names its weapon outright instead of reading it from the level, and accepts any BonusLevelData.
class PlayerWeaponTestDriveSettings : public Asset {
 public:
  PlayerWeaponType weapon{};
  Ref<BonusLevelData> testDriveLevel;
  FIELDS(PlayerWeaponTestDriveSettings, Asset, weapon, testDriveLevel)
};
