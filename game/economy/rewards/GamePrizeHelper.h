#pragma once
#include <optional>
#include "game/economy/rewards/GamePrizeRewardItem.h"

enum class BarStates : int;
class Sprite;

// Grants any reward, and answers what windows and offers ask about one. An item without its record, or with an upgrade
// that its record lacks, is logged and gives nothing, 0 or false.
class GamePrizeHelper {
 public:
  using Item = GamePrizeRewardItem;

  // With checkMaxValue only what is better than the present equipment is equipped. The multiplier scales counts.
  static void ReceiveReward(const Item& rewardItem, bool equip, bool giveGoldIfBought, bool checkMaxValue,
                            float multiplier);

  // In PrizeSaveString.cpp
  static std::string ToSaveString(const Item& item);
  static std::optional<Item> FromSaveString(const std::string& text);  // throws on what it can't read

  static bool IsConsumable(const Item& item);
  static bool IsUpgradable(const Item& item);

  // How it looks; texts are keys. In PrizeLooks.cpp
  static Ref<Sprite> GetItemImage(const Item& item);
  static Ref<Sprite> GetItemImage(const Item& item, int upgrade);
  static Ref<Sprite> GetCardImage(const Item& item);  // whichever of the two its kind has, or the ticket
  static std::string GetItemTitle(const Item& item);
  static std::string GetItemDescription(const Item& item);
  static float GetSliderValues(const Item& item, BarStates& state);

  // What it is worth
  static int GetPurchaseCost(const Item& item);
  static int GetFullUpgradeCost(const Item& item);
  static int GetItemCost(const Item& item) { return GetPurchaseCost(item) + GetFullUpgradeCost(item); }
  static int GetTargetUpgradeCost(const Item& item);  // of the last step to its upgrade

  // What the player has. In PrizeOwnership.cpp
  static bool CheckItemIsBought(const Item& item);
  static bool CheckItemIsBoughtAndUpgraded(const Item& item);
  static bool CheckIfBetterBought(const Item& item);
  static bool CheckIfHaveSlots(const Item& item);
  static bool IsAvailable(const Item& item);  // it suits his equipment and progress

  // For a paywall's offer, or any other list of items with a Count().
  template <class Pack>
  static bool CheckOneMainIsBought(const Pack& data, int& index) {
    for (index = 0; index < data.Count(); index++)
      if (data[index].isMainItem && CheckItemIsBought(data[index])) return true;
    index = 0;
    return false;
  }
};
