#pragma once
#include "game/shop/RedirectToShop.h"

class Asset;

// Fills a redirect to a list with the positions that its good, parent and slot have in the shop.
class RedirectHelper {
 public:
  static RedirectToShop& SetParentIndex(RedirectToShop& redirect);  // the one that is equipped
  static RedirectToShop& SetParentIndex(RedirectToShop& redirect, int parentIndex, bool needTransform);
  static RedirectToShop& SetSlotData(RedirectToShop& redirect, int slotIndex);  // and the good in that slot
  static RedirectToShop& SetItemFromData(RedirectToShop& redirect, Ref<Asset> itemData);
  static RedirectToShop& SetTankModeItem(RedirectToShop& redirect, int itemUid);
  static RedirectToShop& SetItemFromPrize(RedirectToShop& redirect, const GamePrizeRewardItem& rewardItem);
};
