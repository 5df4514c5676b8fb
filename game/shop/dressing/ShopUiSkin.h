/*
 * Holds one set of sprites together with the mode it is meant for, by which ShopModesUIReskinner
 * picks it from its list.
 */
#pragma once
#include "game/shop/ShopModeSwitcher.h"
#include "runtime/content/Asset.h"

class Sprite;

// The drawings of the shop's interface in one of its modes.
class ShopUiSkin : public Asset {
 public:
  struct UISkin {
    // An empty entry is allowed: an image that asks for it keeps the sprite it has.
    Ref<Sprite> backgroundMain, buttonSection, backgroundTabs, tabDisabled, tabEnabled, backgroundItem,
        selectionItemEquipped, selectionItemBought, backgroundInfo, backgroundInfoItem, backgroundSideBar,
        backgroundSideBarItem;
    RECORD(backgroundMain, buttonSection, backgroundTabs, tabDisabled, tabEnabled, backgroundItem,
           selectionItemEquipped, selectionItemBought, backgroundInfo, backgroundInfoItem, backgroundSideBar,
           backgroundSideBarItem)
  };

  ShopMode mode = ShopMode::Tank;
  UISkin skin;
  FIELDS(ShopUiSkin, Asset, mode, skin)
};
