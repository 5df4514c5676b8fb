#pragma once
#include "runtime/object/SceneObject.h"

namespace QuickTerrain2D {

class Block;
class QuickTerrain;
struct ItemSet;

// An item that is chosen, and waits to be placed.
struct ItemInstantiationData {
  Ref<SceneObject> item;  // its template
  Ref<Block> block;
  std::shared_ptr<ItemSet> set;
  float placement = 0;  // 0 to 1 along the block
  float scale = 1, rotation = 0;
  bool do_offset = false, do_scale = false, do_rotation = false, align_to_normal = false, block_as_parrent = true;
  Vector3 offset;
  int index = 0, group_index = 0;
};

// An item that has been placed.
struct ItemGenerationData {
  Ref<QuickTerrain> sender;
  std::shared_ptr<ItemSet> set;
  Ref<SceneObject> item;
  Ref<Block> block;
  int index = 0, group_index = 0;
};

// A component of an item that wants to know where it has come to stand.
class IItemGenerationHandler {
 public:
  virtual ~IItemGenerationHandler() = default;
  virtual void OnItemGenerated(const ItemGenerationData& e) = 0;
};
INTERFACE(IItemGenerationHandler)

}  // namespace QuickTerrain2D
