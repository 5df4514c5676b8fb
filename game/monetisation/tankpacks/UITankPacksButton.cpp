#include "game/monetisation/tankpacks/UITankPacksButton.h"

#include "game/core/scenes/InitController.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/time/Tween.h"

namespace Logic::IAP::TankPacks::UI {

bool UITankPacksButton::CanShow() const {
  if (!TankPacksManager::AnyProductAvailable()) return false;
  return !showOnLevels || TankPacksManager::CanShowPacksButtonOnLevel(InitController::instance->currentMapLevel + 1);
}

void UITankPacksButton::OnEnabled() {
  Get<Button>()->clicked.Add(&TankPacksManager::ShowAvailablePacksWindow);
  TankPacksManager::IapCompleted.Add(this, &UITankPacksButton::OnIapCompleted);
  UpdateVisibility();
}

void UITankPacksButton::OnDisabled() {
  Get<Button>()->clicked.Remove(&TankPacksManager::ShowAvailablePacksWindow);
  TankPacksManager::IapCompleted.Remove(this, &UITankPacksButton::OnIapCompleted);
}

// The store finishes granting the gold doubling two seconds later.
void UITankPacksButton::OnIapCompleted(std::string) {
  UpdateVisibility();
  CallAfter(2.1f, Clock::Real, this, [this] { UpdateVisibility(); });
}

}  // namespace Logic::IAP::TankPacks::UI
