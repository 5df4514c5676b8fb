/*
 * Lets the player compare the supporter packs and buy one or look at what it holds. The Buy
 * methods pass a pack of GamePurchaseManager back to it, while the OnButtonClick methods open the
 * details by purchase type. CheckPackStates, run at the start and at each change, switches every
 * pack between on sale and sold out.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/offerwindows/AOfferWindow.h"

class Button;
class DynamicPurchaseValue;
class Text;

namespace UICanvas::Window {

// The three supporter packs side by side. It goes when none is left.
class UIPackSelect : public AOfferWindow {
 public:
  using States = std::vector<Ref<SceneObject>>;  // on sale, sold out

  Ref<Button> starterPack, middlePack, endgamePack;
  // Place 0 is active while the pack can be bought, place 1 when it can't; both must be filled.
  States starterPackStates, middlePackStates, endgamePackStates;
  // Locked and unlocked together with the button of the same pack.
  Ref<Button> starterPackInfo, middlePackInfo, endgamePackInfo;
  Ref<DynamicPurchaseValue> startPrice, startOldPrice, middlePrice, middleOldPrice, topPrice, topOldPrice;
  Ref<Text> startDiscountText, middleDiscountText, topDiscountText;
  FIELDS(UIPackSelect, AOfferWindow, starterPack, middlePack, endgamePack, starterPackStates, middlePackStates,
         endgamePackStates, starterPackInfo, middlePackInfo, endgamePackInfo, startPrice, startOldPrice, middlePrice,
         middleOldPrice, topPrice, topOldPrice, startDiscountText, middleDiscountText, topDiscountText)

  void OnButtonClickFirstPack() { OpenPack(PurchaseType::PRODUCT_pack_start); }
  void OnButtonClickSecondPack() { OpenPack(PurchaseType::PRODUCT_pack_middle); }
  void OnButtonClickThirdPack() { OpenPack(PurchaseType::PRODUCT_pack_top); }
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
  // Asked for anew at each use, so the window holds no reference to the manager.
  static GamePurchaseManager& Packs() { return GamePurchaseManager::Instance(); }
  void OpenPack(PurchaseType type);
};

}  // namespace UICanvas::Window
