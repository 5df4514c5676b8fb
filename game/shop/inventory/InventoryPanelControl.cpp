/*
 * Decides from the inventory state whether the board of equipped slots is out, how large it is and
 * what fills it. A state change picks the layout, the board slides away if needed, and its titles
 * and slots are refilled just before it slides in. Parents such as a weapon, tower or tank come
 * from the shop as list positions and are turned into data indices before a manager is asked.
 * Clicks on slots either unequip or send the player to the tab where the slot is filled.
 */
#include "game/shop/inventory/InventoryPanelControl.h"

#include "game/core/text/LocalizationManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/UpgradeTable.h"
#include "game/economy/ShopSorterModule.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/RedirectHelper.h"
#include "game/shop/ShopManager.h"
#include "game/shop/ShopPopupPanel.h"
#include "game/shop/inventory/InventoryPanelItem.h"
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace {
// The short time is also the wait in ShowPanel: the old board needs just that long to leave before
// the new one comes.
constexpr float slowSlide = 0.5f, quickSlide = 0.25f;

Logic::Global::GameMode::TankModeTankModel& InventoryGarage() {
  return Logic::Global::GameMode::TankMode::TankModeManager::TankModel();
}

// The shop lists goods in sorted order, so a position there is not the data index. NoItem is not a
// position and passes by the sorter unchanged.
int IndexListedAt(ShopPanelDataType kind, int position) {
  return position == NoItem ? NoItem : ShopSorterModule::InverseTransformIndexForSelectedItem(kind, position);
}

bool IsOwnedInGarage(const Owned<GarageItem>& item) { return item && item->IsBought(); }
}  // namespace

void InventoryPanelControl::OnCreated() {
  for (const Ref<InventoryPanelItem>& item : bigPanelItems) item->Initialize(this);
}

void InventoryPanelControl::InitializeControl(Ref<ShopManager> manager, Shop::InventoryStates initialState) {
  shopManager = manager;
  // Forced, because an initial state of None equals the default and would otherwise leave the
  // panel as it is. The manager is stored first, since the layout may read it.
  ChangeConrolState(initialState, true);
}

void InventoryPanelControl::ChangeConrolState(Shop::InventoryStates nextState, bool force) {
  // The new state is stored in any case; the old one that exchange returns tells whether the
  // layout has to be made again.
  if (std::exchange(currentState, nextState) != nextState || force) OnStateChange();
}

void InventoryPanelControl::OnStateChange() {
  using enum Shop::InventoryStates;
  switch (currentState) {
    case None:
    case EventItems: return HidePanel();
    case ProjectileAndSkills:
    case GroundDefence:
    case TankMode_ProjectilesAndSkills: return ShowPanel(0, bigPanelHeight, large);
    case Projectiles: {
      int weapon = IndexListedAt(ShopPanelDataType::Weapons, GetWeaponIndex());
      // Shells are shown only for a weapon the player owns. An index outside the table counts as
      // not bought and hides the board.
      return ShowSmallIf(EntryOr(Logic::Global::DataManager::instance->GetAllWeaponIsBought(), weapon, 0) == 1,
                         smallPanelOffsets.at(0));
    }
    case TankMode_Projectiles: {
      int uid = IndexListedAt(ShopPanelDataType::TankMode_Weapons, GetTankWeaponIndex());
      return ShowSmallIf(IsOwnedInGarage(InventoryGarage().Weapons()[uid]), smallPanelOffsets.at(0));
    }
    case TankMode_Tank:
    case TankMode_Equipment: {
      int uid = IndexListedAt(ShopPanelDataType::TankMode_Tank, GetTankIndex());
      auto mounts = InventoryGarage().SelectedSubWeapons()[uid];
      // A tank that is not owned counts as having no mounts, so 0 hides the board, 1 or 2 use the
      // small one and 3 need the large one.
      int count = mounts && IsOwnedInGarage(InventoryGarage().Tanks()[uid]) ? mounts->Slots().Count() : 0;
      if (count > 2) return ShowPanel(smallPanelOffsets.at(0), bigPanelHeight, large);  // a row holds two
      return ShowSmallIf(count > 0, smallPanelOffsets.at(0));
    }
    case Skills:
    // Skills have their own offset, so the list needs two entries; at() throws if it is shorter.
    case TankMode_Skills: return ShowSmallIf(true, smallPanelOffsets.at(1));
    case TowerSlots: return ShowTowerLayout();
    default: return ShowSmallIf(true, 0);
  }
}

void InventoryPanelControl::ShowSmallIf(bool isWanted, float yOffset) {
  isWanted ? ShowPanel(yOffset, smallPanelHeight, small) : HidePanel();
}

void InventoryPanelControl::ShowTowerLayout() {
  const auto& towers = *Logic::Global::PlayerTowerManager::instance;
  int tower = ChosenTower();
  // The index is checked before the tower is asked about, as there may be no chosen tower.
  if (!towers.CheckTowerIndex(tower) || towers.GetTowerIsBought(tower) != 1) return HidePanel();
  bool hasBothSorts = false;
  int slots = towers.GetTotalSlotCount(tower, hasBothSorts);
  // One weapon slot and one special slot are only two, but each sort has a title of its own, which
  // does not fit the small board.
  if (slots > 2 || hasBothSorts) return ShowPanel(0, bigPanelHeight, large);
  ShowSmallIf(slots > 0, 0);
}

// A panel that is out already goes away first, so that nobody sees its slots change.
void InventoryPanelControl::ShowPanel(float yOffset, float height, Ref<Sprite> bg) {
  // Reads panelShowed before the next line sets it: a first showing is slow, a change of boards
  // quick both ways.
  bigPanel->effectTime = panelShowed ? quickSlide : slowSlide;
  if (!std::exchange(panelShowed, true)) return SlideIn(yOffset, height, bg);
  bigPanel->HidePanel();
  // When states change in quick succession, only the last wait survives, so one board slides in
  // and not several.
  bigPanelWaitTween.Kill();
  bigPanelWaitTween = CallAfter(quickSlide, Clock::Real, this, [=, this] { SlideIn(yOffset, height, bg); });
}

void InventoryPanelControl::SlideIn(float yOffset, float height, Ref<Sprite> bg) {
  // Filled here and not when the change was asked for, so the slots match the state at the moment
  // the board appears.
  SetNewBigPanelData();
  bigPanel->ShowPanel(yOffset, height);
  Image& board = *bigPanel->Get<Image>();
  board.sprite = bg;
  // Without a background the image is switched off, since an image with no sprite would draw a
  // plain block.
  board.SetEnabled(static_cast<bool>(bg));
}

void InventoryPanelControl::HidePanel() {
  bigPanel->effectTime = slowSlide;
  // A waiting SlideIn would bring the board back after it was hidden.
  bigPanelWaitTween.Kill();
  bigPanel->HidePanel();
  panelShowed = false;
}

void InventoryPanelControl::RefreshData() {
  // Refills the slots in place. Size and offset stay, so a change in the number of slots needs
  // OnStateChange instead.
  if (panelShowed) SetNewBigPanelData();
}

void InventoryPanelControl::SetNewBigPanelData() {
  using enum Shop::InventoryStates;
  using Kind = ShopPanelDataType;
  // AddTitle and AddSlot go on from these counters, so both must be 0 before the first section.
  filledTitles = filledSlots = 0;
  // Backs left over from a fuller layout would stay visible; AddTitle switches on those it uses.
  for (const Ref<SceneObject>& back : bigPanelTitlesBacks) back->SetActive(false);
  switch (currentState) {
    case None: break;
    case ProjectileAndSkills:
      AddSection("Shells", Kind::Projectiles, 2);
      AddSection("Skills", Kind::Skills, 2);
      break;
    case TankMode_ProjectilesAndSkills:
      AddSection("Shells", Kind::TankMode_Projectiles, 2);
      AddSection("Skills", Kind::TankMode_Skills, 2);
      break;
    case Projectiles: AddSection("Shells", Kind::Projectiles, 2); break;
    case TankMode_Projectiles: AddSection("Shells", Kind::TankMode_Projectiles, 2); break;
    case Skills: AddSection("Skills", Kind::Skills, 2); break;
    case TankMode_Skills: AddSection("Skills", Kind::TankMode_Skills, 2); break;
    case Shield: AddSection("Protection", Kind::Shields, 1); break;
    case TankMode_Shield: AddSection("Protection", Kind::TankMode_Shields, 1); break;
    // Four slots under one title take two rows, which is why this state gets the large board.
    case GroundDefence: AddSection("Protection", Kind::GroundDefences, 4); break;
    case Spotlight: AddSection("Equipment", Kind::Spotlight, 1); break;
    case PassiveLight: AddSection("LightsName", Kind::PassiveLight, 1); break;
    case Pets: AddSection("PetInventoryName", Kind::Pets, 1); break;
    case EventItems: AddSection("EventItemsInventoryName", Kind::EventItems, 1); break;
    case TowerSlots: AddTowerSlots(); break;
    case TankMode_Tank:
    case TankMode_Equipment: AddSubWeaponSlots(); break;
  }
  // Hides the items that this state did not fill: after shells and skills with two slots each,
  // those from index 4 on.
  for (size_t i = filledSlots; i < bigPanelItems.size(); i++) bigPanelItems[i]->object.SetActive(false);
}

void InventoryPanelControl::AddSection(const std::string& titleKey, ShopPanelDataType kind, int slots) {
  AddTitle(titleKey);
  // Empty slots are added as well, so the number of places does not depend on what is equipped.
  for (int slot = 0; slot < slots; slot++) AddSlot(kind, slot, GetSelectedData(kind, slot));
}

// Titles and slots are siblings in one layout: a title stands behind all that was filled before it.
void InventoryPanelControl::AddTitle(const std::string& key) {
  SceneObject& back = *bigPanelTitlesBacks.at(filledTitles);
  back.SetActive(true);
  // After one title and two slots the next title gets index 3, which places it right below them.
  back.transform.SetSiblingIndex(filledTitles + filledSlots);
  // Titles and backs are paired by index, and the counter moves on only after both are used. A
  // layout with more titles than the lists hold makes at() throw.
  bigPanelTitles.at(filledTitles++)->text = LocalizationManager::GetTextByKey(key);
}

void InventoryPanelControl::AddSlot(ShopPanelDataType kind, int slotNumber, const SlotContent& content) {
  // A slot too many is logged and dropped; the rest of the board stays usable.
  if (!IsIndexOf(bigPanelItems, filledSlots)) return Log::Error("The inventory panel has too few slots");
  // slotNumber counts within the kind, filledSlots over the whole board: the first skill after two
  // shells is slot 0 on item 2.
  bigPanelItems[filledSlots++]->SetSlotData(kind, slotNumber, content.sprite, content.count);
}

void InventoryPanelControl::AddTowerSlots() {
  const auto& towers = *Logic::Global::PlayerTowerManager::instance;
  int tower = ChosenTower();
  if (!towers.CheckTowerIndex(tower)) return;
  auto addFromTop = [&](const char* title, ShopPanelDataType kind, int slots) {
    AddTitle(title);
    // The highest slot comes first: three slots are added as 2, 1, 0, each keeping its own number.
    for (int slot = slots - 1; slot >= 0; slot--) AddSlot(kind, slot, GetSelectedData(kind, slot));
  };
  // Special slots stand above the weapons, and their title appears only if the tower has some.
  if (int specials = towers.GetTowerSpecialSlotCount(tower); specials > 0)
    addFromTop("Special", ShopPanelDataType::TowerSpecialSlot, specials);
  addFromTop("Weapons", ShopPanelDataType::TowerSlot, towers.GetTowerSlotCount(tower));
}

void InventoryPanelControl::AddSubWeaponSlots() {
  constexpr auto kind = ShopPanelDataType::TankMode_Equipment;
  AddTitle("Equipment");
  // Without mounts for the chosen tank only the title is filled.
  if (auto mounts =
          InventoryGarage().SelectedSubWeapons()[IndexListedAt(ShopPanelDataType::TankMode_Tank, GetTankIndex())])
    for (const auto& slot : mounts->Slots().GetAll()) AddSlot(kind, filledSlots, GetSelectedData(kind, slot->SlotId()));
}

// Finds the parent whose slots the board shows, as a position in the shop's list. On the parent's
// own tab it is the selected good, on a child's tab the parent that the shop remembers. With no
// tab open it is the equipped one, and on an unrelated tab NoItem.
int InventoryPanelControl::ChosenParent(ShopPanelDataType parentKind,
                                        std::initializer_list<ShopPanelDataType> childKinds, int equipped) const {
  ShopPanelDataType shown = shopManager->NextType;
  if (shown == parentKind) return shopManager->CurrentSelectedIndex;
  if (std::ranges::count(childKinds, shown) > 0) return shopManager->CurrentParentIndex;
  // The equipped good comes as a data index, so it is turned into a position to match the other
  // cases. IndexListedAt turns it back for the managers.
  return shown == ShopPanelDataType::None ? ShopSorterModule::TransformIndexForSelectedItem(parentKind, equipped)
                                          : NoItem;
}

int InventoryPanelControl::GetTowerIndex() const {
  using enum ShopPanelDataType;
  return ChosenParent(Towers, {TowerSlot, TowerSpecialSlot},
                      Logic::Global::PlayerTowerManager::instance->GetSelectedTower());
}

// Use this for calls to the tower manager and GetTowerIndex for redirects, which take the
// position.
int InventoryPanelControl::ChosenTower() const { return IndexListedAt(ShopPanelDataType::Towers, GetTowerIndex()); }

int InventoryPanelControl::GetWeaponIndex() const {
  using enum ShopPanelDataType;
  return ChosenParent(Weapons, {Projectiles}, Logic::Global::DataManager::instance->GetSelectedCatapult());
}

int InventoryPanelControl::GetTankWeaponIndex() const {
  using enum ShopPanelDataType;
  return ChosenParent(TankMode_Weapons, {TankMode_Equipment, TankMode_Projectiles},
                      InventoryGarage().SelectedWeaponUid());
}

int InventoryPanelControl::GetTankIndex() const {
  using enum ShopPanelDataType;
  return ChosenParent(TankMode_Tank, {TankMode_Equipment}, InventoryGarage().SelectedTankUid());
}

void InventoryPanelControl::OnSlotClicked(ShopPanelDataType, int slotIndex) {
  using enum Shop::InventoryStates;
  // On the combined overviews a click does not unequip.
  if (currentState == None || currentState == ProjectileAndSkills || currentState == TankMode_ProjectilesAndSkills)
    return;
  shopManager->OnUnequipButtonClick(slotIndex);
}

void InventoryPanelControl::OnSlotClickedRedirect(ShopPanelDataType type, int slotIndex) {
  using enum ShopPanelDataType;
  using State = Shop::InventoryStates;
  // A click on the open tab normally leads nowhere new. These kinds have one tab for several
  // mounts, so with mount 0 open a click on mount 1 still redirects.
  bool isAnotherMount = (type == TowerSlot || type == TankMode_Equipment) && slotIndex != GetCurrentSlotIndex();
  if (CheckCurrentState(type) && !isAnotherMount) return;

  RedirectToShop redirect = RedirectToShop::Create(type);
  auto aimAt = [&](std::optional<int> parent) {  // none: what is equipped
    if (parent)
      RedirectHelper::SetParentIndex(redirect, *parent, false);
    else
      RedirectHelper::SetParentIndex(redirect);
    // The parent and the slot are set together, so the tab opens on the mount that was clicked.
    RedirectHelper::SetSlotData(redirect, slotIndex);
  };
  bool isOverview = currentState == State::ProjectileAndSkills || currentState == State::TankMode_ProjectilesAndSkills;
  switch (type) {
    case Projectiles:
    // The overview has no weapon selected, so the equipped one is taken. On a weapon's own board
    // the shells belong to the weapon that is selected.
    case TankMode_Projectiles: isOverview ? aimAt(std::nullopt) : aimAt(shopManager->CurrentSelectedIndex); break;
    case TowerSlot:
    case TowerSpecialSlot: aimAt(GetTowerIndex()); break;
    case TankMode_Equipment: aimAt(GetTankIndex()); break;
    case Skills:
    case TankMode_Skills:
      // Outside the overview the redirect carries only the kind, without a parent or slot.
      if (isOverview) aimAt(std::nullopt);
      break;
    default: break;
  }
  // Comes last, when the target is fully described.
  redirect.Register(true);
}

void InventoryPanelControl::OnDragStarted() {
  ShopPanelDataType kind = shopManager->CurrentType();
  // On these tabs the slots belong to the selected good, which a drag is about to change. Hiding
  // also clears panelShowed, so the next board slides in without the wait.
  if (panelShowed && (kind == ShopPanelDataType::Weapons || kind == ShopPanelDataType::Towers)) HidePanel();
}

bool InventoryPanelControl::CheckCurrentState(ShopPanelDataType type) const { return shopManager->NextType == type; }

// The shop keeps one slot index for towers and tank equipment alike, despite its name.
int InventoryPanelControl::GetCurrentSlotIndex() const { return shopManager->TowerSlotIndex; }

void InventoryPanelControl::CantEquipEffect() {
  if (!panelShowed) return;
  for (const Ref<InventoryPanelItem>& item : bigPanelItems) item->CantEquipEffect();
}

void InventoryPanelControl::EquipedEffect(int slot) {
  // A slot outside the item list is ignored.
  if (panelShowed && IsIndexOf(bigPanelItems, slot)) bigPanelItems[slot]->EquipedEffect();
}
