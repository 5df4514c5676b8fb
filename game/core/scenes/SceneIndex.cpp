#include "game/core/scenes/SceneIndex.h"

#include "runtime/object/Scene.h"

bool IsActiveScene(SceneIndex scene) { return Scenes::Active().Name() == ToText(scene); }

bool IsOfflineFight() {
  return IsActiveScene(SceneIndex::LevelScene) || IsActiveScene(SceneIndex::SingleScene) || IsActiveScene(SceneIndex::TankMode);
}
