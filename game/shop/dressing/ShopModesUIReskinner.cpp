/*
 * Keeps the skin that belongs to the shop's mode and passes it to the images, both when the mode
 * changes and when an image is enabled.
 */
#include "game/shop/dressing/Skinable.h"
#include "runtime/Log.h"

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

  // Points into one of the assets in items and does not own it, so that asset must outlive its use
  // here.
  const ShopUiSkin::UISkin* targetSkin = nullptr;
};

void ShopModesUIReskinner::OnCreated() {
  Skinable::AnyEnabled.Add(this, &Self::UpdateSkin);
  if (switcher) switcher->ShopModeChanged.Add(this, &Self::ApplyMode);
  ApplyMode(ShopModeSwitcher::CurrentMode());
}

void ShopModesUIReskinner::ApplyMode(ShopMode mode) {
  // The first skin for the mode wins and empty entries are passed over. With no match the target
  // is null, which SetSkin ignores, so images keep what they show.
  auto found = std::ranges::find_if(items, [=](const Ref<ShopUiSkin>& item) { return item && item->mode == mode; });
  targetSkin = found == items.end() ? nullptr : &(*found)->skin;
  // Walks over a copy, as setting a skin calls listeners that might enable or disable images and
  // so change the list.
  for (const Ref<Skinable>& skinable : std::vector(Skinable::All()))
    if (skinable) UpdateSkin(skinable);
}

void ShopModesUIReskinner::UpdateSkin(Ref<Skinable> skinable) {
  try {
    skinable->SetSkin(targetSkin);
  } catch (const std::exception& exception) {
    Log::Exception(exception, Name());
  }
}
