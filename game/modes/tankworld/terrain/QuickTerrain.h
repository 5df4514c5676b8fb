#pragma once
#include <array>

#include "game/modes/tankworld/terrain/Queue.h"
#include "game/modes/tankworld/terrain/actions/IndexEvent.h"
#include "game/modes/tankworld/terrain/items/ItemSet.h"
#include "game/modes/tankworld/terrain/mesh/MeshGenerator.h"
#include "game/modes/tankworld/terrain/mesh/RendererSettings.h"
#include "runtime/object/Event.h"

namespace QuickTerrain2D {

// The ground of tank mode: a strip of blocks that grows ahead of an agent and falls asleep behind it. The same seed
// gives the same ground and props.
//
// The stream of blocks is in QuickTerrain.cpp; what they are made of in QuickTerrainNoise.cpp, QuickTerrainInserts.cpp
// and QuickTerrainItems.cpp.
class QuickTerrain : public Component {
 public:
  using Line = std::vector<Vector3>;

  static inline Ref<QuickTerrain> Current;  // the one enabled last
  static inline RendererSettings rendererSettings{"Default", 32750, 32760};

  Seed master_seed;
  int blocks_total = 6;  // that are active at a time
  int segments = 40;     // of a block of noise
  int block_size = 20;
  int first_block_size = 25;  // where in the noise the block after the root begins
  Ref<Transform> agent;
  Ref<NoiseList> noise_list;
  Ref<MeshStructure> mesh_structure;
  std::vector<IndexEvent> actions;
  std::vector<Ref<ItemGenerator>> item_generators;
  std::vector<Ref<SceneObject>> generation_scripts;
  float gen_distance = 0;  // how far the ground reaches beyond the agent
  FIELDS(QuickTerrain, Component, master_seed, blocks_total, segments, block_size, first_block_size, agent, noise_list,
         mesh_structure, actions, item_generators, generation_scripts, gen_distance)

  Event<int> on_generation;              // before the block of this index is made
  Event<Ref<Block>> on_generation_over;  // it is whole, and not yet among the active ones
  Event<const ItemGenerationData&> on_item_generated;

  // Of the block that is being made, or was made last.
  int Index() const { return index; }
  bool is_right_side() const { return index >= 0; }
  const Queue& ActiveBlocks() const { return active_blocks; }
  // The active ones, in the order in which they became so.
  const std::vector<Ref<Block>>& VisibleBlocks() const { return visibleBlocks; }
  std::vector<Ref<Block>> AllBlocks() const;

  // Removes all blocks and all listeners.
  void ImidiateClear();
  void re_init();
  void StartGeneration();
  void ForceGeneration();
  OPERATIONS(Component, ImidiateClear, ForceGeneration)

  void AddRangeAction(std::shared_ptr<EventAction> action, int startBlockId, int endBlockId, int probability);
  void AddSingleAction(std::shared_ptr<EventAction> action, int index, int probability);

  // Only for listeners of on_generation, and for actions.
  void InsertCustomBlock(Ref<CustomBlock> b);
  void InsertRandomBlock(CustomBlockSet& blocks);
  void InsertInState(const CustomBlockInfo& info);

  // These change the blocks that are still to come on the present side. A noise fades in over so many of them.
  void ReplaceNoise(Ref<NoiseList> n, int iterations);
  void ModifyNoiseSampleAdd(const std::vector<SampleModifyData>& data, float slope, int iterations);
  void ModifyNoiseAssignment(const std::vector<SampleModifyData>& data, float slope, int iterations);
  void AddItem(const ItemSet& item);
  void RemoveItem(const std::string& item_name);
  void ReplaceItems(const std::vector<Ref<ItemGenerator>>& generators);
  void ReplaceMeshSetup(Ref<MeshStructure> n);
  void ReplaceMeshMaterial(Ref<Material> mesh_material, const std::string& mesh_name);

  std::shared_ptr<ItemSet> GetItemRule(const std::string& rule_name, bool right) const;
  static Vector3 calculate_offset(Vector2 x, Vector2 y, Vector2 z, float r);
  void RecalculateObstaclesBounds();

  static Line get_verts(float sx, float w, int segs, const Noise& n);
  static Line get_blended_verts(float sx, float w, int segs, const Noise& blended, const Noise& neighbour,
                                bool right_to_left);
  // A soft ramp, for the meshes that don't follow a custom outline.
  static Line overriden_verts(Vector3 p0, Vector3 p1, int segment_count);

  void OnValidate();
  void OnCreated() override;
  void OnEnabled() override { Current = this; }
  void OnLateFrame() override;

 private:
  // What the strip knows of one of the two directions in which it grows.
  struct Side {
    std::vector<Ref<Block>> sleep;     // the nearest last
    std::vector<Noise> blended_noise;  // the next last
    std::vector<std::shared_ptr<ItemSet>> items;
    std::vector<MeshGenerator> meshes;
    bool overriden_height = false;  // the next block is moved up or down to meet its neighbour
  };
  Side& side() { return sides[is_right_side()]; }
  Ref<Block> side_block(bool right) const { return right ? active_blocks.last : active_blocks.first; }

  void ResetContainers();
  void PrepareSides();
  void StartScripts();
  void build_root_block();
  void add_block(bool right);
  Ref<Block> awake_block(bool right);
  Block& GenerateBlock(bool right);
  void RunScript();
  void PutToSleep(bool right);
  Vector3 next_block_position(bool right) const;
  Block& build_block(Vector3 o, const Line& vs, Ref<Block> fix, bool right);
  void BuildMeshes(Block& block, Vector3 o, Ref<Block> fix, bool right);
  void Schedule(IndexEvent::EType type, std::shared_ptr<EventAction> action, int start, int end, int probability);

  Block& BuildNoiseBlock(Block& fix, bool right);
  void FadeTo(const Noise& next, int iterations);
  std::vector<Noise> blend_noise(const Noise& old_noise, const Noise& new_noise, int iterations) const;
  Noise NoiseToModify() const;

  Ref<CustomBlock> RootCustomBlock() const;
  void TakeCustomBlock(Ref<CustomBlock> b);
  Block& BuildCustomRoot(Ref<CustomBlock> root);
  Block& BuildCustomBlock(Block& fix, bool right);
  void ShapeCustomVerts(const Noise& noise, float handle, float h);
  void instantiate_custom_items(Block& block, float height);

  void AddItemTo(Side& to, const ItemSet& item, int sideIndex);
  void generate_items(Block& block);
  Routine PlaceOneAFrame(std::vector<ItemInstantiationData> queue);
  void instatiate_item(const ItemInstantiationData& data);

  Queue active_blocks;
  std::vector<Ref<Block>> visibleBlocks;
  std::array<Side, 2> sides;  // left, right
  Ref<CustomBlock> inserted_block;
  Line custom_verts;
  float custom_size = 0;
  bool insert_allowed = false, gen_phase = false, initial_generation = false;
  int index = 0;
};

}  // namespace QuickTerrain2D
