#pragma once
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Lets one renderer show whatever another shows.
class CopySpriteToRenderer : public Component {
 public:
  Ref<SpriteRenderer> from, to;
  FIELDS(CopySpriteToRenderer, Component, from, to)

  void OnFrame() override { to->sprite = from->sprite; }
};
