#pragma once
#include "game/core/caching/CachedBounds.h"
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"
#include "runtime/object/Search.h"

// Says how far the custom block beside it lifts or lowers the road.
class LandscapeHeight : public Component {
 public:
  INNER_ENUM(Direction, Up = 1, Down = -1)

  Direction direction = Direction::Up;
  FIELDS(LandscapeHeight, Component, direction)

  Rect Bounds() const { return Get<CachedBounds>()->Bounds(); }
  float HeightDirection() const { return Bounds().height * static_cast<float>(direction); }
  Ref<QuickTerrain2D::CustomBlock> Block() const { return Get<QuickTerrain2D::CustomBlock>(); }
};
