#pragma once
#include "game/core/caching/CachedResourcesPath.h"
#include "runtime/graphics/Sprite.h"

// The path of a drawing, which also serves the sprites that are cut from it, by name.
class CachedResourcesPathTexture : public CachedResourcesPath<Sprite> {
 public:
  using CachedResourcesPath::CachedResourcesPath;

  Ref<Sprite> LoadSpriteFromResources(const std::string& spriteName) const {
    if (cacheArray.empty()) cacheArray = Content::LoadAll<Sprite>(Value());
    for (const Ref<Sprite>& sprite : cacheArray)
      if (sprite && sprite->Name() == spriteName) return sprite;
    return nullptr;
  }

  void Dispose() const override {
    CachedResourcesPath::Dispose();
    cacheArray.clear();
  }

 private:
  mutable std::vector<Ref<Sprite>> cacheArray;
};
