#pragma once
#include <vector>

#include "game/data/records/SpriteSheet.h"

// The sprites of a unit's parts by their index, be they a list or those of one drawing.
class SpriteContainer {
 public:
  SpriteContainer() = default;
  explicit SpriteContainer(std::vector<Ref<Sprite>> sprites) : array(std::move(sprites)) {}
  explicit SpriteContainer(SpriteSheet atlas) : atlas(std::move(atlas)) {}

  Ref<Sprite> operator[](int index) const;  // none when there is no such sprite
  int Count() const;

 private:
  std::vector<Ref<Sprite>> array;
  SpriteSheet atlas;
};
