/*
 * Describes what player tasks pay out: a pool of items, each with level bounds and the prizes it
 * may give. A drawn prize carries a range of values rather than one amount, and gets its icon and
 * text from PrizeGoods by way of GoodsKind.
 */
#pragma once
#include "game/data/records/rewards/PrizeGoods.h"
#include "runtime/content/Asset.h"

// These numbers differ from those of DailyRewardPrizeType: Projectiels is 1 here and 2 there, so
// never cast one to the other.
ENUM(PlayerTasksPrizeType, Gold = 0, Projectiels = 1, TowerWeapon = 2, Tower = 3, Skills = 4, GroundDefence = 5)

using PlayerTasksdSubItemBounds = PrizeBounds<true>;

// One prize that a task may give.
struct PlayerTasksRewardSubItem : PrizeGoods {
  PlayerTasksPrizeType prizeType = PlayerTasksPrizeType::Gold;
  int prizeValueMin = 0, prizeValueMax = 0;
  int stepValue = 25;
  RECORD(prizeType, prizeValueMin, prizeValueMax, stepValue, towerData, projectileData, defenceType, towerWeaponData,
         skillData)

  PlayerTasksRewardSubItem() = default;
  // Leaves stepValue at 25, so the fallback of 200 to 300 Gold has that step too.
  PlayerTasksRewardSubItem(PlayerTasksPrizeType type, int min, int max)
      : prizeType(type), prizeValueMin(min), prizeValueMax(max) {}

  // Reads nothing of the prize itself; the caller passes the bounds of the item that holds it.
  bool IsInBound(int value, const PlayerTasksdSubItemBounds& bounds) const { return bounds.IsInBound(value); }
  Ref<Sprite> GetPrizeSprite() const { return IconOf(GoodsKind()); }
  // Reports the top of the range: 200 to 300 shows as 300.
  int GetPrizeCount() const { return prizeType == PlayerTasksPrizeType::Tower ? 0 : prizeValueMax; }
  std::string GetPrizeDescription() const { return DescriptionOf(GoodsKind()); }

 private:
  Kind GoodsKind() const;
};

struct PlayerTasksRewardItem {
  // One pair for all the sub-items, with the upper level included.
  PlayerTasksdSubItemBounds prizeBounds;
  std::vector<PlayerTasksRewardSubItem> subItems;
  RECORD(prizeBounds, subItems)
};

// What the player's tasks may give.
class PlayerTasksRewardData : public Asset {
 public:
  std::vector<PlayerTasksRewardItem> prizePool;
  FIELDS(PlayerTasksRewardData, Asset, prizePool)

  int Count() const { return static_cast<int>(prizePool.size()); }
  std::vector<PlayerTasksRewardSubItem> GetPrizePool(int lastLevel) const;  // one of each item
};
