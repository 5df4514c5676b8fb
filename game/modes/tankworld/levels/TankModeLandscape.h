#pragma once
#include "game/modes/tankworld/models/leveldata/Probabilities.h"

// What the ground of a level is made of.
// Least form: its fields; it lays out no chunks yet.
struct TankModeLandscape {
  Ref<QuickTerrain2D::CustomBlock> spawnBlock;
  std::vector<NoiseListProbabilities> noises;
  std::vector<CustomBlockProbabilities> additionalBlocks;
  TankModeAdditionalMechanicsSettings additionalMechanics;
  RECORD(spawnBlock, noises, additionalBlocks, additionalMechanics)
};
