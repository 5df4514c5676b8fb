#pragma once
#include "game/core/util/Singleton.h"

ENUM(PlayerTasks, WinLevel = 0, WinBonusLevel = 1, UpgradeTower = 2, UpgradeWeapon = 3, DestroyEnemysInCompanyMode = 4,
     DestroyEnemysInSingleMode = 5, WinInMultiplayerMode = 6, WinInPvpMode = 7, SpinWheelFortune = 8, HitInStickman = 9,
     CollectStars = 10, SpendGolds = 11, SpendProjectiles = 12, SpendSkills = 13)

// Least form: takes the statistics, of which none is kept.
class PlayerTasksManager : public Singleton<PlayerTasksManager> {
  FIELDS(PlayerTasksManager, Singleton)

 public:
  void SavePlayerTasksStatistics(PlayerTasks, int /*value*/) {}
};
