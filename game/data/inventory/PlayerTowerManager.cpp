#include "game/data/inventory/PlayerTowerManager.h"

#include "game/data/progress/SavedOrDefault.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"

namespace Logic::Global {

void PlayerTowerManager::OnStart() {
  int selected = SavedOrDefault("SelectedTower", 0);
  if (selected >= 0 && selected < static_cast<int>(playersTowers.size())) PlayerSelectedTower = selected;
  for (size_t i = 0; i < playersTowers.size(); i++) {
    int upgrade = SavedOrDefault("tower_upgrade" + std::to_string(i), 0);
    towerUpgrade.push_back(upgrade >= 0 && upgrade < playersTowers[i]->GetTowerMaxUpgradeLevel() ? upgrade : 0);
  }
}

std::string PlayerTowerManager::GetCurrentPlayerTower() const {
  return playersTowers.at(PlayerSelectedTower)->GetFullPrefabPath();
}

float PlayerTowerManager::GetPlayerTowerHpMultiplier() const {
  return playersTowers.at(PlayerSelectedTower)->GetHpMultiplier(GetCurrentTowerUpgrade());
}

Ref<Sprite> PlayerTowerManager::GetPlayerTowerSprite(const std::string& detail) const {
  return playersTowers.at(PlayerSelectedTower)->Sprites(GetCurrentTowerUpgrade()).GetSprite(detail);
}

}  // namespace Logic::Global
