#include "game/shop/dressing/ShopModesUIReskinner.h"

#include "runtime/Log.h"

void ShopModesUIReskinner::OnCreated() {
  Skinable::AnyEnabled.Add(this, &Self::UpdateSkin);
  if (switcher) switcher->ShopModeChanged.Add(this, &Self::ApplyMode);
  ApplyMode(ShopModeSwitcher::CurrentMode());
}

void ShopModesUIReskinner::ApplyMode(ShopMode mode) {
  auto found = std::ranges::find_if(items, [=](const Ref<ShopUiSkin>& item) { return item && item->mode == mode; });
  targetSkin = found == items.end() ? nullptr : &(*found)->skin;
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
