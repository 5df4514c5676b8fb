#pragma once
#include "runtime/content/Asset.h"

namespace QuickTerrain2D {
class CustomBlock;
class NoiseList;
}  // namespace QuickTerrain2D

// The ground on which the tank meets a boss.
class TankModeBossSettingsModel : public Asset {
  Ref<QuickTerrain2D::CustomBlock> landscapeBefore, landscape;
  Ref<QuickTerrain2D::NoiseList> landscapeNoise;
  FIELDS(TankModeBossSettingsModel, Asset, landscapeBefore, landscape, landscapeNoise)

 public:
  // The approach: the tank stops at its end.
  Ref<QuickTerrain2D::CustomBlock> LandscapeBefore() const { return landscapeBefore; }
  // The arena; without one it is made of the noise.
  Ref<QuickTerrain2D::CustomBlock> Landscape() const { return landscape; }
  Ref<QuickTerrain2D::NoiseList> LandscapeNoise() const { return landscapeNoise; }
};
