#include "game/ui/framework/windows/SceneType.h"

#include "game/core/scenes/InitController.h"

SceneType SceneType::Current() {
  SceneIndex scene = FromText<SceneIndex>(Scenes::Active().Name()).value_or(SceneIndex::MainScene);
  return {scene, scene == SceneIndex::LevelScene ? InitController::instance->levelType : LevelType::Simpl};
}
