/*
 * Runs a countdown from a stored end date: Initialize loads the settings and the saved date, Tick
 * compares the date with the clock, and completion runs the subclass's action and clears the date
 * or launches anew. Initialize must come first, since the model exists only after it has found the
 * settings. Changes of the end date are written to the saved values, from which the next start
 * picks them up.
 */
#include "game/services/timers/Timer.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/text/LocalizationManager.h"
#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::Global::Timers {

std::string Timer::TimerName() const {
  const std::string& name = GetType().name;
  // "Logic::Global::Timers::DailyRewardTimer" gives "DailyRewardTimer". A name without a separator
  // stays whole, because npos + 1 is 0.
  return name.substr(name.find_last_of(".:") + 1);
}

// Crossed, and players' saved values rely on it.
std::string Timer::CompletionKey() const {
  return (model->TimeType() == TimeTypes::Server ? "cd_local_" : "cd_server_") + TimerName();
}

std::string Timer::DurationKey() const { return "cd_duration_" + TimerName(); }

void Timer::Initialize() {
  auto settings = Content::Load<SerializedTimerModel>("Timers Data/" + TimerName());
  if (!settings) return Log::Error("Serialized timer model not found for timer " + TimerName());
  model.emplace(settings);
  eventArgs = {{"Id", TimerId()}};
  // An end that has already passed is kept, so that the first Tick completes the timer.
  model->completeDateTime = DateTime::FromStored(Saved::GetText(CompletionKey()));
  if (auto seconds = ParseInt(Saved::GetText(DurationKey()))) model->SetDynamicTotalDurationInSeconds(*seconds);
}

void Timer::Tick() {
  if (!model) return;
  // CheckClock reads Now() without testing it, so the clock has to be valid here.
  if (model->IsValid()) CheckClock();
  EventManager::TriggerEvent(GameEventType::ON_TIMER_TICK, eventArgs);
  // With an unreadable clock SecondsToComplete is huge, so the timer does not complete by mistake.
  if (model->IsLaunched() && model->SecondsToComplete() <= 0) OnCompleted();
}

void Timer::CheckClock() {
  // No end can lie further off than a full duration: with 3600 seconds at 12:00 the limit is
  // 13:00. A duration below 1 sets no limit.
  int most = model->TotalDurationInSeconds();
  if (!model->IsLaunched() || most < 1) return;
  if (Calendar::BringBack(*model->completeDateTime, model->Now()->AddSeconds(most))) SaveData();
}

LaunchError Timer::Launch() {
  if (!model) return LaunchError::IncorrectTimerSettings;
  // An overdue timer passes this test and may be launched again before a tick has completed it.
  if (HasTimeLeft()) {
    Log::Error("Trying launch already launched timer " + TimerName());
    return LaunchError::AlreadyLaunched;
  }
  if (model->IsDynamic() && model->TotalDurationInSeconds() < 1) {
    Log::Error("Trying launch timer with dynamic time and time no set");
    return LaunchError::DynamicTimeNoSet;
  }
  std::optional<DateTime> now = model->Now();
  if (!now)
    return model->TimeType() == TimeTypes::Server ? LaunchError::NoSyncServerTime : LaunchError::UnknownTimeType;

  model->completeDateTime = now->AddSeconds(model->TotalDurationInSeconds());
  EventManager::TriggerEvent(GameEventType::ON_TIMER_LAUNCHED, eventArgs);
  SaveData();
  return LaunchError::None;
}

LaunchError Timer::Launch(int dynamicDurationInSec) {
  if (!model) return LaunchError::IncorrectTimerSettings;
  if (!model->IsDynamic()) {
    Log::Error("Trying use dynamic time in non dynamic timer " + TimerName());
    return LaunchError::IncorrectTimerSettings;
  }
  // While time is left the duration stays as it is, because CheckClock measures the running
  // countdown by it; Launch then refuses.
  if (!HasTimeLeft()) model->SetDynamicTotalDurationInSeconds(dynamicDurationInSec);
  return Launch();
}

void Timer::ForceStop(bool isCallCompleteAction) {
  if (!isCallCompleteAction || !model) return;
  OnCompleted();
  // OnCompleted may have launched a looped timer again, and this second clearing ends that run
  // too.
  Clear();
}

// A looped one that can't start again is cleared too, or it would expire at every tick.
void Timer::OnCompleted() {
  OnCompleteAction();
  Clear();
  // Launch refuses while time is left, as it can be after ForceStop, so the date must be cleared
  // before. Listeners of the completion event then see the new run.
  if (model->IsLooped()) Launch();
  EventManager::TriggerEvent(GameEventType::ON_TIMER_COMPLETED, eventArgs);
}

void Timer::Clear() {
  model->completeDateTime.reset();
  SaveData();
}

void Timer::SaveData() const {
  if (!model) return;
  if (model->completeDateTime)
    Saved::SetText(CompletionKey(), model->completeDateTime->ToStored());
  else
    Saved::Remove(CompletionKey());
  // A dynamic duration is not in the settings, so it has to be saved for CheckClock and a new
  // launch after a restart.
  if (model->IsDynamic()) Saved::SetText(DurationKey(), std::to_string(model->TotalDurationInSeconds()));
}

std::string Timer::FormatTimespan() const {
  if (!model || !model->IsValid()) return "";
  // A timer that is not launched counts as zero left and reads "Done".
  TimeSpan left = model->TimeSpan().value_or(TimeSpan());
  if (left.Days() >= 1) return Format("{0:D2}d {1:D2}h", left.Days(), left.Hours());
  if (left.Hours() >= 1) return Format("{0:D2}h {1:D2}m", left.Hours(), left.Minutes());
  if (left.TotalSeconds() > 0) return Format("{0:D2}:{1:D2}", left.Minutes(), left.Seconds());
  return LocalizationManager::GetTextByKey("Done");
}

}  // namespace Logic::Global::Timers
