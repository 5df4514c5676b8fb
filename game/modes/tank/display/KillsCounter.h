/*
 * Supplies the counter with the kill total that the level statistics hold, and asks for a refresh
 * on each kill and each reset of those statistics.
 */
#pragma once
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/display/AUICounter.h"

// How many enemies have fallen in this level.
class KillsCounter : public AUICounter {
  FIELDS(KillsCounter, AUICounter)

 protected:
  using Statistics = Logic::Global::StatisticController;

  // Read afresh each time and not added up here, so events missed while disabled cost nothing.
  int GetCount() const override { return Statistics::Instance().enemiesKilledInLevel; }

  void Subscribe() override {
    EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &KillsCounter::OnCounted);
    // A reset changes the total without a kill, so the kill event alone would leave the old number
    // standing.
    Statistics::LevelStatisticsReset.Add(this, &KillsCounter::RefreshSoon);
  }
  void Unsubscribe() override {
    EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &KillsCounter::OnCounted);
    Statistics::LevelStatisticsReset.Remove(this, &KillsCounter::RefreshSoon);
  }
};
