#pragma once
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tankworld/levels/EnemySettings.h"
#include "runtime/object/Component.h"

// Where an enemy of a level waits for the tank.
class EnemySpawnPoint : public Component {
 public:
  Ref<WeaponData> Enemy;
  int Upgrade = 0;  // counted from 0
  bool HasBombTrap = false;
  FIELDS(EnemySpawnPoint, Component, Enemy, Upgrade, HasBombTrap)

  static EnemySpawnPoint& AddTo(SceneObject& place, const EnemySettings& enemy) {
    EnemySpawnPoint& point = place.Add<EnemySpawnPoint>();
    point.Enemy = enemy.Data;
    point.Upgrade = enemy.Upgrade;
    point.OnValidate();
    return point;
  }

  // Keeps to the upgrades that the enemy has.
  void OnValidate() {
    if (Enemy) Upgrade = std::max(std::min(Upgrade, Enemy->GetMaxUpgradeLevel() - 1), 0);
  }
};
