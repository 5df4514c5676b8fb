/*
 * Finds sprites, sheets and animation controllers in the bundles that are loaded now. A request by
 * type, season, island or level index is first reduced to one bundle, and the asset is then looked
 * up in it by name. The drawings of a level view take one more step, since a record in the bundle
 * holds their names. What can't be found comes back as a null reference or an empty sheet, and the
 * lookups by texture name also send a warning.
 */
#include "game/data/records/bundle/AssetBundleViewData.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/bundles/BundleAssets.h"
#include "game/services/bundles/descriptors/AssetBundlePlayerMapIslands.h"
#include "runtime/animation/AnimationController.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/SpriteSource.h"
#include "runtime/text/Format.h"

namespace {
constexpr int levelsOfASeason = 90;

// Null for a null bundle, so a caller that got a view may use the bundle without testing it.
Ref<AssetBundleViewData> ViewOf(const Bundle* bundle) {
  return AssetOfBundle<AssetBundleViewData>(bundle, "Asset bundle view");
}

auto MapIslandsOf(const Bundle* bundle) {
  return AssetOfBundle<Model::AssenBundles::AssetBundlePlayerMapIslands>(bundle, "MapIslands");
}

void WarnOfMissingArt(const Bundle* bundle, AssetBundleType type, const char* kind, const std::string& name) {
  GameMessages::Warn(bundle ? FormatFixed("There is no {0} {1} in bundle {2}", kind, name, type)
                            : "There is no enemy bundle for " + ToText(type));
}
}  // namespace

Ref<Sprite> AssetBundleManager::LoadSpriteByName(AssetBundleType type, const std::string& name) const {
  const Bundle* bundle = GetBundleByType(type);
  // A null bundle gives a null sprite here, so one test covers both failures and the warning tells
  // them apart.
  Ref<Sprite> sprite = AssetOfBundle<Sprite>(bundle, name);
  if (!sprite) WarnOfMissingArt(bundle, type, "texture", name);
  return sprite;
}

// The test for presence uses the name after CutFrom has worked on a copy of it, while the path is
// built from the name as given, so whatever was cut off still reaches SpriteSheet.
SpriteSheet AssetBundleManager::FindSheet(AssetBundleType type, const std::string& name, const char* kind) const {
  const Bundle* bundle = GetBundleByType(type);
  std::string drawing = name;
  SpriteLook::CutFrom(drawing);
  if (bundle && bundle->Contains(drawing)) return SpriteSheet(bundle->PathOf(name));
  WarnOfMissingArt(bundle, type, kind, name);
  return {};
}

SpriteSheet AssetBundleManager::GetAllSpritesFromTexture(AssetBundleType type, const std::string& name) const {
  return FindSheet(type, name, "texture");
}

SpriteSheet AssetBundleManager::GetSpriteAtlas(AssetBundleType type, const std::string& name) const {
  return FindSheet(type, name, "sprite atlas");
}

// An empty sheet ends quietly here, because FindSheet has already warned. With a sheet of 4 parts,
// index 3 gives the last part and index 4 gives a warning and null.
Ref<Sprite> AssetBundleManager::GetOneSpriteFromTexture(AssetBundleType type, const std::string& name,
                                                        int detailIndex) const {
  SpriteSheet sheet = GetAllSpritesFromTexture(type, name);
  if (!sheet) return nullptr;
  // Index 0 fails this test only when the sheet counts no parts, which is the case the next line
  // handles.
  if (detailIndex >= 0 && detailIndex < sheet.Count()) return sheet[detailIndex];
  if (detailIndex == 0) return LoadSpriteByName(type, name);  // a drawing without parts is a sheet of one
  GameMessages::Warn(FormatFixed("There is no index {0} in texture {1} in bundle {2}", detailIndex, name, type));
  return nullptr;
}

Ref<Sprite> AssetBundleManager::GetOneSpriteFromTexture(GameSeason season, const std::string& name,
                                                        int detailIndex) const {
  return GetOneSpriteFromTexture(GetTypeBySeason(season), name, detailIndex);
}

Ref<Sprite> AssetBundleManager::GetOneSpriteFromTexture(int season, const std::string& name, int detailIndex) const {
  return GetOneSpriteFromTexture(GameSeason(season), name, detailIndex);
}

// Differs from the black icon only by the ending: "tree" is looked up as "tree_c", in the same
// season.
Ref<Sprite> AssetBundleManager::GetMapColorIcon(int levelIndex, const std::string& iconName) const {
  return GetMapBlackIcon(levelIndex, iconName + "_c");
}

// Levels count from 1, hence the subtraction: level 90 gives 89 / 90 = 0 and stays in season 0,
// level 91 gives 90 / 90 = 1.
Ref<Sprite> AssetBundleManager::GetMapBlackIcon(int levelIndex, const std::string& iconName) const {
  return GetOneSpriteFromTexture((levelIndex - 1) / levelsOfASeason, iconName, 0);
}

// Sends no warning when the controller or the bundle is absent; the caller just gets null.
Ref<AnimationController> AssetBundleManager::GetAnimatorController(AssetBundleType type,
                                                                   const std::string& name) const {
  return AssetOfBundle<AnimationController>(GetBundleByType(type), name);
}

// The member pointer chooses which name of the view record is loaded, so one method serves
// background and both kinds of grass.
Ref<Sprite> AssetBundleManager::ViewSprite(AssetBundleType type, std::string AssetBundleViewData::*name) const {
  const Bundle* bundle = GetBundleByType(type);
  Ref<AssetBundleViewData> view = ViewOf(bundle);
  return view ? bundle->LoadAsset<Sprite>(view.Get()->*name) : nullptr;
}

Ref<Sprite> AssetBundleManager::GetLevelBackground(AssetBundleType type) const {
  return ViewSprite(type, &AssetBundleViewData::backgroundName);
}

Ref<Sprite> AssetBundleManager::GetLevelGrass(AssetBundleType type) const {
  return ViewSprite(type, &AssetBundleViewData::grass1Name);
}

// Overwrites all four results, with null or an empty list where nothing is found, so nothing from
// an earlier season stays in the caller's variables.
void AssetBundleManager::GetLevelViewTextures(GameSeason season, Ref<Sprite>& back, std::vector<Ref<Sprite>>& clouds,
                                              Ref<Sprite>& grass1, Ref<Sprite>& grass2) const {
  back = GetLevelBackground(season);
  grass1 = GetLevelGrass(season);
  grass2 = ViewSprite(GetTypeBySeason(season), &AssetBundleViewData::grass2Name);
  clouds.clear();
  const Bundle* bundle = GetBundleBySeason(season);
  if (Ref<AssetBundleViewData> view = ViewOf(bundle)) clouds = SpriteSheet(bundle->PathOf(view->cloudName)).Sprites();
}

std::vector<Ref<Sprite>> AssetBundleManager::GetEnemyIslands(GameSeason season) const {
  std::vector<Ref<Sprite>> islands;
  const Bundle* bundle = GetBundleBySeason(season);
  if (Ref<AssetBundleViewData> view = ViewOf(bundle))
    for (const std::string& name : view->islandsNames) islands.push_back(bundle->LoadAsset<Sprite>(name));
  return islands;
}

// Takes the sprite at index 0 as the sign that the island has episodes to show.
bool AssetBundleManager::IsAnyEpisodeInBundle(Ref<MapIslandData> island) const {
  return static_cast<bool>(GetMapSpriteInBundle(island, 0));
}

// The bundle handed on is null when none is loaded for the island, so GetMapTextureSprite receives
// that case too.
Ref<Sprite> AssetBundleManager::GetMapSpriteInBundle(Ref<MapIslandData> island, int index) const {
  return textureData ? textureData->GetMapTextureSprite(GetBundleByIsland(island), island, index) : nullptr;
}

Ref<Sprite> AssetBundleManager::GetGroundSpriteInBundle(GameSeason season) const {
  return textureData ? textureData->GetGroundTextureSprite(GetBundleBySeason(season), season, 0) : nullptr;
}

bool AssetBundleManager::IsPlayerIslandSpriteLoaded(GameSeason season) const {
  auto islands = MapIslandsOf(GetBundleByType(AssetBundleType::PLAYER));
  return islands && islands->IsSeasonLoaded(season);
}

// Asks by the island's name instead of its season. The island must not be null once the list is
// found.
bool AssetBundleManager::IsPlayerIslandSpriteLoaded(Ref<MapIslandData> island) const {
  auto islands = MapIslandsOf(GetBundleByType(AssetBundleType::PLAYER));
  return islands && islands->IsSeasonLoaded(island->islandName);
}

Ref<Sprite> AssetBundleManager::GetMapIslandSprite(GameSeason season) const {
  auto islands = MapIslandsOf(GetBundleByType(AssetBundleType::PLAYER));
  // An absent list and a season without a name both end as an empty string, which returns null
  // before LoadSpriteByName could warn.
  std::string name = islands ? islands->GetIslandName(season) : "";
  return name.empty() ? nullptr : LoadSpriteByName(AssetBundleType::PLAYER, name);
}

// Needs the list to be present but does not search it: the name comes from the island itself.
Ref<Sprite> AssetBundleManager::GetMapIslandSprite(Ref<MapIslandData> island) const {
  if (!MapIslandsOf(GetBundleByType(AssetBundleType::PLAYER)) || island->islandName.empty()) return nullptr;
  return LoadSpriteByName(AssetBundleType::PLAYER, island->islandName);
}
