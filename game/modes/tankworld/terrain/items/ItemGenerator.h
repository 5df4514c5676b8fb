#pragma once
#include "game/modes/tankworld/terrain/items/ItemSet.h"
#include "runtime/content/Asset.h"

namespace QuickTerrain2D {

// A set of props as content describes it. The set takes the name of its file.
class ItemGenerator : public Asset {
 public:
  ItemSet itemset;
  FIELDS(ItemGenerator, Asset, itemset)

  void OnLoaded() override {
    if (!Name().empty()) itemset.name = Name();
  }
};

}  // namespace QuickTerrain2D
