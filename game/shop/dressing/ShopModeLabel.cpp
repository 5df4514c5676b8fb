/*
 * Writes the name of the shop's mode into a text, at the start and at each later announcement.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/ShopModeSwitcher.h"
#include "runtime/canvas/graphics/Text.h"

// The lettering that names the shop's mode.
class ShopModeLabel : public Component {
  FIELDS(ShopModeLabel, Component)

 public:
  static std::string GetDisplayValue(ShopMode mode);

  void OnStart() override;

 private:
  void Show(ShopMode mode);
};

std::string ShopModeLabel::GetDisplayValue(ShopMode mode) {
  // A value outside the two known modes is refused here, before a key is chosen; otherwise it
  // would be shown as the castle.
  if (mode != ShopMode::Weapon && mode != ShopMode::Tank) throw std::logic_error("This shop mode is not implemented");
  return LocalizationManager::GetTextByKey(mode == ShopMode::Tank ? "ShopModeLabel_Tank" : "ShopModeLabel_Castle");
}

void ShopModeLabel::OnStart() {
  ShopManager::instance->ModeSwitcher()->ShopModeChanged.Add(this, &Self::Show);
  // Shows the present mode directly, without waiting for an announcement that may have come before
  // this label subscribed.
  Show(ShopModeSwitcher::CurrentMode());
  object.SetActive(Logic::Global::GameMode::TankMode::TankModeManager::IsTankModeAvailable);
}

void ShopModeLabel::Show(ShopMode mode) { Get<Text>()->text = GetDisplayValue(mode); }
