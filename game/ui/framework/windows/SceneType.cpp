#include "game/ui/framework/windows/SceneType.h"

#include "game/core/scenes/InitController.h"

SceneType SceneType::Current() {
  SceneIndex scene = ActiveScene();
  return {scene, scene == SceneIndex::LevelScene ? InitController::instance->levelType : LevelType::Simpl};
}
