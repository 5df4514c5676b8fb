#pragma once
#include <compare>

#include "game/core/scenes/LevelType.h"
#include "game/core/scenes/SceneIndex.h"

namespace UIWindowManager {

// Where a window is meant to appear: in a scene, and in the level scene only in one kind of level.
struct SceneType {
  SceneIndex scene;
  LevelType level = LevelType::Simpl;
  auto operator<=>(const SceneType&) const = default;

  static SceneType Current();
  static const SceneType LevelCampain, LevelBonus, SceneMainMenu, SceneMap;
};

inline constexpr SceneType SceneType::LevelCampain{SceneIndex::LevelScene};
inline constexpr SceneType SceneType::LevelBonus{SceneIndex::LevelScene, LevelType::Bonus};
inline constexpr SceneType SceneType::SceneMainMenu{SceneIndex::MainScene};
inline constexpr SceneType SceneType::SceneMap{SceneIndex::MapScene};

}  // namespace UIWindowManager

using UIWindowManager::SceneType;
