/*
 * Supplies the counter with the number of finished waves and asks for a refresh whenever a new
 * wave starts.
 */
#pragma once
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/modes/tank/display/AUICounter.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"

// How many stages of an endless run lie behind the tank.
class WavesCounter : public AUICounter {
  FIELDS(WavesCounter, AUICounter)

 protected:
  // The wave under way does not count: in wave 4 this gives 3, in wave 1 it gives 0, and a wave of
  // 0 is held at 0 and not shown as -1.
  int GetCount() const override { return std::max(TankModeEndlessLevelInitializer::Wave() - 1, 0); }

  void Subscribe() override {
    EventManager::AddListener(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED, this, &WavesCounter::OnCounted);
  }
  void Unsubscribe() override {
    EventManager::RemoveListener(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED, this, &WavesCounter::OnCounted);
  }
};
