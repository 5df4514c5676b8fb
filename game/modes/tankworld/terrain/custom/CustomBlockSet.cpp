/*
 * Chooses one block by weight. init must run before get_item, and again after blocks has changed,
 * because the running sums stand for its entries in order: weights 2 and 2 give sums 2 and 4.
 */
#include "game/modes/tankworld/terrain/custom/CustomBlockSet.h"

#include "game/modes/tankworld/terrain/noise/WeightedChoice.h"

namespace QuickTerrain2D {

void CustomBlockSet::init(int master_seed) {
  seed.initialize(master_seed);
  weights = SortAndSumWeights(blocks);
  tw = weights.empty() ? 0 : weights.back();
}

const CustomBlockInfo& CustomBlockSet::get_item(float x) const {
  return blocks.at(ChooseByWeight(weights, tw, x, seed));
}

void CustomBlockSet::remove_item(int index) {
  if (index >= 0 && index < std::ssize(blocks)) blocks.erase(blocks.begin() + index);
}

}  // namespace QuickTerrain2D
