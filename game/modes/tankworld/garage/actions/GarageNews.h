#pragma once

#include "game/core/events/EventManager.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/modes/tankworld/garage/saved/GarageItem.h"

// How the garage's actions tell previews and achievements of a change.
namespace GarageNews {
inline void Announce(GameEventType event, const GarageItem& item) {
  EventManager::TriggerEvent(event, {{"moduleUid", item.Uid()}, {"moduleUpgrade", item.Upgrade()}});
}

inline void Recheck(AchievementType achievement) {
  if (Logic::Global::AchievementManager::instance)
    Logic::Global::AchievementManager::instance->RecheckBuyAchievement(achievement);
}
}  // namespace GarageNews
