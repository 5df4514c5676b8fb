#pragma once
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Not seen itself: sprites with a mask interaction show only inside or outside of its sprite. It counts for what is
// drawn above "after", up to and including "order", both in its sorting layer.
class SpriteMask : public SpriteRenderer {
 public:
  int after = -32768;
  FIELDS(SpriteMask, SpriteRenderer, after)
  SpriteMask() { order = 32767; }

  void Draw(DrawList& list) const override;
};
