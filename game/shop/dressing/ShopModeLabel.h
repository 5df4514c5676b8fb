#pragma once
#include "game/shop/ShopModeSwitcher.h"

// The lettering that names the shop's mode.
class ShopModeLabel : public Component {
  FIELDS(ShopModeLabel, Component)

 public:
  static std::string GetDisplayValue(ShopMode mode);

  void OnStart() override;

 private:
  void Show(ShopMode mode);
};
