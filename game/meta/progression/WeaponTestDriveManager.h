#pragma once
#include "game/core/scenes/InitController.h"
#include "game/core/util/Singleton.h"

// Least form: says whether a test drive runs.
class WeaponTestDriveManager : public Singleton<WeaponTestDriveManager> {
  FIELDS(WeaponTestDriveManager, Singleton)

 public:
  static bool IsInTestDrive() {
    return InitController::instance && InitController::instance->levelType == LevelType::WeaponTestDrive;
  }
  static Ref<BonusLevelData> CurrentTestDriveLevel() {
    return IsInTestDrive() ? InitController::instance->LoadBonusLevelData() : nullptr;
  }
};
