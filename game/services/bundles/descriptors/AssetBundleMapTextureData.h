/*
 * Maps islands and seasons to the names under which a bundle keeps their drawings. A lookup picks
 * one SeasonTextureData by island or by season, and that entry then answers for its textures by
 * index. The sprite getters combine the two steps with loading from the bundle.
 */
#pragma once
#include "game/data/records/level/GameSeason.h"
#include "game/data/records/level/MapIslandData.h"

class Bundle;
class Sprite;

namespace Model::AssenBundles {
// A drawing of a bundle, or one part of it.
struct TextureData {
  std::string textureName;
  bool textureIsMultiple = false;
  std::string innerTextureName;
  RECORD(textureName, textureIsMultiple, innerTextureName)

  const std::string& GetTextureName() const { return textureName; }
  bool IsTextureMultiple() const { return textureIsMultiple; }
  // The inner name counts only for a multiple texture; otherwise a filled-in one is ignored.
  std::string GetInnerTextureName() const { return textureIsMultiple ? innerTextureName : ""; }
};

// The drawings of an island's map, or of a season's ground.
struct SeasonTextureData {
  Ref<MapIslandData> islandData;
  GameSeason season = GameSeason::Summer;
  std::vector<TextureData> seasonTextures;
  RECORD(islandData, season, seasonTextures)

  bool CheckIsland(Ref<MapIslandData> island) const { return islandData == island; }
  bool CheckSeason(GameSeason other) const { return season == other; }
  // The size is taken as signed, so a negative index compares correctly. With two textures, 0 and
  // 1 pass and 2 fails.
  bool Has(int index) const { return index >= 0 && index < std::ssize(seasonTextures); }
  bool IsTextureMultiple(int index) const { return Has(index) && seasonTextures[index].IsTextureMultiple(); }
  std::string GetTextureName(int index) const { return Has(index) ? seasonTextures[index].GetTextureName() : ""; }
  std::string GetInnerTextureName(int index) const {
    return Has(index) ? seasonTextures[index].GetInnerTextureName() : "";
  }
};

// What the bundles call the drawings of the map and of the ground.
class AssetBundleMapTextureData : public Asset {
 public:
  // textureData is searched by island and groundData by season. The lookups return pointers into
  // these vectors, so changing a vector can leave such a pointer dangling.
  std::vector<SeasonTextureData> textureData, groundData;
  FIELDS(AssetBundleMapTextureData, Asset, textureData, groundData)

  const SeasonTextureData* GetDataByIsland(Ref<MapIslandData> island) const;
  const SeasonTextureData* GetGroundDataBySeason(GameSeason season) const;
  Ref<Sprite> GetMapTextureSprite(const Bundle* bundle, Ref<MapIslandData> island, int index) const;
  Ref<Sprite> GetGroundTextureSprite(const Bundle* bundle, GameSeason season, int index) const;
};
}  // namespace Model::AssenBundles
