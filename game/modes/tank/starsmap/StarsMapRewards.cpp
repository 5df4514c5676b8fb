/*
 * Works out the star rewards of the map's pages and pays them. Stars are added up from the level
 * statistics, and what has been paid is kept in Saved under a key for each reward and page, so the
 * class has no state of its own. IsRewardWaiting joins the two, and GiveReward relies on it. A
 * reward id outside the tables makes at() throw.
 */
#include "game/modes/tank/starsmap/StarsMapRewards.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/progress/DataManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::GameMode::TankMode {

int StarsMapRewards::StarsOfLevel(int index) {
  const TankModeLevelModel& levels = *TankModeManager::LevelsModel();
  return index >= 0 && index < levels.AmountLevels() ? levels.GetLevelStatistics(index) : 0;
}

int StarsMapRewards::GetStarsForCurrentBlock(int pageId) {
  // Lets the page after the last full one through. With 25 levels, page 2 adds up levels 20 to 24,
  // and the five that do not exist count 0.
  if (pageId < 0 || pageId > TankModeManager::LevelsModel()->AmountLevels() / LevelsOnPage) return 0;
  int stars = 0;
  for (int i = 0; i < LevelsOnPage; i++) stars += StarsOfLevel(pageId * LevelsOnPage + i);
  return stars;
}

int StarsMapRewards::GetReawrdForPage(int achievId, int pageId) {
  int base = DefaultRewardValues.at(achievId);
  if (pageId < 1) return base;
  // Grows with the root of the page and is rounded up to a multiple of ten. For page 1 and base
  // 50: (1.414 + 0.5) * 50 / 10 = 9.57, which becomes 10 and pays 100. For page 3 and base 100 it
  // pays 250.
  return static_cast<int>(std::ceil((std::sqrt(pageId + 1) + 0.5) * base / 10)) * 10;
}

std::string StarsMapRewards::GetPrefName(int achievId, int pageId) {
  // Saved progress hangs on this form, such as a key ending in 1_3 for reward 1 of page 3. If it
  // changes, rewards already paid count as unpaid.
  return SavePrefName + std::to_string(achievId) + "_" + std::to_string(pageId);
}

bool StarsMapRewards::CanGetReward(int achievId, int pageId) {
  return GetStarsForCurrentBlock(pageId) >= StarsForAchievements.at(achievId);
}

bool StarsMapRewards::IsRewardReceived(int achievId, int pageId) {
  return Saved::GetInt(GetPrefName(achievId, pageId)) == 1;
}

bool StarsMapRewards::IsRewardWaiting(int achievId, int pageId) {
  return CanGetReward(achievId, pageId) && !IsRewardReceived(achievId, pageId);
}

std::optional<int> StarsMapRewards::FirstPageWithWaitingReward(int pages) {
  for (int page = 0; page < pages; page++)
    for (int reward = 0; reward < RewardsOnPage; reward++)
      if (IsRewardWaiting(reward, page)) return page;
  return std::nullopt;
}

bool StarsMapRewards::IsAnyRewardNotReceived() {
  // The division drops a partial page: with 25 levels only pages 0 and 1 are searched.
  return FirstPageWithWaitingReward(TankModeManager::LevelsModel()->AmountLevels() / LevelsOnPage).has_value();
}

void StarsMapRewards::GiveReward(int achievId, int pageId) {
  // Asked again here, so a repeated call pays nothing.
  if (!IsRewardWaiting(achievId, pageId)) return;
  DataManager::instance->AddMoney(GetReawrdForPage(achievId, pageId), true);
  // Must be saved before the event is raised, for isLast is worked out from these marks, and the
  // reward just paid would still count as waiting.
  Saved::SetInt(GetPrefName(achievId, pageId), 1);
  EventManager::TriggerEvent(GameEventType::ON_TANK_MODE_STAR_MAP_REWARD_RECEIVED,
                             {{"isLast", !IsAnyRewardNotReceived()}});
}

void StarsMapRewards::ClearProgress(int pageId) {
  // Removes the marks of payment, not the stars, so a reward whose stars still stand can be
  // collected again.
  for (int reward = 0; reward < RewardsOnPage; reward++) Saved::Remove(GetPrefName(reward, pageId));
}

}  // namespace Logic::Global::GameMode::TankMode
