#include "game/core/scenes/InitController.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

namespace Logic::IAP::TankPacks::UI {

// Opens the window with all that is still for sale, and goes when nothing is.
class UITankPacksButton : public Component {
 public:
  bool showOnLevels = false;  // only on those that the manager lists
  FIELDS(UITankPacksButton, Component, showOnLevels)

  bool CanShow() const;

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnIapCompleted(std::string id);
  void UpdateVisibility() { object.SetActive(CanShow()); }
};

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
