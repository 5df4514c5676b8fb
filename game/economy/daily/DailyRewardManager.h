/*
 * Declares the manager of a 30-day prize calendar, what others may read of it and the keys it is
 * saved under. Days are indices from 0, and a day's state and prize are looked up by the same
 * index. The month is ready only some time after OnStart; until then GetCurrentDay gives 0 and
 * GetRewards may be empty.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/rewards/DailyRewardData.h"
#include "runtime/calendar/DateTime.h"
#include "runtime/time/Routine.h"

namespace Logic::Global::Timers {
class Timer;
}

// The calendar of daily rewards: a month of prizes, drawn once from a saved seed, of which today's can be taken.
class DailyRewardManager : public Singleton<DailyRewardManager> {
 public:
  using DailyRewardPrizeType = ::DailyRewardPrizeType;
  // These four strings are keys in the player's storage, so changing one, even its spelling, would
  // lose part of the month that is saved.
  static constexpr const char* IntializationSeed = "MontlyRewardRandomSeed";
  static constexpr const char* IntializationLastLevel = "MontlyRewardLastLevel";
  static constexpr const char* InitializationDate = "MontlyRewardInitDate";
  // Followed by the day's index, from MontlyRewardsState_0 to MontlyRewardsState_29.
  static constexpr const char* RewardTakenState = "MontlyRewardsState_";
  static constexpr int daysInMonth = 30;

  int daysCountReward = 1, maxDayOpenReward = 7;  // of the window with boxes
  Ref<DailyRewardData> rewardData;
  FIELDS(DailyRewardManager, Singleton, daysCountReward, maxDayOpenReward, rewardData)

  int DaysCountReward() const { return daysCountReward; }
  int MaxDayOpenReward() const { return maxDayOpenReward; }

  // What the player has already is shown as its price in gold, from today on.
  std::vector<DailyRewardSubItem> GetRewards() const;
  int GetRewardState(int index) const;  // 1: taken
  int GetcurrentRewardState() const { return GetRewardState(daysFromGeneration); }
  std::vector<int> GetAllRewardStates() const { return rewardsState; }
  int GetCurrentDay() const { return daysFromGeneration; }
  int GetGeneratorSeed() const { return generatorSeed; }
  int GetGeneratorLevel() const { return generatorLevel; }
  std::string GetGenerationDate() const { return generationDate.ToStored(); }
  std::string GetDailyTimer();  // empty while today's prize waits

  void RecieveReward();
  void RecieveDoubleReward();
  static void ReplaceItemForGold(DailyRewardSubItem& item, int goldCount);
  void TryScheduleWindow();
  void OverrideSave(int seed, int level, int date, const std::vector<int>& states);

  void OnStart() override;
  void OnFocus(bool focused) override;

 private:
  std::optional<DateTime> GetNowDateTime() const;
  void InitializeReward();
  Routine UseExistingRewards();
  void GenerateNewSeed();
  void SetSeed(int seed, int level);
  void SetMonth(DateTime now, int day, const std::vector<int>& states);
  void GenerateRewards();
  void RestartAfterClockChange();
  Routine CheckingRoutine();
  void CheckCurrentDate();
  void LaunchTimerToNextReward();
  void RecheckBuyState(std::vector<DailyRewardSubItem>& rewards) const;
  // Null if today has no prize; else it points into dailyRewards and holds only until they are
  // drawn again.
  const DailyRewardSubItem* TodaysPrize() const;
  void OnRewardRecieved();

  Ref<Logic::Global::Timers::Timer> dailyRewardTimer;
  int generatorSeed = 0, generatorLevel = 0;
  DateTime generationDate;
  // 0 on the first day, 29 on the last; above that the month is over, and below 0 the clock was
  // set back.
  int daysFromGeneration = 0;
  std::vector<DailyRewardSubItem> dailyRewards;
  std::vector<int> rewardsState;
  bool forceOpenWindow = false, generationCompleted = false, isSaveDataLoaded = false;
  // Keeps a second InitializeReward from starting the loop twice.
  RoutineHandle checking;
};
