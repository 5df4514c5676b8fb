/*
 * Tells which scene is active and whether a scene is one for playing, which includes the current
 * event's scene besides the four fixed ones.
 */
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/meta/progression/event/GameEventsManager.h"

SceneIndex Helper::GetActiveScene() { return ActiveScene(); }

// Without the leading colons the call would find this very method and never end.
bool Helper::IsActiveScene(SceneIndex scene) { return ::IsActiveScene(scene); }

bool Helper::IsActiveScene(std::initializer_list<SceneIndex> scenes) {
  return std::any_of(scenes.begin(), scenes.end(), ::IsActiveScene);
}

bool Helper::IsGameScene(SceneIndex scene) {
  using enum SceneIndex;
  if (Contains(std::array{LevelScene, SingleScene, MultiplayerScene, TankMode}, scene)) return true;
  auto event = Logic::Global::GameEvents::GameEventsManager::MainModel();
  return event && event->gameScene == scene;
}

bool Helper::IsMultiplayer() { return IsActiveScene(SceneIndex::MultiplayerScene); }
