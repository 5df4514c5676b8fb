#pragma once
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"

namespace CustomBlockExtensions {

// How much higher the ground lies after the block than before it.
inline float CalculateHeight(const QuickTerrain2D::CustomBlock& block) {
  return block.vs.empty() ? 0 : block.vs.back().y - block.vs.front().y;
}

}  // namespace CustomBlockExtensions
