/*
 * Rewards a series of ram kills. The first kill starts a routine that counts down, and each later
 * one sets the countdown back to full and raises the multikill event with the number so far. This
 * class hears that event itself, and answers with gold and a toast. When the countdown ends, the
 * next kill begins a new series.
 */
#include "game/modes/tank/level/TankModeKillByRamHandler.h"

#include "game/combat/effects/EffectData.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/text/LocalizationManager.h"
#include "game/level/statistics/LevelGold.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Search.h"
#include "runtime/time/Time.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

void TankModeKillByRamHandler::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED_BY_TANK_RAM, this, &Self::KillByRam);
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED_BY_TANK_RAM_MULTIKILL, this, &Self::MultiKillByRam);
}

void TankModeKillByRamHandler::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED_BY_TANK_RAM, this, &Self::KillByRam);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED_BY_TANK_RAM_MULTIKILL, this, &Self::MultiKillByRam);
  delayer.Stop();
  // A stopped routine does not reach its own reset. With an old count left over, the next kill
  // would pass for a further one and start no countdown, so the series would never close.
  killsCount = 0;
}

void TankModeKillByRamHandler::KillByRam(const Hashtable&) {
  // Set on each kill, so time runs from the latest one: with a timer of 2, kills at 0, 1.5 and 3
  // seconds make one series.
  delayerLifetime = TankModeManager::MainModel()->extraRewards.ramMultiKillTimer;
  // Three kills in a row start the routine once and then raise the event with 2 and with 3, so a
  // series can pay at each step.
  if (++killsCount > 1)
    EventManager::TriggerEvent(GameEventType::ON_ENEMY_KILLED_BY_TANK_RAM_MULTIKILL, {{"kills-count", killsCount}});
  else
    delayer = StartRoutine(CloseSeries());
}

Routine TankModeKillByRamHandler::CloseSeries() {
  while ((delayerLifetime -= Time::frame) > 0) co_await NextFrame();
  killsCount = 0;
}

void TankModeKillByRamHandler::MultiKillByRam(const Hashtable& args) {
  const auto* series = TankModeManager::MainModel()->extraRewards.GetRamMultikillReward(args.Get<int>("kills-count"));
  // A number of kills that has no reward gives neither gold nor toast.
  if (!series) return;
  LevelGold::Pay(series->reward);
  if (toast) MakeToast(series->toastKey);
}

void TankModeKillByRamHandler::MakeToast(const std::string& key) {
  constexpr float seconds = 2;
  Ref<SceneObject> shown = toast->BuilderAutoReturned(seconds).WithParent(toastParent).GetOrCreate();
  if (Ref<Text> label = shown->GetBelow<Text>()) label->text = LocalizationManager::GetTextByKey(key);
}
