#pragma once
#include "game/data/records/weapon/WeaponData.h"

// With Another, the boss is that of a module picked by chance.
ENUM(SingleEnemiesModule, Module1, Module2, Module3, Module4, Module5, Module6, Module7, Module8, Module9, Module10,
     Module11, Module12, Module13, Module14, Module15, Module16, Module17, Module18, Module19, Module20, Module21,
     Another)

// One stretch of the single mode's run: three kinds of enemy, then a boss.
class SingleModuleData : public Asset {
 public:
  SingleEnemiesModule ModuleIndex = SingleEnemiesModule::Module1;
  std::vector<Ref<WeaponData>> Enemies = std::vector<Ref<WeaponData>>(3);
  std::vector<int> CountEnemiesOnScreen = std::vector<int>(3);
  Ref<WeaponData> Boss;
  int BossViewID = 0;
  float BossAppearanceTime = 3;
  FIELDS(SingleModuleData, Asset, ModuleIndex, Enemies, CountEnemiesOnScreen, Boss, BossViewID, BossAppearanceTime)
};
