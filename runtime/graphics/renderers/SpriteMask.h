#pragma once
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Not seen itself: sprites with a mask interaction show only inside or outside of its sprite. It counts for what is
// drawn above "after", up to and including "order", both in its sorting layer.
class SpriteMask : public SpriteRenderer {
 public:
  int after = -32768;
  // "after" is then one of this earlier layer, "order" one of this later one, and all between count.
  std::optional<SortingLayerName> fromLayer, upToLayer;
  FIELDS(SpriteMask, SpriteRenderer, after, fromLayer, upToLayer)
  SpriteMask() { order = 32767; }

  void Draw(DrawList& list) const override;
};
