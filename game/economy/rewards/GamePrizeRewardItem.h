#pragma once
#include "game/data/records/ShopPanelDataType.h"
#include "runtime/object/Fields.h"

// Least form: the kind and the amount of a reward.
struct GamePrizeRewardItem {
  int itemCount = 0;
  ShopPanelDataType itemType = ShopPanelDataType::Weapons;
  RECORD(itemCount, itemType)
};
