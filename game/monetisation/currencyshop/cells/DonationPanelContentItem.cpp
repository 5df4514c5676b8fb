/*
 * Gives the shop's cells their common ground: preparation that happens once, optional labels and
 * picture, counters frozen during a reward, and a button that rests during purchases. Prepare is
 * reached from OnCreated, CanShow and ShowItem, and whichever comes first does the work.
 * FollowStore and LeaveStore belong together, as a pair around the time a cell is enabled.
 */
#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"

#include "game/core/events/EventManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/currencyshop/UIDonationPanelReward.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/text/SetLocalizationText.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

void DonationPanelContentItem::Prepare() {
  if (!isPrepare) OnPrepare();
}

void DonationPanelContentItem::OnPrepare() {
  // Set before the handlers are added, so that a nested call to Prepare can't add them twice.
  isPrepare = true;
  itemButton->onButtonClick.Add(this, &Self::OnItemButtonClicked);
  if (infoButton) infoButton->onButtonClick.Add(this, &Self::OnInfoButtonClicked);
  // A title that carries a SetLocalizationText stays visible; another one waits for Write.
  if (itemTitleText && !itemTitleText->Get<SetLocalizationText>()) itemTitleText->object.SetActive(false);
  if (itemDescriptionText) itemDescriptionText->object.SetActive(false);
  if (itemCountText) itemCountText->object.SetActive(false);
  if (itemImage) itemImage->object.SetActive(false);
}

bool DonationPanelContentItem::CanShow() {
  Prepare();
  return true;
}

void DonationPanelContentItem::Write(Ref<Text> label, const std::string& text) {
  if (!label) return;
  label->object.SetActive(true);
  label->text = text;
}

void DonationPanelContentItem::SetImage(Ref<Sprite> icon) {
  if (!itemImage) return;
  itemImage->object.SetActive(true);
  // Without an icon the picture still appears, with the sprite it already had.
  if (icon) itemImage->sprite = icon;
}

void DonationPanelContentItem::SetRefreshState(Model::CurrencyType type, bool state) {
  if (Ref counter = CurrencyPanels::Currency(type)) counter->SetLocalRefresh(state);
}

void DonationPanelContentItem::PresentReward(Model::CurrencyType type, int amount) {
  WindowManager::CreateWindowImmediate(WindowHandler::UIDonationPanelReward,
                                       [=](View::Shop::Donation::New::UIDonationPanelReward& window) {
                                         // The release of the counter travels with the window, so
                                         // callers don't undo SetRefreshState after a success. The
                                         // callback holds only the type and doesn't depend on the
                                         // cell.
                                         window.Setup(type, amount, [type] { SetRefreshState(type, false); });
                                       });
}

void DonationPanelContentItem::FollowStore() {
  EventManager::iapPurchaseFailed.Add(this, &Self::OnPurchaseFailed);
  IAPStoreManager::onPurchaseProcessStart.Add(this, &Self::OnPurchaseStarted);
  IAPStoreManager::onPurchaseProcessEnd.Add(this, &Self::RestoreButton);
}

void DonationPanelContentItem::LeaveStore() {
  EventManager::iapPurchaseFailed.Remove(this, &Self::OnPurchaseFailed);
  IAPStoreManager::onPurchaseProcessStart.Remove(this, &Self::OnPurchaseStarted);
  IAPStoreManager::onPurchaseProcessEnd.Remove(this, &Self::RestoreButton);
}

void DonationPanelContentItem::OnPurchaseStarted() { itemButton->SetInteractable(false); }

// Asks IsPurchasable instead of simply enabling, so that an owned item keeps its button off when
// some other purchase ends or fails.
void DonationPanelContentItem::RestoreButton() { itemButton->SetInteractable(IsPurchasable()); }
