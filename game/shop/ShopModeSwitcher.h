#pragma once
#include "runtime/object/Component.h"

// Least form: the shop has one mode, so there is nothing to set up.
class ShopModeSwitcher : public Component {
  FIELDS(ShopModeSwitcher, Component)

 public:
  static void SetupDefaultShopMode() {}
};
