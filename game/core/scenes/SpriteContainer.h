#pragma once
#include <vector>

#include "runtime/object/Ref.h"

class Sprite;
class SpriteAtlas;

// The sprites of a unit's parts by their index, be they a list or an atlas whose sprites are named 0, 1, 2 and so on.
class SpriteContainer {
 public:
  SpriteContainer() = default;
  explicit SpriteContainer(std::vector<Ref<Sprite>> sprites) : array(std::move(sprites)) {}
  explicit SpriteContainer(Ref<SpriteAtlas> atlas) : atlas(atlas) {}

  Ref<Sprite> operator[](int index) const;  // none when there is no such sprite
  int Count() const;

 private:
  std::vector<Ref<Sprite>> array;
  Ref<SpriteAtlas> atlas;
};
