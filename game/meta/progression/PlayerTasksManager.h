#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/rewards/PlayerTasksData.h"

struct GamePrizeRewardItem;

ENUM(PlayerTasksType, SimplTasks = 0, HardTasks = 1)
ENUM(PlayerTasks, WinLevel = 0, WinBonusLevel = 1, UpgradeTower = 2, UpgradeWeapon = 3, DestroyEnemysInCompanyMode = 4,
     DestroyEnemysInSingleMode = 5, WinInMultiplayerMode = 6, WinInPvpMode = 7, SpinWheelFortune = 8, HitInStickman = 9,
     CollectStars = 10, SpendGolds = 11, SpendProjectiles = 12, SpendSkills = 13)

// One task that the player has been set, as it is saved.
struct PlayerTasksContainer {
  int indexSimplTask = 0, indexHardTask = 0;  // of its definition, from 1
  bool isHardTask = false;
  std::string key;  // the name of its type
  int value = 0, currentValue = 0;
  std::string firstLocallocalizationKey, secondLocallocalizationKey;
  int index = 0, rewardViewIndex = 0;
  SimplPlayerTasksType simplPlayerTasksType{};
  HardPlayerTasksType hardPlayerTasksType{};
  PlayerTasksType tasksType{};
  PlayerTasks playerTasks{};
  RECORD(indexSimplTask, indexHardTask, isHardTask, key, value, currentValue, firstLocallocalizationKey,
         secondLocallocalizationKey, index, rewardViewIndex, simplPlayerTasksType, hardPlayerTasksType, tasksType,
         playerTasks)
};

// Draws the player's three tasks, at most one of them hard. Tasks are switched off: nothing is counted, and those who
// ask are told that there are none.
class PlayerTasksManager : public Singleton<PlayerTasksManager> {
  FIELDS(PlayerTasksManager, Singleton)

 public:
  using Pool = std::vector<PlayerTasksContainer>;

  Ref<::PlayerTasksData> playerTasksData;
  Pool playerTasksPool;
  std::string savedPath;

  // What the game tells and asks.
  void SavePlayerTasksStatistics(PlayerTasks, int /*value*/) {}
  void RefreshTasks() {}
  void Save() {}
  void OverrideData(const Pool&) {}
  void DeleteJSonFile() {}
  bool IsAllTaskComplete() const { return false; }
  int GetAmountCompletedTasks() const { return 0; }
  float GetPlayerTaskValue(int /*index*/) const { return 0; }
  std::vector<GamePrizeRewardItem> GetRewards() const;
  Ref<::PlayerTasksData> PlayerTasksData() const { return nullptr; }
  Pool* PlayerTasksPool() { return nullptr; }

  void LoadData();
  void LoadJson();  // both throw when the file fails them
  void SaveJSon() const;

  void SetPlayerTasksPoll();  // keeps the pool, unless its hard task can't be done any more
  void CreateNewPlayerTasksPoll();
  void ClearPlayerTasksPool();
  bool CanAddProgress(const PlayerTasksContainer& task) const;

  static bool IsGoldEnought(int minUpgradeValue, float amountGoldsPercentage);
  static int GetValuePercentage(int minUpgradeValue);
  // Whether any can be upgraded, and the cheapest upgrade.
  static bool TryCheckWeaponAvailability(int& cost);
  static bool TryCheckTowerAvailability(int& cost);

 private:
  void AddHardTask();
  std::optional<int> TargetOf(const HardPlayerTasks& task) const;  // nothing when it can't be set now
  void AddSimpleTasks();
  static bool CanAddTask(SimplPlayerTasksType type);

  int indexSimplTaskPool = 0, indexHardTaskPool = 0;  // where the next fill begins
  bool isHardTaskSetting = false;
};
