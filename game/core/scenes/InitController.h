#pragma once
#include "game/core/scenes/LevelType.h"
#include "game/core/util/ActivationStack.h"
#include "game/core/util/Singleton.h"

enum class SceneIndex : int;
class BonusLevelData;
class Hashtable;
class LevelData;
class My_NativeShare;
namespace Logic::Additional {
class IRatingsController;
namespace SimplificationModule {
class SimplificationModule;
}
}  // namespace Logic::Additional

// Brings the game from its first scene to the main menu, and knows for the whole run which level the player has chosen.
class InitController : public Singleton<InitController> {
 public:
  static inline std::string AndroidAppUrl, IosAppUrl;  // the game's pages in the stores

  std::string androidStorePage, iosStorePage;  // as content gives them
  Ref<Logic::Additional::SimplificationModule::SimplificationModule> simplificationModule;
  FIELDS(InitController, Singleton, androidStorePage, iosStorePage, simplificationModule)

  static inline Event<const std::string&> LegacyInitSceneLoadingRequested;  // the main menu is about to be loaded
  static inline Event<const std::string&> LegacyInitSceneLoadedAndActivated;
  static inline Event<> LevelForceSimplificationChanged;

  LevelType levelType = LevelType::Simpl;
  int currentMapLevel = 0;  // from 0; bonus and event levels have a count of their own
  Ref<LevelData> loadedData;
  std::shared_ptr<Logic::Additional::IRatingsController> ratingsController;  // from the first frame on

  // Each chooses a level. Whoever calls goes to the level's scene.
  void LevelSelected(int levelIndex);
  void BonusLevelSelected(int bonusIndex);
  void BonusLevelEnded();
  void TestDriveLevelSelected(Ref<LevelData> level);
  void TestDriveLevelEnded();
  void SecretLevelSelected();
  void GameEventLevelSelected(int levelIndex) { Choose(LevelType::Event, levelIndex); }
  void TankModeLevelSelected(int levelIndex);
  void EndlessModeSelected() { levelType = LevelType::Endless; }
  void TestLevelSelected();
  void TankModeTestLevelSelected() { Choose(LevelType::TestTankMode, 0); }
  // These two go there themselves.
  void LoadTankEndlessMode();
  void LoadTestLevel();

  int GetLevelIndex() const { return currentMapLevel; }
  bool CanLoadNextLevel() const;
  static bool UseBonusLevelOverridedSettings();  // the level brings its own equipment

  // The data of the chosen level; none when there is no such level.
  Ref<LevelData> LoadLevelData();
  Ref<BonusLevelData> LoadBonusLevelData() const;  // what was loaded, if it is a bonus level
  static Ref<LevelData> GetLevelData(int levelIndex, const std::string& dataPath, LevelType levelType);
  static Ref<LevelData> GetLevelDataByIndex(int levelIndex);
  static Ref<LevelData> GetBonusLevelDataByIndex(int bonusIndex);

  // What a level of the campaign has to offer. Those that are not static make it the loaded one.
  int GetLevelCardCollected(int levelIndex);
  bool IsLevelHaveSecretLevelCards(int levelIndex) { return GetLevelCardCollected(levelIndex) > 0; }
  static bool IsLevelAllowDarkMode(int levelIndex);
  static bool IsLevelAllowFog(int levelIndex);
  bool IsLevelHaveBoss(int levelIndex);

  // A touch that the interface takes is not for the player's weapon.
  void GuiPressed(int touchId);
  bool CheckGuiPressed() const;
  bool CheckTouchId(int touchId) const;
  void EndTouch();

  // A level is made easier after several losses, and as long as anybody asks for it.
  bool IsLevelSimplified() const;
  float SimplifiedShootSpeedMultiplier() const;
  float SimplifiedDamageMultiplier() const;
  bool IsLevelForceSimplified() const { return forceSimplificationStack.IsActive(); }
  void PushForceSimplificationStack(int key);
  void PopForceSimplificationStack(int key);

  // Slow motion, as its skill has set it.
  bool isSlowmotionActive = false;
  bool isSlowmotionPaused = false;

  void GameLevelEntered();
  bool IsFirstGameEnter() const;

  void ShareButtonClicked();
  void ShareScreenshot(const std::string& text, const std::string& link);

  // Sets out for the main menu, once.
  void AssetWorkCompleted();

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;
  void OnPause(bool paused) override;
  void OnQuit() override { OnPause(true); }

 protected:
  void Initialize() override;

 private:
  void Choose(LevelType type, int index);
  Routine LoadNextScene();
  void MakeRatingControllers();
  void OnServerTimeSynced(const Hashtable&);
  Ref<LevelData> UpdatedLevelData() const;
  Ref<LevelData> PackagedLevelData() const;

  Ref<My_NativeShare> shareManager;
  bool isDataLoadingAllowed = false;
  LevelType lastLevelType = LevelType::Simpl;  // to return to after a test drive
  int lastMapLevel = 0;
  bool guiPressed = false;
  int pressedTouchId = -1;
  ActivationStack forceSimplificationStack;
};
