/*
 * Keeps a label in step with one timer chosen by the derived class. OnCreated fetches the timer
 * once; tick and completion events, which carry a timer's Id, then lead to ShowTime or to the
 * derived OnTimerEnded. Listeners are held between OnEnabled and OnDisabled, so OnEnabled also
 * refreshes the text for ticks missed meanwhile.
 */
#include "game/meta/map/timers/UITimer.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/services/timers/Timer.h"
#include "runtime/Log.h"

namespace UI::Additional {
namespace {
void ReportUselessTimer() { Log::Error("There is no/not valid timer"); }
}  // namespace

void UITimer::OnCreated() {
  targetTimer = GetTargetTimer();
  ForceUpdateText();
  if (IsTimerValid() && !IsTimerLaunched()) OnTimerEndedLoaded();
}

void UITimer::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_TIMER_TICK, this, &UITimer::OnTimerTick);
  EventManager::AddListener(GameEventType::ON_TIMER_COMPLETED, this, &UITimer::OnTimerCompleted);
  ForceUpdateText();
}

void UITimer::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_TIMER_TICK, this, &UITimer::OnTimerTick);
  EventManager::RemoveListener(GameEventType::ON_TIMER_COMPLETED, this, &UITimer::OnTimerCompleted);
}

bool UITimer::IsTimerValid() const { return targetTimer && targetTimer->Model() && targetTimer->Model()->IsValid(); }
bool UITimer::IsTimerLaunched() const { return IsTimerValid() && targetTimer->Model()->IsLaunched(); }

void UITimer::ForceUpdateText() {
  if (!IsTimerValid()) ReportUselessTimer();
  ShowTime();
}

void UITimer::ShowTime() {
  ShowHolder(IsTimerLaunched());
  if (IsTimerLaunched()) SetText(targetTimer->FormatTimespan());
}

void UITimer::OnTimerTick(const Hashtable& args) {
  // The validity test comes first so that a null targetTimer is not dereferenced. Without a valid
  // timer any tick hides the holder, but logs nothing.
  if (!timerLocked && (!IsTimerValid() || args.Get<int>("Id") == targetTimer->TimerId())) ShowTime();
}

void UITimer::OnTimerCompleted(const Hashtable& args) {
  // With no valid timer there is no Id to compare, so the completion of whichever timer switches
  // the whole object off.
  if (!IsTimerValid()) {
    ReportUselessTimer();
    return object.SetActive(false);
  }
  if (args.Get<int>("Id") == targetTimer->TimerId()) OnTimerEnded();
}

}  // namespace UI::Additional
