/*
 * Gives gold once a delay has passed since the saved date of the last taking. The wait is derived
 * from that date and not counted down, so it goes on between runs. Taking the gold moves the date,
 * and a routine then checks each real second until the reward opens again.
 */
#include "game/economy/offers/DonatePanelPrizeGoldControl.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/storage/Saved.h"

void DonatePanelPrizeGoldControl::InitializeControl(Ref<DonatePanelManager> owner) {
  DonatePanelItemControl::InitializeControl(owner);
  // Without a readable date the last taking is put one month back, so the first gold is due at
  // once if the delay is shorter than that.
  if (std::optional<DateTime> stored = DateTime::FromStored(Saved::GetText(TakeDateSaveString)))
    lastTakenDate = *stored;
  else
    SetLastTakenDate(Calendar::Now().AddMonths(-1));
  CheckClock();
  CheckTimer();
}

TimeSpan DonatePanelPrizeGoldControl::GetCurrentTimer() const {
  return lastTakenDate.AddSeconds(prizeDelayTimer.TotalSeconds()) - Calendar::Now();
}

int DonatePanelPrizeGoldControl::GetCurrentReward() const {
  constexpr int rewardWithoutSteps = 250;
  if (rewardSteps.empty()) return rewardWithoutSteps;
  // A LastOpenedLevel of 4 looks for the step that holds day 5. A day that no step holds gets the
  // reward of the last step.
  int level = Logic::Global::DataManager::instance->LastOpenedLevel + 1;
  for (const DonationRewardStep& step : rewardSteps)
    if (step.CheckLevel(level)) return step.rewardCount;
  return rewardSteps.back().rewardCount;
}

bool DonatePanelPrizeGoldControl::TryPurchaseItem(PurchaseType type, bool isWeekend) {
  if (!canTakeReward) return false;
  GameCurrencyManager::Instance().AddCurrency(Model::CurrencyType::Gold, GetCurrentReward());
  // The date moves before CheckTimer, which would otherwise find the wait over and start no
  // routine.
  SetLastTakenDate(Calendar::Now());
  CheckTimer();
  EventManager::TriggerEvent(GameEventType::ON_GOLD_FORCE_REFRESH);
  Purchased(type, isWeekend);
  return true;
}

void DonatePanelPrizeGoldControl::SetLastTakenDate(DateTime date) {
  lastTakenDate = date;
  Saved::SetText(TakeDateSaveString, date.ToStored());
}

void DonatePanelPrizeGoldControl::CheckClock() {
  if (Calendar::BringBack(lastTakenDate)) SetLastTakenDate(lastTakenDate);
}

void DonatePanelPrizeGoldControl::CheckTimer() {
  if (tickRoutine.IsRunning()) return;
  canTakeReward = GetCurrentTimer() <= TimeSpan();
  if (!canTakeReward) tickRoutine = StartRoutine(Tick());
}

Routine DonatePanelPrizeGoldControl::Tick() {
  while (!canTakeReward) {
    co_await RealSeconds(1);
    CheckClock();
    // Read once, so the value that listeners get is the one that decides whether the wait ends.
    TimeSpan remaining = GetCurrentTimer();
    Guarded("free gold", [&] { OnTimerChanged(remaining); });
    canTakeReward = remaining <= TimeSpan();
  }
}
