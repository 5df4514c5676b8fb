#pragma once
#include "game/economy/loot/RandomRewardHelper.h"
#include "game/economy/rewards/GamePrizeRewardItem.h"

class Sprite;

// One reward that a category may give.
struct RandomRewardCategoryItem {
  std::string ItemName;
  int DropWeight = 1;
  int ItemCount = 0;

  virtual ~RandomRewardCategoryItem() = default;
  virtual int OpenLevel() const = 0;
};

// A category of random rewards, whatever its entries are.
struct ARandomRewardCategory {
  std::string categoryName;
  float categoryProgressCoefficient = 0;  // the share by which an amount grows with each level
  int itemSelectionValue = 1;             // so many of the newest goods take part
  int roundToNumber = 1;                  // amounts are multiples of it
  Ref<Sprite> categoryIcon;

  virtual ~ARandomRewardCategory() = default;
  virtual RandomRewardCategoryType CategoryType() const = 0;
  virtual std::optional<GamePrizeRewardItem> GetRandom() const = 0;
};

template <class T>
struct RandomRewardCategory : ARandomRewardCategory {
  std::vector<T> itemList;
  RECORD(categoryName, categoryProgressCoefficient, itemSelectionValue, roundToNumber, categoryIcon, itemList)

  static const T& GetRandomWithWeights(const std::vector<T>& list) {
    return list.at(std::max(0, RandomRewardHelper::DrawPlace(list, &T::DropWeight)));
  }

 protected:
  static std::optional<GamePrizeRewardItem> DrawFrom(const std::vector<T>& list) {
    if (list.empty()) return {};
    return GetRandomWithWeights(list).Reward();
  }
};
