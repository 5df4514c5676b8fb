#pragma once
#include "game/economy/loot/LootBox.h"

ENUM(BonusType, Eagle = 0, Crow = 1, AirShip = 2, Owl = 3)
ENUM(BonusRewardType, Gold = 0, Heal = 1, Projectiles = 2, Protection = 3)

// Something that flies by with a gift for whoever hits it. An owl carries a card of the secret level.
struct BonusSettings {
  BonusType bonusType = BonusType::Eagle;
  BonusRewardType rewardType = BonusRewardType::Gold;
  RECORD(bonusType, rewardType)
};

struct BonusSpawnSettings {
  bool isBonusSpawnEnabled = true;
  std::vector<BonusSettings> bonusInLevel;
  RECORD(isBonusSpawnEnabled, bonusInLevel)
};

// Opened at the first win.
struct LootBoxContainer {
  bool useLootBox = false;
  bool isFree = false;
  LootBox lootBox;
  RECORD(useLootBox, isFree, lootBox)
};
