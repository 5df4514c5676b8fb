/*
 * Finds a sprite by trying three lists in turn and, failing those, by taking the atlas name as a
 * drawing's path. The first entry with the right name decides, even if it yields no sprite.
 */
#include "game/shop/clothes/ResourcesClothesManagerSpritesContainer.h"

#include "game/data/records/SpriteSheet.h"

Ref<Sprite> ResourcesClothesManagerSpritesContainer::GetSprite(const std::string& atlasName,
                                                               const std::string& spriteName) {
  for (const AtlasesContainer& atlas : spriteAtlases)
    if (atlas.name == atlasName) return PartOf(atlas.path, spriteName);
  for (const TextureAtlasesContainer& texture : sprites)
    if (texture.name == atlasName) return texture.path.LoadSpriteFromResources(spriteName);
  for (const SpritesAtlasesContainer& group : singleSprites) {
    if (group.name != atlasName) continue;
    // The first path with a matching end wins, so "arm" would also accept a path ending in
    // "forearm" if that came earlier.
    auto path = std::ranges::find_if(group.path, [&](const auto& each) { return each.Value().ends_with(spriteName); });
    return path == group.path.end() ? nullptr : path->LoadFromResources();
  }
  return PartOf(atlasName, spriteName);
}

Ref<Sprite> ResourcesClothesManagerSpritesContainer::PartOf(const std::string& drawing, const std::string& spriteName) {
  // The key joins drawing and part, so equal part names in two drawings stay apart. A part that
  // was not found leaves a null entry, which is tried again on the next request.
  Ref<Sprite>& sprite = loadedParts[{drawing, spriteName}];
  if (!sprite) sprite = SpriteSheet(drawing).GetSprite(spriteName);
  return sprite;
}

void ResourcesClothesManagerSpritesContainer::Dispose() {
  loadedParts.clear();
  for (const TextureAtlasesContainer& texture : sprites) texture.path.Dispose();
  for (const SpritesAtlasesContainer& group : singleSprites)
    for (const auto& path : group.path) path.Dispose();
}
