#pragma once
#include "game/modes/tankworld/terrain/actions/Actions.h"

namespace QuickTerrain2D {

// The actions of an event as a file holds them: a list for each kind. They come back in the order of these lists.
struct ActionSerializationData {
  std::vector<InsertBlockAction> insert_block;
  std::vector<InsertRandomBlockAction> random_block;
  std::vector<AddItemAction> add_item;
  std::vector<RemoveItemAction> remove_item;
  std::vector<ChangeNoiseAction> replace_noise;
  std::vector<ChangeMeshStructureAction> change_meshes;
  std::vector<ReplaceMeshMaterialAction> replace_mesh_material;
  std::vector<ModifyNoiseSampleAction> noise_sample_add;
  std::vector<ModifyNoiseSampleApplyAction> noise_sample_apply;
  std::vector<ReplaceItemsAction> replace_items;
  RECORD(insert_block, random_block, add_item, remove_item, replace_noise, change_meshes, replace_mesh_material,
         noise_sample_add, noise_sample_apply, replace_items)

  void prepare_to_serialization(const std::vector<std::shared_ptr<EventAction>>& actions);
  std::vector<std::shared_ptr<EventAction>> get_data() const;
};

}  // namespace QuickTerrain2D
