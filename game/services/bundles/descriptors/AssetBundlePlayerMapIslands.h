/*
 * Lists pairs of season and island name, and answers whether a season or an island is among them.
 * Each query walks the whole list afresh, so nothing has to be kept in step when the list changes.
 */
#pragma once
#include "game/data/records/level/GameSeason.h"
#include "runtime/content/Asset.h"

namespace Model::AssenBundles {
struct AssetBundlePlayerMapIslandsItem {
  GameSeason season = GameSeason::Summer;
  std::string islandName;
  RECORD(season, islandName)

  bool CheckGameSeason(GameSeason other) const { return season == other; }
};

// The islands of the map whose pictures a bundle brings.
class AssetBundlePlayerMapIslands : public Asset {
  using Item = AssetBundlePlayerMapIslandsItem;

 public:
  std::vector<Item> innerData;
  FIELDS(AssetBundlePlayerMapIslands, Asset, innerData)

  bool IsSeasonLoaded(GameSeason season) const { return std::ranges::count(innerData, season, &Item::season) > 0; }
  bool IsSeasonLoaded(const std::string& islandName) const {
    return std::ranges::count(innerData, islandName, &Item::islandName) > 0;
  }
  // With several items for one season the first one gives the name. A season that is not listed
  // gives an empty string.
  std::string GetIslandName(GameSeason season) const {
    auto item = std::ranges::find(innerData, season, &Item::season);
    return item == innerData.end() ? "" : item->islandName;
  }
};
}  // namespace Model::AssenBundles
