#pragma once
#include "game/data/records/weapon/WeaponData.h"
#include "runtime/object/Component.h"

// Where an enemy of a level waits for the tank.
class EnemySpawnPoint : public Component {
 public:
  Ref<WeaponData> Enemy;
  int Upgrade = 0;  // counted from 0
  bool HasBombTrap = false;
  FIELDS(EnemySpawnPoint, Component, Enemy, Upgrade, HasBombTrap)

  // For tools: keeps to the upgrades that the enemy has.
  void OnValidate() {
    if (Enemy) Upgrade = std::max(std::min(Upgrade, Enemy->GetMaxUpgradeLevel() - 1), 0);
  }
};
