/*
 * Works out the present kind of place and finds kinds by name or by scene. Current and LevelEvent
 * are computed anew at each call, so the list from AllValues can change between calls, and its
 * order decides which of several equal kinds a search returns.
 */
#include "game/ui/framework/windows/SceneType.h"

#include "game/core/scenes/InitController.h"
#include "game/meta/progression/event/GameEventsManager.h"

SceneType SceneType::Current() {
  SceneIndex scene = ActiveScene();
  // Elsewhere the level falls back to Simpl, which the constants of other scenes carry too; in the
  // map scene the result therefore equals SceneMap.
  bool hasLevelKinds = scene == SceneIndex::LevelScene && InitController::instance;
  return {"Current", scene, hasLevelKinds ? InitController::instance->levelType : LevelType::Simpl};
}

SceneType SceneType::LevelEvent() {
  Ref model = Logic::Global::GameEvents::GameEventsManager::MainModel();
  return {"LevelEvent", model ? model->gameScene : SceneIndex::ChristmasLevelScene};
}

std::vector<SceneType> SceneType::AllValues() {
  return {Current(),     DevLevelTest, DevTankLevelTest, LevelEvent(),     LevelCampain,
          LevelBonus,    LevelSecret,  LevelWeaponTest,  LevelEndless,     LevelTankMode,
          SceneMainMenu, SceneMap,     SceneShop,        SceneMultiplayer, ScenePuzzle};
}

std::optional<SceneType> SceneType::Parse(std::string_view displayName) {
  for (const SceneType& kind : AllValues())
    if (kind.name == displayName) return kind;
  return std::nullopt;
}

std::optional<SceneType> SceneType::ParseFromSceneName(std::string_view sceneName) {
  std::optional<SceneIndex> scene = FromText<SceneIndex>(sceneName);
  if (!scene) throw std::invalid_argument("there is no scene " + std::string(sceneName));
  // The scene is compared with level Simpl, so the level scene's name never finds a bonus or
  // secret level. A scene that exists but has no kind here gives nullopt.
  for (const SceneType& kind : AllValues())
    if (kind == SceneType("Parsed", *scene)) return kind;
  return std::nullopt;
}

bool SceneType::IsAnyOf(const std::vector<SceneType>& scenes) {
  return std::ranges::any_of(scenes, &SceneType::IsCurrent);
}
