/*
 * Looks a sprite up in a first container and, if that is missing or finds nothing, in a second.
 */
#pragma once
#include "game/shop/clothes/IClothesManagerSpritesContainer.h"
#include "runtime/graphics/Sprite.h"

// Asks two containers in turn; either may be missing.
class FallbackClothesManagerSpritesContainer : public IClothesManagerSpritesContainer {
 public:
  Ref<IClothesManagerSpritesContainer> Main, Fallback;

  Ref<Sprite> GetSprite(const std::string& atlasName, const std::string& spriteName) override {
    // Without both names neither container is asked, so implementations behind this one get no
    // empty names from it.
    if (atlasName.empty() || spriteName.empty()) return nullptr;
    for (Ref<IClothesManagerSpritesContainer> container : {Main, Fallback})
      if (Ref<Sprite> sprite = container ? container->GetSprite(atlasName, spriteName) : nullptr) return sprite;
    return nullptr;
  }
};
