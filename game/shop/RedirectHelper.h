#pragma once
#include "game/shop/RedirectToShop.h"

// Least form: notes in a redirect which item it is meant for.
class RedirectHelper {
 public:
  static void SetItemFromData(RedirectToShop& redirect, Ref<Asset> itemData) { redirect.item = itemData; }
  static void SetTankModeItem(RedirectToShop& redirect, int itemUid) { redirect.tankItemUid = itemUid; }
};
