#pragma once
#include "game/modes/tankworld/terrain/noise/NoiseSample.h"
#include "runtime/content/Asset.h"

// The kinds of ground, by which enemies are matched with the stretches of a level.
FLAGS(TankModeLandscapeType, Plateau = 1, Hills = 2, Mountains = 4)

namespace QuickTerrain2D {

// A shape of the ground as content describes it.
class NoiseList : public Asset {
 public:
  std::vector<NoiseSample> samples;
  float slope = 0;
  TankModeLandscapeType landscapeType{};
  FIELDS(NoiseList, Asset, samples, slope, landscapeType)
};

}  // namespace QuickTerrain2D
