/*
 * Keeps the islands that are set in one list of fixed order and answers each lookup by narrowing a
 * copy of it to one company, then taking the first island whose range holds the index.
 */
#include "game/meta/map/MapIslandContainer.h"

#include "game/data/records/bundle/AssetBundleData.h"
#include "game/services/bundles/AssetBundleManager.h"

void MapIslandContainer::Initialize() {
  for (Ref<MapIslandData> island : {summer, autumn, winter, spring, desert, newSeason, tankSummer, event})
    if (island) allIslands.push_back(island);
}

Ref<MapIslandData> MapIslandContainer::GetIslandByLevelId(int index, IslandCompany company) const {
  for (Ref<MapIslandData> island : GetIslandsForCompany(company)) {
    // An island whose bundle is not loaded is passed over, so a level on it ends at summer below.
    // One without bundleData is not held back.
    if (island->bundleData && !AssetBundleManager::Instance().IsBundleLoaded(island->bundleData->bundleType)) continue;
    if (island->AbsoluteFirstLevelIndex() <= index && index <= island->AbsoluteLastLevelIndex()) return island;
  }
  return summer;
}

Ref<MapIslandData> MapIslandContainer::GetIslandByBonusLevelId(int index, IslandCompany company) const {
  // Whole division turns level bounds into episode bounds: with 10 levels an episode, levels 30 to
  // 59 would give bonus indexes 3 to 5.
  constexpr int levels = MapIslandData::c_levelsPerEpisode;
  for (Ref<MapIslandData> island : GetIslandsForCompany(company))
    if (island->AbsoluteFirstLevelIndex() / levels <= index && index <= island->AbsoluteLastLevelIndex() / levels)
      return island;
  return nullptr;
}

std::vector<Ref<MapIslandData>> MapIslandContainer::GetIslandsForCompany(IslandCompany company) const {
  std::vector<Ref<MapIslandData>> islands = allIslands;
  std::erase_if(islands, [=](Ref<MapIslandData> island) { return island->company != company; });
  return islands;
}
