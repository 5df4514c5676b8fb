/*
 * Sells the removal of adverts on top of the single item. The price is set once, during
 * preparation, while the store's status decides both whether the button works and whether the cell
 * looks owned. The noAdsBought event redraws that state, in addition to the store events the base
 * class follows.
 */
#include "game/core/events/EventManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/monetisation/currencyshop/cells/DonationPanelSingleItem.h"

// The end of the adverts.
class DonationPanelNoAdsItem : public DonationPanelSingleItem {
  FIELDS(DonationPanelNoAdsItem, DonationPanelSingleItem)

 public:
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;
  bool IsPurchasable() const override;
};

void DonationPanelNoAdsItem::OnPrepare() {
  DonationPanelContentItem::OnPrepare();
  currencyControl->SetPrice(PurchaseType::PRODUCT_no_ads, "1.99$");
}

void DonationPanelNoAdsItem::OnEnabled() {
  DonationPanelSingleItem::OnEnabled();
  EventManager::noAdsBought.Add(this, &Self::ShowState);
}

void DonationPanelNoAdsItem::OnDisabled() {
  DonationPanelSingleItem::OnDisabled();
  EventManager::noAdsBought.Remove(this, &Self::ShowState);
}

// A true status is taken to mean still for sale; once it turns false the cell looks owned.
bool DonationPanelNoAdsItem::IsPurchasable() const { return IAPStoreManager::instance->Status_Ads_Purchase(); }

void DonationPanelNoAdsItem::OnItemButtonClicked() { IAPStoreManager::instance->Buy_no_ads(); }
