/*
 * Fills a container with a chest's rewards: guaranteed drops and categories first, then weighted
 * draws, then dummyItem up to outRewardCount. Guaranteed drops and the filler are added directly,
 * past the uniqueness test in TryPut.
 */
#include "game/economy/loot/LootBoxData.h"

#include "game/economy/loot/RandomRewardData.h"
#include "game/economy/rewards/GamePrizeHelper.h"

void LootBoxData::GetRewards(GamePrizeUniqueItemsContainer& selected, const RandomRewardData& rewardData,
                             float rewardMultiplier) const {
  for (const GamePrizeRewardItem& drop : guaranteedDrops)
    if (GamePrizeHelper::IsAvailable(drop)) selected.Add(drop);
  for (RandomRewardCategoryType category : guaranteedCategory)
    TryPut(selected, rewardData.GetReward(category, rewardMultiplier));

  int count = selected.Count();
  // Refused draws use up tries too, so a chest of uniques cannot loop forever. With 3 wanted, 1
  // guaranteed and 1 success in 50 draws, one dummyItem follows.
  for (int draws = 0; count < outRewardCount && draws < mostDraws; draws++) {
    int place = RandomRewardHelper::DrawPlace(lootBoxItems, &LootBoxItem::dropChance, true);
    if (place >= 0 && TryPut(selected, rewardData.GetReward(lootBoxItems[place].rewardCategory, rewardMultiplier)))
      count++;
  }
  for (; count < outRewardCount; count++) selected.Add(dummyItem);
}

bool LootBoxData::TryPut(GamePrizeUniqueItemsContainer& selected,
                         const std::optional<GamePrizeRewardItem>& reward) const {
  if (!reward) return false;
  if (onlyUniques) return selected.TryAddUnique(*reward);
  selected.Add(*reward);
  return true;
}
