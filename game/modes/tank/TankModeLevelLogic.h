#pragma once
#include <memory>

#include "game/ui/framework/currency/ACurrencyPanel.h"
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"
#include "runtime/time/Routine.h"

class EffectData;
class EnemyWeaponController;
class Hashtable;
class IEnemiesSpawner;
class ITankModeRuntimeLevelInitializer;
class Material;
class TankModeBonusesSpawner;
class TankModeContinueGameBossFighting;
class TankModeEndlessLevelInitializer;
class TankModeLandscapeMaskRestorer;
class TankModeLevelData;
class TankModeLevelTimer;
class TankModeRuntimeLevel;
class TankModeRuntimeLevelInitializer;
class TankModeShieldControl;
class TankModeSkillControl;
class TankModeStars;
class TankModeTankFacade;
class TankModeWeaponData;
class VirtualCamera;
enum class AchievementType : int;
namespace Logic::Global {
class LevelProjectileControll;
}
namespace Logic::Weapon {
class WeaponGeneric;
}
namespace QuickTerrain2D {
class Block;
class QuickTerrain;
}  // namespace QuickTerrain2D
namespace UICanvas::Window {
class UITankModeMainLevel;
}
namespace UIWindowManager {
class IWindow;
class IWindowHandler;
}  // namespace UIWindowManager

// Runs one level of tank mode, and is where everything in it asks for the tank, the ground and whether it is over.
//
// Its life and its start are in TankModeLevelLogic.cpp; gold, win, loss and continue in TankModeLevelCourse.cpp; what
// joins endless stages in TankModeLevelStages.cpp.
class TankModeLevelLogic : public Component {
 public:
  INNER_ENUM(LostReason, Unknown = 0)

  static inline Ref<TankModeLevelLogic> Instance;

  Ref<::TankModeStars> TankModeStars;
  Ref<SceneObject> progressBar, endlessProgressBar;
  Ref<Logic::Global::LevelProjectileControll> ProjectileControl;
  Ref<TankModeShieldControl> shieldControl;
  Ref<TankModeSkillControl> SkillControl;
  Ref<QuickTerrain2D::QuickTerrain> Terrain;  // only says where levels are put; each brings its own
  Ref<UICanvas::Window::UITankModeMainLevel> uiMainLevel;
  Ref<TankModeContinueGameBossFighting> ContinueGameBossFighting;
  Ref<TankModeLevelTimer> Timer;
  Ref<EffectData> finalEffect;
  Ref<SceneObject> endlessBackdrop;  // a template: it outlasts the stages, which bring none
  FIELDS(TankModeLevelLogic, Component, TankModeStars, progressBar, endlessProgressBar, ProjectileControl,
         shieldControl, SkillControl, Terrain, uiMainLevel, ContinueGameBossFighting, Timer, finalEffect,
         endlessBackdrop)

  // For others to read
  Ref<TankModeLevelData> CurrentLevelData;
  Ref<TankModeRuntimeLevel> CurrentLevelPrefab;
  std::shared_ptr<TankModeRuntimeLevelInitializer> RuntimeLevelInitializer;
  std::shared_ptr<IEnemiesSpawner> EnemiesSpawner;
  Ref<TankModeTankFacade> CurrentPlayerTank;
  Vector3 LevelSpawnPosition;
  int InitialLevelstatistics = 0;  // the stars that the level had when it began
  bool IsGameEnded = false;
  bool WasBossKilled = false;

  // Each is none while it is not there.
  Ref<TankModeRuntimeLevel> SpawnedLevel() const;
  Ref<Logic::Weapon::WeaponGeneric> PlayerWeapon() const;
  Ref<Component> PlayerCaterpillarPart() const;

  void EndLevel();  // as a win
  void EndEndlessLevelStage();
  OPERATIONS(Component, EndLevel, EndEndlessLevelStage)
  void UnlockBossAchievement(AchievementType type);
  static bool IsWindowOpened(const UIWindowManager::IWindowHandler& handler);  // or moving

  // They keep the drawing of the ground in its place when the ground is moved.
  void SetUpGroundMaterialOffset(Vector2 offset);
  static void AddOffset(Material& material, Vector2 offset);
  static void SetOffset(Material& material, Vector2 offset);
  static Vector2 GetOffset(const Material& material);
  // How far across its drawing the strip of this material begins in the block of the flag.
  static float GetUvOf(const Component& flag, Ref<Material> material);

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override { StartRoutine(Begin()); }
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  static bool IsEndless();
  static int LevelIndex();
  void Listen(bool on);

  Routine Begin();
  bool LoadLevelData();
  std::shared_ptr<ITankModeRuntimeLevelInitializer> LoadLevelInitializer();
  void OnLandscapeSpawned(TankModeRuntimeLevelInitializer& initializer);
  void InitilalizeProgressBar();
  void OnLevelGenerated();
  void AnnounceWave();
  void OnBlockGenerated(Ref<QuickTerrain2D::Block>) { StartRoutine(ConfigureFollowCamera()); }
  Routine ConfigureFollowCamera();
  Routine SpawnPlayer(bool isRespawn);
  void OnPlayerInitialized(bool isRespawn);
  void PutTankAtStart();

  void UpdateBackgroundMusic();
  void OnWindowsChanged(UIWindowManager::IWindow&) { UpdateBackgroundMusic(); }
  void OnPauseChanged(bool) { UpdateBackgroundMusic(); }
  void CurrencyIndicatorsClickHandler(ACurrencyPanel::ClickedEventArgs& args);

  void OnEnemySpawned(const Hashtable& args);
  void PlayerTriggerBeforeBossHandler(const Hashtable&) { bossWasSpawned = true; }
  void OnEnemyKilled(const Hashtable& args);
  static void CountRamKill();
  static void AddMoneyForKillEnemy(const EnemyWeaponController& enemy);
  void ConstructionDestroyed(const Hashtable&);
  void TrapDestroyed(const Hashtable& args);
  static void ReceiveReward(int amount);

  void OnPlayerFinishLevel(const Hashtable&);
  void OnPlayerFinishLevelStop(const Hashtable&);
  void OnPlayerKilled(const Hashtable& args);
  void OnExecuteGameEnd(const Hashtable& args);
  void OnGameEnded(bool isWin, LostReason reason);
  void Lose(LostReason reason);
  void Cheer();
  void RecordWin();
  void ThrowConfetti();
  void ReceiveLevelRewards();
  void OnRewardWindowClosed(UIWindowManager::IWindow&);
  void ShowWinWindow();
  void OnPlayerContinueLevel();

  Routine EndEndlessLevelStageEnumerator();
  Routine ChangeStageInTheDark();
  Routine GenerateNextStage();
  void JoinNextStage();
  void ClearAwayEnemies();

  // The level's own music has the component's id as its key.
  int BacMusicKey() const { return object.Id(); }

  std::shared_ptr<TankModeBonusesSpawner> bonusesSpawner;
  std::shared_ptr<TankModeLandscapeMaskRestorer> maskRestorer;
  std::shared_ptr<TankModeEndlessLevelInitializer> endlessModeLevelInitializer;
  Ref<VirtualCamera> mainVirtualCamera;
  Ref<TankModeWeaponData> weaponWithShots;  // the one whose shots are in the slots
  Vector3 respawnPosition;
  bool bossWasSpawned = false;
  bool finishLevelPending = false;  // between the finish line and the mark that ends the level
  bool isGeneratingLevel = false;   // from the finish of an endless stage until the next is under way
  bool levelRewardPaid = false;
};
