#pragma once
#include <utility>

#include "game/modes/tankworld/levels/ITankModeRuntimeLevelInitializer.h"
#include "runtime/object/Ref.h"

class EnemySpawnTrigger;
class TankModeTestLevelData;
class WeaponData;

// Rebuilds the test level around what a tester has chosen: a row of enemies, or one boss.
class TankModeRuntimeTestLevelInitializer : public ITankModeRuntimeLevelInitializer {
 public:
  void Initialize(TankModeRuntimeLevel& level) override;
  void Dispose() override;

  Ref<EnemySpawnTrigger> SpawnTrigger() const;  // the first
  bool IsLevelHasBoss() const { return static_cast<bool>(GetLevelBoss()); }
  Ref<WeaponData> GetLevelBoss() const;                               // the first enemy, if that is one
  std::pair<float, float> GetEnemySpawnArea(int orderEnemyId) const;  // from which x to which
  void CreateSpawnTrigger(float x, float y);
  void ForceUpdateLandscape();

 private:
  void InitializeBoss();
  void InitializeLandscape();
  // Each gives the last block that it takes.
  int InsertArena();
  int InsertCustomBlocks();
  void ClearExistsEnemies();
  void InstantiateEnemies();

  Ref<TankModeRuntimeLevel> runtimeLevelObject;
  Ref<TankModeTestLevelData> testLevelData;
};
