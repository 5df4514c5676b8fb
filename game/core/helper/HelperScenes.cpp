/*
 * Answers which scene is active by forwarding to the free functions, and sorts scenes into game
 * scenes by a fixed list.
 */
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/Helper.h"

SceneIndex Helper::GetActiveScene() { return ActiveScene(); }

// Without the :: this would call itself without end.
bool Helper::IsActiveScene(SceneIndex scene) { return ::IsActiveScene(scene); }

// An empty list gives false.
bool Helper::IsActiveScene(std::initializer_list<SceneIndex> scenes) {
  return std::any_of(scenes.begin(), scenes.end(), ::IsActiveScene);
}

bool Helper::IsGameScene(SceneIndex scene) {
  using enum SceneIndex;
  return Contains(std::array{LevelScene, SingleScene, MultiplayerScene, TankMode, ChristmasLevelScene}, scene);
}

bool Helper::IsMultiplayer() { return IsActiveScene(SceneIndex::MultiplayerScene); }
