/*
 * Shows how far a block's prize chest has come and handles its two taps. SetState has to run
 * first: it links the window, works out the block, and caches the item, whether it is received and
 * whether the bundle is loaded, all of which the tap handlers read. The info tap opens a window
 * that only explains the item. ShopRedirect registers a redirect and then turns to the bonus
 * window.
 */
#include "game/monetisation/bonusitems/BonusLevelChest.h"

#include "game/core/sound/SoundsManager.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/data/tuning/GameConsts.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/bonus/UIBonusLevelsWindow.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/bonusitems/UIBonusIAPInfoWindow.h"
#include "game/monetisation/offers/BonusIAPItem.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace View {

void BonusLevelChest::SetState(Ref<UIBonusLevelsWindow> window) {
  bundleLoaded = AssetBundleManager::Instance().IsPlayerBundleLoaded();
  if (!bundleLoaded) {
    infoButton->SetEnabled(false);
    infoImage->SetEnabled(false);
  }
  bonusWindow = window;
  // Blocks are numbered across all islands. If an island's levels started at 24, then 24 / 3 = 8,
  // and chestIndex 1 would give block 9.
  bonusBlock = GetBonusLevelStartIndex() / BonusBlock::levels + chestIndex;

  int received = 0;
  IAPStoreManager::instance->bonusIAP->GetIAPItem(bonusBlock, cachedItem, received);
  isOpened = received == 1;
  int won = BonusBlock::CountWon(bonusBlock);
  bool isComplete = won == BonusBlock::levels;
  // The slider is all or nothing: two wins leave it at 0 while the caption reads "2/3".
  chestSlider->SetValue(isComplete ? 1 : 0);
  // The chest shows as closed only while levels are still to be won and the item is not yet
  // received.
  chestStates->SetObjectState(!isComplete && !isOpened);
  chestCaption->text = Format("{0}/3", won);
}

int BonusLevelChest::GetBonusLevelStartIndex() const {
  return MainMapController::instance->CurrentIsland()->GetNumberInCompany() * GameConsts::amountBonusLevelsInSeason;
}

void BonusLevelChest::OnInfoButtonClick() {
  if (!bundleLoaded) return;
  if (!cachedItem) return Log::Error(Format("Cannot load {0} item", bonusBlock));
  // The setup below captures the type by value, so it does not depend on this chest.
  PurchaseType type = cachedItem->GetPurchaseType();
  WindowManager::CreateWindowImmediate(WindowHandler::BonusIapInfoWindow,
                                       [type](UICanvas::Window::UIBonusIAPInfoWindow& info) {
                                         info.SetAsInfoWindow();
                                         info.SetData(type);
                                       });
  GameMessages::BonusIAP_BonusWindow_OpenInfo(ToText(type), isOpened);
  SoundsManager::PlaySound("Click");
}

void BonusLevelChest::ShopRedirect() {
  if (!bundleLoaded || !cachedItem) return;
  PurchaseType type = cachedItem->GetPurchaseType();
  if (isOpened)
    Logic::IAP::BonusLevelIAPLogic::CreateShopRedirect(cachedItem, false).Register(false);
  else
    RedirectToShop::Create(type).Register(true);
  // The redirect is registered before this call, so it is already in place when the window acts.
  bonusWindow->ShopRedirect();
  GameMessages::BonusIAP_BonusWindow_Redirect(ToText(type), isOpened);
}

}  // namespace View
