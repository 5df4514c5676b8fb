#pragma once
#include <set>

#include "game/core/scenes/LevelType.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/Singleton.h"

class LevelData;

// Brings the game from its first scene to the main menu, and knows for the whole run which level the player has chosen.
class InitController : public Singleton<InitController> {
  FIELDS(InitController, Singleton)

 public:
  static inline Event<const std::string&> LegacyInitSceneLoadingRequested;      // the main menu is about to be loaded
  static inline Event<const std::string&> LegacyInitSceneLoadedAndActivated;
  static inline Event<> LevelForceSimplificationChanged;

  LevelType levelType = LevelType::Simpl;
  int currentMapLevel = 0;  // from 0; of bonus and event levels likewise
  Ref<LevelData> loadedData;

  // Each chooses a level; the level's scene is loaded by whoever calls.
  void LevelSelected(int levelIndex);
  void BonusLevelSelected(int bonusIndex);
  void BonusLevelEnded();
  void TestDriveLevelSelected(Ref<LevelData> level);
  void TestDriveLevelEnded();
  void SecretLevelSelected();
  void GameEventLevelSelected(int levelIndex);
  void TankModeLevelSelected(int levelIndex);
  void EndlessModeSelected() { levelType = LevelType::Endless; }
  void TestLevelSelected();
  void TankModeTestLevelSelected();
  // These two load their scene themselves.
  void LoadTankEndlessMode();
  void LoadTestLevel();

  int GetLevelIndex() const { return currentMapLevel; }
  bool CanLoadNextLevel() const;
  static bool UseBonusLevelOverridedSettings();

  // The data of the chosen level; none when there is no such level.
  Ref<LevelData> LoadLevelData();
  static Ref<LevelData> GetLevelDataByIndex(int levelIndex);
  static Ref<LevelData> GetBonusLevelDataByIndex(int levelIndex);

  // Touches that a button has taken are not for the player's weapon.
  bool guiPressed = false;
  int PressedTouchId = -1;
  void GuiPressed(int touchId);
  bool CheckGuiPressed() const;
  bool CheckTouchId(int touchId) const;
  void EndTouch();

  // A level is made easier as long as anybody asks for it.
  bool IsLevelForceSimplified() const { return !forceSimplificationStack.empty(); }
  void PushForceSimplificationStack(int key);
  void PopForceSimplificationStack(int key);

  // Slow motion, as its skill has set it.
  bool isSlowmotionActive = false;
  bool isSlowmotionPaused = false;

  void GameLevelEntered();
  bool IsFirstGameEnter() const;

  void OnStart() override;

 protected:
  void Initialize() override;

 private:
  Routine LoadNextScene();
  Routine LoadMainScene();

  int lastMapLevel = 0;  // remembered during a test drive
  std::set<int> forceSimplificationStack;
};
