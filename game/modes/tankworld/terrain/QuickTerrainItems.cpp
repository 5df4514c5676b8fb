/*
 * Keeps the item rules of each side and puts their items on the blocks. For a new block the rules
 * propose places along its stretch of x, and the accepted ones are gathered in a queue. The queue
 * is worked off at once during the initial generation and otherwise by a routine, so
 * on_item_generated may fire well after generate_items has returned.
 */
#include "game/modes/tankworld/terrain/QuickTerrain.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/items/ItemGenerator.h"

namespace QuickTerrain2D {

void QuickTerrain::AddItem(const ItemSet& item) { AddItemTo(side(), item, index); }

void QuickTerrain::AddItemTo(Side& to, const ItemSet& item, int sideIndex) {
  if (std::string fault = item.Fault(); !fault.empty())
    return Dev::Logger::LogError("The item set '" + item.name + "' is skipped: " + fault, object);
  // The side owns a clone, because init and a later removal change the set. The caller's set can
  // thus serve both sides.
  to.items.push_back(item.Clone());
  to.items.back()->init(master_seed.value, sideIndex);
}

// Removes the first set of this name; another with the same name stays. In the generation phase
// the set stays in the list until generate_items finds it wasted.
void QuickTerrain::RemoveItem(const std::string& item_name) {
  std::shared_ptr<ItemSet> set = GetItemRule(item_name, is_right_side());
  if (!set) return;
  if (gen_phase)
    set->prepare_to_remove();
  else
    std::erase(side().items, set);
}

void QuickTerrain::ReplaceItems(const std::vector<Ref<ItemGenerator>>& generators) {
  // The old sets go at once, so an empty list leaves the side without items.
  side().items.clear();
  for (const Ref<ItemGenerator>& generator : generators)
    if (generator) AddItem(generator->itemset);
}

std::shared_ptr<ItemSet> QuickTerrain::GetItemRule(const std::string& rule_name, bool right) const {
  for (const std::shared_ptr<ItemSet>& set : sides[right].items)
    if (set->name == rule_name) return set;
  return nullptr;
}

// One share r serves all three ranges: x (0, 4), y (1, 3) and z (0, 0) at 0.5 give the offset 2,
// 2, 0.
Vector3 QuickTerrain::calculate_offset(Vector2 x, Vector2 y, Vector2 z, float r) {
  return {NoiseSample::linear(x.x, x.y, r), NoiseSample::linear(y.x, y.y, r), NoiseSample::linear(z.x, z.y, r)};
}

void QuickTerrain::generate_items(Block& block) {
  float x0 = block.transform.LocalPosition().x, x1 = x0 + block.width();
  std::erase_if(side().items, [](const std::shared_ptr<ItemSet>& set) { return set->wasted; });
  std::vector<ItemInstantiationData> queue;
  for (const std::shared_ptr<ItemSet>& set : side().items) {
    if (set->BlockToFilter(block.object)) continue;
    // A candidate is only a proposal, as generate may return nothing for it. The set is noted in
    // the data so that the report on the placed item can name its rule.
    for (float x : set->Candidates(x0, x1))
      if (std::optional<ItemInstantiationData> data = set->generate(x, x0, x1, block))
        queue.emplace_back(*data).set = set;
  }
  if (initial_generation)
    for (const ItemInstantiationData& data : queue) instatiate_item(data);
  else if (!queue.empty())
    StartRoutine(PlaceOneAFrame(std::move(queue)));
}

// The queue is taken by value, since the routine outlives the call that started it and must own
// its data across frames.
Routine QuickTerrain::PlaceOneAFrame(std::vector<ItemInstantiationData> queue) {
  for (const ItemInstantiationData& data : queue) {
    instatiate_item(data);
    co_await NextFrame();
  }
}

void QuickTerrain::instatiate_item(const ItemInstantiationData& data) {
  if (!data.item || !data.block) return;
  Ref<SceneObject> item = Copy(data.item);
  item->SetName(data.item->Name());
  // The block gives the pose first, and offset, scale and rotation then build on it: a scale of 2
  // on an item of 1.5 gives 3.
  data.block->place_object(data.placement, item, data.align_to_normal);
  Transform& pose = item->transform;
  if (data.do_offset) pose.SetPosition(pose.Position() + data.offset);
  if (data.do_scale) pose.SetLocalScale(pose.LocalScale() * data.scale);
  if (data.do_rotation) pose.Turn(data.rotation);
  if (!data.block_as_parrent) pose.SetParent(data.block->transform.Parent());

  ItemGenerationData placed{this, data.set, item, data.block, data.index, data.group_index};
  // The item's own handler runs before the listeners, so they meet an item that has already dealt
  // with its placement.
  if (Ref<IItemGenerationHandler> handler = item->Get<IItemGenerationHandler>()) handler->OnItemGenerated(placed);
  on_item_generated(placed);
}

void QuickTerrain::RecalculateObstaclesBounds() {
  Ref<InfoGameplayController> view = InfoGameplayController::instance;
  if (!view) return;
  for (const Ref<Block>& block : visibleBlocks) {
    if (!block || block->Obstacles.empty()) continue;
    float x = block->transform.Position().x;
    // Only blocks that overlap the view are measured. A block at 30 whose last point is at 20
    // reaches 50, so a view from 45 to 80 includes it.
    if (x <= view->HorizontalExtendRight() && x + block->points.back().x >= view->HorizontalExtendLeft())
      block->MeasureObstacles(view->VerticalExtendTop());
  }
}

}  // namespace QuickTerrain2D
