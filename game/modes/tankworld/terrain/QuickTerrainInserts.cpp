/*
 * Puts custom blocks into the strip in place of noise. A block is taken over first: its outline
 * goes to custom_verts and its width to custom_size, and these with inserted_block are the state
 * that the building methods share. The outline is then fitted to the neighbour's height or noise,
 * the block is built, and copies of the custom block's objects are put on it.
 */
#include "game/modes/tankworld/terrain/QuickTerrain.h"

#include "game/core/util/Logger.h"
#include "game/meta/progression/achievements/AchievementBlockConstructionDestroy.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"

namespace QuickTerrain2D {

void QuickTerrain::InsertCustomBlock(Ref<CustomBlock> b) {
  constexpr const char* insert_error = "Inserting allowed in on_generation event handler only.";
  if (!insert_allowed) return Dev::Logger::LogError(insert_error, object);
  TakeCustomBlock(b);
}

void QuickTerrain::InsertRandomBlock(CustomBlockSet& blocks) {
  blocks.init(master_seed.value);
  InsertInState(blocks.get_item(static_cast<float>(index)));
}

void QuickTerrain::InsertInState(const CustomBlockInfo& info) {
  // The state is set before the insertion because the outline is calculated there at once. A later
  // change of the slider would not reach custom_verts.
  if (info.block)
    info.block->state_slider =
        info.random_state ? NoiseSample::normalized_value(static_cast<float>(index), master_seed + 1) : info.state;
  InsertCustomBlock(info.block);
}

// A block that can't be built must not stop the ground from growing: noise takes its place.
void QuickTerrain::TakeCustomBlock(Ref<CustomBlock> b) {
  if (!b || b->arcs() < 1) return Dev::Logger::LogError("A custom block is missing, or has no outline", object);
  inserted_block = b;
  custom_verts = b->calculate_vertices();
  // The width runs from the first point to the last: an outline from x = 2 to x = 14 is 12 wide.
  custom_size = custom_verts.back().x - custom_verts.front().x;
}

// Only the first action of an event that starts at 0 is looked at, and the first that inserts a
// block decides. If its block is unusable the answer is null, and later events are not searched.
Ref<CustomBlock> QuickTerrain::RootCustomBlock() const {
  for (const IndexEvent& event : actions) {
    if (event.start != 0 || event.actions.empty()) continue;
    auto insert = std::dynamic_pointer_cast<InsertBlockAction>(event.actions.front());
    if (insert && std::dynamic_pointer_cast<InsertBlockAction>(EventAction::CreateAction(insert->name)))
      return insert->HasBlock() && insert->block->arcs() >= 1 ? insert->block : nullptr;
  }
  return nullptr;
}

// The ground goes on from both its ends, so both neighbours have to meet it.
Block& QuickTerrain::BuildCustomRoot(Ref<CustomBlock> root) {
  TakeCustomBlock(root);
  Block& block = build_block(next_block_position(true), custom_verts, nullptr, true);
  instantiate_custom_items(block, 0);
  for (Side& each : sides) each.overriden_height = root->override_height;
  // This comes last, since the copying of the objects still reads inserted_block.
  inserted_block = nullptr;
  return block;
}

// Under a block of the kind "insert" the noise stands still.
Block& QuickTerrain::BuildCustomBlock(Block& fix, bool right) {
  // The handles mark the stretch of noise that the block covers. With a width of 12, a block to
  // the right of handle 45 covers 45 to 57, and one to the left of handle 25 covers 13 to 25. With
  // no advance both its handles are equal, so the next block resumes the noise at the same place.
  float h = fix.get_height(right), advance = inserted_block->type == InsertType::insert ? 0 : custom_size;
  float handle = right ? fix.right_handle : fix.left_handle - advance;
  ShapeCustomVerts(fix.noise, handle, h);
  Block& block = build_block(next_block_position(right), custom_verts, fix, right);
  block.noise = fix.noise;
  block.left_handle = handle;
  block.right_handle = handle + advance;
  if (inserted_block->type != InsertType::addition) instantiate_custom_items(block, h);
  sides[right].overriden_height = inserted_block->override_height;
  return block;
}

void QuickTerrain::ShapeCustomVerts(const Noise& noise, float handle, float h) {
  for (size_t k = 0; k < custom_verts.size(); k++) {
    float& y = custom_verts[k].y;
    if (inserted_block->type == InsertType::insert) {
      y += h;
      continue;
    }
    // The curve is read from 0 at the first point to 1 at the last. With ground 3, h 5, y 2 and
    // weight 0.5, an addition gives 3 + 0.5 * 2 = 4, and a blend gives 5, halfway between 3 and 7.
    float weight =
        Clamp01(inserted_block->blend_curve.At(static_cast<float>(k) / static_cast<float>(custom_verts.size() - 1)));
    float ground = noise.value_at(custom_verts[k].x + handle);
    y = inserted_block->type == InsertType::addition ? ground + weight * y : NoiseSample::linear(ground, y + h, weight);
  }
}

QuickTerrain::Line QuickTerrain::overriden_verts(Vector3 p0, Vector3 p1, int segment_count) {
  // Four segments give five points, the inner ones at shares 0.25, 0.5 and 0.75. Both ends are
  // stored as given, so the ramp meets its neighbours exactly.
  int count = std::max(segment_count, 2);
  Line line{p0};
  for (int i = 1; i < count; i++) {
    float t = static_cast<float>(i) / static_cast<float>(count);
    line.emplace_back(NoiseSample::linear(p0.x, p1.x, t), NoiseSample::cosine(p0.y, p1.y, t));
  }
  line.push_back(p1);
  return line;
}

void QuickTerrain::instantiate_custom_items(Block& block, float height) {
  if (inserted_block->objects.empty()) return;
  block.Obstacles.clear();
  block.AchievementCheck = std::make_shared<AchievementBlockConstructionDestroy>();
  for (const Ref<SceneObject>& source : inserted_block->objects) {
    if (!source) continue;
    // The height is added in the block's own space, before the change to world space, so that the
    // objects rise with the outline.
    Vector3 place = block.transform.ToWorld(source->transform.LocalPosition() + Vector3(0, height));
    Ref<SceneObject> obstacle = Copy(source, place, source->transform.LocalRotation(), block.transform);
    obstacle->SetName(source->Name());
    block.Obstacles.push_back(obstacle);
    block.AchievementCheck->Add(obstacle);
  }
}

}  // namespace QuickTerrain2D
