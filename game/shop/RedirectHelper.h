#pragma once
#include "game/shop/RedirectToShop.h"

// Least form: notes in a redirect which item it is meant for.
class RedirectHelper {
 public:
  static void SetParentIndex(RedirectToShop& redirect, int parent = 0, bool = false) { redirect.scrollItemParentIndex = parent; }
  static void SetSlotData(RedirectToShop& redirect, int slot) { redirect.itemSlotIndex = slot; }
  static void SetItemFromData(RedirectToShop& redirect, Ref<Asset> itemData) { redirect.item = itemData; }
  static void SetTankModeItem(RedirectToShop& redirect, int itemUid) { redirect.tankItemUid = itemUid; }
};
