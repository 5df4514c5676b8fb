#pragma once
#include <string>

#include "runtime/object/Ref.h"

class Sprite;

// Where the sprites of clothes are looked up.
class IClothesManagerSpritesContainer {
 public:
  virtual ~IClothesManagerSpritesContainer() = default;
  virtual Ref<Sprite> GetSprite(const std::string& atlasName, const std::string& spriteName) = 0;
};
