#pragma once
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Shows the sprite of a drawing that is named like its object.
class SpriteAtlasLoader : public Component {
 public:
  std::string atlas;  // the drawing's path
  FIELDS(SpriteAtlasLoader, Component, atlas)

  void OnStart() override { Get<SpriteRenderer>()->sprite = Content::Load<Sprite>(atlas + "/" + Name()); }
};
