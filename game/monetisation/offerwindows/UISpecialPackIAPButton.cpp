/*
 * Shows a button with a countdown that leads to the starter pack, and hides it when there is no
 * pack to show, the time is up, the pack is bought or a savegame is loaded. OnEnabled subscribes
 * and OnDisabled undoes it. OnStart keeps the pack in cachedData, which gives the icon, the
 * product reported on a click and the type that purchases are compared with. Opening the window
 * and reporting the click are separate handlers.
 */
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/meta/map/windows/UISpecialOfferTimer.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/features/PackAnalytic.h"
#include "game/monetisation/offers/SpecialPackIAPLogic.h"
#include "game/monetisation/offerwindows/OfferCountdownText.h"
#include "runtime/calendar/TimeSpan.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

namespace Logic::IAP {
class SpecialPackIAPData;
}

namespace UICanvas::Window {

// Leads to the starter pack for as long as it is on offer.
class UISpecialPackIAPButton : public Component {
 public:
  Ref<Text> timerText;
  Ref<Image> iapImage;
  Ref<Button> iapButton;
  FIELDS(UISpecialPackIAPButton, Component, timerText, iapImage, iapButton)

  void OnIAPButtonClick();  // opens the window
  void OnButtonClick();     // reports it
  OPERATIONS(Component, OnIAPButtonClick)

  void OnTimerChanged(TimeSpan left);
  void OnTimerExpired() { Hide(); }
  void OnItemPurchase(PurchaseType type);

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void Hide() { object.SetActive(false); }

  // Stays null when OnStart finds no pack to show, which OnItemPurchase allows for.
  Ref<Logic::IAP::SpecialPackIAPData> cachedData;
};

namespace {
using Logic::IAP::SpecialPackIAPLogic;

// Gives null when there is no store manager, which OnEnabled and OnStart check for before they use
// the result.
Ref<SpecialPackIAPLogic> StarterPacks() {
  return IAPStoreManager::instance ? IAPStoreManager::instance->specialPackIAP : nullptr;
}
}  // namespace

void UISpecialPackIAPButton::OnEnabled() {
  EventManager::savegameLoaded.Add(this, &UISpecialPackIAPButton::Hide);
  SpecialPackIAPLogic::Events().Add(this, &UISpecialPackIAPButton::OnItemPurchase);
  // Writes the time at once, so the label does not show an old text until the timer next changes.
  if (StarterPacks()) OnTimerChanged(StarterPacks()->GetCurrentTimer());
  iapButton->clicked.Add(this, &UISpecialPackIAPButton::OnButtonClick);
}

void UISpecialPackIAPButton::OnStart() {
  // Hides the button before cachedData is filled, so a hidden button has no pack to report or
  // compare.
  if (!StarterPacks() || !StarterPacks()->CanShowItem()) return Hide();
  cachedData = StarterPacks()->GetItemToShow();
  // A pack without an icon of its own leaves the button's picture as it is.
  if (cachedData->menuIcon) iapImage->sprite = cachedData->menuIcon;
}

void UISpecialPackIAPButton::OnDisabled() {
  EventManager::savegameLoaded.Remove(this, &UISpecialPackIAPButton::Hide);
  SpecialPackIAPLogic::Events().Remove(this, &UISpecialPackIAPButton::OnItemPurchase);
  // The button object may be destroyed before this component is disabled, so it is tested here.
  if (iapButton) iapButton->clicked.Remove(this, &UISpecialPackIAPButton::OnButtonClick);
}

void UISpecialPackIAPButton::OnTimerChanged(TimeSpan left) { timerText->text = OfferCountdownText(left); }

void UISpecialPackIAPButton::OnItemPurchase(PurchaseType type) {
  // Purchases of other products raise the same event and must leave this button in place.
  if (cachedData && cachedData->PurchaseType() == type) Hide();
}

void UISpecialPackIAPButton::OnButtonClick() {
  // Needs the pack that OnStart has stored. Without one the button is hidden and can't be clicked.
  std::string product = ToText(cachedData->PurchaseType());
  GameMessages::SpecialPackIAP_IAPButton_Click(product);
  Logic::IAP::RookiePack::PackAnalytic::StarterPack_IAPWindow_Open(product, "MenuButton");
  SoundsManager::PlaySound("Click");
}

void UISpecialPackIAPButton::OnIAPButtonClick() {
  SoundsManager::PlaySound("Click");
  // Asked at each click, so a change of the setting takes effect without creating the button anew.
  const char* name = StarterPacks()->IsUsingNewWindow() ? "SpecialPackIAPProposeNew" : "SpecialPackIAPPropose";
  UIBase::LoadWindow(name, [](Ref<SceneObject> window) {
    // Opened from this button, the window has its UISpecialOfferTimer switched off. One that has
    // no such timer is left as it is.
    if (Ref timer = window->GetBelow<UISpecialOfferTimer>()) timer->ForceDeactivate();
  });
}

}  // namespace UICanvas::Window
