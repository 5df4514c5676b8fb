#pragma once
#include "game/level/LevelLogic.h"
#include "game/modes/tankworld/models/framework/GameModeLevelScenariosModel.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Global::GameEvents {
class GameEventsLevelScenario;

// Runs a level of the event: one wave, drawn when the level is loaded. Its enemies come in that order, and each has an
// entry and a pool to itself.
class GameEventLevelLogic : public LevelLogic {
  FIELDS(GameEventLevelLogic, LevelLogic)

 public:
  int GetTotalWeaponCount() const override { return static_cast<int>(enemies.size()); }
  GameSeason GetLevelSeason() const override;

 protected:
  void LoadLevelData() override;
  void GenerateEnemiesPools() override;
  bool CanSpawnNewEnemy() override { return amountSpawnedEnemies != GetTotalWeaponCount(); }
  void CheckIfGroundInWave() override;
  int GetWeaponIndexInGlobalPool(int /*waveIndex*/) override { return CanSpawnNewEnemy() ? amountSpawnedEnemies : -1; }
  Ref<SceneObject> GetCatapultFromPool(int typeIndex) override;
  void SpawnOneGroundEnemy(int typeIndex) override;
  void RemoveEnemyFromWave(WeaponController& weapon) override;
  void ContinueGame() override;

 private:
  void LoadActualScenario();
  void DrawEnemies();
  void FillWave();
  void SetWeather();
  const std::string& GetEnemyName(int indexInPool) const;
  void CreateOnePoolEnemy(int indexInPool);
  void PrepareSpecialProjectiles(const std::string& name, bool isBigger);
  int GetEnemyIndex(const WeaponController& weapon) const;  // -1 for one that another has brought along
  static bool IsEnemyTall(const Weapon::WeaponGeneric& weapon);

  Routine Continue();
  void SendEnemiesBack();
  static void ContinueGameAdditionalActionsWithEnemy(Weapon::WeaponGeneric& weapon);

  Ref<GameEventsLevelScenario> levelScenario;
  std::vector<GameMode::EnemyAtLevel> enemies;
  int amountSpawnedEnemies = 0;  // and so the place of the next
  std::vector<Ref<EnemyWeaponController>> enemiesInstance;
};
}  // namespace Logic::Global::GameEvents
