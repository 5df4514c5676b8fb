#pragma once
#include "game/data/records/weapon/TowerData.h"
#include "runtime/object/Component.h"

namespace Logic::Global {

// The player's towers, by their place in the list.
class PlayerTowerManager : public Component {
 public:
  static inline Ref<PlayerTowerManager> instance;

  std::vector<Ref<TowerData>> playersTowers;
  float nonCriticalPartInitialHealth = 140;
  float criticalPartInitialHealth = 160;
  FIELDS(PlayerTowerManager, Component, playersTowers, nonCriticalPartInitialHealth, criticalPartInitialHealth)

  int PlayerSelectedTower = 0;

  void OnCreated() override;
  void OnStart() override;

  // The path of the selected tower's template.
  std::string GetCurrentPlayerTower() const;
  float GetPartHealth(bool isCritical) const { return isCritical ? criticalPartInitialHealth : nonCriticalPartInitialHealth; }
  float GetPlayerTowerHpMultiplier() const;
};

}  // namespace Logic::Global
