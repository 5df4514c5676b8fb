#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/calendar/DateTime.h"
#include "runtime/time/Routine.h"

class Hashtable;
namespace Logic::Global::Timers {
class Timer;
}

namespace Tormalin {

// Free gold whenever its timer has run out. It grows with each day of a streak, and the last day pays an extra.
class FreeShipsDailyRewardManager : public Singleton<FreeShipsDailyRewardManager> {
 public:
  static constexpr const char* OpenedDayStreakPrefsKey = "OpenedDayStreakPrefsKey";
  static constexpr const char* LastDayPrefsKey = "ShipsDailyRewardOpenedKey";
  static constexpr const char* FirstOpenPrefsKey = "FirstOpenPrefsKey";

  struct DailyRewardsData {
    std::vector<int> dailyReward;  // one of them is drawn
    RECORD(dailyReward)
  };

  std::vector<DailyRewardsData> rewardsPerDay;
  int fullStreakExtraReward = 5000;
  FIELDS(FreeShipsDailyRewardManager, Singleton, rewardsPerDay, fullStreakExtraReward)

  int OpenedDayStreak() const;
  DateTime LastOpenDay() const;  // in UTC
  bool IsFirstOpen() const;

  static void TryOpenWindow() { Instance().InternalTryOpenWindow(true); }
  void ReceiveReward(int reward);
  void DidmissReward();
  void RestartTimer();
  void ReceiveExtraReward(int amount);
  void AddCurrency(int reward);

 protected:
  void Initialize() override { StartRoutine(SetUp()); }

 private:
  Routine SetUp();
  void OnTimerCompleted(const Hashtable& args);
  void AutomaticCheck();
  bool IsReady() const;
  void InternalTryOpenWindow(bool atOnce);

  Ref<Logic::Global::Timers::Timer> timer;
};

}  // namespace Tormalin
