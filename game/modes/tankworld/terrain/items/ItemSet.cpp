/*
 * Strews props along the ground, block by block. After init, Candidates lists the points of a
 * block and generate decides for one point whether an item stands there and how. Points have to
 * come from the start outwards, because the counters and the current grove only move on and never
 * back. Draws depend on a seed, a shift and a place, so they do not depend on how many were made
 * before.
 */
#include "game/modes/tankworld/terrain/items/ItemSet.h"

#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/noise/WeightedChoice.h"

namespace QuickTerrain2D {

std::shared_ptr<ItemSet> ItemSet::Clone() const {
  auto clone = std::make_shared<ItemSet>(*this);
  clone->index = clone->group_index = 0;
  clone->group_counter = 0;
  return clone;
}

// The seed comes first, since the zone is drawn from it. Gaps of 4 to 10 let the first grove begin
// between 0 and 6. The counters are left alone here; Clone is what clears them.
void ItemSet::init(int master_seed, int ofSide) {
  wasted = false;
  side = ofSide < 0 ? -1 : 1;
  seed.initialize(master_seed);
  white_zone.x = Drawn({0, black_bounds.y - black_bounds.x}, 0, 1);
  white_zone.y = white_zone.x + Drawn(white_bounds, white_zone.x, 2);
  eXpand_right = -FLT_MAX;
  eXpand_left = FLT_MAX;
  weights = SortAndSumWeights(items);
  tw = weights.empty() ? 0 : weights.back();
}

std::string ItemSet::Fault() const {
  // Written as a negation so that NaN is refused too. With a distance of 0 the loops in Candidates
  // would never advance.
  if (!(distance > 0)) return "its distance is not above 0";
  auto [shortest, longest] = std::minmax({white_bounds.x, white_bounds.y, black_bounds.x, black_bounds.y});
  // If all lengths were 0, MoveZoneTo would stay in one place and loop for ever; a negative one
  // could lead it backwards.
  if (masking && (shortest < 0 || longest <= 0)) return "its zones have no length";
  return "";
}

bool ItemSet::BlockToFilter(const SceneObject& obj) const { return std::ranges::find(tags, obj.Tag()) != tags.end(); }

std::vector<float> ItemSet::Candidates(float x0, float x1) const {
  std::vector<float> points;
  if (side >= 0) {
    // For a block from 20 to 40 and a distance of 8, base is 16, so the points are 24 and 32. A
    // point right on x0 counts and one on x1 does not, so neighbouring blocks never both take it.
    // The left side mirrors this.
    float base = x0 - std::fmod(x0, distance);
    for (float x = base < x0 ? base + distance : base; x < x1; x += distance) points.push_back(x);
  } else {
    float top = x1 + std::fabs(std::fmod(x1, distance));
    for (float x = top > x1 ? top - distance : top; x > x0; x -= distance) points.push_back(x);
  }
  return points;
}

std::optional<ItemInstantiationData> ItemSet::generate(float x, float x0, float x1, Ref<Block> block) {
  float pos = x + scatter * NoiseSample::interpolated_uniform_value(x, seed + 1);
  // Scatter must not carry an item out of its block, so it falls back to its point.
  if (pos > x1 || pos < x0) pos = x;
  if (!should_be_generated(pos) || items.empty()) return {};

  ItemInstantiationData data;
  // This and the draws below use x and not pos, so a change of scatter leaves them as they were.
  data.item = get_item(x).item;
  data.block = block;
  data.placement = Clamp01((pos - x0) / block->width());
  data.align_to_normal = align_to_normal;
  data.block_as_parrent = block_as_parent;
  data.do_offset = do_offset;
  data.do_scale = do_scale;
  data.do_rotation = do_rotation;
  if (do_offset) data.offset = QuickTerrain::calculate_offset(offset_x, offset_y, offset_z, Drawn({0, 1}, x, 2));
  if (do_scale) data.scale = Drawn(scale, x, 3);
  if (do_rotation) data.rotation = Drawn(rotation, x, 3);

  skip(pos);
  // Advanced before it is stored: the first item gets 1 on the right and -1 on the left.
  data.index = index += side;
  if (masking) group_index += side;
  data.group_index = group_index;
  return data;
}

// Has a side effect: a point outside the grove moves the zone on if it lies beyond it, restarts
// the count of the group, and gets no item itself.
bool ItemSet::should_be_generated(float x) {
  if (!in_range(x)) return false;
  if (!masking || in_white_zone(x)) return probability >= NoiseSample::normalized_value(x, seed.value);
  MoveZoneTo(x);
  group_index = 0;
  return false;
}

const ItemInfo& ItemSet::get_item(float x) const { return items.at(ChooseByWeight(weights, tw, x, seed)); }

void ItemSet::skip(float x) {
  group_counter++;
  if (x > eXpand_right)
    eXpand_right = x;
  else if (x < eXpand_left)
    eXpand_left = x;
}

float ItemSet::Drawn(Vector2 range, float x, int seedShift) const {
  return NoiseSample::linear(range.x, range.y, NoiseSample::normalized_value(x, seed + seedShift));
}

// Gap by gap and grove by grove, away from the start.
void ItemSet::MoveZoneTo(float x) {
  // With a grove from 2 to 5 and x = 12, a gap of 3 and a length of 6 give a grove from 8 to 14,
  // and the loop ends. Each draw is keyed to an edge, so the groves do not depend on which points
  // asked.
  while (x > 0 && x > white_zone.y) {
    white_zone.x = white_zone.y + Drawn(black_bounds, white_zone.y, 1);
    white_zone.y = white_zone.x + Drawn(white_bounds, white_zone.x, 2);
  }
  while (x < 0 && x < white_zone.x) {
    white_zone.y = white_zone.x - Drawn(black_bounds, white_zone.x, 1);
    white_zone.x = white_zone.y - Drawn(white_bounds, white_zone.y, 2);
  }
}

}  // namespace QuickTerrain2D
