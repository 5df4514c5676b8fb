/*
 * Turns an island or a season, plus an index, into a sprite from a bundle. Both sprite getters
 * check the bundle and the index first, then look up the matching entry and let TextureOf load the
 * drawing. The result is null when the bundle is null, the index lies outside 0 to 2 or no entry
 * matches.
 */
#include "game/services/bundles/descriptors/AssetBundleMapTextureData.h"

#include "game/data/records/SpriteSheet.h"
#include "runtime/Log.h"
#include "runtime/bundles/Bundle.h"
#include "runtime/graphics/Sprite.h"

namespace Model::AssenBundles {
namespace {
bool IsTextureIndex(int index) { return index >= 0 && index <= 2; }

Ref<Sprite> TextureOf(const Bundle& bundle, const SeasonTextureData* entry, int index) {
  if (!entry) return nullptr;
  std::string name = entry->GetTextureName(index);
  if (!entry->IsTextureMultiple(index)) return bundle.LoadAsset<Sprite>(name);
  // A multiple texture is a sheet, so the bundle gives its path and the inner name picks the
  // sprite.
  return SpriteSheet(bundle.PathOf(name)).GetSprite(entry->GetInnerTextureName(index));
}
}  // namespace

// The first match wins. When nothing matches, island must not be null, since the message reads its
// name.
const SeasonTextureData* AssetBundleMapTextureData::GetDataByIsland(Ref<MapIslandData> island) const {
  for (const SeasonTextureData& entry : textureData)
    if (entry.CheckIsland(island)) return &entry;
  Log::Error("There is no texture data for " + island->islandName);
  return nullptr;
}

const SeasonTextureData* AssetBundleMapTextureData::GetGroundDataBySeason(GameSeason season) const {
  for (const SeasonTextureData& entry : groundData)
    if (entry.CheckSeason(season)) return &entry;
  return nullptr;
}

Ref<Sprite> AssetBundleMapTextureData::GetMapTextureSprite(const Bundle* bundle, Ref<MapIslandData> island,
                                                           int index) const {
  // A null bundle or an index of 3 skips the lookup, so no missing island is logged.
  return bundle && IsTextureIndex(index) ? TextureOf(*bundle, GetDataByIsland(island), index) : nullptr;
}

Ref<Sprite> AssetBundleMapTextureData::GetGroundTextureSprite(const Bundle* bundle, GameSeason season,
                                                              int index) const {
  return bundle && IsTextureIndex(index) ? TextureOf(*bundle, GetGroundDataBySeason(season), index) : nullptr;
}

}  // namespace Model::AssenBundles
