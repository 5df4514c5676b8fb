#pragma once
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"

namespace QuickTerrain2D {

// Keeps the custom block beside it within its rules while it is being shaped.
class CustomBlockValidator : public Component {
 public:
  FIELDS(CustomBlockValidator, Component)

  void OnCreated() override { block = Get<CustomBlock>(); }
  void OnFrame() override { block->OnValidate(); }

 private:
  Ref<CustomBlock> block;
};

}  // namespace QuickTerrain2D
