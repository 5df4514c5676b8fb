/*
 * Measures how much of a limit is spent, either in real time or as a count towards a target.
 * Activate starts a watch that looks once a second, or subscribes to a game event; a limit by uses
 * does neither and is counted from outside. Expire reports the end once. Dispose stops the watch
 * or the subscription and then clears the callbacks.
 */
#include "game/abilities/boosters/endless/BoosterConditions.h"

#include "game/abilities/boosters/BoostersManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/text/Format.h"

namespace Logic::Boosters::ActiveBoosters {

// The call is copied, for it disposes this condition.
void ABoosterCondition::Expire() {
  if (std::exchange(isExpired, true)) return;
  if (auto tell = onConditionExpired) tell();
}

// Without a stored expiry this is the present moment, so the first Append counts from now.
DateTime DurationBoosterCondition::Expiry() const { return DateTime::FromStored(expireTime).value_or(Calendar::Now()); }

float DurationBoosterCondition::GetConditionActivePercent() const {
  DateTime start = DateTime::FromStored(startTime).value_or(Expiry());
  double whole = (Expiry() - start).TotalSeconds();
  // After 30 of 120 seconds this is 0.25. A length of zero counts as fully spent.
  return whole > 0 ? static_cast<float>((Calendar::Now() - start).TotalSeconds() / whole) : 1;
}

std::string DurationBoosterCondition::GetDescriptionString() const {
  int left = std::max(static_cast<int>((Expiry() - Calendar::Now()).TotalSeconds()), 0);
  // With 125 seconds left this reads 02:05. Minutes do not turn into hours: 3700 seconds read
  // 61:40.
  return Format("{0:D2}:{1:D2}", left / 60, left % 60);
}

void DurationBoosterCondition::Append(int seconds) {
  // The start stays that of the first Append, so an extension lowers the share that is spent: 30
  // of 60 seconds is 0.5, and after 60 more it is 30 of 120, or 0.25.
  if (startTime.empty()) startTime = Calendar::Now().ToStored();
  expireTime = Expiry().AddSeconds(seconds).ToStored();
}

void DurationBoosterCondition::Activate() { timerRoutine = BoostersManager::Instance().StartRoutine(Watch()); }

Routine DurationBoosterCondition::Watch() {
  // A limit that ran out while the game was closed thus expires only after LaunchConditions is
  // through.
  co_await NextFrame();
  // The expiry is read anew each round, so time appended during the wait is taken into account.
  for (; Calendar::Now() < Expiry(); co_await RealSeconds(1)) CheckClock();
  Expire();
}

void DurationBoosterCondition::CheckClock() {
  DateTime start = DateTime::FromStored(startTime).value_or(Calendar::Now());
  // Taken before BringBack can change the start. Both ends then move together and the length stays
  // the same.
  TimeSpan length = Expiry() - start;
  if (!Calendar::BringBack(start)) return;
  expireTime = (start + length).ToStored();
  startTime = start.ToStored();
}

void DurationBoosterCondition::Dispose() {
  timerRoutine.Stop();
  ABoosterCondition::Dispose();
}

float ACountedBoosterCondition::GetConditionActivePercent() const {
  // The lower bound of 1 avoids a division by zero when nothing has been appended yet.
  return static_cast<float>(currentCount) / static_cast<float>(std::max(targetCount, 1));
}

std::string ACountedBoosterCondition::GetDescriptionString() const {
  return Format("{0} / {1}", currentCount, targetCount);
}

void ACountedBoosterCondition::Count() {
  if (isExpired) return;
  currentCount++;
  // The step is told before the expiry, since expiring can dispose this limit and clear both
  // callbacks.
  if (onConditionStep) onConditionStep();
  if (currentCount >= targetCount) Expire();
}

void EnemyKillBoosterCondition::Activate() {
  EventManager::enemyKilled.Add(this, &EnemyKillBoosterCondition::OnEnemyKilled);
}

void EnemyKillBoosterCondition::Dispose() {
  EventManager::enemyKilled.Remove(this, &EnemyKillBoosterCondition::OnEnemyKilled);
  ABoosterCondition::Dispose();
}

void EnemyKillBoosterCondition::OnEnemyKilled() {
  // The event also comes from other kinds of level, whose kills do not count.
  if (InitController::instance->levelType == LevelType::Endless) Count();
}

void EndlessWaveBoosterCondition::Activate() {
  EndlessAccessModule::onWaveCompleted.Add(this, &EndlessWaveBoosterCondition::OnWaveCompleted);
}

void EndlessWaveBoosterCondition::Dispose() {
  EndlessAccessModule::onWaveCompleted.Remove(this, &EndlessWaveBoosterCondition::OnWaveCompleted);
  ABoosterCondition::Dispose();
}

}  // namespace Logic::Boosters::ActiveBoosters
