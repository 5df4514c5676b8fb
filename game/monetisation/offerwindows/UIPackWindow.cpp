/*
 * Shows the contents and price of one supporter pack and passes the purchase on to
 * GamePurchaseManager. Initialize has to run before the buy button is used, as it chooses the pack
 * and fills texts, prices and cells. While enabled, the window listens for state changes and
 * closes once its own pack is no longer available.
 */
#include "game/monetisation/offerwindows/UIPackWindow.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/offerwindows/SupporterPackData.h"
#include "game/monetisation/offerwindows/UIPackItem.h"
#include "game/monetisation/store/DynamicPurchaseValue.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

void UIPackWindow::Initialize(PurchaseType type, bool forced) {
  forcedShow = forced;
  // The type must be one that yields a pack, since the result is dereferenced at once.
  currentPack = GamePurchaseManager::Instance().GetPack(type);
  const Model::SupporterPackData& pack = *currentPack;
  GameMessages::SupporterPackOpened(pack.pacnName);
  supporterPackName->text = LocalizationManager::GetTextByKey(pack.pacnLongName);
  discountPercentText->text = pack.percentText + " Off";
  oldCost->SetDataFromCode(type, pack.purchaseDiscount, pack.initialNonDiscount);
  newCost->SetDataFromCode(type, pack.purchaseDiscount, pack.initialDiscount);
  // A pack without a view of its own keeps the window's present look, and its cells keep their
  // backs.
  auto view = std::ranges::find(views, type, &PackWindowView::PurchaseType);
  if (view != views.end()) Dress(*view);
  FillCells(view != views.end() ? view->PackItemBack : nullptr);
}

void UIPackWindow::Dress(const PackWindowView& view) {
  title->sprite = view.PackTittleBack;
  background->sprite = view.PackWindowBack;
  if (view.PackPreview) Copy(view.PackPreview, previewPosition);
}

void UIPackWindow::FillCells(Ref<Sprite> cellBack) {
  // With five cells and three rewards, cells 0 to 2 are filled and 3 and 4 hidden. Rewards beyond
  // the last cell aren't shown.
  for (int i = 0; i < std::ssize(listOfProposals); i++) {
    UIPackItem& cell = *listOfProposals[i];
    cell.object.SetActive(i < currentPack->Length());
    if (i >= currentPack->Length()) continue;
    cell.SetItemData((*currentPack)[i]);
    cell.SetItemBack(cellBack);
  }
}

void UIPackWindow::OnEnabled() { EventManager::starterPackStateChanged.Add(this, &UIPackWindow::OnItemStateChanged); }

void UIPackWindow::OnDisabled() {
  EventManager::starterPackStateChanged.Remove(this, &UIPackWindow::OnItemStateChanged);
}

void UIPackWindow::OnItemStateChanged() {
  // The event doesn't say which pack has changed, so the window asks about its own. Before
  // Initialize there is none to ask about.
  if (currentPack && !GamePurchaseManager::Instance().GetPackIsAvailable(currentPack->purchaseType)) CloseWhenOpened();
}

void UIPackWindow::OnButtonClickBuyPack() {
  using enum SceneIndex;
  constexpr SceneIndex fights[] = {LevelScene, SingleScene, MultiplayerScene, ChristmasLevelScene};
  // Holds the pack itself rather than the window, because the dialog calls it after this method
  // has returned.
  auto buy = [pack = currentPack] { GamePurchaseManager::Instance().BuySelectedPack(pack); };
  if (forcedShow || std::ranges::none_of(fights, IsActiveScene)) return buy();
  ShowDialogWindow(LocalizationManager::GetTextByKey("ConfirmPurchaseName"),
                   LocalizationManager::GetTextByKey("ConfirmPurchaseDescription"), buy, {});
}

}  // namespace UICanvas::Window
