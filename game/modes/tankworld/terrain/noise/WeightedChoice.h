#pragma once
#include "game/modes/tankworld/terrain/noise/NoiseSample.h"

namespace QuickTerrain2D {

// Sorts entries by their weight and answers the running sums of the weights. The order in which equal weights end up
// decides what stands where in a stored level, so no other sort may take this one's place.
template <class Entry>
std::vector<int> SortAndSumWeights(std::vector<Entry>& entries) {
  for (size_t p = 0; p < entries.size(); p++)
    for (size_t q = p + 1; q < entries.size(); q++)
      if (entries[q].weight < entries[p].weight) std::swap(entries[p], entries[q]);
  std::vector<int> sums;
  for (const Entry& entry : entries) sums.push_back((sums.empty() ? 0 : sums.back()) + entry.weight);
  return sums;
}

// The place of the entry that the seed chooses at x.
inline size_t ChooseByWeight(const std::vector<int>& sums, int total, float x, const Seed& seed) {
  float drawn = NoiseSample::normalized_value(x, seed + 1) * static_cast<float>(total);
  size_t chosen = 0;
  while (chosen + 1 < sums.size() && drawn > static_cast<float>(sums[chosen])) chosen++;
  return chosen;
}

}  // namespace QuickTerrain2D
