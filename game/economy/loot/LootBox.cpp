/*
 * Fills a fresh container with a chest's loot by way of its LootBoxData; without that data,
 * GetLoot logs an error and returns an empty optional.
 */
#include "game/economy/loot/LootBox.h"

#include "game/economy/loot/LootBoxData.h"
#include "game/economy/loot/RandomRewardData.h"
#include "game/economy/rewards/GamePrizeUniqueItemsContainer.h"
#include "runtime/Log.h"

std::string LootBox::NameKey() const { return relatedData->nameKey; }

std::optional<GamePrizeUniqueItemsContainer> LootBox::GetLoot() const {
  if (!relatedData) {
    Log::Error("There is no loot box data");
    return {};
  }
  GamePrizeUniqueItemsContainer loot;
  relatedData->GetRewards(loot, *rewardData, rewardMultiplier);
  return loot;
}
