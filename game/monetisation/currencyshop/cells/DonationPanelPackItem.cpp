/*
 * Sells a supporter pack and follows its availability, which the purchase manager is asked for
 * anew each time. ShowItem keeps the answer in isPurchased, and OnPackStateChanged compares
 * against it to notice the moment the pack is bought. During a castle fight a click asks for
 * confirmation first, and the purchase reloads the active scene.
 */
#include "game/monetisation/currencyshop/cells/DonationPanelPackItem.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/monetisation/offerwindows/SupporterPackData.h"
#include "game/monetisation/offerwindows/UIPackWindow.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/WindowManager.h"

void DonationPanelPackItem::OnPrepare() {
  DonationPanelContentItem::OnPrepare();
  // Stays off until ShowItem turns it on; HideItem turns it off again.
  chestObject->SetActive(false);
  data = GamePurchaseManager::Instance().GetPack(purchaseType);
  // Without data there is neither badge nor price, and CanShow refuses the cell.
  if (!data) return;
  EnableDiscount("-" + data->percentText);
  currencyControl->SetPrice(data->purchaseType, data->initialDiscount);
}

void DonationPanelPackItem::OnEnabled() {
  FollowStore();
  EventManager::starterPackStateChanged.Add(this, &Self::OnPackStateChanged);
}

void DonationPanelPackItem::OnDisabled() {
  LeaveStore();
  EventManager::starterPackStateChanged.Remove(this, &Self::OnPackStateChanged);
}

bool DonationPanelPackItem::CanShow() {
  Prepare();
  // Looks at the level just before the constant: if that were 10, the statistics of 9 would be
  // read, and a value of 1 or more would end the offer.
  bool isStillOfUse =
      Logic::Global::DataManager::instance->GetLevelStatistics(GameConsts::levelToCheckStarterPack - 1) < 1;
  return isStillOfUse && AssetBundleManager::Instance().IsPlayerBundleLoaded() && data && IsAvailable();
}

void DonationPanelPackItem::ShowItem() {
  DonationPanelContentItem::ShowItem();
  chestObject->SetActive(true);
  // Has to be set before RestoreButton, which reads it through IsPurchasable.
  isPurchased = !IsAvailable();
  object.SetActive(!isPurchased);
  buttonToggle->SetObjectState(!isPurchased);
  RestoreButton();
}

void DonationPanelPackItem::OnItemButtonClicked() {
  // Holds the type and not the cell, so the dialog can call it without depending on the cell.
  auto buy = [type = purchaseType] { GamePurchaseManager::Instance().BuyPack(type); };
  if (!IsInCastleFight()) return buy();
  UIBase::ShowDialogWindow(LocalizationManager::GetTextByKey("ConfirmPurchaseName"),
                           LocalizationManager::GetTextByKey("ConfirmPurchaseDescription"), buy, {});
}

void DonationPanelPackItem::OnInfoButtonClicked() {
  WindowManager::CreateWindowImmediate(
      WindowHandler::StarterPack,
      [type = purchaseType](UICanvas::Window::UIPackWindow& window) { window.Initialize(type, false); });
}

void DonationPanelPackItem::OnPackStateChanged() {
  // Passes only on the step from available to unavailable, so further events for a pack already
  // bought don't load the scene again.
  if (!isPurchased && !IsAvailable()) {
    isPurchased = true;
    buttonToggle->SetObjectState(false);
    if (IsInCastleFight()) LoadingScreen::instance->LoadScene(Scenes::Active().Name(), true);
  }
  itemButton->SetInteractable(IsAvailable());
}

bool DonationPanelPackItem::IsAvailable() const {
  return GamePurchaseManager::Instance().GetPackIsAvailable(purchaseType);
}

bool DonationPanelPackItem::IsInCastleFight() {
  return IsActiveScene(SceneIndex::LevelScene) || IsActiveScene(SceneIndex::SingleScene) ||
         IsActiveScene(SceneIndex::MultiplayerScene) || IsActiveScene(SceneIndex::ChristmasLevelScene);
}
