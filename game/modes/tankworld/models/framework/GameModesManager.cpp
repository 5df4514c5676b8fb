/*
 * Starts the level record of a mode and works out how far the campaign reaches.
 */
#include "game/modes/tankworld/models/framework/GameModesManager.h"

#include "game/meta/map/MapIslandContainer.h"
#include "game/modes/tankworld/models/framework/GameModeLevelModel.h"

namespace Logic::Global::GameMode {
void GameModesManager::InitializeModels() { levelsModel->Initialize(); }

int GameModesManager::GetMaxLevel() {
  constexpr int packagedLevels = 90;
  int maxLevel = packagedLevels;
  // The first island without episodes ends the search: islands ending at 60 and 120, then an empty
  // one, give 120.
  for (Ref<MapIslandData> island : MapIslandContainer::Instance().GetIslandsForCompany(IslandCompany::Default)) {
    if (island->AmountEpisodes() < 1) break;
    maxLevel = std::max(maxLevel, island->GetAbsoluteLastLevelIndex());
  }
  return maxLevel;
}
}  // namespace Logic::Global::GameMode
