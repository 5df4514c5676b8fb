// How the shop goes from one kind of goods to another.
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "game/shop/ShopPopupPanel.h"
#include "game/shop/inventory/InventoryPanelControl.h"
#include "game/shop/list/ScrollViewControl.h"
#include "game/shop/previews/ShopPreviewControl.h"
#include "game/shop/previews/ShopZoomHandle.h"
#include "game/shop/tabs/ShopTabControl.h"

// Moves the shop from the current kind of goods to the next, or back to the menu when the next is
// Kind::None. ChangeDataType picks the selection, slots and zoom, then asks a loader for the
// goods; OnDataLoaded stores them and ProcessLoadedData fills the scroll a moment later. Until
// then currentType still names the old kind and NextType the new one, and many choices depend on
// comparing the two. changeTypeInProgress bars a second change until EndChange, which also lets a
// waiting redirect in.
void ShopManager::ChangeDataType(Kind next) {
  // A request made during a change is dropped, not queued. Only a redirect survives, because it
  // stays stored until EndChange looks for it.
  if (changeTypeInProgress) return;
  changeTypeInProgress = true;
  autoEquipBonusIAP = false;
  SlidePanels(next == Kind::None);
  NextType = next;
  previewControl->SetPreviewVisibility(next);
  // Needs NextType set and currentType still old. It also settles CurrentParentIndex, which the
  // zoom and the loader read below.
  ChooseSelection();
  ApplyInventoryState();
  zoomHandle->SetNextZoomPosition(next, ZoomVariant());
  // With a loader under way, ProcessLoadedData finishes the change.
  if (LoadList()) return;
  SetCurrentType(next);
  // For the menu, the delayed call in SlidePanels ends the change, so the lock lasts as long as
  // the slide.
  if (next != Kind::None) EndChange();
}

void ShopManager::SetCurrentType(Kind kind) {
  if (std::exchange(currentType, kind) != kind) ShopPanelChanged(kind);
}

void ShopManager::SlidePanels(bool toMenu) {
  (toMenu ? itemSelectPanel : mainMenuPanel)->HidePanel();
  (toMenu ? mainMenuPanel : itemSelectPanel)->ShowPanel();
  if (!toMenu) return;
  CallAfter(mainMenuPanel->effectTime, Clock::Real, this, [this] {
    tabControl->DisableAllTabs();
    EndChange();
  });
}

void ShopManager::ChooseSelection() {
  // A redirect has already set the parent in EnterList, so only its scroll position is applied
  // here.
  if (isRedirectEntered) return SelectItemInScroll(redirectToShop->scrollItemIndex);
  if (currentType == Kind::None) CurrentParentIndex = ShopGoods::EquippedParentPosition(NextType);
  SelectItemInScroll(GetSelectedIndex());
  // Stepping from a list into its child, such as Weapons to Projectiles, makes the item last
  // selected there the parent.
  if (currentType != Kind::None && ShopGoods::ParentKind(NextType) == currentType)
    CurrentParentIndex = LastSelectedIndex;
}

int ShopManager::GetSelectedIndex() const {
  using namespace ShopGoods;
  // Going back up, such as from Projectiles to Weapons, returns to the parent whose child list was
  // open, even if another one is equipped.
  if (NextType != Kind::None && ParentKind(currentType) == NextType) return CurrentParentIndex;
  // Inventories answer with item indexes, while the scroll wants positions. With nothing equipped
  // the list opens at position 0.
  auto at = [this](int item) { return item == NoItem ? 0 : PositionOf(NextType, item); };
  switch (NextType) {
    case Kind::Weapons: return at(Player().GetSelectedCatapult());
    case Kind::Shields: return at(Shields().GetSelectedShield());
    case Kind::Towers: return at(Towers().GetSelectedTower());
    case Kind::TowerSlot:
    case Kind::TowerSpecialSlot: return SelectedInTowerSlot();
    case Kind::Armour: return at(Clothes().GetEquipedClotheSetIndex(CharaterRegionToLoad));
    case Kind::Spotlight: return at(Spotlights().GetSelectedItem());
    case Kind::PassiveLight: return at(PassiveLights().GetSelectedItem());
    case Kind::Pets: return at(Pets().GetSelectedItem());
    case Kind::TankMode_Tank: return at(Garage().SelectedTankUid());
    case Kind::TankMode_Weapons: return at(Garage().SelectedWeaponUid());
    case Kind::TankMode_Shields: return at(Garage().SelectedShieldUid().value_or(NoItem));
    case Kind::TankMode_Armour: return at(TankClothes()[CharaterRegionToLoad].Index());
    default: return 0;
  }
}

// Turns the parent's position in its sorted list into an item index; the two need not be equal.
// Kinds without a parent get NoItem.
int ShopManager::ParentOf(Kind kind) const {
  Kind parent = ShopGoods::ParentKind(kind);
  return parent == Kind::None ? NoItem : EntryOr(ShopSorterModule::ListedIndexes(parent), CurrentParentIndex, NoItem);
}

bool ShopManager::IsParentBought(Kind kind) const { return ShopGoods::IsParentBought(kind, CurrentParentIndex); }

int ShopManager::SelectedInTowerSlot() const {
  // Coming from the tower list, the tower is the one selected there, since CurrentParentIndex
  // isn't updated yet. Between slots it is already the parent.
  int tower = ShopGoods::ItemAt(Kind::Towers, currentType == Kind::Towers ? CurrentSelectedIndex : CurrentParentIndex);
  return NextType == Kind::TowerSlot ? ShopGoods::MountedWeaponPosition(tower, TowerSlotIndex)
                                     : ShopGoods::MountedSpecialWeaponPosition(tower, TowerSlotIndex);
}

// Slots that belong to a parent are laid out anew even in the same state: the parent may be another.
void ShopManager::ApplyInventoryState() {
  using State = Shop::InventoryStates;
  auto show = [this](State state) { inventoryControl->ChangeConrolState(state, false); };
  auto showAnew = [this](State state) { inventoryControl->ChangeConrolState(state, true); };
  switch (NextType) {
    case Kind::Weapons:
    case Kind::Projectiles: return showAnew(State::Projectiles);
    case Kind::Shields: return show(State::Shield);
    case Kind::GroundDefences: return show(State::GroundDefence);
    case Kind::Towers: return show(State::TowerSlots);
    case Kind::TowerSlot:
    case Kind::TowerSpecialSlot: return showAnew(State::TowerSlots);
    case Kind::Skills: return show(State::Skills);
    case Kind::Spotlight: return show(State::Spotlight);
    case Kind::PassiveLight: return show(State::PassiveLight);
    case Kind::Pets: return show(State::Pets);
    case Kind::EventItems: return show(State::EventItems);
    case Kind::TankMode_Tank: return showAnew(State::TankMode_Tank);
    case Kind::TankMode_Weapons:
    case Kind::TankMode_Projectiles: return showAnew(State::TankMode_Projectiles);
    case Kind::TankMode_Skills: return show(State::TankMode_Skills);
    case Kind::TankMode_Shields: return show(State::TankMode_Shield);
    case Kind::TankMode_Equipment: return showAnew(State::TankMode_Equipment);
    case Kind::None: return show(State::TankMode_ProjectilesAndSkills);
    default: return show(State::None);
  }
}

// Of a tower's slots the one on its top has a view of its own.
int ShopManager::ZoomVariant() const {
  if (NextType != Kind::TowerSlot) return -1;
  int tower = ParentOf(NextType);
  int slots = ShopGoods::Towers().GetTowerSlotCount(tower);
  // The result is 1 for the last slot of a tower with at least two slots and no special ones,
  // otherwise 0. With three slots, index 2 gives 1 and index 1 gives 0.
  return slots >= 2 && TowerSlotIndex >= slots - 1 && ShopGoods::Towers().GetTowerSpecialSlotCount(tower) == 0;
}

bool ShopManager::LoadList() {
  if (NextType == Kind::None) {
    DisposeList();
    return false;
  }
  // The loader gets the parent as a position, so ChooseSelection has to have run before.
  dataLoaderFactory.SetParentItemIndex(CurrentParentIndex).SetTowerSlotIndex(TowerSlotIndex);
  dataLoader = dataLoaderFactory.SetClothesRegion(CharaterRegionToLoad).Create(NextType);
  if (dataLoader) dataLoader->GetPlayerData(std::bind_front(&ShopManager::OnDataLoaded, this));
  // False tells ChangeDataType that no data will come and that it must finish the change itself.
  return dataLoader != nullptr;
}

void ShopManager::DisposeList() {
  // Entries may be null. They stay in loadedData after this, until OnDataLoaded puts a new list in
  // their place.
  for (const ShopDataPtr& good : loadedData)
    if (good) good->Dispose();
}

void ShopManager::OnDataLoaded(const ShopDataList& list, const AdditionalShopData& additional) {
  DisposeList();
  loadedData = list;
  loadedAdditionalData = additional;
  // The position chosen beforehand may hold a good that isn't shown. The first shown one replaces
  // it: with the first two hidden, that is position 2. If none is shown, nothing is selected.
  if (!ShopGoods::IsShown(Selected())) {
    int firstShown = FirstIndexWhere(loadedData, ShopGoods::IsShown);
    CurrentSelectedIndex = firstShown < 0 ? NoItem : firstShown;
  }
  // Even when the loader answers at once, the delay lets EnterList finish its tabs and bonus
  // settings before the data is processed.
  CallAfter(0.02f, Clock::Game, this, [this] { ProcessLoadedData(); });
}

void ShopManager::ProcessLoadedData() {
  scrollControl->SetNewData(NextType, loadedData, loadedAdditionalData);
  if (isRedirectEntered) {
    scrollControl->SelectItem(redirectToShop->scrollItemIndex);
    // Takes NextType because currentType changes only further down.
    PreviewItem(NextType);
    RedirectToShop::Dismiss();
  }
  CheckAllButtons(CurrentSelectedIndex);
  // From the menu it slides in, and is seen from halfway on.
  float untilSeen = currentType == Kind::None ? itemSelectPanel->effectTime / 2 : 0;
  for (TapRest* price : {&sales, &upgrades}) price->ComeIntoSight(untilSeen);
  // Must precede the automatic equipping below, as the equip code goes by currentType.
  SetCurrentType(NextType);
  ShowSelectedInfo();
  changeTypeInProgress = false;
  if (Selected() && IsAutoEquipped(*Selected())) OnEquipButtonClick(false);
  autoEquipBonusIAP = false;
  EndChange();
}

// A redirect that came meanwhile has its turn now.
void ShopManager::EndChange() {
  // RedirectedEnter returns at once while this is set, so it has to be cleared first.
  changeTypeInProgress = false;
  RedirectedEnter();
}
