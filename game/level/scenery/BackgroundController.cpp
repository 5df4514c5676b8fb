/*
 * Picks the look of the scenery at the start: by the season of the event in the Christmas scene,
 * and in the level scene by the level's own battlefield or else its day season. For a season, Show
 * lays the battlefield's sprites first and ShowBundleOf then replaces those the bundle has, so
 * their order matters. Both also keep the cloud sprites that GetCloudSprite hands out.
 */
#include "game/level/scenery/BackgroundController.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/records/scenery/Battlefield.h"
#include "game/meta/progression/event/GameEventModel.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// If either is missing, the renderer keeps what it shows.
static void Dress(Ref<SpriteRenderer> renderer, Ref<Sprite> sprite) {
  if (renderer && sprite) renderer->sprite = sprite;
}

void BackgroundController::OnStart() {
  if (IsActiveScene(SceneIndex::ChristmasLevelScene))
    ChangeBackgroundSprite(Logic::Global::GameEvents::GameEventsManager::MainModel()->eventSeason);
  if (!IsActiveScene(SceneIndex::LevelScene)) return;
  Ref<LevelData> level = InitController::instance->LoadLevelData();
  if (level->battlefield)
    Show(level->battlefield);
  else
    ChangeBackgroundSprite(level->daySeason);
}

void BackgroundController::ChangeBackgroundSprite(GameSeason season) {
  // The cloud list is not filled here either, so clouds keep their own sprites.
  if (season == GameSeason::Summer) return;
  Show(Battlefield::Of(season));
  ShowBundleOf(season);
}

void BackgroundController::Show(Ref<Battlefield> land) {
  if (!land) return;
  currentBackgroundSprite = land->hillsFar;
  currentCloudSprites = land->clouds;
  Dress(skyRenderer, land->sky);
  Dress(sunRenderer, land->sun);
  if (sunRenderer) sunRenderer->transform.SetLocalPosition(land->sunPlace);
  // Set even when null, unlike the others: a land without sails takes away those of the scene.
  if (sailsRenderer) sailsRenderer->sprite = land->sails;
  Dress(backgroundRenderer, land->hillsFar);
  Dress(grassRendererLayer_1, land->hillsMiddle);
  Dress(grassRendererLayer_2, land->hillsNear);
  Dress(groundRenderer, land->ground);
  if (land->air) Copy(land->air);
}

void BackgroundController::ShowBundleOf(GameSeason season) {
  const AssetBundleManager& bundles = AssetBundleManager::Instance();
  Ref<Sprite> back, grass1, grass2;
  std::vector<Ref<Sprite>> clouds;
  bundles.GetLevelViewTextures(season, back, clouds, grass1, grass2);
  // What the bundle lacks stays as the battlefield left it.
  if (back) currentBackgroundSprite = back;
  if (!clouds.empty()) currentCloudSprites = clouds;
  Dress(backgroundRenderer, back);
  Dress(grassRendererLayer_1, grass1);
  Dress(grassRendererLayer_2, grass2);
  Dress(groundRenderer, bundles.GetGroundSpriteInBundle(season));
}

// An index out of range gives null, on which a cloud leaves its sprite alone.
Ref<Sprite> BackgroundController::GetCloudSprite(int index) const {
  return index >= 0 && index < std::ssize(currentCloudSprites) ? currentCloudSprites[index] : nullptr;
}
