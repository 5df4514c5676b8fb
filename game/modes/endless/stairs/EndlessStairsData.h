/*
 * Holds the tables from which a day's stairs are drawn. Rewards and tasks are random picks from a
 * pool, while the ether amounts and the multipliers are read by stair index and so need an entry
 * for each stair. A drawn task's base count becomes its final target in TargetAt, with the
 * multiplier of its stair.
 */
#pragma once
#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/meta/progression/tasks/AGameTask.h"
#include "game/modes/endless/stairs/BoosterScope.h"
#include "runtime/content/Asset.h"

struct StairsBoosterRewardItem {
  BoosterId boosterId = BoosterId::Missing;
  std::vector<BoosterScope> scopes;
  RECORD(boosterId, scopes)
};

struct StairsBoosterRewards {
  std::vector<StairsBoosterRewardItem> possibleItems;
  RECORD(possibleItems)

  StairsBoosterRewardItem GetRandom() const { return RandomElement(possibleItems); }
  std::vector<BoosterId> GetAllBoosters() const {
    std::vector<BoosterId> ids;
    for (const StairsBoosterRewardItem& item : possibleItems) ids.push_back(item.boosterId);
    return ids;
  }
};

// What the stairs may pay.
class EndlessStairsRewardData : public Asset {
 public:
  std::vector<int> etherRewardPerStep;
  StairsBoosterRewards possibleBoosters;
  FIELDS(EndlessStairsRewardData, Asset, etherRewardPerStep, possibleBoosters)

  std::vector<BoosterId> GetAllBoosters() const { return possibleBoosters.GetAllBoosters(); }
};

struct EndlessStairsOneTask {
  GameTaskType taskType = GameTaskType::None;
  int taskTargetCount = 0;
  RECORD(taskType, taskTargetCount)

  // A multiple of five.
  int TargetAt(float multiplier) const {
    // A count of 12 at a multiplier of 1.5 gives 18; 18 / 5 = 3.6 rounds to 4, so the target is
    // 20.
    int target = RoundToInt(multiplier * static_cast<float>(taskTargetCount));
    // The lower bound of 1 keeps a small target at 5 rather than 0: 2 / 5 = 0.4 would round to 0.
    return 5 * std::max(RoundToInt(static_cast<float>(target) / 5), 1);
  }
};

// What the stairs may ask, and how much more on each.
class EndlessStairsTasksData : public Asset {
 public:
  std::vector<float> taskStepMultipliers;
  std::vector<EndlessStairsOneTask> stairsTasks;
  FIELDS(EndlessStairsTasksData, Asset, taskStepMultipliers, stairsTasks)

  EndlessStairsOneTask GetRandom() const { return RandomElement(stairsTasks); }
};
