#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "runtime/content/Asset.h"

namespace Logic::Global::GameMode {
// What a mode beside the campaign is called, where it is played, and when it opens.
class GameModeModel : public Asset {
 public:
  std::string modeName = "Christmas";  // begins each of its saved keys, so no two modes may share it
  SceneIndex gameScene = SceneIndex::ChristmasLevelScene;
  SceneIndex mapScene = SceneIndex::ChristmasMapScene;
  int unlockLevel = 10;
  bool useServerTime = false;
  FIELDS(GameModeModel, Asset, modeName, gameScene, mapScene, unlockLevel, useServerTime)

  bool IsDisabled() const;
};
}  // namespace Logic::Global::GameMode
