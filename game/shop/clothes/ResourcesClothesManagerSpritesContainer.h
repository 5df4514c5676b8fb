#pragma once
#include <map>

#include "game/data/records/SpriteSheet.h"
#include "game/shop/clothes/IClothesManagerSpritesContainer.h"
#include "runtime/graphics/Sprite.h"

// Loads the sprites of clothes when they are first asked for.
// Least form: it has no lists; an atlas's name is the path of its drawing.
class ResourcesClothesManagerSpritesContainer : public Asset, public IClothesManagerSpritesContainer {
 public:
  FIELDS(ResourcesClothesManagerSpritesContainer, Asset)

  Ref<Sprite> GetSprite(const std::string& atlasName, const std::string& spriteName) override {
    Ref<Sprite>& sprite = loaded[{atlasName, spriteName}];
    if (!sprite) sprite = SpriteSheet(atlasName).GetSprite(spriteName);
    return sprite;
  }
  virtual void Dispose() { loaded.clear(); }

 private:
  std::map<std::pair<std::string, std::string>, Ref<Sprite>> loaded;
};
