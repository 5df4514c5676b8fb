#pragma once
#include "runtime/content/Asset.h"

namespace QuickTerrain2D {
class CustomBlock;
}

// A trap or an obstacle that the maker of levels may put in: a block of terrain for each of its upgrades.
class TankModeAdditionalMechanicModel : public Asset {
 public:
  INNER_ENUM(Placement, Air = 0, Ground = 1)

  Placement placement = Placement::Air;
  std::vector<Ref<QuickTerrain2D::CustomBlock>> blocks;
  FIELDS(TankModeAdditionalMechanicModel, Asset, placement, blocks)

  int MaxAmountUpgrade() const { return std::max(static_cast<int>(blocks.size()) - 1, 0); }
  Ref<QuickTerrain2D::CustomBlock> GetBlock(int upgrade) const {
    return blocks.empty() ? nullptr : blocks[std::clamp(upgrade, 0, MaxAmountUpgrade())];
  }
};

class TankModeAirAdditionalMechanicModel : public TankModeAdditionalMechanicModel {
  FIELDS(TankModeAirAdditionalMechanicModel, TankModeAdditionalMechanicModel)

 public:
  void OnLoaded() override { placement = Placement::Air; }
};

class TankModeGroundAdditionalMechanicModel : public TankModeAdditionalMechanicModel {
  FIELDS(TankModeGroundAdditionalMechanicModel, TankModeAdditionalMechanicModel)

 public:
  void OnLoaded() override { placement = Placement::Ground; }
};
