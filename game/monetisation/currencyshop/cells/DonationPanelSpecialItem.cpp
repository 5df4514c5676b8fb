#include "game/monetisation/currencyshop/cells/DonationPanelSpecialItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/bonusitems/UIBonusIAPInfoWindow.h"
#include "game/monetisation/offers/BonusIAPItem.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/WindowManager.h"

void DonationPanelSpecialItem::OnPrepare() {
  using Logic::IAP::BonusIAPHelper;
  DonationPanelContentItem::OnPrepare();
  int received = 0;
  if (!IAPStoreManager::instance->bonusIAP->GetIAPItem(purchaseType, cachedItem, received)) return;
  SetImage(BonusIAPHelper::GetItemSprite(*cachedItem));
  SetTitle(LocalizationManager::GetTextByKey(BonusIAPHelper::GetItemNameKey(*cachedItem)));
  priceButton->Setup(Model::CurrencyType::Jewel, cachedItem->priceInJewels);
}

void DonationPanelSpecialItem::OnEnabled() {
  FollowStore();
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Add(this, &Self::OnItemReceived);
}

void DonationPanelSpecialItem::OnDisabled() {
  LeaveStore();
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Remove(this, &Self::OnItemReceived);
}

bool DonationPanelSpecialItem::IsPurchasable() const { return !IAPStoreManager::HasBonusItem(purchaseType); }

void DonationPanelSpecialItem::ShowItem() {
  DonationPanelContentItem::ShowItem();
  RestoreButton();
  buttonToggle->SetObjectState(IsPurchasable());
}

// Too few jewels raise no event that would bring the button back.
void DonationPanelSpecialItem::OnItemButtonClicked() {
  itemButton->SetInteractable(false);
  IAPStoreManager::instance->bonusIAP->BuyBonusIAPItem(purchaseType);
  RestoreButton();
}

void DonationPanelSpecialItem::OnInfoButtonClicked() {
  WindowManager::CreateWindowImmediate(
      WindowHandler::BonusIapInfoWindow,
      [type = purchaseType](UICanvas::Window::UIBonusIAPInfoWindow& info) { info.SetData(type); });
}
