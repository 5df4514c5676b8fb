/*
 * Works out where an island stands in its chain and how many episodes it has. Links lead only to
 * the island before, so positions come from walking back and the next island from a search.
 */
#include "game/data/records/level/MapIslandData.h"

#include "game/meta/map/MapIslandContainer.h"
#include "game/services/bundles/AssetBundleManager.h"

int MapIslandData::AmountEpisodes() const {
  // Without either flag the packaged number is the answer, and the bundle manager is not asked.
  if (!splitToBundle && !pullAmountEpisodesFromBundle) return amountEpisodes;
  // With 9 packaged and 3 loaded episodes, a split island has 12; one that only pulls its amount
  // from the bundle has 3.
  return (splitToBundle ? amountEpisodes : 0) +
         AssetBundleManager::Instance().GetLoadedEpisodesCount(const_cast<MapIslandData*>(this));
}

int MapIslandData::GetAbsoluteFirstEpisodeIndex() const {
  // Recurses back to the island with no predecessor, which starts at 0, so the chain must not form
  // a loop. After islands of 9 and 12 episodes the third starts at 21.
  return relatedFromIsland ? relatedFromIsland->GetAbsoluteFirstEpisodeIndex() + relatedFromIsland->AmountEpisodes()
                           : 0;
}

Ref<MapIslandData> MapIslandData::GetRelatedIslandWithThis() const {
  // The first match wins, so two islands should not name the same predecessor.
  for (Ref<MapIslandData> island : MapIslandContainer::Instance().allIslands)
    if (island->relatedFromIsland.Get() == this) return island;
  return nullptr;
}
