/*
 * Runs the shop scene from creation to exit and steers the player through its menu, tabs and
 * lists. GoToInnerMenu and OnInnerMenuChanged store what the coming list is for, call
 * ChangeDataType and then preview the new kind. OnSelectionChange passes a selected index on to
 * the buttons, preview, tabs, slots and info panel. During a change currentType still names the
 * old list while NextType names the coming one, and several decisions compare the two. The
 * currency shop covers the scene, so the shop's canvases are switched off until its callback
 * switches them on again.
 */
#include "game/shop/ShopManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/modes/endless/windows/UITicketIndicator.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/currencyshop/DonationPanel.h"
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopPopupPanel.h"
#include "game/shop/info/ShopInfoControl.h"
#include "game/shop/inventory/InventoryPanelControl.h"
#include "game/shop/list/ScrollViewControl.h"
#include "game/shop/list/ShopButtonControl.h"
#include "game/shop/previews/ShopPreviewControl.h"
#include "game/shop/previews/ShopZoomHandle.h"
#include "game/shop/tabs/ShopTabControl.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/content/Content.h"
#include "runtime/input/Input.h"

// The instance is set before the early return, so the shop can be found even where no donation
// window exists. The window is marked to survive closing because the same panel is shown again
// later.
void ShopManager::OnCreated() {
  instance = this;
  auto window = donationPanel ? donationPanel->object.GetAbove<UICanvas::Window::UIDonationPanel>() : nullptr;
  if (!window) return;
  window->SetDoNotDestroyOnClose(true);
  window->SetAllowManualActivation(true);
  WindowManager::RegisterExistingWindow(WindowHandler::DonatePanel, window, false);
}

// Each listener added here is removed in OnDisabled with the same arguments, so a new one belongs
// in both.
void ShopManager::OnEnabled() {
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Add(this, &ShopManager::OnIAPBought);
  Logic::IAP::BonusLevelIAPLogic::onBonusTowerReceived.Add(this, &ShopManager::OnBonusIAPTowerBought);
  EventManager::iapPurchaseCompleted.Add(this, &ShopManager::OnProductBought);
  EventManager::AddListener(GameEventType::ON_ARTIFACT_RECEIVED, this, &ShopManager::OnArtifactPurchased);
}

void ShopManager::OnDisabled() {
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Remove(this, &ShopManager::OnIAPBought);
  Logic::IAP::BonusLevelIAPLogic::onBonusTowerReceived.Remove(this, &ShopManager::OnBonusIAPTowerBought);
  EventManager::iapPurchaseCompleted.Remove(this, &ShopManager::OnProductBought);
  EventManager::RemoveListener(GameEventType::ON_ARTIFACT_RECEIVED, this, &ShopManager::OnArtifactPurchased);
}

void ShopManager::OnStart() {
  donationPanel->InitializePanel();
  GameMessages::ShopEntered();
  SetCurrentType(NextType = Kind::None);
  CharaterRegionToLoad = CharacterBodyRegion::Head;
  ListenToCurrencyPanels();
  InitializeAllButtons();
  donationPanel->DisableAtStart();
  inventoryControl->InitializeControl(this, Shop::InventoryStates::TankMode_ProjectilesAndSkills);
  scrollControl->Initialize(this);
  previewControl->Initialize();
  infoControl->Initialize(this);
  noMoneyPopup->Initialize(this);
  zoomHandle->SetZoomMaskState(true);
  zoomHandle->SetNextZoomPosition(Kind::None, -1);
  isStarted = true;
  // A waiting redirect may open a list at once, so this comes after the panels and buttons are
  // initialised.
  RedirectedEnter();
  StartCoinsPropose();
}

void ShopManager::OnFrame() {
  // While a window is open or queued the key belongs to that window and must not also close the
  // list behind it.
  if (Input::BackDown() && !WindowManager::Utility::IsAnyWindowOpenedOrQueued()) BackButtonClicked();
}

void ShopManager::OnDestroyed() {
  // Another shop may have taken the instance in its own OnCreated by now, and that one must stay.
  if (instance.Id() == Id()) instance = nullptr;
  ShopPanelChanged.Clear();
  DisposeList();
}

ShopDataPtr ShopManager::GetShopData(int index) const {
  // An index outside the list, such as the 999 that means no selection, gives null, so callers
  // test the pointer.
  return IsIndexOf(loadedData, index) ? loadedData[index] : nullptr;
}

// Returns the first entry of that kind, or null. The pointer leads into itemSettings and holds
// only while that vector is unchanged.
const ShopMenuItemSettings* ShopManager::GetItemData(Kind kind) const {
  auto found = std::ranges::find(itemSettings, kind, &ShopMenuItemSettings::dataType);
  return found == itemSettings.end() ? nullptr : &*found;
}

Ref<ShopModeSwitcher> ShopManager::ModeSwitcher() {
  if (!modeSwitcher) modeSwitcher = Get<ShopModeSwitcher>();
  return modeSwitcher;
}

IEquippedClothes& ShopManager::TankClothes() const { return ShopGoods::Garage().WeaponStickman().EquippedClothes(); }

// The currency shop

void ShopManager::ListenToCurrencyPanels() {
  CurrencyPanels::PushContext(this);
  CurrencyPanels::AddClickedListener(this, &ShopManager::OnCurrencyClicked,
                                     {CurrencyPanels::Gold(), CurrencyPanels::Jewel(), CurrencyPanels::Tickets()});
}

void ShopManager::OnCurrencyClicked(ACurrencyPanel::ClickedEventArgs& click) {
  // The panels serve other contexts too; a click that belongs to one of them is neither prevented
  // nor answered here.
  if (click.Context().Id() != Id()) return;
  click.Prevent();
  if (click.Sender().Id() == CurrencyPanels::Gold().Id()) return OpenDonationPanel("Gold");
  if (click.Sender().Id() == CurrencyPanels::Jewel().Id()) return OpenDonationPanel("Jewel");
  SoundsManager::PlaySound("Click");
  // The listener is registered for three panels, so what is neither gold nor jewel is tickets.
  OpenDonationPanel("TicketEnergy");
}

void ShopManager::OnDonationCoinsClick(int) {
  SoundsManager::PlaySound("Click");
  OpenDonationPanel("Jewel");
}

void ShopManager::OpenDonationPanel(const std::string& page) {
  SetCanvasState(false);
  donationPanel->ShowDonationPanel(page, {}, [this] { SetCanvasState(true); });
}

void ShopManager::OpenDonationPreview(PurchaseType product) {
  SetCanvasState(false);
  donationPanel->ShowDonationPanelItemPreview(product, [this] { SetCanvasState(true); });
}

void ShopManager::SetCanvasState(bool on) {
  for (Ref<Canvas> canvas : shopCanvas) canvas->SetEnabled(on);
}

bool ShopManager::IsDonatePanelOpen() const { return donationPanel && donationPanel->IsPanelEnabled(); }

void ShopManager::CloseDonationCompletely() {
  if (IsDonatePanelOpen()) donationPanel->CloseDonationPanel();
}

// Menu and tabs

void ShopManager::OnMenuButtonClickedShop(int index) {
  // GoToInnerMenu tests this too; testing it here keeps an ignored tap from making a sound.
  if (changeTypeInProgress) return;
  SoundsManager::PlaySound("Click");
  GoToInnerMenu(index);
}

void ShopManager::OnMenuButtonClickedDecoration() {
  SoundsManager::PlaySound("Click");
  WindowManager::CreateWindowImmediate(WindowHandler::CustomizationWindow.AsBase());
}

// Opens a menu entry at its first kind. The index must lie within menuItems and the entry must
// have a kind, for at() throws otherwise; -1 becomes a huge unsigned index and throws as well.
void ShopManager::GoToInnerMenu(int index) {
  if (changeLock || changeTypeInProgress) return;
  Kind first = menuItems.at(index).innerTypes.at(0);
  // Another list may be open: the menu takes touches while it slides away. What that one was for counts no more.
  if (currentType != Kind::None && currentType != first) {
    SetCurrentType(Kind::None);
    previewControl->PreviewDefault();
  }
  // While this is set, a nested call of GoToInnerMenu returns at once.
  changeLock = true;
  // Entering from the menu starts with the full set, not with the body region that the last
  // clothes tab left behind.
  CharaterRegionToLoad = CharacterBodyRegion::FullSet;
  ChangeDataType(first);
  SetupTabs(index, 0, false);
  tabControl->ActivateTab(0, true, -1);
  PreviewItem(first);
  changeLock = false;
}

void ShopManager::SetupTabs(int entry, int chosenPosition, bool towerSelection) {
  std::vector<ShopMenuItemSettings> settings;
  // A kind without settings still gets an empty entry, so that tab positions keep matching
  // innerTypes.
  for (Kind kind : menuItems.at(entry).innerTypes)
    settings.push_back(GetItemData(kind) ? *GetItemData(kind) : ShopMenuItemSettings{});
  // The tower list is sorted, so its position is turned into an item number first. If the sorter
  // shows item 7 at position 3, choosing 3 passes on 7. Other entries pass the position as it is.
  int chosen = entry == towersEntry ? ShopGoods::ItemAt(Kind::Towers, chosenPosition) : chosenPosition;
  tabControl->SetupTabs(this, settings, chosen, towerSelection, true);
}

// additionalIndex means a slot for tower mounts and tank equipment, and a body region for clothes;
// -1 leaves both as they were. Armour with 2, for example, sets the region whose value is 2 and
// does not touch TowerSlotIndex. The value is stored before ChangeDataType, so it is in place when
// the change begins.
void ShopManager::OnInnerMenuChanged(Kind kind, int additionalIndex) {
  if (changeTypeInProgress) return;
  CancelPreview(kind);
  if (additionalIndex != -1) {
    if (ShopGoods::IsTowerMount(kind) || kind == Kind::TankMode_Equipment) TowerSlotIndex = additionalIndex;
    if (ShopGoods::IsClothes(kind)) CharaterRegionToLoad = static_cast<CharacterBodyRegion>(additionalIndex);
    if (kind == Kind::Armour) previewControl->PreviewAllClothes(false, CharaterRegionToLoad);
    if (kind == Kind::TankMode_Armour) TankClothes().ShopActions().Preview(CharaterRegionToLoad);
  }
  ChangeDataType(kind);
  PreviewItem(kind);
}

// Goes back one level: from a list to the menu, and from the menu out of the shop. With the
// donation panel open, a press only makes the click sound here.
void ShopManager::BackButtonClicked() {
  if (changeTypeInProgress || infoControl->IsShowed || noMoneyPopup->IsShowed) return;
  SoundsManager::PlaySound("Click");
  if (IsDonatePanelOpen()) return;
  if (currentType == Kind::None) return LeaveShop();
  ChangeDataType(Kind::None);
  previewControl->PreviewDefault();
}

void ShopManager::LeaveShop() {
  IAPStoreManager::instance->paywallIAP->CheckItemsToBlock();
  LoadingScreen::instance->ReturnToLastScene(false);
  GameMessages::ShopExit();
  Content::ReleaseUnused();
  GoldOffersModule::CheckPurchaseStates();
}

// The selection

void ShopManager::OnSelectionChange(int index) {
  // Stored first, because Selected() and ShowSelectedInfo below read it.
  CurrentSelectedIndex = index;
  CheckAllButtons(index);
  // Moving from Weapons to a kind whose parent is Weapons keeps the weapon on show. Moving to a
  // kind with another parent, or none, brings back the default preview.
  bool leavesParent =
      (currentType == Kind::Weapons || currentType == Kind::Towers) && ShopGoods::ParentKind(NextType) != currentType;
  if (currentType == NextType)
    PreviewItem(currentType);
  else if (leavesParent || NextType == Kind::None)
    previewControl->PreviewDefault();

  // Slots belong to a tower, so each newly selected tower gets its tabs set up again.
  if (NextType == Kind::Towers) SetupTabs(towersEntry, index, true);
  if (NextType == Kind::TankMode_Tank) {
    SetupTabs(platformsEntry, index, true);
    // Needed here because ShowChildrenOfSelection passes over platforms.
    inventoryControl->OnStateChange();
  }
  ShowChildrenOfSelection();
  ShowSelectedInfo();
}

// Brings back the tabs that OnDragStarted hid. The index is the same, so there is no new preview
// and no new set of tabs.
void ShopManager::OnSelectionNotChanged() {
  ShowChildrenOfSelection();
  ShowSelectedInfo();
  CheckAllButtons(CurrentSelectedIndex);
}

// The slots and tabs that depend on the selected weapon or tower.
void ShopManager::ShowChildrenOfSelection() {
  if (NextType != Kind::Weapons && NextType != Kind::Towers && NextType != Kind::TankMode_Weapons) return;
  inventoryControl->OnStateChange();
  if (NextType == Kind::Towers) return tabControl->ShowSlotTabs();
  tabControl->ShowspecificType(NextType == Kind::Weapons ? Kind::Projectiles : Kind::TankMode_Projectiles);
}

void ShopManager::ShowSelectedInfo() {
  // With nothing selected the panel keeps its last content.
  if (Selected()) infoControl->SetPanelData(Selected());
}

// The kinds tested here must match those in ShowChildrenOfSelection, which shows again what is
// hidden now; a kind added to one alone would lose its tab or never hide it.
void ShopManager::OnDragStarted() {
  if (NextType == Kind::Weapons || NextType == Kind::TankMode_Weapons) {
    inventoryControl->OnDragStarted();
    tabControl->HideSpecificTab(NextType == Kind::Weapons ? Kind::Projectiles : Kind::TankMode_Projectiles);
  } else if (NextType == Kind::Towers) {
    tabControl->HideSlotTabs();
    inventoryControl->OnDragStarted();
  }
  DragToAllButtons();
  infoControl->OnDragStarted();
}

// The test drive is the last, for it looks at the others.
std::vector<Ref<ShopButtonControl>> ShopManager::Buttons() const {
  return {buyButton, upgradeButton, equipButton, IAPBuyButton, lockedInfoButton, testDriveButton};
}

void ShopManager::InitializeAllButtons() {
  for (Ref<ShopButtonControl> button : Buttons()) button->Initialize(this);
}

void ShopManager::CheckAllButtons(int index) {
  for (Ref<ShopButtonControl> button : Buttons()) button->CheckButton(index);
}

void ShopManager::DragToAllButtons() {
  for (Ref<ShopButtonControl> button : Buttons()) button->OnDragStarted();
}
