/*
 * Describes a place as a scene plus a level kind, with a name for display and lookup. Comparison,
 * order and hash use the scene and level alone, so the result of Current equals the constant for
 * the same place although their names differ. The constants are fixed when compiled, while Current
 * and LevelEvent depend on the running game.
 */
#pragma once
#include <optional>

#include "game/core/scenes/LevelType.h"
#include "game/core/scenes/SceneIndex.h"

namespace UIWindowManager {

// Where a window is meant to appear: in a scene, and in the level scene only in one kind of level.
class SceneType {
 public:
  // A scene given without a level gets Simpl, also where levels mean nothing, so that two kinds of
  // such a scene compare equal.
  constexpr SceneType(const char* name, SceneIndex scene, LevelType level = LevelType::Simpl)
      : scene(scene), level(level), name(name) {}
  // A level kind given without a scene means the level scene.
  constexpr SceneType(const char* name, LevelType level) : SceneType(name, SceneIndex::LevelScene, level) {}

  static SceneType Current();
  static SceneType LevelEvent();  // the level scene of the seasonal event
  static const SceneType DevLevelTest, DevTankLevelTest, LevelCampain, LevelBonus, LevelSecret, LevelWeaponTest,
      LevelEndless, LevelTankMode, SceneMainMenu, SceneMap, SceneShop, SceneMultiplayer, ScenePuzzle;
  static std::vector<SceneType> AllValues();

  static std::optional<SceneType> Parse(std::string_view displayName);
  // Throws std::invalid_argument for what is no scene of the game.
  static std::optional<SceneType> ParseFromSceneName(std::string_view sceneName);

  std::string DisplayName() const { return name; }
  std::string ToString() const { return "[" + ToText(scene) + ", " + ToText(level) + "]"; }
  // Equal kinds give equal hashes because the name is left out, as in the comparison. Scene value
  // 2 with level value 1 gives 30 + 43 + 60 = 133. Different kinds may still share a hash.
  int GetHashCode() const { return 15 * static_cast<int>(scene) + 43 * static_cast<int>(level) + 60; }

  // Asks for the current kind at each call, so the answer follows a change of scene or level.
  bool IsCurrent() const { return *this == Current(); }
  // Whether the current kind is among these.
  static bool IsAnyOf(const std::vector<SceneType>& scenes);

  // The name plays no part.
  bool operator==(const SceneType& other) const { return scene == other.scene && level == other.level; }
  // Sorts by scene first and by level within one scene. Kinds that differ only in name count as
  // the same key in an ordered container.
  bool operator<(const SceneType& other) const { return std::pair(scene, level) < std::pair(other.scene, other.level); }

 private:
  SceneIndex scene;
  LevelType level;
  // Not owned: the text must outlive the kind and its copies, as the string literals used here do.
  const char* name;
};

// The constants are defined out here because SceneType is not yet complete inside its own body;
// inline allows the header to be included in many sources.
inline constexpr SceneType SceneType::DevLevelTest{"DevLevelTest", LevelType::Test};
inline constexpr SceneType SceneType::DevTankLevelTest{"DevTankLevelTest", LevelType::TestTankMode};
inline constexpr SceneType SceneType::LevelCampain{"LevelCampain", LevelType::Simpl};
inline constexpr SceneType SceneType::LevelBonus{"LevelBonus", LevelType::Bonus};
inline constexpr SceneType SceneType::LevelSecret{"LevelSecret", LevelType::Secret};
inline constexpr SceneType SceneType::LevelWeaponTest{"LevelWeaponTest", LevelType::WeaponTestDrive};
// From here on the kinds are told apart by scene alone, with level Simpl. LevelTankMode is thus a
// scene of its own, while DevTankLevelTest is a level kind within the level scene.
inline constexpr SceneType SceneType::LevelEndless{"LevelEndless", SceneIndex::SingleScene};
inline constexpr SceneType SceneType::LevelTankMode{"LevelTankMode", SceneIndex::TankMode};
inline constexpr SceneType SceneType::SceneMainMenu{"SceneMainMenu", SceneIndex::MainScene};
inline constexpr SceneType SceneType::SceneMap{"SceneMap", SceneIndex::MapScene};
inline constexpr SceneType SceneType::SceneShop{"SceneShop", SceneIndex::ShopScene};
inline constexpr SceneType SceneType::SceneMultiplayer{"SceneMultiplayer", SceneIndex::MultiplayerScene};
inline constexpr SceneType SceneType::ScenePuzzle{"ScenePuzzle", SceneIndex::PuzzleScene};

}  // namespace UIWindowManager

using UIWindowManager::SceneType;
