#include "game/monetisation/offerwindows/UISpecialPackIAPButton.h"

#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/map/windows/UISpecialOfferTimer.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/features/PackAnalytic.h"
#include "game/monetisation/offers/SpecialPackIAPLogic.h"
#include "game/monetisation/offerwindows/OfferCountdownText.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

namespace {
using Logic::IAP::SpecialPackIAPLogic;

Ref<SpecialPackIAPLogic> StarterPacks() {
  return IAPStoreManager::instance ? IAPStoreManager::instance->specialPackIAP : nullptr;
}
}  // namespace

void UISpecialPackIAPButton::OnEnabled() {
  EventManager::savegameLoaded.Add(this, &UISpecialPackIAPButton::Hide);
  SpecialPackIAPLogic::Events().Add(this, &UISpecialPackIAPButton::OnItemPurchase);
  if (StarterPacks()) OnTimerChanged(StarterPacks()->GetCurrentTimer());
  iapButton->clicked.Add(this, &UISpecialPackIAPButton::OnButtonClick);
}

void UISpecialPackIAPButton::OnStart() {
  if (!StarterPacks() || !StarterPacks()->CanShowItem()) return Hide();
  cachedData = StarterPacks()->GetItemToShow();
  if (cachedData->menuIcon) iapImage->sprite = cachedData->menuIcon;
}

void UISpecialPackIAPButton::OnDisabled() {
  EventManager::savegameLoaded.Remove(this, &UISpecialPackIAPButton::Hide);
  SpecialPackIAPLogic::Events().Remove(this, &UISpecialPackIAPButton::OnItemPurchase);
  if (iapButton) iapButton->clicked.Remove(this, &UISpecialPackIAPButton::OnButtonClick);
}

void UISpecialPackIAPButton::OnTimerChanged(TimeSpan left) { timerText->text = OfferCountdownText(left); }

void UISpecialPackIAPButton::OnItemPurchase(PurchaseType type) {
  if (cachedData && cachedData->PurchaseType() == type) Hide();
}

void UISpecialPackIAPButton::OnButtonClick() {
  std::string product = ToText(cachedData->PurchaseType());
  GameMessages::SpecialPackIAP_IAPButton_Click(product);
  Logic::IAP::RookiePack::PackAnalytic::StarterPack_IAPWindow_Open(product, "MenuButton");
  SoundsManager::PlaySound("Click");
}

void UISpecialPackIAPButton::OnIAPButtonClick() {
  SoundsManager::PlaySound("Click");
  const char* name = StarterPacks()->IsUsingNewWindow() ? "SpecialPackIAPProposeNew" : "SpecialPackIAPPropose";
  UIBase::LoadWindow(name, [](Ref<SceneObject> window) {
    if (Ref timer = window->GetBelow<UISpecialOfferTimer>()) timer->ForceDeactivate();
  });
}

}  // namespace UICanvas::Window
