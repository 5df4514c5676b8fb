#pragma once
#include "runtime/graphics/Sprite.h"
#include "runtime/object/SceneObject.h"

// Sprites by key, for what changes its look among a few.
class SpriteHolder : public Component {
 public:
  struct Container {
    std::string key;
    Ref<Sprite> sprite;
    RECORD(key, sprite)
  };

  std::vector<Container> sprites;
  FIELDS(SpriteHolder, Component, sprites)

  Ref<Sprite> operator[](std::string_view key) const {
    auto found = std::ranges::find(sprites, key, &Container::key);
    return found == sprites.end() ? nullptr : found->sprite;
  }
};
