#include "game/data/records/weapon/TowerData.h"

#include "game/monetisation/GameMessages.h"

float TowerData::GetHpMultiplier(int upgrade) const {
  if (upgrade >= 0 && upgrade < static_cast<int>(hpMultiplierPerLevel.size()))
    return hpMultiplierPerLevel[upgrade] * baseTowerHpMultiplier;
  GameMessages::Warn("Wrong tower upgrade index");
  return -1;
}
