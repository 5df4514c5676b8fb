/*
 * Shows the rookie pack on offer as a menu button, with an icon and the time left, and opens the
 * selling window on a tap. OnStart asks RookiePacksLogic for the pack and hides the object when
 * there is none to show. After that, events drive it: timerChanged rewrites the time, while a
 * matching purchase, an elapsed timer or a loaded savegame hides it. Nothing here turns the object
 * on again, so that has to come from outside.
 */
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/map/windows/UISpecialOfferTimer.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/features/PackAnalytic.h"
#include "game/monetisation/rookiepacks/RookiePackData.h"
#include "game/monetisation/rookiepacks/RookiePacksLogic.h"
#include "game/monetisation/rookiepacks/UIRookiePackPropose.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/calendar/TimeSpan.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"

namespace UI::RookiePack {

// Stands in the menu while a rookie pack is on offer, with the time that is left.
class UIRookiePackButton : public Component {
 public:
  Ref<Text> timerText;
  Ref<Image> iapImage;
  Ref<Button> iapButton;
  FIELDS(UIRookiePackButton, Component, timerText, iapImage, iapButton)

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void OpenWindow();
  void OnPurchaseCompleted(std::string packId);
  void ShowTime(TimeSpan left);
  void Hide() { object.SetActive(false); }

  // Filled in OnStart alone, so it is null before that and stays null when no pack can be shown.
  Ref<Logic::IAP::RookiePack::RookiePackData> cachedData;
};

using Logic::IAP::RookiePack::RookiePacksLogic;

void UIRookiePackButton::OnEnabled() {
  // Each Add here has its Remove in OnDisabled. A new listener needs both, or a static event would
  // go on calling a disabled button.
  EventManager::savegameLoaded.Add(this, &UIRookiePackButton::Hide);
  RookiePacksLogic::purchaseCompleted.Add(this, &UIRookiePackButton::OnPurchaseCompleted);
  RookiePacksLogic::timerChanged.Add(this, &UIRookiePackButton::ShowTime);
  RookiePacksLogic::timerElapsed.Add(this, &UIRookiePackButton::Hide);
  iapButton->clicked.Add(this, &UIRookiePackButton::OpenWindow);
}

void UIRookiePackButton::OnDisabled() {
  EventManager::savegameLoaded.Remove(this, &UIRookiePackButton::Hide);
  RookiePacksLogic::purchaseCompleted.Remove(this, &UIRookiePackButton::OnPurchaseCompleted);
  RookiePacksLogic::timerChanged.Remove(this, &UIRookiePackButton::ShowTime);
  RookiePacksLogic::timerElapsed.Remove(this, &UIRookiePackButton::Hide);
  // The button may already be gone when the whole object is torn down, hence a check that
  // OnEnabled does without.
  if (iapButton) iapButton->clicked.Remove(this, &UIRookiePackButton::OpenWindow);
}

void UIRookiePackButton::OnStart() {
  Ref<RookiePacksLogic> packs = IAPStoreManager::instance ? IAPStoreManager::instance->rookieIAP : nullptr;
  // A missing store manager, missing pack logic and a pack that may not be shown all end here,
  // before cachedData is read.
  if (!packs || !packs->CanShowItem()) return Hide();
  cachedData = packs->GetItemToShow();
  // A pack without a menu icon leaves the image with the sprite it already has.
  if (cachedData->menuIcon) iapImage->sprite = cachedData->menuIcon;
  ShowTime(packs->GetCurrentTimer());
}

// The window is not told which pack to sell: it asks RookiePacksLogic itself, and cachedData
// serves only the analytics event here.
void UIRookiePackButton::OpenWindow() {
  Logic::IAP::RookiePack::PackAnalytic::RookiePack_IAPWindow_Open(cachedData->packId, "MenuButton");
  SoundsManager::PlaySound("Click");
  WindowManager::CreateWindowImmediate(WindowHandler::RookiePackPropose, [](UIRookiePackPropose& window) {
    if (Ref<UISpecialOfferTimer> timer = window.GetBelow<UISpecialOfferTimer>()) timer->ForceDeactivate();
  });
}

void UIRookiePackButton::OnPurchaseCompleted(std::string packId) {
  // The listener stands from OnEnabled on, before OnStart has filled cachedData, and the event
  // names the pack, so another pack's purchase leaves the button alone.
  if (cachedData && cachedData->packId == packId) Hide();
}

void UIRookiePackButton::ShowTime(TimeSpan left) { timerText->text = RookiePacksLogic::TimerText(left); }

}  // namespace UI::RookiePack
