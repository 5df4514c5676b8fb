#pragma once
#include "game/core/scenes/InfoGameplayController.h"

class EnemySpawnPoint;
class TankModeLevelData;
class WeaponData;
namespace Logic::Global {
class LevelProjectileControll;
}

// Makes all enemies of a level before it begins. They are parked, inactive, until a trigger wakes them.
class TankModeRuntimeEnemiesInitializer {
 public:
  using ProjectileControl = Ref<Logic::Global::LevelProjectileControll>;

  std::vector<Ref<EnemyWeaponController>> Enemies;  // whoever wakes one takes it out
  Ref<EnemyWeaponController> Boss;

  explicit TankModeRuntimeEnemiesInitializer(Ref<TankModeLevelData> data) : data(data) {}

  void Generate(ProjectileControl control, const std::vector<Ref<EnemySpawnPoint>>& points);
  Ref<EnemyWeaponController> InitializeEnemy(const WeaponData& enemy, int upgrade, Ref<Transform> container,
                                             bool hasBombTrap);
  void GenerateBoss(ProjectileControl control);
  void PreloadEnemyTextures(const WeaponData& enemy, int upgrade);
  void Dispose();

 private:
  void PrepareProjectiles(const WeaponData& enemy);

  InfoGameplayController::SpriteDictionary fullDictionary, destDictionary;
  ProjectileControl levelProjectileControll;
  Ref<TankModeLevelData> data;
};
