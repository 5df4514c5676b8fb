/*
 * Turns a kind of action into an object, and lets that object change the terrain it is given.
 * CreateAction only builds it with default settings; Action reads whatever the settings hold at
 * the moment the event fires. A missing setting is reported through Has, which logs it under the
 * action's name instead of throwing, so the event can go on to its next action.
 */
#include "game/modes/tankworld/terrain/actions/Actions.h"

#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/items/ItemGenerator.h"

namespace QuickTerrain2D {

// It stands with the kinds, so that their base need not know them.
std::shared_ptr<EventAction> EventAction::CreateAction(Type action_type) {
  switch (action_type) {
    case Type::insert_block: return std::make_shared<InsertBlockAction>();
    case Type::insert_random_block: return std::make_shared<InsertRandomBlockAction>();
    case Type::add_item: return std::make_shared<AddItemAction>();
    case Type::remove_item: return std::make_shared<RemoveItemAction>();
    case Type::replace_item_list: return std::make_shared<ReplaceItemsAction>();
    case Type::replace_noise: return std::make_shared<ChangeNoiseAction>();
    case Type::modify_noise_add: return std::make_shared<ModifyNoiseSampleAction>();
    case Type::modify_noise_assign: return std::make_shared<ModifyNoiseSampleApplyAction>();
    case Type::reaplce_mesh_material: return std::make_shared<ReplaceMeshMaterialAction>();
    case Type::replace_mesh_setup: return std::make_shared<ChangeMeshStructureAction>();
    // Type::add_action has no class of its own and ends here too, so a caller must be ready for
    // null. IndexEvent skips such entries.
    default: return nullptr;
  }
}

void InsertBlockAction::Action(QuickTerrain& qt) {
  if (HasBlock()) qt.InsertInState({.block = block, .state = state, .random_state = random_state});
}

void InsertRandomBlockAction::Action(QuickTerrain& qt) {
  // There is nothing to choose from in an empty set, so it goes no further than this.
  if (Has(!blocks.blocks.empty(), "cusotm blocks are not set")) qt.InsertRandomBlock(blocks);
}

void AddItemAction::Action(QuickTerrain& qt) {
  if (Has(bool(item), "item is not set")) qt.AddItem(item->itemset);
}

void RemoveItemAction::Action(QuickTerrain& qt) {
  // Only the name is handed over, so the set need not be the same object that was added.
  if (Has(bool(item), "item is not set")) qt.RemoveItem(item->itemset.name);
}

void ReplaceItemsAction::Action(QuickTerrain& qt) {
  // An empty list passes, since only an unset optional counts as missing.
  if (Has(bool(items), "items are not set")) qt.ReplaceItems(*items);
}

void ChangeNoiseAction::Action(QuickTerrain& qt) {
  if (Has(bool(noise), "noise is not set")) qt.ReplaceNoise(noise, iterations);
}

void ModifyNoiseSampleAction::Action(QuickTerrain& qt) { qt.ModifyNoiseSampleAdd(data, slope, iterations); }

void ModifyNoiseSampleApplyAction::Action(QuickTerrain& qt) { qt.ModifyNoiseAssignment(data, slope, iterations); }

void ReplaceMeshMaterialAction::Action(QuickTerrain& qt) {
  Has(bool(material), "material is not set");
  qt.ReplaceMeshMaterial(material, mesh_name);
}

void ChangeMeshStructureAction::Action(QuickTerrain& qt) {
  if (Has(bool(mesh_setup), "mesh setup is not set")) qt.ReplaceMeshSetup(mesh_setup);
}

}  // namespace QuickTerrain2D
