#pragma once
#include <vector>

#include "runtime/math/Vector.h"
#include "runtime/object/Ref.h"
#include "runtime/time/Routine.h"

class EnemyWeaponController;
class Hashtable;
class TankModeLevelData;

// Whoever has it disposes of it by letting go.
class IEnemiesSpawner {
 public:
  virtual ~IEnemiesSpawner() = default;
  virtual const std::vector<Ref<EnemyWeaponController>>& SpawnedEnemies() const = 0;
};

// Wakes the parked enemies of a level stretch by stretch, brings its boss, and hides those that the tank has left
// behind.
class TankModeEnemiesSpawner : public IEnemiesSpawner {
 public:
  static constexpr float c_XOffsetToHideEnemy = 20;  // behind the left edge of the view

  explicit TankModeEnemiesSpawner(Ref<TankModeLevelData> data) { TankModeEnemiesSpawner::Initialize(data); }
  TankModeEnemiesSpawner(const TankModeEnemiesSpawner&) = delete;
  ~TankModeEnemiesSpawner() override { TankModeEnemiesSpawner::Dispose(); }

  // Those that live, hidden or not, in the order in which they came.
  const std::vector<Ref<EnemyWeaponController>>& SpawnedEnemies() const override { return spawnedEnemies; }
  virtual void Initialize(Ref<TankModeLevelData> data);
  virtual void SpawnEnemy(EnemyWeaponController& enemy, Vector2 spawnPosition);
  virtual void Dispose();

  static std::vector<Ref<EnemyWeaponController>> GetEnemiesInArea(float fromX, float toX);  // of the parked ones
  static Vector2 GetBossSpawnPosition();

 protected:
  virtual void OnEnemyKilled(const Hashtable& args);
  virtual Routine HideEnemiesOutsideScreen();

  Ref<TankModeLevelData> data;
  std::vector<Ref<EnemyWeaponController>> spawnedEnemies;

 private:
  void OnTriggerSpawnManualUnits(const Hashtable& args);
  void OnTriggerBossSpawn(const Hashtable&);
  static void OnEnemySpawned(EnemyWeaponController& enemy);

  RoutineHandle hiding;
};
