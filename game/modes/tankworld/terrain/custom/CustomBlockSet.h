#pragma once
#include "game/modes/tankworld/terrain/noise/Seed.h"

namespace QuickTerrain2D {

class CustomBlock;

struct CustomBlockInfo {
  Ref<CustomBlock> block;
  int weight = 1;
  float state = 0;
  bool random_state = true;
  RECORD(block, weight, state, random_state)
};

// Custom blocks of which the terrain's seed chooses one, by weight.
struct CustomBlockSet {
  std::vector<CustomBlockInfo> blocks;
  Seed seed;
  float probability = 1;
  RECORD(blocks, seed, probability)

  int tw = 0;                // all weights together
  std::vector<int> weights;  // their running sums

  void init(int master_seed);
  const CustomBlockInfo& get_item(float x) const;
  void add_item(Ref<CustomBlock> block) { blocks.push_back({block}); }
  void remove_item(int index);
};

}  // namespace QuickTerrain2D
