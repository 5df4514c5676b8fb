/*
 * Presents the supporter packs with their prices and lets the player buy one directly or open its
 * details. Prices are filled in once, at the start; what is on sale is read again each time
 * starterPackStateChanged is raised while the window is enabled. GamePurchaseManager owns the
 * packs, their availability and the purchase, and the window keeps no copy of these.
 */
#include "game/core/events/EventManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/analytics/features/PackAnalytic.h"
#include "game/monetisation/offerwindows/AOfferWindow.h"
#include "game/monetisation/offerwindows/SupporterPackData.h"
#include "game/monetisation/offerwindows/UIPackWindow.h"
#include "game/monetisation/store/DynamicPurchaseValue.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

// The three supporter packs side by side. It goes when none is left.
class UIPackSelect : public AOfferWindow {
 public:
  using States = std::vector<Ref<SceneObject>>;  // on sale, sold out

  Ref<Button> starterPack, middlePack, endgamePack;
  States starterPackStates, middlePackStates, endgamePackStates;
  Ref<Button> starterPackInfo, middlePackInfo, endgamePackInfo;
  Ref<DynamicPurchaseValue> startPrice, startOldPrice, middlePrice, middleOldPrice, topPrice, topOldPrice;
  Ref<Text> startDiscountText, middleDiscountText, topDiscountText;
  FIELDS(UIPackSelect, AOfferWindow, starterPack, middlePack, endgamePack, starterPackStates, middlePackStates,
         endgamePackStates, starterPackInfo, middlePackInfo, endgamePackInfo, startPrice, startOldPrice, middlePrice,
         middleOldPrice, topPrice, topOldPrice, startDiscountText, middleDiscountText, topDiscountText)

  void OnButtonClickFirstPack() { OpenPack(PurchaseType::PRODUCT_pack_start); }
  void OnButtonClickSecondPack() { OpenPack(PurchaseType::PRODUCT_pack_middle); }
  void OnButtonClickThirdPack() { OpenPack(PurchaseType::PRODUCT_pack_top); }
  // The pack is taken from the manager at the click and handed back to it. This window puts no
  // question before the purchase, unlike UIPackWindow in a fight.
  void BuyFirstPack() { Packs().BuySelectedPack(Packs().starterPack); }
  void BuySecondPack() { Packs().BuySelectedPack(Packs().middlePack); }
  void BuyThirdPack() { Packs().BuySelectedPack(Packs().endgamePack); }
  void CheckPackStates();
  OPERATIONS(AWindowBase, OnButtonClickFirstPack, OnButtonClickSecondPack, OnButtonClickThirdPack, BuyFirstPack,
             BuySecondPack, BuyThirdPack)

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 protected:
  void InternalBack() override { HideWindow(false); }

 private:
  static GamePurchaseManager& Packs() { return GamePurchaseManager::Instance(); }
  void OpenPack(PurchaseType type);
};

namespace {
// A percentText of "40%" is shown as "-40%". Both prices get the same product and share, and
// differ only in the price text that goes with them.
void ShowPackPrice(const Model::SupporterPackData& pack, Text& discount, DynamicPurchaseValue& oldPrice,
                   DynamicPurchaseValue& price) {
  discount.text = "-" + pack.percentText;
  oldPrice.SetDataFromCode(pack.purchaseType, pack.purchaseDiscount, pack.initialNonDiscount);
  price.SetDataFromCode(pack.purchaseType, pack.purchaseDiscount, pack.initialDiscount);
}

// A pack that is gone can be neither bought nor looked at from here, so both buttons are locked
// together. The list needs at least two objects, for at() throws on a shorter one.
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
  // The event is heard only from OnEnabled on, so a pack that was sold before is found only by
  // this call.
  CheckPackStates();
}

void UIPackSelect::CheckPackStates() {
  ShowPackState(Packs().starterPackAvailable(), *starterPack, *starterPackInfo, starterPackStates);
  ShowPackState(Packs().middlePackAvailable(), *middlePack, *middlePackInfo, middlePackStates);
  ShowPackState(Packs().endgamePackAvailable(), *endgamePack, *endgamePackInfo, endgamePackStates);
  // The half second runs on the real clock and leaves the last pack visible as sold out for a
  // moment. HideWhenOpened then waits further if the window is still springing up.
  if (!Packs().AnyAvailable()) CallAfter(0.5f, Clock::Real, this, [this] { HideWhenOpened(); });
}

void UIPackSelect::OpenPack(PurchaseType type) {
  ClickSoundPlay();
  // The type is captured by value, because the callback may run after OpenPack has returned.
  LoadWindow("StarterPack", [type](Ref<SceneObject> created) {
    Ref<UIPackWindow> details = created->Get<UIPackWindow>();
    // Without a UIPackWindow on the loaded object, nothing is set up and no opening is reported.
    if (!details) return;
    // Not forced, so that a purchase during a fight is confirmed first.
    details->Initialize(type, false);
    Logic::IAP::RookiePack::PackAnalytic::SupporterPack_IAPWindow_Open(ToText(type), "PackSelectWindow");
  });
}

}  // namespace UICanvas::Window
