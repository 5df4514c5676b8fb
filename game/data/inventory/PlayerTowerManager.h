#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/weapon/TowerData.h"

class Sprite;

namespace Logic::Global {

// The player's towers, by their place in the list.
class PlayerTowerManager : public Singleton<PlayerTowerManager> {
 public:
  std::vector<Ref<TowerData>> playersTowers;
  float nonCriticalPartInitialHealth = 140;
  float criticalPartInitialHealth = 160;
  FIELDS(PlayerTowerManager, Singleton, playersTowers, nonCriticalPartInitialHealth, criticalPartInitialHealth)

  int PlayerSelectedTower = 0;

  void OnStart() override;

  int GetCurrentTowerUpgrade() const { return towerUpgrade.at(PlayerSelectedTower); }
  // The path of the selected tower's template.
  std::string GetCurrentPlayerTower() const;
  float GetPartHealth(bool isCritical) const {
    return isCritical ? criticalPartInitialHealth : nonCriticalPartInitialHealth;
  }
  float GetPlayerTowerHpMultiplier() const;
  // A part of the drawing that shows the selected tower as it is upgraded.
  Ref<Sprite> GetPlayerTowerSprite(const std::string& detail) const;

 private:
  std::vector<int> towerUpgrade;
};

}  // namespace Logic::Global
