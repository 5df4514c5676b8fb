/*
 * Grows a strip of ground around a moving agent and holds at most blocks_total blocks of it
 * active. StartGeneration lays the root and the blocks to its right; from then on OnLateFrame adds
 * at either end, and add_block puts the opposite end to sleep until it is needed again. A new
 * block goes through RunScript, where inserted_block may be set, and then through build_block and
 * BuildMeshes, which read it. Once blocks are active, StartGeneration builds nothing until
 * ImidiateClear has run.
 */
#include "game/modes/tankworld/terrain/QuickTerrain.h"

#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/Logger.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/ICustomGenerator.h"
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"
#include "game/modes/tankworld/terrain/items/ItemGenerator.h"
#include "game/modes/tankworld/terrain/mesh/MeshStructure.h"
#include "game/modes/tankworld/terrain/noise/NoiseList.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace QuickTerrain2D {

void QuickTerrain::OnCreated() {
  OnValidate();
  for (IndexEvent& event : actions) event.RestoreActions();
  // This drops the listeners of the generation events, so anything that listens must be added
  // later.
  ImidiateClear();
}

void QuickTerrain::OnValidate() {
  segments = std::max(segments, 1);
  block_size = std::max(block_size, 1);
  blocks_total = std::max(blocks_total, 2);
  // The master seed can't follow itself, so that kind is turned into a constant one.
  if (master_seed.type == Seed::Type::master) master_seed.type = Seed::Type::constant;
}

// What is destroyed stays until the frame ends: until then neither a ray nor a search below the terrain may find it.
void QuickTerrain::ImidiateClear() {
  re_init();
  StopRoutines();
  for (const Ref<Transform>& child : transform.Children()) {
    child->object.SetActive(false);
    child->SetParent(nullptr);
    Destroy(child->object);
  }
  visibleBlocks.clear();
}

void QuickTerrain::re_init() {
  ResetContainers();
  inserted_block = nullptr;
  sides = {};
  on_generation.Clear();
  on_generation_over.Clear();
  on_item_generated.Clear();
  active_blocks.nulify();
}

void QuickTerrain::ResetContainers() {
  for (Side& each : sides) each.sleep.clear();
  initial_generation = true;
}

// Builds nothing when blocks are already active, or when the noise or mesh list is missing.
void QuickTerrain::StartGeneration() {
  ResetContainers();
  transform.SetLocalScale({1, 1, 1});
  transform.SetAngles({});
  if (!active_blocks.empty()) return;
  if (!noise_list) return Dev::Logger::LogError("Noise list is required", object);
  if (!mesh_structure) return Dev::Logger::LogError("Mesh structure is required", object);

  master_seed.initialize(master_seed.value);
  PrepareSides();
  // After the sides are reset, so that what a script changes on them lasts, and before the blocks,
  // so that it hears of the first one generated.
  StartScripts();
  build_root_block();
  // The root is the first of blocks_total: with 5, four more follow.
  for (int i = 1; i < blocks_total; i++) add_block(true);
  initial_generation = false;
  InvokeDelayedRepeating(this, 0.1f, 3, [this] { RecalculateObstaclesBounds(); });
}

void QuickTerrain::ForceGeneration() {
  StartGeneration();
  if (active_blocks.empty()) return;
  float span = next_block_position(true).x - active_blocks.first->transform.Position().x;
  // A third of the nominal length, but no more than what was really laid: 6 blocks of 20 give 40,
  // unless the blocks span less.
  gen_distance = std::min(static_cast<float>(blocks_total * block_size) / 3, span);
}

// Each side gets its own items and meshes, so a later change can touch one side alone. Index 0 is
// the left side, 1 the right.
void QuickTerrain::PrepareSides() {
  sides = {};
  for (bool right : {false, true}) {
    for (const Ref<ItemGenerator>& generator : item_generators)
      if (generator)
        AddItemTo(sides[right], generator->itemset, right ? 1 : -1);
      else
        Log::Note("item is null in quick terrain items");
    sides[right].meshes = mesh_structure->meshes;
  }
}

void QuickTerrain::StartScripts() {
  for (const Ref<SceneObject>& holder : generation_scripts)
    if (holder)
      for (const Ref<ICustomGenerator>& script : holder->GetAll<ICustomGenerator>()) script->InitiateGeneration(*this);
}

void QuickTerrain::build_root_block() {
  index = 0;
  Noise noise = Noise::From(*noise_list, master_seed.value);
  Ref<CustomBlock> custom = RootCustomBlock();
  Block& root = custom ? BuildCustomRoot(custom)
                       : build_block(next_block_position(true),
                                     get_verts(0, static_cast<float>(block_size), segments, noise), nullptr, true);
  root.noise = noise;
  root.right_handle = static_cast<float>(first_block_size);
  // A custom root uses up no noise: with both handles equal, its stretch of the noise is empty.
  root.left_handle = custom ? root.right_handle : 0;
  active_blocks.push(root);
  visibleBlocks.push_back(root);
}

// Left of the root there is one block and no more.
void QuickTerrain::OnLateFrame() {
  if (!agent || active_blocks.empty()) return;
  float x = agent->Position().x;
  const Block& first = *active_blocks.first;
  // With the agent at 100 and gen_distance 40, a block is added while the ground ends before 140.
  // At most one block joins per frame, and the right side goes first.
  if (x + gen_distance > next_block_position(true).x)
    add_block(true);
  else if (first.transform.Position().x > x - gen_distance && first.index >= 0)
    add_block(false);
}

void QuickTerrain::add_block(bool right) {
  // A sleeping block goes before a new one, so that ground already seen comes back as it was.
  Ref<Block> block = awake_block(right);
  if (!block) block = GenerateBlock(right);
  visibleBlocks.push_back(block);
  if (right)
    active_blocks.push(block);
  else
    active_blocks.unshift(block);
  // The end away from the new block gives way, which keeps the count at blocks_total.
  if (active_blocks.count() > blocks_total) PutToSleep(!right);
}

// Gives null when nothing sleeps on that side; add_block then generates a block.
Ref<Block> QuickTerrain::awake_block(bool right) {
  std::vector<Ref<Block>>& sleep = sides[right].sleep;
  std::erase(sleep, nullptr);
  if (sleep.empty()) return nullptr;
  // The last to fall asleep is the nearest to the active blocks, so the list is used as a stack.
  Ref<Block> block = sleep.back();
  sleep.pop_back();
  block->object.SetActive(true);
  return block;
}

void QuickTerrain::PutToSleep(bool right) {
  Ref<Block> block = right ? active_blocks.pop() : active_blocks.shift();
  // Switched off and kept, not destroyed, so awake_block can bring it back.
  block->object.SetActive(false);
  sides[right].sleep.push_back(block);
  std::erase(visibleBlocks, block);
}

Block& QuickTerrain::GenerateBlock(bool right) {
  gen_phase = true;
  Block& fix = *side_block(right);
  // Indices grow to the right and fall to the left: after 7 comes 8, and left of the root comes
  // -1.
  index = fix.index + (right ? 1 : -1);
  // Must run before the building, since it decides whether a custom block or noise comes next.
  RunScript();
  Block& block = inserted_block ? BuildCustomBlock(fix, right) : BuildNoiseBlock(fix, right);
  if (block.hasProps) generate_items(block);
  // Cleared after the items are made, or the next block would be custom as well.
  inserted_block = nullptr;
  gen_phase = false;
  // Listeners get a finished block, but one that add_block has not yet put into active_blocks.
  on_generation_over(block);
  return block;
}

// A listener that inserts a block overrules the index events.
void QuickTerrain::RunScript() {
  // Insertion is open only while listeners and events run. Every event is still checked after one
  // of them has inserted a block.
  insert_allowed = true;
  on_generation(index);
  if (!inserted_block)
    for (IndexEvent& event : actions) event.Check(index, *this);
  insert_allowed = false;
}

// A block's position is its left end. To the right the new one starts where the last one stops: a
// block at 40 that is 20 wide gives 60.
Vector3 QuickTerrain::next_block_position(bool right) const {
  Ref<Block> fix = side_block(right);
  Vector3 from = fix ? fix->transform.Position() : transform.Position();
  if (right) return from + Vector3(fix ? fix->width() : 0, 0);
  // To the left the width of the coming block must be known beforehand, so inserted_block and
  // custom_size have to be set by now.
  return from - Vector3(inserted_block ? custom_size : static_cast<float>(block_size), 0);
}

Block& QuickTerrain::build_block(Vector3 o, const Line& vs, Ref<Block> fix, bool right) {
  // Shifts the block so that its near end meets the neighbour's overridden height, and uses the
  // flag up. Growing right from a block at y 2 with right height 5, a line that begins at 1 is put
  // at 6, and both ends meet at 7.
  if (std::exchange(sides[right].overriden_height, false))
    o.y = fix->transform.Position().y + fix->get_height(right) - (right ? vs.front() : vs.back()).y;

  Block& block = SceneObject::Create(index == 0 ? "spawn_place" : "terrain_block " + std::to_string(index), transform)
                     .Add<Block>();
  block.transform.SetPosition(o);
  block.points = vs;
  block.index = index;
  block.left_height = vs.front().y;
  block.right_height = vs.back().y;
  BuildMeshes(block, o, fix, right);
  // The collider is looked for after BuildMeshes has hung the meshes below the block. Without one
  // the outline stays empty.
  if (Ref<PolygonCollider> polygon = block.GetBelow<PolygonCollider>(Inactive::Include))
    block.outline = polygon->Path(0);
  if (inserted_block) {
    block.custom = true;
    block.CustomBlockName = inserted_block->Name();
    block.hasProps = inserted_block->hasProps;
    block.object.SetTag(inserted_block->object.Tag());
  }
  return block;
}

void QuickTerrain::BuildMeshes(Block& block, Vector3 o, Ref<Block> fix, bool right) {
  const Line& vs = block.points;
  for (const MeshGenerator& generator : sides[right].meshes) {
    bool isTop = generator.type == MeshGenerator::MeshType::top;
    // A custom block chooses separately for the top mesh and the others whether they follow its
    // own line; one that doesn't gets a line made from the first and last points.
    bool follows = !inserted_block || (isTop ? inserted_block->overrides_top() : inserted_block->overrides_basic());
    Ref<GeneratedMesh> mesh =
        generator.build_mesh(follows ? vs : overriden_verts(vs.front(), vs.back(), segments), o, fix,
                             fix ? fix->get_mesh(generator.name) : nullptr, right, rendererSettings);
    mesh->transform.SetParent(block.transform, false);
    block.meshes.push_back(mesh);
  }
}

// Active and sleeping blocks together. Don't count on an order from left to right: visibleBlocks
// appends a block added on the left too.
std::vector<Ref<Block>> QuickTerrain::AllBlocks() const {
  const auto& [left, right] = sides;
  std::vector<Ref<Block>> all(left.sleep.rbegin(), left.sleep.rend());
  all.insert(all.end(), visibleBlocks.begin(), visibleBlocks.end());
  all.insert(all.end(), right.sleep.rbegin(), right.sleep.rend());
  return all;
}

void QuickTerrain::AddRangeAction(std::shared_ptr<EventAction> action, int startBlockId, int endBlockId,
                                  int probability) {
  Schedule(IndexEvent::EType::range, std::move(action), startBlockId, endBlockId, probability);
}

// Kept as a span of one block: index 5 gives start 5 and end 6.
void QuickTerrain::AddSingleAction(std::shared_ptr<EventAction> action, int atIndex, int probability) {
  Schedule(IndexEvent::EType::single, std::move(action), atIndex, atIndex + 1, probability);
}

// The event's seed is left as it comes: that kind follows the master seed.
void QuickTerrain::Schedule(IndexEvent::EType type, std::shared_ptr<EventAction> action, int start, int end,
                            int probability) {
  IndexEvent& event = actions.emplace_back();
  event.type = type;
  event.start = start;
  event.end = end;
  event.probability = static_cast<float>(probability);
  event.actions = {std::move(action)};
  // Comes last, since the actions must be in the event before they are stored.
  event.StoreActions();
}

// Blocks already built keep their meshes; the new setup shows from the next block generated on
// that side.
void QuickTerrain::ReplaceMeshSetup(Ref<MeshStructure> n) { side().meshes = n->meshes; }

void QuickTerrain::ReplaceMeshMaterial(Ref<Material> mesh_material, const std::string& mesh_name) {
  // Every generator of that name is changed; an unknown name changes nothing.
  for (MeshGenerator& generator : side().meshes)
    if (generator.name == mesh_name) generator.material = mesh_material;
}

}  // namespace QuickTerrain2D
