/*
 * Chooses and dresses the scenery behind the menu. UpdateBackground runs at the start and after
 * each decoration change: in the main scene it tries the equipped theme, and elsewhere, or when no
 * theme can be shown, it falls back to the day the player has reached. A premium theme is a
 * separate object that stands in for homeland, while a season only swaps sprites on the existing
 * renderers. A current event's season takes precedence over the one asked for.
 */
#include "game/meta/map/menu/MainMenuBackground.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/data/customization/DecorationModule.h"
#include "game/data/customization/PlayerCustomization.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/records/scenery/Battlefield.h"
#include "game/level/decorations/BackgroundDecoration.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

static void DressBackdrop(Ref<SpriteRenderer> renderer, Ref<Sprite> sprite) {
  // A missing sprite leaves the renderer as it was, which lets one set of sprites be laid over
  // another.
  if (renderer && sprite) renderer->sprite = sprite;
}

static std::optional<GameSeason> SeasonOfEvent() {
  using namespace Logic::Global::GameEvents;
  Ref<GameEventModel> event = GameEventsManager::MainModel();
  EventState state = event ? event->GetEventState() : EventState::Ended;
  // An event counts while it runs and while it waits to start. Having no event is treated like one
  // that has ended.
  if (state != EventState::Active && state != EventState::WaitingForStart) return {};
  return event->eventSeason;
}

void MainMenuBackground::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_DECORATION_BACKGROUND_UPDATE_IN_MAINMENU, this,
                            &MainMenuBackground::OnDecorationChanged);
}

void MainMenuBackground::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_DECORATION_BACKGROUND_UPDATE_IN_MAINMENU, this,
                               &MainMenuBackground::OnDecorationChanged);
}

Ref<Sprite> MainMenuBackground::GetCloudSprite(int index) const {
  // An index outside the list gives null, also when no clouds have been set yet.
  return index >= 0 && index < std::ssize(currentCloudSprites) ? currentCloudSprites[index] : nullptr;
}

void MainMenuBackground::UpdateBackground() {
  if (IsActiveScene(SceneIndex::MainScene))
    LoadCustomBackground();
  else
    TryLoadDefaultBackground();
}

void MainMenuBackground::LoadCustomBackground() {
  if (!decorationModule) decorationModule = PlayerCustomization::GetDecorationModule();
  Ref<DecorationThemeData> theme =
      decorationModule ? decorationModule->Item(decorationModule->EquippedTheme()) : nullptr;
  if (!theme) return TryLoadDefaultBackground();
  // A theme bound to a season needs no object of its own; its season is drawn with the ordinary
  // renderers.
  if (theme->matchSeason) return LoadDefaultBackground(theme->targetSeason);
  if (customDecoration) {
    ShowTheme(true);
    return customDecoration->ClearPreview();
  }
  if (!theme->isPremiumTheme || !CreateTheme(*theme)) TryLoadDefaultBackground();
}

bool MainMenuBackground::CreateTheme(const DecorationThemeData& theme) {
  Ref<SceneObject> original = theme.themePrefab.empty() ? nullptr : Content::LoadTemplate(theme.themePrefab);
  // False tells the caller to fall back to the default, and nothing on screen has changed by then.
  if (!original) return false;
  Vector3 middle = Camera::Main() ? Camera::Main()->transform.Position() : transform.Position();
  // Centred on the camera, or on this object if there is none, with z set to 0 before the theme's
  // offset is added.
  Ref<SceneObject> created = Copy(original, Vector3{middle.x, middle.y, 0} + theme.Offset(), Quaternion());
  created->transform.SetParent(SceneObject::Create("PreviewParent").transform);
  customDecoration = created->Get<Decoration::BackgroundDecoration>();
  ShowTheme(true);
  return true;
}

void MainMenuBackground::TryLoadDefaultBackground() {
  // Done before the day is looked up, so the camp comes back even when there is no data for that
  // day.
  ShowTheme(false);
  auto day = InitController::GetLevelDataByIndex(Logic::Global::DataManager::instance->LastOpenedLevel);
  if (!day) return;
  // The day's own battlefield is used only while no event lends its season.
  if (day->battlefield && !SeasonOfEvent())
    Show(day->battlefield);
  else if (day->daySeason != GameSeason::Summer)
    LoadDefaultBackground(day->daySeason);
}

void MainMenuBackground::LoadDefaultBackground(GameSeason season) {
  ShowTheme(false);
  const AssetBundleManager& bundles = *AssetBundleManager::instance;
  std::optional<GameSeason> ofEvent = SeasonOfEvent();
  season = ofEvent.value_or(season);
  // The battlefield goes on first as a base. Sprites from the bundle then replace it piece by
  // piece, and any that are missing leave the base visible.
  Show(Battlefield::Of(season));
  if (!ofEvent && !bundles.IsTargetBundleLoaded(season)) return;

  Ref<Sprite> back, grass1, grass2;
  std::vector<Ref<Sprite>> clouds;
  bundles.GetLevelViewTextures(season, back, clouds, grass1, grass2);
  // An empty list would wipe out the clouds that the battlefield has just set.
  if (!clouds.empty()) currentCloudSprites = clouds;
  DressBackdrop(backgroundRenderer, back);
  DressBackdrop(grassLayer_1Rendrerer, grass1);
  DressBackdrop(grassLayer_2Rendrerer, grass2);
  DressBackdrop(groundRenderer, bundles.GetGroundSpriteInBundle(season));
}

void MainMenuBackground::Show(Ref<Battlefield> land) {
  if (!land) return;
  currentCloudSprites = land->clouds;
  DressBackdrop(backgroundRenderer, land->hillsFar);
  DressBackdrop(grassLayer_1Rendrerer, land->hillsMiddle);
  DressBackdrop(grassLayer_2Rendrerer, land->hillsNear);
  DressBackdrop(groundRenderer, land->ground);
  // Assigned directly, unlike the rest: a land without sails clears those of the land before.
  sailsRenderer->sprite = land->sails;
  DressBackdrop(sunRenderer, land->sun);
  sunRenderer->transform.SetLocalPosition(land->sunPlace);
  sunRenderer->transform.SetLocalScale({1, 1, 1});
  for (Ref<SpriteRenderer> sky : skyRenderers) DressBackdrop(sky, land->sky);
  for (Ref<SpriteRenderer> camp : campRenderers) DressBackdrop(camp, land->camp);
}

void MainMenuBackground::ShowTheme(bool shown) {
  // The theme and the camp exclude each other, so both are switched in one place.
  if (customDecoration) customDecoration->object.SetActive(shown);
  if (homeland) homeland->SetActive(!shown);
}
