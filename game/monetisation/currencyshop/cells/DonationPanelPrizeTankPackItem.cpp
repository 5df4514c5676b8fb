/*
 * Offers a tank pack whose title and price are taken from pack during preparation, so pack must be
 * assigned by then. Ownership is asked of the manager each time, and the window opens with this
 * one pack.
 */
#include "game/monetisation/currencyshop/cells/DonationPanelPrizeTankPackItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/monetisation/tankpacks/TankPackData.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"

void DonationPanelPrizeTankPackItem::OnPrepare() {
  DonationPanelContentItem::OnPrepare();
  SetTitle(LocalizationManager::GetTextByKey(pack->tittleNameKey));
  currencyControl->SetPrice(pack->purchaseType, pack->discountPrice);
}

bool DonationPanelPrizeTankPackItem::IsPurchasable() const {
  return !Logic::IAP::TankPacks::TankPacksManager::IsBought(*pack);
}

void DonationPanelPrizeTankPackItem::OnInfoButtonClicked() {
  Logic::IAP::TankPacks::TankPacksManager::ShowPacksWindow({pack});
}
