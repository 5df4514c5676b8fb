#include "game/monetisation/offerwindows/UIPackSelect.h"

#include "game/core/events/EventManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/features/PackAnalytic.h"
#include "game/monetisation/offerwindows/SupporterPackData.h"
#include "game/monetisation/offerwindows/UIPackWindow.h"
#include "game/monetisation/store/DynamicPurchaseValue.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

namespace {
void ShowPackPrice(const Model::SupporterPackData& pack, Text& discount, DynamicPurchaseValue& oldPrice,
                   DynamicPurchaseValue& price) {
  discount.text = "-" + pack.percentText;
  oldPrice.SetDataFromCode(pack.purchaseType, pack.purchaseDiscount, pack.initialNonDiscount);
  price.SetDataFromCode(pack.purchaseType, pack.purchaseDiscount, pack.initialDiscount);
}

void ShowPackState(bool isAvailable, Button& pack, Button& info, const UIPackSelect::States& states) {
  pack.interactable = isAvailable;
  info.interactable = isAvailable;
  states.at(0)->SetActive(isAvailable);
  states.at(1)->SetActive(!isAvailable);
}
}  // namespace

void UIPackSelect::OnEnabled() { EventManager::starterPackStateChanged.Add(this, &UIPackSelect::CheckPackStates); }
void UIPackSelect::OnDisabled() { EventManager::starterPackStateChanged.Remove(this, &UIPackSelect::CheckPackStates); }

void UIPackSelect::OnStart() {
  GameMessages::SupporterPackOpened("");
  ShowPackPrice(*Packs().starterPack, *startDiscountText, *startOldPrice, *startPrice);
  ShowPackPrice(*Packs().middlePack, *middleDiscountText, *middleOldPrice, *middlePrice);
  ShowPackPrice(*Packs().endgamePack, *topDiscountText, *topOldPrice, *topPrice);
  CheckPackStates();
}

void UIPackSelect::CheckPackStates() {
  ShowPackState(Packs().starterPackAvailable(), *starterPack, *starterPackInfo, starterPackStates);
  ShowPackState(Packs().middlePackAvailable(), *middlePack, *middlePackInfo, middlePackStates);
  ShowPackState(Packs().endgamePackAvailable(), *endgamePack, *endgamePackInfo, endgamePackStates);
  if (!Packs().AnyAvailable()) CallAfter(0.5f, Clock::Real, this, [this] { HideWhenOpened(); });
}

void UIPackSelect::OpenPack(PurchaseType type) {
  ClickSoundPlay();
  LoadWindow("StarterPack", [type](Ref<SceneObject> created) {
    Ref<UIPackWindow> details = created->Get<UIPackWindow>();
    if (!details) return;
    details->Initialize(type, false);
    Logic::IAP::RookiePack::PackAnalytic::SupporterPack_IAPWindow_Open(ToText(type), "PackSelectWindow");
  });
}

}  // namespace UICanvas::Window
