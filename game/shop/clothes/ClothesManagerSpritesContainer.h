#pragma once
#include <map>

#include "game/data/records/SpriteSheet.h"
#include "game/shop/clothes/IClothesManagerSpritesContainer.h"
#include "runtime/content/Asset.h"
#include "runtime/graphics/Sprite.h"

// The sprites of clothes that a scene brings along, so that none has to be loaded when it is first shown.
class ClothesManagerSpritesContainer : public Asset, public IClothesManagerSpritesContainer {
 public:
  template <class T>
  struct AtlasesContainer {
    std::string name;
    T reference;
    RECORD(name, reference)
  };

  std::vector<AtlasesContainer<std::string>> spriteAtlases;  // each refers to a drawing
  std::vector<AtlasesContainer<std::vector<Ref<Sprite>>>> sprites;
  FIELDS(ClothesManagerSpritesContainer, Asset, spriteAtlases, sprites)

  void OnLoaded() override { ForceInitialize(); }
  void ForceInitialize();
  void Initialize();
  Ref<Sprite> GetSprite(const std::string& atlasName, const std::string& spriteName) override;

 private:
  using Table = std::map<std::string, std::map<std::string, Ref<Sprite>>>;  // by the atlas's name, then the sprite's

  std::optional<Table> atlasesDictionary, spritesDictionary;
};
