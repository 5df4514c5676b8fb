#pragma once
#include "game/core/scenes/LevelType.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/ActivationStack.h"
#include "game/core/util/Singleton.h"

class BonusLevelData;
class LevelData;

// Brings the game from its first scene to the main menu, and knows for the whole run which level the player has chosen.
class InitController : public Singleton<InitController> {
  FIELDS(InitController, Singleton)

 public:
  static inline Event<const std::string&> LegacyInitSceneLoadingRequested;  // the main menu is about to be loaded
  static inline Event<const std::string&> LegacyInitSceneLoadedAndActivated;
  static inline Event<> LevelForceSimplificationChanged;

  LevelType levelType = LevelType::Simpl;
  int currentMapLevel = 0;  // from 0; bonus and event levels have a count of their own
  Ref<LevelData> loadedData;

  // Each chooses a level. Whoever calls goes to the level's scene.
  void LevelSelected(int levelIndex);
  void BonusLevelSelected(int bonusIndex);
  void BonusLevelEnded();
  void TestDriveLevelSelected(Ref<LevelData> level);
  void TestDriveLevelEnded();
  void GameEventLevelSelected(int levelIndex) { Choose(LevelType::Event, levelIndex); }
  void TankModeLevelSelected(int levelIndex) { Choose(LevelType::TankMode, levelIndex); }
  void EndlessModeSelected() { levelType = LevelType::Endless; }
  void TestLevelSelected();
  void TankModeTestLevelSelected() { Choose(LevelType::TestTankMode, 0); }
  // These two go there themselves.
  void LoadTankEndlessMode();
  void LoadTestLevel();

  int GetLevelIndex() const { return currentMapLevel; }
  bool CanLoadNextLevel() const;
  bool UseBonusLevelOverridedSettings() const;  // the level brings its own equipment

  // The data of the chosen level; none when there is no such level.
  Ref<LevelData> LoadLevelData();
  Ref<BonusLevelData> LoadBonusLevelData() const;  // what was loaded, if it is a bonus level
  static Ref<LevelData> GetLevelDataByIndex(int levelIndex);
  static Ref<LevelData> GetBonusLevelDataByIndex(int bonusIndex);

  // What a level of the campaign has to offer.
  static int GetLevelCardCollected(int levelIndex);
  static bool IsLevelHaveSecretLevelCards(int levelIndex) { return GetLevelCardCollected(levelIndex) > 0; }
  static bool IsLevelAllowDarkMode(int levelIndex);
  static bool IsLevelAllowFog(int levelIndex);
  static bool IsLevelHaveBoss(int levelIndex);

  // A touch that the interface takes is not for the player's weapon.
  void GuiPressed(int touchId);
  bool CheckGuiPressed() const;
  bool CheckTouchId(int touchId) const;
  void EndTouch();

  // A level is made easier as long as anybody asks for it.
  bool IsLevelForceSimplified() const { return forceSimplificationStack.IsActive(); }
  void PushForceSimplificationStack(int key);
  void PopForceSimplificationStack(int key);

  // Slow motion, as its skill has set it.
  bool isSlowmotionActive = false;
  bool isSlowmotionPaused = false;

  void GameLevelEntered();
  bool IsFirstGameEnter() const;

  void OnStart() override;

 private:
  void Choose(LevelType type, int index);
  Routine LoadNextScene();

  int lastMapLevel = 0;  // to return to after a test drive
  bool guiPressed = false;
  int pressedTouchId = -1;
  ActivationStack forceSimplificationStack;
};
