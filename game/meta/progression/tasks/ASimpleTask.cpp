/*
 * Rules for offering a task, so that its target still fits what the player has left to do.
 */
#include "game/meta/progression/tasks/ASimpleTask.h"

#include "game/data/progress/DataManager.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/services/saves/PlayService_SavedGame.h"

namespace Logic::Global::GameTasks {
namespace {
int CampaignLevelsLeft() {
  // The last level is at least 90; islands can raise it, up to the first one without episodes.
  int lastLevelIndex = 90;
  for (const Ref<MapIslandData>& island : MapIslandContainer::Instance().GetIslandsForCompany(IslandCompany::Default)) {
    if (island->AmountEpisodes() == 0) break;
    lastLevelIndex = std::max(lastLevelIndex, island->GetAbsoluteLastLevelIndex());
  }
  return lastLevelIndex - DataManager::instance->LastOpenedLevel;
}
}  // namespace

// Three stars a level: with 10 levels left, targets up to 29 pass.
bool StarCollectTask::CanAssign(int withValue) { return withValue < CampaignLevelsLeft() * 3; }
bool NewLevelCompleteTask::CanAssign(int withValue) { return withValue < CampaignLevelsLeft(); }

bool AchievementEarnTask::CanAssign(int) {
  std::vector<int> completions = AchievementManager::Instance().GetAchievementsCompletions();
  // Fewer than four fifths may be complete: of 10, 7 pass and 8 do not. An empty list fails.
  return std::ranges::count(completions, 1) * 5 < std::ssize(completions) * 4 &&
         PlayService_SavedGame::GetStatus_PlayUser();
}

}  // namespace Logic::Global::GameTasks
