#pragma once
#include "game/level/LevelLogic.h"
#include "game/modes/endless/logic/SingleLevelData.h"

namespace UICanvas::Window::Single {
class UISingleLevel;
}

namespace Logic::Global {

// The course of the castle's endless mode: the player of the campaign, against one queue of prepared enemies that come
// on one by one. By itself it fills that queue from fixed modules. The code lies in logic/.
class SingleLevelLogic : public LevelLogic {
 public:
  static inline Ref<SingleLevelLogic> Instance;

  Ref<UICanvas::Window::Single::UISingleLevel> uiSingleMode;
  Ref<::SingleLevelData> SingleLevelData;
  Ref<Transform> DestroyedPartsContainer;
  float firstEnemySpawnDelay = 2;
  // How low islands may float, as a share of the view.
  float minYForGround1 = 0.47f, minYForOtherGround = 0.38f, minYWithoutGround = 0.25f;
  FIELDS(SingleLevelLogic, LevelLogic, uiSingleMode, SingleLevelData, DestroyedPartsContainer, firstEnemySpawnDelay,
         minYForGround1, minYForOtherGround, minYWithoutGround)

  bool IsGameStarted = false;
  int CountPlayerContinued = 0;
  int ModulesCountAllowed = 0;

  bool IsCanPlay() const { return !IsGameEnded || IsCanContinueGame(); }
  bool IsCanContinueGame() const;
  static int ContinuationCost();
  virtual bool TryContinueGame();  // false when the player can't pay
  void MultiKill(int number) override;
  void ClearOldDestroyedParts();

  void OnCreated() override;
  void OnStart() override { StartRoutine(StartRun()); }

 protected:
  static constexpr float secondsOfWreck = 5;  // a fallen unit is destroyed after them

  void LoadLevelData() override;
  int GetWeaponIndexInGlobalPool(int) override { return 0; }
  void EnemyKilled(const Hashtable& args) override;
  void LevelFinished(bool isWin) override;

  virtual void CheckAllowedModuleCount();
  virtual void CheckMaxOnScreenCount();
  virtual Ref<EnemyWeaponController> InstantiateNotGroundEnemyToReplace();
  virtual void CheckWaveEnding();
  virtual Routine SpawnBossAndGenerateNextModuleEnemies();
  virtual void EnableNextModule();
  virtual void LevelCompletelyFinished(bool /*isWin*/) {}
  virtual void BaseContinueGame() { ContinueGame(); }

  // The queue, in SingleLevelSpawns.cpp
  EnemyPool& SpawnQueue() { return WeaponPools.front(); }
  bool IsFieldCleared() { return SpawnQueue().empty() && enemysOnScreen().empty(); }
  // With its sprites and its own projectiles. It stays inactive until it is placed.
  Ref<EnemyWeaponController> InstantiateEnemy(const WeaponData& data, int upgradeLevel);
  void BeginQueue();
  void Enqueue(Ref<WeaponData> data, int upgradeLevel);
  Ref<EnemyWeaponController> InstantiateNotGroundEnemy(int among);
  void CheckSpawnLevel(bool ground, bool ground1);
  void RestartSpawning();
  Routine SpawnNextEnemy();
  bool SpawnOneEnemy();  // false when it has found no place
  Routine AnnounceBoss();
  Routine BringBoss();

  static Ref<EnemyWeaponController> KilledEnemy(const Hashtable& args);  // a missing one is reported
  void BringPlayerBack();

  std::vector<Ref<WeaponData>> notGroundEnemyInModule;  // they stand in for a second unit on the ground
  std::vector<int> notGroundEnemyInModuleUpgrade;
  bool hasGroundEnemy = false, hasGround1 = false;
  Ref<EnemyWeaponController> moduleBoss, lastSpawnedEnemy;
  float startGameDelay = 0.25f;
  bool canStartSpawnEnemies = false;

 private:
  Routine StartRun();
  void PrepareRun();
  void BeginRun();
  Routine DelayTutorial();
  static void CountKill();
  Routine DestroyeEnemy(Ref<EnemyWeaponController> enemy);

  void PrepareOwnProjectiles(const WeaponData& data, bool needBiggerPool);
  bool Place(EnemyWeaponController& enemy);
  bool PlaceOnGround(EnemyWeaponController& enemy);
  void PlaceInAir(EnemyWeaponController& enemy);
  bool PlaceOnIsland(EnemyWeaponController& enemy);
  bool PlaceAsParasite(EnemyWeaponController& enemy);
  void Release(EnemyWeaponController& enemy, Vector2 place);

  // In SingleLevelModules.cpp
  void GenerateModuleEnemies(SingleEnemiesModule module);
  Ref<WeaponData> GetBoss(SingleEnemiesModule module);
  SingleEnemiesModule NextModule() const;
  Ref<WeaponData> EnemyOfLastSubmodule() const;
  void AdvanceModule();

  SingleEnemiesModule ActualModule = SingleEnemiesModule::Module1, ActualBossModule = SingleEnemiesModule::Module1;
};

}  // namespace Logic::Global
