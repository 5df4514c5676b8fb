/*
 * Sells the permanent doubling of gold as a shop cell. The saved progress decides whether it can
 * still be bought, the store manager runs the purchase, and the info button opens a window that
 * explains it.
 */
#include "game/data/progress/DataManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/monetisation/currencyshop/cells/DonationPanelSingleItem.h"
#include "game/ui/framework/windows/WindowManager.h"

// Twice the gold from every level, for good.
class DonationPanelX2Item : public DonationPanelSingleItem {
  FIELDS(DonationPanelX2Item, DonationPanelSingleItem)

 protected:
  void OnPrepare() override;
  void OnItemButtonClicked() override;
  void OnInfoButtonClicked() override;
  bool IsPurchasable() const override;
};

void DonationPanelX2Item::OnPrepare() {
  // Calls the content cell's step directly and so skips any preparation of
  // DonationPanelSingleItem, the direct parent.
  DonationPanelContentItem::OnPrepare();
  currencyControl->SetPrice(PurchaseType::PRODUCT_coins_x2, "9.99$");
}

// Turns false as soon as the progress data reports the doubling.
bool DonationPanelX2Item::IsPurchasable() const { return !Logic::Global::DataManager::instance->GetMoneyDoubling(); }

void DonationPanelX2Item::OnItemButtonClicked() { IAPStoreManager::instance->Buy_coins_x2(); }

void DonationPanelX2Item::OnInfoButtonClicked() {
  WindowManager::CreateWindowImmediate(WindowHandler::InfoX2Window.AsBase());
}
