#pragma once
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/rewards/PrizeGoods.h"
#include "runtime/content/Asset.h"

class ClothesSetData;

ENUM(DailyRewardPrizeType, Gold = 0, Clothes = 1, Projectiels = 2, TowerWeapon = 3, Tower = 4, Skills = 5,
     GroundDefence = 6, Emojis = 7, Jewel = 8, Ticket = 10)

using DailyRewardSubItemBounds = PrizeBounds<false>;

// One prize that a day may give.
struct DailyRewardSubItem : PrizeGoods {
  DailyRewardPrizeType prizeType = DailyRewardPrizeType::Gold;
  int prizeCount = 0;
  DailyRewardSubItemBounds prizeBounds;
  CharacterBodyRegion clothesRegion = CharacterBodyRegion::Body;
  Ref<ClothesSetData> clothesSet;
  RECORD(prizeType, prizeCount, prizeBounds, clothesRegion, clothesSet, towerData, projectileData, defenceType,
         towerWeaponData, skillData)

  DailyRewardSubItem() = default;
  DailyRewardSubItem(DailyRewardPrizeType type, int count) : prizeType(type), prizeCount(count) {}

  bool IsInBound(int value) const { return prizeBounds.IsInBound(value); }
  Ref<Sprite> GetPrizeSprite() const;
  int GetPrizeCount() const;  // 0 of what is not counted
  std::string GetPrizeDescription() const;
  std::string ToString() const;

 private:
  Kind GoodsKind() const;
};

struct DailyRewardItem {
  std::vector<DailyRewardSubItem> subItems;
  RECORD(subItems)
};

// A month of daily rewards: for each day, what it may give.
class DailyRewardData : public Asset {
 public:
  std::vector<DailyRewardItem> monthPrizePool;
  FIELDS(DailyRewardData, Asset, monthPrizePool)

  int Count() const { return static_cast<int>(monthPrizePool.size()); }
  // A prize for each day. The same seed and level give the same month.
  std::vector<DailyRewardSubItem> GetPrizePool(int seed, int lastLevel) const;
};
