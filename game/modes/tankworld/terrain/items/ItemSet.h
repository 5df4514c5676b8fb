#pragma once
#include <cfloat>

#include "game/modes/tankworld/terrain/items/ItemData.h"
#include "game/modes/tankworld/terrain/noise/Seed.h"

namespace QuickTerrain2D {

struct ItemInfo {
  Ref<SceneObject> item;
  int weight = 1;
  RECORD(item, weight)
};

// A rule by which props are strewn along the ground. Every choice follows from the seed and the place. Ranges are
// [least, most].
struct ItemSet {
  std::vector<ItemInfo> items{ItemInfo{}};
  Seed seed;
  float probability = 0.5f;  // of an item at each point
  float distance = 1;        // between the points
  float scatter = 0;         // how far from its point an item may stand
  std::string name = "set";
  bool align_to_normal = false;
  bool block_as_parent = true;
  std::vector<std::string> tags;  // of blocks that get none
  bool max_x_constraint = false, min_x_constraint = false;
  float max_x = 0, min_x = 0;
  bool masking = false;                // items stand in groves only
  Vector3 white_bounds, black_bounds;  // the lengths of the groves, and of the gaps between them
  bool do_offset = false, do_scale = false, do_rotation = false;
  Vector2 offset_x, offset_y, offset_z, scale{1, 1}, rotation;
  RECORD(items, seed, probability, distance, scatter, name, align_to_normal, block_as_parent, tags, max_x_constraint,
         max_x, min_x_constraint, min_x, masking, white_bounds, black_bounds, do_offset, offset_x, offset_y, offset_z,
         do_scale, scale, do_rotation, rotation)

  Vector2 white_zone;  // the grove that was reached last
  int side = 0;        // 1 to the right of the start, -1 to the left
  int index = 0, group_index = 0;
  float eXpand_right = -FLT_MAX / 2, eXpand_left = FLT_MAX / 2, group_counter = 0;
  int tw = 0;                // all weights together
  std::vector<int> weights;  // their running sums
  bool wasted = false;

  // With fresh counters.
  std::shared_ptr<ItemSet> Clone() const;
  void init(int master_seed, int side);
  // Why strewing it would never end; empty when it would.
  std::string Fault() const;
  void prepare_to_remove() { wasted = true; }

  bool BlockToFilter(const SceneObject& obj) const;
  // The points of a block that spans x0 to x1, from the start outwards.
  std::vector<float> Candidates(float x0, float x1) const;
  std::optional<ItemInstantiationData> generate(float x, float x0, float x1, Ref<Block> block);
  bool should_be_generated(float x);
  const ItemInfo& get_item(float x) const;
  bool in_range(float x) const { return (!min_x_constraint || x >= min_x) && (!max_x_constraint || x <= max_x); }
  bool in_white_zone(float x) const { return white_zone.x <= x && x <= white_zone.y; }
  void skip(float x);

 private:
  float Drawn(Vector2 range, float x, int seedShift) const;
  void MoveZoneTo(float x);
};

}  // namespace QuickTerrain2D
