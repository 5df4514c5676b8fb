#include "game/level/scenery/BackgroundController.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/records/level/LevelData.h"
#include "game/meta/progression/event/GameEventModel.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

static void Dress(Ref<SpriteRenderer> renderer, Ref<Sprite> sprite) {
  if (renderer && sprite) renderer->sprite = sprite;
}

void BackgroundController::OnStart() {
  if (IsActiveScene(SceneIndex::LevelScene))
    ChangeBackgroundSprite(InitController::instance->LoadLevelData()->daySeason);
  if (IsActiveScene(SceneIndex::ChristmasLevelScene))
    ChangeBackgroundSprite(Logic::Global::GameEvents::GameEventsManager::MainModel()->eventSeason);
}

void BackgroundController::ChangeBackgroundSprite(GameSeason season) {
  if (season == GameSeason::Summer) return;
  Ref<Sprite> grass1, grass2;
  AssetBundleManager::Instance().GetLevelViewTextures(season, currentBackgroundSprite, currentCloudSprites, grass1,
                                                      grass2);
  Dress(backgroundRenderer, currentBackgroundSprite);
  Dress(grassRendererLayer_1, grass1);
  Dress(grassRendererLayer_2, grass2);
  Dress(groundRenderer, AssetBundleManager::Instance().GetGroundSpriteInBundle(season));
}

Ref<Sprite> BackgroundController::GetCloudSprite(int index) const {
  return index >= 0 && index < std::ssize(currentCloudSprites) ? currentCloudSprites[index] : nullptr;
}
