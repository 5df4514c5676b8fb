#pragma once
#include "game/data/records/ShopPanelDataType.h"
#include "game/shop/InventoryStates.h"
#include "runtime/object/Component.h"

class Sprite;

// One entry of the shop's menu: its kinds of goods, in the order of their tabs. It opens on the first.
struct ShopMenuHierarcyItem {
  std::vector<ShopPanelDataType> innerTypes;
  RECORD(innerTypes)
};

// How the tabs of one kind of goods look, and from when they are open.
struct ShopMenuItemSettings {
  ShopPanelDataType dataType = ShopPanelDataType::None;
  Shop::InventoryStates inventoryState = Shop::InventoryStates::None;
  int lockLevel = 0;                  // counted from 1; 0: never locked
  std::vector<Ref<Sprite>> itemIcon;  // one for each slot, region or weapon
  RECORD(dataType, inventoryState, lockLevel, itemIcon)
};
