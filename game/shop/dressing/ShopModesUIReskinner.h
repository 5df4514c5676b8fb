#pragma once
#include "game/shop/dressing/Skinable.h"

// Hands the skin of the shop's mode to every image that wants one, also to those that appear later.
class ShopModesUIReskinner : public Component {
 public:
  Ref<ShopModeSwitcher> switcher;
  std::vector<Ref<ShopUiSkin>> items;
  FIELDS(ShopModesUIReskinner, Component, switcher, items)

  void UpdateSkin(Ref<Skinable> skinable);

  void OnCreated() override;
  void OnDestroyed() override { Skinable::AnyEnabled.Remove(this, &Self::UpdateSkin); }

 private:
  void ApplyMode(ShopMode mode);

  const ShopUiSkin::UISkin* targetSkin = nullptr;
};
