#pragma once
#include <map>

#include "game/core/caching/CachedResourcesPathTexture.h"
#include "game/shop/clothes/IClothesManagerSpritesContainer.h"

// Loads the sprites of clothes when they are first asked for, and keeps them until the scene changes.
// A name that none of its lists has is the path of a drawing, so most sets need no entry.
class ResourcesClothesManagerSpritesContainer : public Asset, public IClothesManagerSpritesContainer {
 public:
  template <class Path>
  struct Entry {
    std::string name;
    Path path;
    RECORD(name, path)
  };
  using AtlasesContainer = Entry<std::string>;
  using TextureAtlasesContainer = Entry<CachedResourcesPathTexture>;
  using SpritesAtlasesContainer = Entry<std::vector<CachedResourcesPath<Sprite>>>;

  std::vector<AtlasesContainer> spriteAtlases;
  std::vector<TextureAtlasesContainer> sprites;
  std::vector<SpritesAtlasesContainer> singleSprites;
  FIELDS(ResourcesClothesManagerSpritesContainer, Asset, spriteAtlases, sprites, singleSprites)

  Ref<Sprite> GetSprite(const std::string& atlasName, const std::string& spriteName) override;
  virtual void Dispose();

 private:
  Ref<Sprite> PartOf(const std::string& drawing, const std::string& spriteName);

  std::map<std::pair<std::string, std::string>, Ref<Sprite>> loadedParts;
};
