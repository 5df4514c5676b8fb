#pragma once
#include <array>
#include <map>

#include "game/data/records/weapon/WeaponData.h"
#include "runtime/object/Component.h"

ENUM(SingleEnemiesModule, Module1, Module2, Module3, Module4, Module5, Module6, Module7, Module8, Module9, Module10,
     Module11, Module12, Module13, Module14, Module15, Module16, Module17, Module18, Module19, Module20, Module21,
     Another)

struct SingleModuleData {
  SingleEnemiesModule ModuleIndex = SingleEnemiesModule::Module1;
  std::vector<Ref<WeaponData>> Enemies;   // one for each sub-module
  std::vector<int> CountEnemiesOnScreen;  // likewise
  Ref<WeaponData> Boss;
  int BossViewID = 0;  // his upgrade
  float BossAppearanceTime = 0;
  RECORD(ModuleIndex, Enemies, CountEnemiesOnScreen, Boss, BossViewID, BossAppearanceTime)
};

// The modules of the older endless mode. Each of a module's three stretches brings one new enemy, mixed with those
// that came before.
class SingleLevelData : public Component {
 public:
  using Enemies = std::vector<Ref<WeaponData>>;
  static constexpr int MaxCountModules = static_cast<int>(SingleEnemiesModule::Another);
  static constexpr int MaxCountSubModules = 3, CountEnemiesInModule = 49;
  static constexpr std::array<int, MaxCountSubModules> CountEnemiesInSubModule{15, 17, 17};
  static constexpr float ChanceSpawnEnemyFromPreviousSubmodule = 0.3f, ChanceSpawnEnemyFromPreviousModule = 0.3f;
  static constexpr float CoefCostToContinue = 1.5f;

  std::vector<SingleModuleData> Module, ModulesForRandomBoss;
  std::vector<ProjectileType> enemyProjectiles{ProjectileType{}};  // stones
  FIELDS(SingleLevelData, Component, Module, ModulesForRandomBoss, enemyProjectiles)

  std::map<std::string, SingleEnemiesModule> WhichModuleIsEnemy;  // by his template
  int maxAllowedModuleCount = 0;

  const SingleModuleData& Of(SingleEnemiesModule module) const { return Module.at(static_cast<size_t>(module)); }
  Ref<WeaponData> GetBossData(SingleEnemiesModule module) const { return Of(module).Boss; }
  int GetBossViewID(SingleEnemiesModule module) const { return Of(module).BossViewID; }
  float GetBossApperanceTime(SingleEnemiesModule module) const { return Of(module).BossAppearanceTime; }
  static int GetActualSubmoduleIndex(int countEnemiesLeft);

  // These two draw anew each time.
  Enemies GetEnemiesFromSubModule(SingleEnemiesModule module, int submodule);
  Enemies GetEnemiesInModule(SingleEnemiesModule module);
  // These keep to what was drawn first.
  const Enemies& LoadEnemiesCacheInModule(SingleEnemiesModule module);
  Enemies GetAllSubmoduleEnemies(SingleEnemiesModule module, int submodule);
  Enemies GetAllModuleEnemies(SingleEnemiesModule module);  // in the order of play
  Enemies GetRandomEnemiesFromAllModules();
  Ref<WeaponData> GetRandomEnemyFromModule(SingleEnemiesModule module);

  void OnCreated() override;

 private:
  std::array<Enemies, MaxCountModules> ModuleEnemiesCache;
};
