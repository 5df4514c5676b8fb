/*
 * Declares the cell of a supporter pack, which combines the discount badge with a chest, a price
 * and a look for the owned state.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/currencyshop/cells/DonationPanelContentDiscountItem.h"

class ItemCurrencyControl;
namespace Model {
class SupporterPackData;
}
namespace View {
class ToggleableObjects;
}

// A supporter pack. Bought in a level, it starts that level anew, so that its goods take part.
class DonationPanelPackItem : public DonationPanelContentDiscountItem {
 public:
  PurchaseType purchaseType = PurchaseType::NONE;
  Ref<SceneObject> chestObject;
  Ref<ItemCurrencyControl> currencyControl;
  Ref<View::ToggleableObjects> buttonToggle;
  FIELDS(DonationPanelPackItem, DonationPanelContentDiscountItem, purchaseType, chestObject, currencyControl,
         buttonToggle)

  bool CanShow() override;
  void ShowItem() override;
  // Turns off the chest alone; the cell's own visibility is set by ShowItem.
  void HideItem() override { chestObject->SetActive(false); }

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;
  void OnInfoButtonClicked() override;
  // Goes by the remembered state, so a store event leaves the button as ShowItem or
  // OnPackStateChanged last judged it.
  bool IsPurchasable() const override { return !isPurchased; }

 private:
  static bool IsInCastleFight();
  bool IsAvailable() const;
  void OnPackStateChanged();

  Ref<Model::SupporterPackData> data;
  // The state last seen, against which a change event is compared.
  bool isPurchased = false;
};
