/*
 * Compares the active scene's name with the text of the enum's values, so each must be spelled
 * exactly like its scene.
 */
#include "game/core/scenes/SceneIndex.h"

#include "runtime/object/Scene.h"

SceneIndex ActiveScene() { return FromText<SceneIndex>(Scenes::Active().Name()).value_or(SceneIndex::MainScene); }
// In an unlisted scene this is false even for MainScene, though ActiveScene gives MainScene there.
bool IsActiveScene(SceneIndex scene) { return Scenes::Active().Name() == ToText(scene); }

bool IsOfflineFight() {
  return IsActiveScene(SceneIndex::LevelScene) || IsActiveScene(SceneIndex::SingleScene) ||
         IsActiveScene(SceneIndex::ChristmasLevelScene) || IsActiveScene(SceneIndex::TankMode);
}
