#pragma once
#include <vector>

#include "runtime/math/Vector.h"
#include "runtime/object/Ref.h"

class EnemyWeaponController;
class Hashtable;
class TankModeLevelData;

// Whoever has it disposes of it by letting go.
class IEnemiesSpawner {
 public:
  virtual ~IEnemiesSpawner() = default;
  virtual const std::vector<Ref<EnemyWeaponController>>& SpawnedEnemies() const = 0;
};

// Least form: wakes the parked enemies of a stretch; it knows no boss, and hides and forgets nobody.
class TankModeEnemiesSpawner : public IEnemiesSpawner {
 public:
  explicit TankModeEnemiesSpawner(Ref<TankModeLevelData> data);
  ~TankModeEnemiesSpawner() override;

  const std::vector<Ref<EnemyWeaponController>>& SpawnedEnemies() const override { return spawnedEnemies; }
  virtual void SpawnEnemy(EnemyWeaponController& enemy, Vector2 spawnPosition);

 private:
  void OnTriggerSpawnManualUnits(const Hashtable& args);

  std::vector<Ref<EnemyWeaponController>> spawnedEnemies;
};
