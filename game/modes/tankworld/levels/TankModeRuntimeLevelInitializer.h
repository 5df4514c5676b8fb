#pragma once
#include <memory>

#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "runtime/object/Event.h"

class Hashtable;
class ITankModeRuntimeLevelInitializer;
class TankModeRuntimeEnemiesInitializer;
namespace Logic::Global {
class LevelProjectileControll;
}

// Brings a level's template into the scene with its enemies, and walls the tank in while the boss lives.
class TankModeRuntimeLevelInitializer {
 public:
  Ref<TankModeRuntimeLevel> SpawnedLevel;
  std::shared_ptr<TankModeRuntimeEnemiesInitializer> ManualEnemiesGenerator;
  Event<TankModeRuntimeLevelInitializer&> LandscapeSpawned;  // the enemies are not there yet

  TankModeRuntimeLevelInitializer(Ref<TankModeLevelData> data, Ref<Logic::Global::LevelProjectileControll> control,
                                  std::shared_ptr<ITankModeRuntimeLevelInitializer> initializer);
  TankModeRuntimeLevelInitializer(const TankModeRuntimeLevelInitializer&) = delete;
  ~TankModeRuntimeLevelInitializer() { Finalized(); }

  void Generate(float x, float y, float z);  // in place of the level before, if there was one
  void RegenerateBoss();
  void Finalized();

 private:
  void SpawnLandscape(Ref<TankModeRuntimeLevel> source, float x, float y, float z);
  void RemoveLeftoverUnits();
  void GenerateEnemies();

  void OnBossSpawned(const Hashtable&);
  void OnEnemyKilled(const Hashtable& args);
  void OnContinueGame() { RemoveBossLimiters(); }
  void RemoveBossLimiters();

  Ref<TankModeLevelData> data;
  Ref<Logic::Global::LevelProjectileControll> levelProjectileControll;
  std::vector<Ref<SceneObject>> bossPlaceLimiters;
  std::shared_ptr<ITankModeRuntimeLevelInitializer> initializer;
};
