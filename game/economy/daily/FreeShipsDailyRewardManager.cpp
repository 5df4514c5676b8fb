/*
 * Pays gold once a timer has run out, in a window that opens by itself until it has been seen
 * once, and afterwards on request. SetUp finds the timer and listens for its end; that event and
 * the button both lead to InternalTryOpenWindow, which settles the streak and draws the amount
 * before the window exists. The window answers through callbacks: accepting and dismissing both
 * stamp the date and restart the timer. Streak, date and first-open flag live in saved storage.
 */
#include "game/economy/daily/FreeShipsDailyRewardManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/meta/map/streak/UIShipFreeDailyRewardWindow.h"
#include "game/meta/map/streak/UIShipFullStreakDailyExtraRewardWindow.h"
#include "game/services/timers/FreeShipsDailyRewardTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/services/timers/TimerQueries.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/math/Random.h"
#include "runtime/storage/Saved.h"

namespace Tormalin {
namespace {
// The counter waits for the coins that the window will send.
void HoldGoldCounter(int holder) {
  if (auto counter = CurrencyPanels::Gold()) counter->AutoRefreshDisabler().Activate(holder);
}

void ReleaseGoldCounterAfter(AWindowBase& window, int holder) {
  // The counter is looked up again on closing, since the panel of the opening may be gone by then.
  // The holder must be the one that HoldGoldCounter was given.
  window.Closed.Add(Ref(window), [holder](IWindow&) {
    if (auto counter = CurrencyPanels::Gold()) counter->AutoRefreshDisabler().TryDeactivate(holder);
  });
}
}  // namespace

// A negative saved value counts as 0: in C++ -1 % 7 is -1, which could not index rewardsPerDay.
int FreeShipsDailyRewardManager::OpenedDayStreak() const { return std::max(0, Saved::GetInt(OpenedDayStreakPrefsKey)); }

DateTime FreeShipsDailyRewardManager::LastOpenDay() const {
  return DateTime::Parse(Saved::GetText(LastDayPrefsKey)).value_or(DateTime());
}

bool FreeShipsDailyRewardManager::IsFirstOpen() const { return Saved::GetInt(FirstOpenPrefsKey, 1) == 1; }

// Not ready until SetUp has found the timer, so a press before that does nothing.
bool FreeShipsDailyRewardManager::IsReady() const { return IsValid(timer) && !IsRunning(timer); }

Routine FreeShipsDailyRewardManager::SetUp() {
  co_await NextFrame();
  timer = Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::FreeShipsDailyRewardTimer>();
  EventManager::AddListener(GameEventType::ON_TIMER_COMPLETED, this, &Self::OnTimerCompleted);
  // Catches a timer that ran out before the listener was added.
  AutomaticCheck();
}

void FreeShipsDailyRewardManager::OnTimerCompleted(const Hashtable& args) {
  if (IsAbout(args, timer)) AutomaticCheck();
}

void FreeShipsDailyRewardManager::AutomaticCheck() {
  if (IsFirstOpen()) InternalTryOpenWindow(false);
}

void FreeShipsDailyRewardManager::InternalTryOpenWindow(bool atOnce) {
  if (!IsReady() || rewardsPerDay.empty()) return;
  int steps = static_cast<int>(rewardsPerDay.size());
  // More than one day since the last answer breaks the streak. Otherwise it wraps: with 7 entries,
  // a saved 6 picks the last one, accepting saves 7, and 7 % 7 starts again at 0.
  int streak = (Calendar::UtcNow() - LastOpenDay()).Days() > 1 ? 0 : OpenedDayStreak() % steps;
  // Saved before the window opens, because ReceiveReward adds 1 to the stored value, not to this
  // local one.
  Saved::SetInt(OpenedDayStreakPrefsKey, streak);
  std::vector<int> amounts = rewardsPerDay[streak].dailyReward;
  int index = Random::Shared().Range(0, static_cast<int>(amounts.size())), amount = amounts.at(index);

  auto accept = [=, this] {
    ReceiveReward(amount);
    if (streak == steps - 1) ReceiveExtraReward(fullStreakExtraReward);
  };
  auto introduce = [=, this](UI::Windows::UIShipFreeDailyRewardWindow& window) {
    // The first callback pays and advances the streak, the second adds the same amount again
    // without touching streak or timer, and the third resets the streak.
    window.Initialize(
        streak + 1, steps, accept, [=, this] { AddCurrency(amount); }, [this] { DidmissReward(); }, amounts, index,
        fullStreakExtraReward);
    window.Opening.Add(Ref(*this), [this](IWindow&) { HoldGoldCounter(Id()); });
    // Cleared on opening, not on scheduling, so a window still waiting for its turn doesn't use up
    // the automatic showing.
    window.Opened.Add(Ref(*this), [](IWindow&) { Saved::SetInt(FirstOpenPrefsKey, 0); });
    ReleaseGoldCounterAfter(window, Id());
  };
  WindowManager::WhenInitialized([=, this] {
    if (atOnce) return WindowManager::CreateWindowImmediate(WindowHandler::ShipsDailyRewards, introduce);
    // The button may have brought the reward before this one's turn comes.
    WindowManager::ScheduleWindowCreation(SceneType::SceneMainMenu, WindowHandler::ShipsDailyRewards, introduce,
                                          [this] { return IsFirstOpen() && IsReady(); });
  });
}

void FreeShipsDailyRewardManager::ReceiveReward(int reward) {
  AddCurrency(reward);
  Saved::SetInt(OpenedDayStreakPrefsKey, OpenedDayStreak() + 1);
  RestartTimer();
}

void FreeShipsDailyRewardManager::DidmissReward() {
  Saved::SetInt(OpenedDayStreakPrefsKey, 0);
  RestartTimer();
}

void FreeShipsDailyRewardManager::RestartTimer() {
  Saved::SetText(LastDayPrefsKey, Calendar::UtcNow().ToText());
  timer->Launch();
}

void FreeShipsDailyRewardManager::ReceiveExtraReward(int amount) {
  int holder = timer->Id();  // any but that of the day's window, which lets go first
  // Held before the gold is added, or the counter could show it ahead of the extra window.
  HoldGoldCounter(holder);
  AddCurrency(amount);
  WindowManager::CreateOrEnqueueWindow(WindowHandler::ShipsDailyRewardsExtraReward,
                                       [=](UI::Windows::UIShipFullStreakDailyExtraRewardWindow& window) {
                                         window.Initialize(amount);
                                         ReleaseGoldCounterAfter(window, holder);
                                       });
}

void FreeShipsDailyRewardManager::AddCurrency(int reward) {
  GameCurrencyManager::instance->AddCurrency(Model::CurrencyType::Gold, reward);
}

}  // namespace Tormalin
