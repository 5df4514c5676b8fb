#pragma once
#include "game/core/text/TextKey.h"
#include "game/data/records/level/IslandCompany.h"
#include "runtime/content/Asset.h"

class AssetBundleData;

// An island of the map, a link in a chain of them. Absolute indexes count from 0 over the whole chain; they move when
// the bundle of an earlier island is loaded.
class MapIslandData : public Asset {
 public:
  static constexpr int c_levelsPerEpisode = 10;

  IslandCompany company = IslandCompany::Default;
  std::string islandName;
  TextKey keyName;
  Ref<MapIslandData> relatedFromIsland;  // the one before it
  int amountEpisodes = 9;                // packaged with the game; AmountEpisodes() tells how many there are
  bool pullAmountEpisodesFromBundle = false;
  bool splitToBundle = false;  // the bundle's episodes follow the packaged ones
  Ref<AssetBundleData> bundleData;
  FIELDS(MapIslandData, Asset, company, islandName, keyName, relatedFromIsland, amountEpisodes,
         pullAmountEpisodesFromBundle, splitToBundle, bundleData)

  int AmountEpisodes() const;
  int AmountLevels() const { return AmountEpisodes() * c_levelsPerEpisode; }
  int GetAbsoluteFirstEpisodeIndex() const;
  int GetAbsoluteFirstLevelIndex() const { return GetAbsoluteFirstEpisodeIndex() * c_levelsPerEpisode; }
  int GetAbsoluteLastLevelIndex() const { return GetAbsoluteFirstLevelIndex() + AmountLevels() - 1; }
  int AbsoluteFirstEpisodeIndex() const { return GetAbsoluteFirstEpisodeIndex(); }
  int AbsoluteFirstLevelIndex() const { return GetAbsoluteFirstLevelIndex(); }
  int AbsoluteLastLevelIndex() const { return GetAbsoluteLastLevelIndex(); }
  int GetNumberInCompany() const { return relatedFromIsland ? relatedFromIsland->GetNumberInCompany() + 1 : 0; }
  Ref<MapIslandData> GetRelatedIslandWithThis() const;  // the one after it
};
