/*
 * Keeps a pool of player tasks: at most one hard task, put in first, then simple ones up to a
 * fixed number. SetPlayerTasksPoll keeps a loaded pool, or builds a new one when it is empty or
 * its hard task is an upgrade that can't be done. Both kinds are taken in turn from their
 * definitions, and each task carries the position after its own, so the turn goes on after a
 * reload. LoadData and LoadJson have to run before SetPlayerTasksPoll for their data to count.
 */
#include "game/meta/progression/PlayerTasksManager.h"

#include <filesystem>
#include <fstream>

#include "game/core/scenes/InitController.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"
#include "runtime/storage/Json.h"

namespace {
Logic::Global::DataManager& TaskProgress() { return *Logic::Global::DataManager::instance; }
// A level below 1 means no condition. Otherwise the level before must have a result: for 5 it
// reads the statistics of 4.
bool IsOpenForTasks(int openLevel) { return openLevel < 1 || TaskProgress().GetLevelStatistics(openLevel - 1) > 0; }

// "costOf" gives 0 for what can't be upgraded.
bool CheapestUpgrade(int count, const std::function<int(int)>& costOf, int& cheapest) {
  cheapest = 0;
  for (int i = 0; i < count; i++)
    if (int cost = costOf(i); cost > 0 && (cheapest == 0 || cost < cheapest)) cheapest = cost;
  return cheapest > 0;
}

int DrawTaskTarget(const SimplPlayerTasks& task) {
  // From 10 to 50 by 20 there are 2 steps: a draw of 1 gives 30, and 2 gives 50. A step of 0 is
  // caught before the division, and a span shorter than one step gives a target of 1.
  int steps = task.stepValue == 0 ? 0 : (task.maxValue - task.minValue) / task.stepValue;
  return steps < 1 ? 1 : task.minValue + task.stepValue * Random::Shared().Range(1, steps + 1);
}

template <class Definition, class Kind>
PlayerTasksContainer NewPlayerTask(const Definition& definition, Kind type, int target) {
  PlayerTasksContainer task;
  // CanAddProgress finds the definition again by comparing this text.
  task.key = ToText(type);
  task.value = target;
  task.firstLocallocalizationKey = definition.firstPartDescription;
  task.secondLocallocalizationKey = definition.secondPartDescription;
  return task;
}
}  // namespace

std::vector<GamePrizeRewardItem> PlayerTasksManager::GetRewards() const { return {}; }

void PlayerTasksManager::LoadData() {
  const std::string path = "CommonData/Player Tasks";
  playerTasksData = Content::Load<::PlayerTasksData>(path);
  if (!playerTasksData) GameMessages::Warn("Cannot find player task data at " + path);
}

void PlayerTasksManager::LoadJson() {
  if (!std::filesystem::exists(savedPath)) return;
  std::ifstream file(savedPath);
  playerTasksPool = FromJson<Pool>({std::istreambuf_iterator<char>(file), {}});
}

void PlayerTasksManager::SaveJSon() const {
  std::ofstream file;
  // Set before opening, so that a failed open or write throws to the caller instead of passing
  // unnoticed.
  file.exceptions(std::ios::failbit | std::ios::badbit);
  file.open(savedPath);
  file << ToJson(playerTasksPool) << std::endl;
}

void PlayerTasksManager::SetPlayerTasksPoll() {
  if (!playerTasksData) return;
  if (!playerTasksPool.empty()) {
    indexHardTaskPool = playerTasksPool.front().indexHardTask;
    indexSimplTaskPool = playerTasksPool.back().indexSimplTask;
    const auto& hard = playerTasksData->hardPlayerTasks;
    if (hard.empty()) return;
    // The stored index is one past the task's own, hence the -1; the clamp covers 0 and a list
    // that has become shorter.
    auto type = hard[std::clamp<int>(indexHardTaskPool - 1, 0, hard.size() - 1)].hardPlayerTasksType;
    int cost = 0;
    // With nothing to upgrade the task can't be done, so the whole pool is replaced. A mere lack
    // of gold doesn't count.
    bool isStuck = (type == HardPlayerTasksType::UpgradeWeapon && !TryCheckWeaponAvailability(cost)) ||
                   (type == HardPlayerTasksType::UpgradeTower && !TryCheckTowerAvailability(cost));
    if (!isStuck) return;
    ClearPlayerTasksPool();
  }
  CreateNewPlayerTasksPoll();
}

void PlayerTasksManager::ClearPlayerTasksPool() {
  playerTasksPool.clear();
  // AddHardTask does nothing while this is set. The indexes stay, so the new pool starts with the
  // next definitions.
  isHardTaskSetting = false;
}

void PlayerTasksManager::CreateNewPlayerTasksPoll() {
  AddHardTask();
  AddSimpleTasks();
}

void PlayerTasksManager::AddHardTask() {
  const auto& definitions = playerTasksData->hardPlayerTasks;
  int count = static_cast<int>(definitions.size());
  int next = indexHardTaskPool < count ? indexHardTaskPool : 0;
  // One pass adds the task and the next stores the position after it, which is why count + 1
  // passes are allowed. With 3 definitions, starting at 2, the task is made from 2 and the
  // following pass stores 0. If each is refused, the pool gets no hard task.
  for (int tries = 0; count > 0 && tries <= count && !isHardTaskSetting; tries++, next = (next + 1) % count) {
    if (!playerTasksPool.empty()) {
      indexHardTaskPool = next;
      isHardTaskSetting = true;
    } else if (std::optional<int> target = TargetOf(definitions[next])) {
      auto type = definitions[next].hardPlayerTasksType;
      PlayerTasksContainer& task = playerTasksPool.emplace_back(NewPlayerTask(definitions[next], type, *target));
      task.isHardTask = true;
      task.hardPlayerTasksType = type;
      task.indexHardTask = next + 1;
    }
  }
}

std::optional<int> PlayerTasksManager::TargetOf(const HardPlayerTasks& task) const {
  auto onceIf = [](bool isPossible) { return isPossible ? std::optional(1) : std::nullopt; };
  int cost = 0;
  switch (task.hardPlayerTasksType) {
    case HardPlayerTasksType::WinBonusLevel:
      return onceIf(TaskProgress().GetStarsValue() >= GameConsts::needStarsForOpenBonusMarker &&
                    TaskProgress().IsHaveAvailableBonusLevel());
    case HardPlayerTasksType::UpgradeTower:
      // TryCheckTowerAvailability fills cost, so it has to stand before the gold test.
      return onceIf(TryCheckTowerAvailability(cost) && IsGoldEnought(cost, task.amountGoldsPercentage));
    case HardPlayerTasksType::UpgradeWeapon:
      return onceIf(TryCheckWeaponAvailability(cost) && IsGoldEnought(cost, task.amountGoldsPercentage));
    case HardPlayerTasksType::WinLevel: break;
  }
  int last = TaskProgress().LastOpenedLevel, first = playerTasksData->playerTaskAwailableAfterDay;
  int ahead = task.amountDaysToLevel + 1;
  // The target lies amountDaysToLevel + 1 levels past the last opened one, or past
  // playerTaskAwailableAfterDay when that sum would fall short of it. With last 10, first 5 and 2
  // days, end is 13, and a boss at 10, 11 or 12 refuses the task.
  int end = ahead + (ahead + last < first ? first : last);
  for (int level = last; level < end; level++)
    if (InitController::instance->IsLevelHaveBoss(level)) return std::nullopt;
  return end;
}

// It gives up after a whole round in which none could be added.
void PlayerTasksManager::AddSimpleTasks() {
  const auto& definitions = playerTasksData->simplPlayerTasks;
  int count = static_cast<int>(definitions.size());
  int next = indexSimplTaskPool < count ? indexSimplTaskPool : 0;
  for (int refused = 0; refused < count && std::ssize(playerTasksPool) < GameConsts::numberPlayerTasks;
       next = (next + 1) % count) {
    const SimplPlayerTasks& definition = definitions[next];
    refused = CanAddTask(definition.simplPlayerTasks) ? 0 : refused + 1;
    if (refused > 0) continue;
    PlayerTasksContainer& task = playerTasksPool.emplace_back(
        NewPlayerTask(definition, definition.simplPlayerTasks, DrawTaskTarget(definition)));
    task.index = next;
    task.simplPlayerTasksType = definition.simplPlayerTasks;
    task.indexSimplTask = indexSimplTaskPool = next + 1;
  }
}

bool PlayerTasksManager::CanAddTask(SimplPlayerTasksType type) {
  if (type == SimplPlayerTasksType::DestroyEnemysInSingleMode)
    return EndlessAccessModule::instance && IsOpenForTasks(EndlessAccessModule::instance->UnlockLevel());
  if (type == SimplPlayerTasksType::WinInMultiplayerMode)
    return IsOpenForTasks(GameConsts::needOpenLevelForEnterInMultiplayer);
  return true;
}

bool PlayerTasksManager::CanAddProgress(const PlayerTasksContainer& task) const {
  // The GDPR scene stands for any scene in a hard task, as an empty list does in a simple one. A
  // task whose definition is gone takes no progress.
  if (task.isHardTask) {
    for (const HardPlayerTasks& hard : playerTasksData->hardPlayerTasks)
      if (ToText(hard.hardPlayerTasksType) == task.key)
        return hard.targetScene == SceneIndex::GDPR || Helper::IsActiveScene(hard.targetScene);
    return false;
  }
  for (const SimplPlayerTasks& simple : playerTasksData->simplPlayerTasks)
    if (ToText(simple.simplPlayerTasks) == task.key)
      return simple.targetScenes.empty() || std::ranges::count(simple.targetScenes, Helper::GetActiveScene()) > 0;
  return false;
}

bool PlayerTasksManager::IsGoldEnought(int minUpgradeValue, float amountGoldsPercentage) {
  // A part of the price is enough, but it must be exceeded: at cost 200 and 50 percent, 100 gold
  // is refused and 101 passes.
  return minUpgradeValue * amountGoldsPercentage / 100 < TaskProgress().GetPlayerMoney();
}

int PlayerTasksManager::GetValuePercentage(int minUpgradeValue) {
  int gold = TaskProgress().GetPlayerMoney();
  return gold < 1 ? 1 : 100 - minUpgradeValue / gold * 100;
}

bool PlayerTasksManager::TryCheckWeaponAvailability(int& cost) {
  WeaponDataLoader& weapons = WeaponDataLoader::Instance();
  auto costOf = [&](int i) {
    // What isn't open or bought gets 0, which CheapestUpgrade passes over.
    bool isOwned = IsOpenForTasks(weapons.GetItemOpenLevel(i)) && TaskProgress().GetWeaponIsBought(i) == 1;
    return isOwned ? weapons.GetWeaponUpgradeCost(i) : 0;
  };
  return CheapestUpgrade(weapons.GetPlayerCatapultsCount(), costOf, cost);
}

// Works as the weapon check does, and like it leaves cost at 0 when it returns false.
bool PlayerTasksManager::TryCheckTowerAvailability(int& cost) {
  auto& towers = Logic::Global::PlayerTowerManager::Instance();
  auto costOf = [&](int i) {
    bool isOwned = IsOpenForTasks(towers.GetItemOpenLevel(i)) && towers.GetTowerIsBought(i) == 1;
    return isOwned ? towers.GetTowerUpgradeCost(i) : 0;
  };
  return CheapestUpgrade(towers.GetPlayerTowerCount(), costOf, cost);
}
