/*
 * Holds the settings of each kind of action and their values before anyone fills them in.
 * RECORD_OF lists the fields of a type on top of those of EventAction, so a new setting has to be
 * added there as well as declared. The name given to the constructor of the base is the one that
 * Has puts in its messages. References start empty, and whether they have been set is looked at
 * when Action runs, not earlier.
 */
#pragma once
#include "game/modes/tankworld/terrain/actions/EventAction.h"
#include "game/modes/tankworld/terrain/custom/CustomBlockSet.h"
#include "game/modes/tankworld/terrain/noise/Noise.h"

class Material;

namespace QuickTerrain2D {

// The ten things that an index event can do. Each hands its settings to one operation of the terrain.

class ItemGenerator;
class MeshStructure;

struct InsertBlockAction : EventAction {
  Ref<CustomBlock> block;
  float state = 0;
  bool random_state = true;
  RECORD_OF(EventAction, block, state, random_state)

  InsertBlockAction() : EventAction("insert block") {}
  explicit InsertBlockAction(Ref<CustomBlock> block) : EventAction("insert block"), block(block) {}
  void Action(QuickTerrain& qt) override;
  // Logs at every call without a block, so it is not a silent test.
  bool HasBlock() const { return Has(bool(block), "cusotm block is not set"); }
};

struct InsertRandomBlockAction : EventAction {
  CustomBlockSet blocks;
  RECORD_OF(EventAction, blocks)

  InsertRandomBlockAction() : EventAction("insert random block") {}
  void Action(QuickTerrain& qt) override;
};

struct AddItemAction : EventAction {
  Ref<ItemGenerator> item;
  RECORD_OF(EventAction, item)

  AddItemAction() : EventAction("add item") {}
  void Action(QuickTerrain& qt) override;
};

struct RemoveItemAction : EventAction {
  // Serves only to name the set to remove. ItemGenerator takes that name from its own when it has
  // one.
  Ref<ItemGenerator> item;
  RECORD_OF(EventAction, item)

  RemoveItemAction() : EventAction("remove item") {}
  void Action(QuickTerrain& qt) override;
};

struct ReplaceItemsAction : EventAction {
  // Starts as an empty list and not as no list, so an action that nobody has filled in passes the
  // check and hands over zero items.
  std::optional<std::vector<Ref<ItemGenerator>>> items{std::in_place};
  RECORD_OF(EventAction, items)

  ReplaceItemsAction() : EventAction("replace item list") {}
  void Action(QuickTerrain& qt) override;
};

struct ChangeNoiseAction : EventAction {
  Ref<NoiseList> noise;
  int iterations = 1;  // blocks over which it fades in
  RECORD_OF(EventAction, noise, iterations)

  ChangeNoiseAction() : EventAction("replace noise") {}
  void Action(QuickTerrain& qt) override;
};

struct ModifyNoiseSampleAction : EventAction {
  std::vector<SampleModifyData> data{SampleModifyData{}};
  float slope = 0;
  int iterations = 1;
  RECORD_OF(EventAction, data, slope, iterations)

  ModifyNoiseSampleAction() : EventAction("modify noise (addition)") {}
  void Action(QuickTerrain& qt) override;
  // The size is read before the push, so the index of a new entry is its own position: with two
  // entries present it gets 2.
  virtual void add_sample_data() { data.push_back({.index = static_cast<int>(data.size())}); }
};

// Shares the fields of the additive kind, and differs in the terrain operation it calls and in the
// entries it adds.
struct ModifyNoiseSampleApplyAction : ModifyNoiseSampleAction {
  // The base constructor has already set the additive name, so it is replaced here.
  ModifyNoiseSampleApplyAction() { name = "modify noise (assign)"; }
  void Action(QuickTerrain& qt) override;
  void add_sample_data() override { data.push_back({.index = static_cast<int>(data.size()), .smoothnes = 1}); }
};

struct ReplaceMeshMaterialAction : EventAction {
  Ref<Material> material;
  std::string mesh_name;
  RECORD_OF(EventAction, material, mesh_name)

  ReplaceMeshMaterialAction() : EventAction("replace mesh material") {}
  void Action(QuickTerrain& qt) override;
};

struct ChangeMeshStructureAction : EventAction {
  Ref<MeshStructure> mesh_setup;
  RECORD_OF(EventAction, mesh_setup)

  ChangeMeshStructureAction() : EventAction("replace mesh setup") {}
  void Action(QuickTerrain& qt) override;
};

}  // namespace QuickTerrain2D
