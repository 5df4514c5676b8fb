/*
 * Copies the end dates of four timers into plain numbers for a saved game, and puts them back into
 * the running timers. Both directions go through one template each, which asks TimerManager for
 * the timer by its class. Putting back also settles a timer whose end has passed in the meantime,
 * and then saves the outcome.
 */
#include "game/services/saves/snapshot/TimersSaveGameContainer.h"

#include "game/services/timers/DailyRewardTimer.h"
#include "game/services/timers/FortuneWheelTimer.h"
#include "game/services/timers/MainMenuGiftTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/services/timers/WheelFortuneTimer.h"

namespace Model::Savegames {
namespace {
namespace Timers = Logic::Global::Timers;

template <class T>
void CollectTimerData(int64_t& value) {
  // A timer that is not found, has no model or is not launched gives 0.
  Ref<T> timer = Timers::TimerManager::Instance().GetTimer<T>();
  value = timer && timer->Model() && timer->Model()->IsLaunched() ? timer->Model()->completeDateTime->ToBinary() : 0;
}

template <class T>
void OverwriteTimerData(int64_t value) {
  Ref<Timers::Timer> timer = Timers::TimerManager::Instance().GetTimer<T>();
  if (!timer || !timer->Model()) return;
  timer->ForceStop(false);
  // A number that can't be turned into a date counts as a default DateTime.
  DateTime end = DateTime::FromBinary(value).value_or(DateTime());
  std::optional<DateTime> now = timer->Model()->Now();
  // With an end of 10:00 and a clock at 12:00 the timer is cleared and its action runs at once,
  // but without ON_TIMER_COMPLETED and without a new launch of a looped one. If the clock can't be
  // read, the end is taken over and judged by later ticks.
  if (now && *now > end) {
    timer->Model()->completeDateTime.reset();
    timer->OnCompleteAction();
  } else {
    timer->Model()->completeDateTime = end;
  }
  timer->SaveData();
}
}  // namespace

void TimersSaveGameContainer::CollectData() {
  CollectTimerData<Timers::WheelFortuneTimer>(wheelFortuneCompleteTime);
  CollectTimerData<Timers::DailyRewardTimer>(dailyRewardCompleteTime);
  CollectTimerData<Timers::MainMenuGiftTimer>(mainMenuGiftCompleteTime);
  CollectTimerData<Timers::FortuneWheelTimer>(fortuneWheelCompleteTime);
}

void TimersSaveGameContainer::OverwriteData() const {
  OverwriteTimerData<Timers::WheelFortuneTimer>(wheelFortuneCompleteTime);
  OverwriteTimerData<Timers::DailyRewardTimer>(dailyRewardCompleteTime);
  OverwriteTimerData<Timers::MainMenuGiftTimer>(mainMenuGiftCompleteTime);
  OverwriteTimerData<Timers::FortuneWheelTimer>(fortuneWheelCompleteTime);
}
}  // namespace Model::Savegames
