/*
 * Builds two tables of sprites, one from drawings cut into parts and one from ready sprites, and
 * looks names up in them.
 */
#include "game/shop/clothes/ClothesManagerSpritesContainer.h"

void ClothesManagerSpritesContainer::ForceInitialize() {
  // Starts from an empty table, so a second call rebuilds instead of adding. Even with nothing
  // listed the table then exists, and Initialize does not build again.
  atlasesDictionary.emplace();
  for (const auto& atlas : spriteAtlases) {
    SpriteSheet sheet(atlas.reference);
    for (const std::string& part : sheet.PartNames()) (*atlasesDictionary)[atlas.name][part] = sheet.GetSprite(part);
  }
  spritesDictionary.emplace();
  for (const auto& group : sprites)
    for (Ref<Sprite> sprite : group.reference)
      if (sprite) (*spritesDictionary)[group.name][sprite->Name()] = sprite;
}

void ClothesManagerSpritesContainer::Initialize() {
  if (!atlasesDictionary || !spritesDictionary) ForceInitialize();
}

Ref<Sprite> ClothesManagerSpritesContainer::GetSprite(const std::string& atlasName, const std::string& spriteName) {
  Initialize();
  // An atlas found among the drawings hides a group of the same name: a part it lacks gives null,
  // without a look at the other table.
  const Table& table = atlasesDictionary->contains(atlasName) ? *atlasesDictionary : *spritesDictionary;
  auto atlas = table.find(atlasName);
  return atlas != table.end() && atlas->second.contains(spriteName) ? atlas->second.at(spriteName) : nullptr;
}
