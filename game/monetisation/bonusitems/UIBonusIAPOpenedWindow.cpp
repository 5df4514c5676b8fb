/*
 * Collects the items that bonusIAP has waiting to be shown, lays them out in the scroll view, and
 * turns a tap on one into a redirect to the shop. OnStart connects the taps, loads the items and
 * then shows the window. Map input is blocked from creation until a cell is tapped or the window
 * is destroyed.
 */
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/bonusitems/BonusIAPScrollView.h"
#include "game/monetisation/offers/BonusIAPItem.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {
// Shows the prizes that bonus levels have newly won. A tap on one leads to it in the shop.
class UIBonusIAPOpenedWindow : public AWindowBase {
 public:
  float backgroundFadeValue = 0.6f;
  Ref<View::BonusIAPScrollView> scrollView;
  FIELDS(UIBonusIAPOpenedWindow, AWindowBase, backgroundFadeValue, scrollView)

  void OnCreated() override;
  void OnStart() override;
  void OnDestroyed() override;

 protected:
  void InternalBack() override { OnButtonClickCloseWindow(); }

 private:
  void Load();
  void OnCellClicked(PurchaseType type);
};

using Logic::IAP::BonusIAPHelper;
using Logic::IAP::BonusIAPItem;
using Logic::IAP::BonusLevelIAPLogic;

void UIBonusIAPOpenedWindow::OnCreated() {
  AWindowBase::OnCreated();
  InputManager::Instance().isMapBlockInput = true;
}

void UIBonusIAPOpenedWindow::OnStart() {
  // Set before Load, so that the cells have a handler from the moment they are filled.
  scrollView->OnCellClicked = [this](PurchaseType type) { OnCellClicked(type); };
  Load();
  ShowWindow(backgroundFadeValue, 0.5f, 0.1f);
}

void UIBonusIAPOpenedWindow::OnDestroyed() {
  // The input manager may be gone before this window, so it is checked first.
  if (InputManager::instance) InputManager::instance->isMapBlockInput = false;
  AWindowBase::OnDestroyed();
}

void UIBonusIAPOpenedWindow::Load() {
  BonusLevelIAPLogic& prizes = *IAPStoreManager::instance->bonusIAP;
  View::BonusIAPScrollView::Items cells;
  for (Ref<BonusIAPItem> item : prizes.GetItemsToShow()) {
    cells.push_back(std::make_shared<View::BonusIAPScrollData>(
        BonusIAPHelper::GetItemSprite(*item), item->GetPurchaseType(), BonusIAPHelper::GetItemNameKey(*item)));
    // An item counts as shown once it is put in a cell, so closing the window without a tap does
    // not leave it waiting.
    prizes.ItemShowed(item->GetPurchaseType());
  }
  // With no items the list is left unfilled and no open event is sent.
  if (cells.empty()) return;
  // A single item has nowhere to scroll to. The size has to be read here, before the cells are
  // moved away.
  scrollView->SetScrollState(cells.size() > 1);
  scrollView->UpdateData(std::move(cells));
  GameMessages::BonusIAP_OpenedWindow_Open();
}

void UIBonusIAPOpenedWindow::OnCellClicked(PurchaseType type) {
  BonusLevelIAPLogic::CreateShopRedirect(IAPStoreManager::instance->bonusIAP->GetIAPItem(type), true).Register(false);
  InputManager::Instance().isMapBlockInput = false;
  // Read before the shop call, so that the check below does not depend on what that call changes.
  LevelType levelType = InitController::instance->levelType;
  OnButtonClickShop();
  // Only a player who came from a bonus or secret level has bonus levels to leave.
  if (levelType == LevelType::Bonus || levelType == LevelType::Secret) LoadingScreen::instance->OnLeaveBonusLevels();
  GameMessages::BonusIAP_OpenedWindow_Redirect(ToText(type));
}
}  // namespace UICanvas::Window
