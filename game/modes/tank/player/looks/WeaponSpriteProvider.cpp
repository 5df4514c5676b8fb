/*
 * Finds sprites in one of two ways, set by the constructor. By name, it looks for a group numbered
 * for the current level, then for a plain group in the level's look, and then does the same in the
 * other atlas; SetUpgrade changes the level. By index, the level is settled at construction and
 * SetUpgrade has no effect on what is found.
 */
#include "game/modes/tank/player/looks/WeaponSpriteProvider.h"

#include "game/core/caching/ResourcesPath.h"
#include "game/data/records/weapon/WeaponData.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/SpriteSource.h"
#include "runtime/text/Format.h"

WeaponSpriteProvider::WeaponSpriteProvider(int upgrade, const SpriteSheet& atlas, const SpriteSheet& brokenAtlas)
    : whole{atlas, {}, NumberedSprites(atlas)},
      broken{brokenAtlas, {}, NumberedSprites(brokenAtlas)},
      useIndex(false),
      upgrade(upgrade) {}

WeaponSpriteProvider::WeaponSpriteProvider(const WeaponData& weapon, int upgrade) {
  bool useAtlases = weapon.useSpriteAtlases;
  // The atlas lists are indexed by the upgrade itself and the sprite lists by one less: upgrade 3
  // reads atlas 3 or sprites 2.
  whole.atlas = useAtlases ? SpriteSheet(weapon.FullPartsAtlas()[upgrade]) : weapon.FullSprites(upgrade - 1);
  broken.atlas = useAtlases ? SpriteSheet(weapon.BrokenPartsAtlas()[upgrade]) : weapon.DestroyedSprites(upgrade - 1);
}

WeaponSpriteProvider::WeaponSpriteProvider(std::vector<Ref<Sprite>> sprites, std::vector<Ref<Sprite>> brokenSprites) {
  whole.sprites = std::move(sprites);
  broken.sprites = std::move(brokenSprites);
}

WeaponSpriteProvider::SpriteAtlasCache WeaponSpriteProvider::NumberedSprites(const SpriteSheet& atlas) {
  SpriteAtlasCache cache;
  for (const std::string& name : atlas.PartNames()) {
    // "Hull-01-02" files one sprite under "Hull" for levels 1 and 2. A plain "Hull" has no second
    // piece and is left to the search in Named.
    std::vector<std::string> pieces = ResourcesPathPieces(name, UpgradeSeparator);
    for (size_t i = 1; i < pieces.size(); i++)
      if (std::optional<int> level = ParseInt(pieces[i])) cache[pieces[0]][*level] = atlas.GetSprite(name);
  }
  return cache;
}

Ref<Sprite> WeaponSpriteProvider::Find(const NamedPart& part, const Source& primary, const Source& fallback,
                                       bool isBroken) const {
  if (useIndex) {
    int index = part.SpriteIndexInAtlas();
    if (primary.sprites.empty()) return primary.atlas[index];
    return index >= 0 && index < std::ssize(primary.sprites) ? primary.sprites[index] : nullptr;
  }
  Ref<Sprite> sprite = Named(part.PartName(), primary, isBroken);
  // The fallback keeps isBroken, so a broken part sought in the whole atlas is still asked for in
  // its broken look.
  return sprite ? sprite : Named(part.PartName(), fallback, isBroken);
}

Ref<Sprite> WeaponSpriteProvider::Named(const std::string& name, const Source& source, bool isBroken) const {
  if (auto levels = source.cache.find(name); levels != source.cache.end() && levels->second.contains(upgrade))
    return levels->second.at(upgrade);
  // Looks count from 0, so upgrade 1 asks for look 0, and below 1 there is none to ask for.
  if (upgrade < 1 || !source.atlas) return nullptr;
  std::string drawing = source.atlas.Path();
  SpriteLook::CutFrom(drawing);
  return SpriteSheet(drawing + SpriteLook{upgrade - 1, isBroken}.Suffix()).GetSprite(name);
}
