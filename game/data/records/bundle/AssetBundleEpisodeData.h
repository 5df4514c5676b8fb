/*
 * Holds two inclusive ranges of indices and answers whether a level or an episode falls inside; an
 * asset left at its defaults covers index 0 alone.
 */
#pragma once
#include "runtime/content/Asset.h"

// The levels and episodes that a bundle brings, both ends included.
class AssetBundleEpisodeData : public Asset {
 public:
  int minIncludedLevel = 0, maxIncludedLevel = 0;
  int minIncludedEpisode = 0, maxIncludedEpisode = 0;
  FIELDS(AssetBundleEpisodeData, Asset, minIncludedLevel, maxIncludedLevel, minIncludedEpisode, maxIncludedEpisode)

  bool CheckLevel(int levelIndex) const { return minIncludedLevel <= levelIndex && levelIndex <= maxIncludedLevel; }
  bool CheckEpisode(int episodeIndex) const {
    return minIncludedEpisode <= episodeIndex && episodeIndex <= maxIncludedEpisode;
  }
  void GetMinMaxEpisodes(int& min, int& max) const {
    min = minIncludedEpisode;
    max = maxIncludedEpisode;
  }
  // With episodes 3 to 5 this gives 3; the 1 counts the upper end too.
  int GetEpisodesCount() const { return maxIncludedEpisode - minIncludedEpisode + 1; }
};
