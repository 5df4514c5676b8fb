/*
 * Presents one prize, for sale or just for information, and follows its purchase to the end.
 * SetData picks the item and fills the texts, the picture and the button, while SetAsInfoWindow
 * switches the layout to one that only tells. A tap on buy asks bonusIAP for the purchase, and the
 * outcome comes back through events that are heard while the window is enabled. Receipt closes the
 * window, and failure puts the item back on sale.
 */
#include "game/monetisation/bonusitems/UIBonusIAPInfoWindow.h"

#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/BonusIAPItem.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {
using Logic::IAP::BonusIAPHelper;
using Logic::IAP::BonusIAPItem;
using Logic::IAP::BonusLevelIAPLogic;

void UIBonusIAPInfoWindow::OnCreated() {
  AAutoOpenWindow::OnCreated();
  Ref<UIBonusIAPInfoWindow> self = this;
  sale.ComeIntoSight(showDuration / 2);
  buyButton->clicked.Add(this, &Self::BuyButtonClick);
  for (Ref<Button> button : {closeButton, infoCloseButton}) button->clicked.Add(self, [this] { Close(); });
}

// Both events are shared by the whole game, so OnDisabled must remove the same handlers, or a
// disabled window would go on reacting.
void UIBonusIAPInfoWindow::OnEnabled() {
  BonusLevelIAPLogic::bonusReceived.Add(this, &Self::OnBonusReceived);
  EventManager::iapPurchaseFailed.Add(this, &Self::OnPurchaseFailed);
}

void UIBonusIAPInfoWindow::OnDisabled() {
  BonusLevelIAPLogic::bonusReceived.Remove(this, &Self::OnBonusReceived);
  EventManager::iapPurchaseFailed.Remove(this, &Self::OnPurchaseFailed);
}

void UIBonusIAPInfoWindow::SetAsInfoWindow() { stateToggle->SetObjectState(false); }

void UIBonusIAPInfoWindow::SetData(PurchaseType type) {
  cachedType = type;
  // The type must be one that bonusIAP knows, as the result is dereferenced at once.
  const BonusIAPItem& item = *IAPStoreManager::instance->bonusIAP->GetIAPItem(type);
  itemTitle->text = LocalizationManager::GetTextByKey(BonusIAPHelper::GetItemNameKey(item));
  itemDescription->text = LocalizationManager::GetTextByKey(item.descriptionLocalizationKey);
  ShowPicture(item);

  bool isReceived = IAPStoreManager::HasBonusItem(type);
  SetButtonState(!isReceived);
  // An item at 50 jewels shows "50". One already received shows a word instead, and its button is
  // off.
  priceText->text = isReceived ? LocalizationManager::GetTextByKey("Received") : std::to_string(item.priceInJewels);
  GameMessages::BonusIAP_DonationPanel_OpenInfo(ToText(type));
}

void UIBonusIAPInfoWindow::ShowPicture(const BonusIAPItem& item) {
  Ref<SceneObject> preview = item.DonationPreview();
  // The flat picture and the preview exclude each other, so the image is hidden whenever a preview
  // exists.
  itemImage->object.SetActive(!preview);
  if (!preview) {
    itemImage->sprite = BonusIAPHelper::GetItemSprite(item);
    return;
  }
  cachedPreview = Copy(preview, previewSpawnPoint);
  // Angles and place are zeroed so that the copy sits at the spawn point, whatever its source had
  // set.
  cachedPreview->transform.SetLocalAngles({});
  RectTransform::Of(cachedPreview->transform).SetPlace({});
}

void UIBonusIAPInfoWindow::SetButtonState(bool isForSale) {
  buyButton->interactable = isForSale;
  buttonToggle->SetObjectState(isForSale);
}

// While it still springs up it could not close, and would go on offering what is bought.
void UIBonusIAPInfoWindow::BuyButtonClick() {
  if (IsOpened() && sale.TakesTap()) IAPStoreManager::instance->bonusIAP->BuyBonusIAPItem(cachedType);
}

void UIBonusIAPInfoWindow::OnBonusReceived(PurchaseType type) {
  // The event comes for any prize, so those of other types must leave this window open.
  if (type == cachedType) Close();
}

void UIBonusIAPInfoWindow::OnPurchaseFailed(std::string productId) {
  // A failure names a product and not a type, so it is translated before the comparison.
  if (IAPPriceData::GetType(productId) == cachedType) SetButtonState(true);
}
}  // namespace UICanvas::Window
