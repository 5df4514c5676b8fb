#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/data/records/offers/GameTimer.h"
#include "game/economy/offers/DonatePanelItemControl.h"
#include "runtime/calendar/DateTime.h"

// The free gold of a stretch of days, which count from 1.
struct DonationRewardStep {
  int minLevel = 0, maxLevel = 0, rewardCount = 0;
  RECORD(minLevel, maxLevel, rewardCount)

  bool CheckLevel(int level) const { return minLevel <= level && level <= maxLevel; }
};

// Gives gold away, once in a while by the device's calendar.
class DonatePanelPrizeGoldControl : public DonatePanelItemControl {
 public:
  static constexpr const char* TakeDateSaveString = "Prize_TakeDate";
  static inline Event<TimeSpan> OnTimerChanged;  // each second of the wait; the last is not above zero
  static inline Event<PurchaseType, bool> Purchased;

  GameTimer prizeDelayTimer;
  std::vector<DonationRewardStep> rewardSteps;
  FIELDS(DonatePanelPrizeGoldControl, DonatePanelItemControl, prizeDelayTimer, rewardSteps)

  bool CanTakeReward() const { return GetCurrentTimer() < TimeSpan(); }
  TimeSpan GetCurrentTimer() const;
  int GetCurrentReward() const;

  bool TryPurchaseItem(PurchaseType type, bool isWeekend) override;
  bool TryPurchaseItem(BankId, bool) override { return TryPurchaseItem(PurchaseType::NONE, false); }
  void InitializeControl(Ref<DonatePanelManager> owner) override;

 private:
  void SetLastTakenDate(DateTime date);
  void CheckClock();
  void CheckTimer();
  Routine Tick();

  DateTime lastTakenDate;
  bool canTakeReward = false;
  RoutineHandle tickRoutine;
};
