#pragma once
#include <map>

#include "game/data/records/level/LevelData.h"
#include "game/level/ILevelDisplay.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

class EnemyWeaponController;
class Hashtable;
class Sprite;
class WeaponController;
enum class AchievementType : int;

namespace Logic::Global {

class LevelProjectileControll;

// Runs one level from its start to its end: brings the player's weapon, sends the enemies in wave by wave, pays for
// each that falls, and says when the level is won or lost. Everybody reaches it by
// InfoGameplayController::instance->levelLogic.
class LevelLogic : public Component {
 public:
  static inline Event<> LevelLoaded;      // it can be reached; its data are still to come
  static inline Event<> LevelDataLoaded;  // its enemies stand ready
  static inline Event<> PlayerSpawned;    // at the start, and after each continue
  static inline Event<> LevelStarts;      // the first enemy is on its way

  Ref<LevelProjectileControll> projectileControl;
  Ref<ILevelDisplay> mainLevel;
  FIELDS(LevelLogic, Component, projectileControl, mainLevel)

  bool IsGameEnded = false;  // won or lost, until a continue
  Ref<LevelData> currentLevelData;

  Ref<WeaponController> GetCurrentPlayer() const { return currentPlayerController; }
  virtual int GetTotalWeaponCount() const { return currentLevelData->GetTotalWeaponCount(); }

  // The player's weapon is lost.
  virtual void PlayerKilled();
  // One projectile of the player has destroyed its second, third … enemy.
  virtual void MultiKill(int number);
  GameSeason GetLevelSeason() const { return currentLevelData ? currentLevelData->daySeason : GameSeason::Summer; }
  void UnlockBossAchievemnt(AchievementType type);
  // Least form: no season has islands of its own yet, and no boss a number.
  Ref<Sprite> GetIslandSprite(const std::string& /*name*/) const { return nullptr; }
  static int GetBossByController(const WeaponController& /*unit*/) { return 0; }
  void PayForKill(int gold);
  // Gold of this level, which is the player's at once.
  void SetMoney(int moneyAmount);

  void OnStart() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  // One kind of enemy in the current wave.
  struct WaveEntry {
    LevelWaveCatapult plan;
    int unitsLeft;                                  // still to come
    std::vector<Ref<EnemyWeaponController>> alive;  // on the screen
    bool CanSpawn() const { return unitsLeft > 0 && static_cast<int>(alive.size()) < plan.weaponCountPerMoment; }
  };
  using EnemyPool = std::vector<Ref<EnemyWeaponController>>;

  // The start
  virtual void LoadLevelData();
  virtual void GenerateEnemiesPools();
  void SpawnPlayer(bool isRespawn);
  Routine DelayStartLevel();

  // Waves, in LevelWaves.cpp
  void LoadWaveData();
  virtual bool CanSpawnNewEnemy() const { return true; }
  virtual Ref<EnemyWeaponController> GetCatapultFromPool(const std::string& weaponName);
  virtual Vector2 GetSpawnPosition(EnemySpawnRegions regions) const;
  virtual bool CheckSpawnPlace(const EnemyWeaponController& unit, Vector2 place) const;

  // Kills and the end, in LevelEnd.cpp
  virtual void EnemyKilled(const Hashtable& args);
  virtual void RemoveEnemyFromWave(EnemyWeaponController& unit);
  bool CheckLevelCompletion();
  virtual void LevelFinished(bool isWin);
  virtual void ContinueGame();

  const LevelWave& Wave() const { return currentLevelData->waves[levelWaveIndex]; }

  size_t levelWaveIndex = 0;
  std::vector<WaveEntry> wave;
  float nextSpawnDelay = 0;  // what is left of it
  std::map<std::string, EnemyPool> weaponPools;
  Ref<WeaponController> currentPlayerController;

 private:
  Routine StartLevel();
  void GeneratePool(const std::string& weaponName);
  Routine SpawnEnemies();
  void SpawnOneEnemy();
  bool SpawnOneIslandEnemy(WaveEntry& entry);
  void SpawnUnit(WaveEntry& entry, EnemyWeaponController& unit, Vector2 place);
  Routine ContinueAfterLoss();

  RoutineHandle enemySpawnRoutine;
};

}  // namespace Logic::Global
