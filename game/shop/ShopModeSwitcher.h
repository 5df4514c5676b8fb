#pragma once
#include "runtime/object/Component.h"

ENUM(ShopMode, Weapon = 0, Tank = 1)

// Least form: the shop has one mode, so there is nothing to set up.
class ShopModeSwitcher : public Component {
  FIELDS(ShopModeSwitcher, Component)

 public:
  static ShopMode CurrentMode() { return ShopMode::Tank; }
  static void SetupDefaultShopMode() {}
};
