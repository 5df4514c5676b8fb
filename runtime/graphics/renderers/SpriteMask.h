#pragma once
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Not seen itself: sprites with a mask interaction show only inside or outside of its sprite. It counts for what is
// drawn above "after", up to and including "order", both in its sorting layer.
class SpriteMask : public SpriteRenderer {
 public:
  int after = -32768;
  std::optional<SortingLayerName> upToLayer;  // "order" is then one of this later layer, and all between count
  FIELDS(SpriteMask, SpriteRenderer, after, upToLayer)
  SpriteMask() { order = 32767; }

  void Draw(DrawList& list) const override;
};
