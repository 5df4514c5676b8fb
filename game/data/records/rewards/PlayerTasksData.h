#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "game/core/text/TextKey.h"
#include "runtime/content/Asset.h"

ENUM(SimplPlayerTasksType, DestroyEnemysInCompanyMode = 0, DestroyEnemysInSingleMode = 1, WinInMultiplayerMode = 2,
     WinInPvpMode = 3, SpinWheelFortune = 4, HitInStickman = 5, CollectStars = 6, SpendGolds = 7, SpendProjectiles = 8,
     SpendSkills = 9)
ENUM(HardPlayerTasksType, WinLevel = 0, WinBonusLevel = 1, UpgradeTower = 2, UpgradeWeapon = 3)

// A task to do something so many times. How many is drawn in steps from above the least up to the most.
struct SimplPlayerTasks {
  SimplPlayerTasksType simplPlayerTasks = SimplPlayerTasksType::DestroyEnemysInCompanyMode;
  int minValue = 0, maxValue = 0, stepValue = 0;
  TextKey firstPartDescription, secondPartDescription;  // before and after the number
  std::vector<SceneIndex> targetScenes;                 // where it counts
  RECORD(simplPlayerTasks, minValue, maxValue, stepValue, firstPartDescription, secondPartDescription, targetScenes)
};

// A task to reach something.
struct HardPlayerTasks {
  HardPlayerTasksType hardPlayerTasksType = HardPlayerTasksType::WinLevel;
  float amountGoldsPercentage = 0;
  int amountDaysToLevel = 0;
  TextKey firstPartDescription, secondPartDescription;
  SceneIndex targetScene = SceneIndex::GDPR;
  RECORD(hardPlayerTasksType, amountGoldsPercentage, amountDaysToLevel, firstPartDescription, secondPartDescription,
         targetScene)
};

// The tasks that the player may be set.
class PlayerTasksData : public Asset {
 public:
  int playerTaskAwailableAfterDay = 20;
  std::vector<SimplPlayerTasks> simplPlayerTasks;
  std::vector<HardPlayerTasks> hardPlayerTasks;
  FIELDS(PlayerTasksData, Asset, playerTaskAwailableAfterDay, simplPlayerTasks, hardPlayerTasks)
};
