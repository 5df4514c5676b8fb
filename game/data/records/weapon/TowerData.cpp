/*
 * Reads a tower's health factor, sprite sheet path and upgrade price by upgrade index; a bad index
 * for the first two is reported and answered with a fallback value.
 */
#include "game/data/records/weapon/TowerData.h"

#include "game/data/records/UpgradeTable.h"

float TowerData::GetHpMultiplier(int upgrade) const {
  if (upgrade >= 0 && upgrade < static_cast<int>(hpMultiplierPerLevel.size()))
    return hpMultiplierPerLevel[upgrade] * baseTowerHpMultiplier;
  GameMessages::Warn("Wrong tower upgrade index");
  return -1;
}

std::string TowerData::GetAtlasPath(int upgrade) const {
  return EntryOr(spritePerLevel, upgrade, "", "Wrong index for tower sprite loading");
}

int TowerData::GetCostToTargetUpgrade(int upgrade) const { return CostToUpgrade(towerUpgradeCost, upgrade); }
