/*
 * Keeps the state of the shop scene: the kind listed now, the kind coming next, the loaded goods
 * and the positions selected among them. A change of list sets NextType ahead of currentType, and
 * while changeTypeInProgress is set the trade buttons, the tabs and the back button ignore taps.
 * Trade handlers find the good through CurrentSelectedIndex, run one of the four event steps and
 * then ask dataLoader for fresh data to show. The pending redirect is static because it has to
 * outlive the component of a single scene.
 */
#pragma once
#include "game/shop/RedirectToShop.h"
#include "game/shop/ShopMenuItemSettings.h"
#include "game/shop/items/AdditionalShopData.h"
#include "game/shop/items/ShopData.h"
#include "game/shop/loaders/ShopDataLoaderFactory.h"
#include "game/ui/framework/currency/ACurrencyPanel.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"

// Forward declarations are enough, since this header names these types only through Ref and
// references. Source files that call into them include the full headers.
class Canvas;
class DonationPanel;
class Hashtable;
class IEquippedClothes;
class InventoryPanelControl;
class ScrollViewControl;
class ShopButtonControl;
class ShopInfoControl;
class ShopPopupPanel;
class ShopPreviewControl;
class ShopTabControl;
class ShopZoomHandle;

// Runs the shop's scene: which kind of goods is listed, which good is selected, and what is done to it. The panels
// only show; every purchase comes through here. Indexes are positions in the loader's answer.
class ShopManager : public Component {
 public:
  using Kind = ShopPanelDataType;

  // Set in OnCreated; OnDestroyed empties it only if it still points to the same shop.
  static inline Ref<ShopManager> instance;
  static inline std::optional<RedirectToShop> redirectToShop;  // waits, across scenes, until its list is shown

  Ref<DonationPanel> donationPanel;
  Ref<InventoryPanelControl> inventoryControl;
  Ref<ShopPopupPanel> itemSelectPanel, mainMenuPanel, coinsProposePanel;
  Ref<ShopZoomHandle> zoomHandle;
  Ref<ShopTabControl> tabControl;
  Ref<ScrollViewControl> scrollControl;
  Ref<ShopPreviewControl> previewControl;
  Ref<ShopInfoControl> infoControl, noMoneyPopup;
  // Switched off together while the currency shop is shown, and on again by its callback.
  std::vector<Ref<Canvas>> shopCanvas;
  // Buttons() lists these six by hand. A new button has to be added there too, or it is neither
  // initialised, nor checked, nor told of drags.
  Ref<ShopButtonControl> buyButton, upgradeButton, equipButton, IAPBuyButton, lockedInfoButton, testDriveButton;
  std::vector<ShopMenuHierarcyItem> menuItems;  // the towers are entry 2, the tank's platforms entry 7
  std::vector<ShopMenuItemSettings> itemSettings;
  FIELDS(ShopManager, Component, donationPanel, inventoryControl, itemSelectPanel, mainMenuPanel, coinsProposePanel,
         zoomHandle, tabControl, scrollControl, previewControl, infoControl, noMoneyPopup, shopCanvas, buyButton,
         upgradeButton, equipButton, IAPBuyButton, lockedInfoButton, testDriveButton, menuItems, itemSettings)

  // Where the player is
  Event<Kind> ShopPanelChanged;
  Kind NextType = Kind::None;  // shown, or on its way
  // Which part of the body the clothes lists and previews are for. A clothes tab sets it, and
  // entering from the menu resets it to FullSet.
  CharacterBodyRegion CharaterRegionToLoad = CharacterBodyRegion::Head;
  // Position of the weapon, tower or platform that the listed goods belong to. It goes into the
  // purchase report as well.
  int CurrentParentIndex = 0;
  int CurrentSelectedIndex = 0;  // 999: none
  // SelectItemInScroll moves the old selection here: selecting 5 while 3 is selected leaves 3 here
  // and 5 in CurrentSelectedIndex. OnSelectionChange does not touch it.
  int LastSelectedIndex = 0;
  int TowerSlotIndex = 0;  // of a platform too
  bool changeTypeInProgress = false;

  // What these positions stand for
  ShopDataPtr Selected() const { return GetShopData(CurrentSelectedIndex); }
  int ParentOf(Kind kind) const;  // the weapon, tower or platform that the list's goods are for, or NoItem
  bool IsParentBought(Kind kind) const;

  Kind CurrentType() const { return currentType; }
  // Compares with NextType, so during a change it already answers for the coming list.
  bool CheckShopType(Kind kind) const { return kind == NextType; }
  ShopDataPtr GetShopData(int index) const;
  const ShopMenuItemSettings* GetItemData(Kind kind) const;
  // The reference stays good as long as the shop does, but its content is replaced after equipping
  // and after real-money purchases.
  const AdditionalShopData& LoadedAdditionalData() const { return loadedAdditionalData; }
  Ref<ShopModeSwitcher> ModeSwitcher();
  bool IsDonatePanelOpen() const;
  IEquippedClothes& TankClothes() const;

  // Menu and tabs
  void OnMenuButtonClickedShop(int index);
  void OnMenuButtonClickedDecoration();
  // The index has no effect, since OnDonationCoinsClick ignores its argument and opens the jewel
  // page.
  void OnMenuButtonClickedDonation(int index) { OnDonationCoinsClick(index); }
  void OnDonationCoinsClick(int donationState);
  void GoToInnerMenu(int index);
  void OnInnerMenuChanged(Kind kind, int additionalIndex);
  void BackButtonClicked();
  void ChangeDataType(Kind next);
  int GetSelectedIndex() const;
  void OnDataLoaded(const ShopDataList& list, const AdditionalShopData& additional);
  void ProcessLoadedData();
  void SetCanvasState(bool on);
  void CloseDonationCompletely();

  // The list
  void SelectItemInScroll(int index) { LastSelectedIndex = std::exchange(CurrentSelectedIndex, index); }
  void OnSelectionChange(int index);
  void OnSelectionNotChanged();
  void OnDragStarted();
  void InitializeAllButtons();
  void CheckAllButtons(int index);
  void DragToAllButtons();
  void PreviewItem(Kind kind);
  void CancelPreview(Kind nextType);

  // Trade. The four steps act on the selected good, and say whether anything came of it.
  void OnBuyButtonClick();
  void OnUpgradeButtonClick();
  // autoEquip is true when a purchase calls this by itself; failing to equip is then passed over
  // in silence.
  void OnEquipButtonClick(bool autoEquip);
  void OnUnequipButtonClick(int slotIndex);
  void OnIAPBuyButtonClick();
  void NoMoneyButClicked();
  void OneClick();
  void DoubleClick();
  bool BuyEvent();
  bool UpgradeEvent();
  bool EquipEvent(int& slotIndex);  // tells the slot to flash, if there is one
  void UnequipEvent(int slotIndex);
  void LogPurchaseBuy(const std::string& itemName, int count) const;
  void OnIAPBought(PurchaseType purchaseType);
  void OnBonusIAPTowerBought();
  void OnProductBought(std::string productId);
  void OnArtifactPurchased(const Hashtable& payload);

  // Redirects
  static void RegisterRedirect(std::optional<RedirectToShop> redirect);
  void RedirectedEnter();

  // The offer of gold for an advert
  bool ProposeClicked() const { return proposeClicked; }
  void TakeCoinsReward();
  void CloseCoinsPropose();
  void RewardCallback(bool result);
  // Must be followed by OnAdClosed, which alone of the two clears the flag.
  void OnAdStarted() { proposeTimerPause = true; }
  void OnAdClosed() { proposeTimerPause = false; }

  OPERATIONS(Component, OnMenuButtonClickedShop, OnMenuButtonClickedDecoration, OnMenuButtonClickedDonation,
             BackButtonClicked, OnBuyButtonClick, OnUpgradeButtonClick, OnEquipButtonClick, OnUnequipButtonClick,
             OnIAPBuyButtonClick, TakeCoinsReward, CloseCoinsPropose)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  // Positions in menuItems, counted from 0. They must move along when the menu's entries are
  // reordered, because OnSelectionChange sets up tabs by them.
  static constexpr int towersEntry = 2, platformsEntry = 7;
  // How long a tap without enough gold waits for a second one before OneClick runs.
  static constexpr float doubleClickDelay = 0.4f;

  void ListenToCurrencyPanels();
  void OnCurrencyClicked(ACurrencyPanel::ClickedEventArgs& click);
  void OpenDonationPanel(const std::string& page);
  void OpenDonationPreview(PurchaseType product);
  void LeaveShop();

  void SetCurrentType(Kind kind);
  void SlidePanels(bool toMenu);
  void ChooseSelection();
  void ApplyInventoryState();
  int ZoomVariant() const;
  bool LoadList();
  void DisposeList();
  void EndChange();
  void SetupTabs(int entry, int chosenPosition, bool towerSelection);
  int SelectedInTowerSlot() const;
  void ShowChildrenOfSelection();
  void ShowSelectedInfo();
  std::vector<Ref<ShopButtonControl>> Buttons() const;

  bool CanPay(int cost);
  // CanPay only asks; this takes the gold. The handlers call it after BuyEvent or UpgradeEvent has
  // succeeded, so a refused trade costs nothing.
  void Charge(int cost);
  void Report(int cost, int upgrade) const;
  void Reload(int index);
  void ReloadAll();
  void RefreshAfterEquipping();
  void RefreshList();
  void OfferSubscription(Ref<Asset> reward);
  bool BuyForCastle(int item);
  bool BuyForTank(int item);
  bool HasSelectedGrown() const;
  bool UpgradeForCastle(const ShopData& good);
  bool UpgradeForTank(int item);
  bool EquipForCastle(const ShopData& good, int& slotIndex);
  bool EquipForTank(const ShopData& good, int& slotIndex);
  bool EquipClothes(const ShopData& good);
  bool EquipProjectile(const ShopData& good, int& slotIndex);
  bool EquipEventItem(int item);
  bool IsEventArmourSelected() const;
  bool IsAutoEquipped(const ShopData& good) const;

  void EnterCurrencyShop(const RedirectToShop& redirect);
  void EnterList(const RedirectToShop& redirect, int entry, int tab);
  std::optional<int> TabOf(const RedirectToShop& redirect, int tabOfKind) const;

  void StartCoinsPropose();
  Routine ProposeCoins();

  // The list that is open, or None for the menu. It lags behind NextType during a change.
  Kind currentType = Kind::None;
  ShopDataLoaderFactory dataLoaderFactory;
  // Asked by position for a fresh entry, so it must be the loader that produced loadedData.
  std::shared_ptr<ShopDataLoader> dataLoader;
  // Entries can be null, so searches test them before reading.
  ShopDataList loadedData;
  AdditionalShopData loadedAdditionalData;
  Ref<ShopModeSwitcher> modeSwitcher;
  // Held by GoToInnerMenu for its whole run, apart from changeTypeInProgress, which other handlers
  // test as well.
  bool changeLock = false;
  // Set in OnStart once the panels are initialised, just before a pending redirect is entered.
  bool isStarted = false;
  bool isRedirectEntered = false;  // the list on its way is that of the pending redirect

  // Rests at 0 and is 1 while a first tap waits for a second.
  int noMoneyClickCount = 0;
  // Kept so that a second tap can cancel the waiting single tap.
  Tween pendingOneClick;
  // Buying and upgrading rest separately, though a purchase can start both rests.
  TapRest sales, upgrades;
  bool autoEquipBonusIAP = false;
  PurchaseType autoEquipPurchaseType{};

  RoutineHandle coinsPropose;
  bool proposeEnded = false, proposeClicked = false, proposeTimerPause = false;
};
