/*
 * Fills a fixed row of tabs from the shop's menu settings and passes the choice of a tab on to the
 * ShopManager. SetupTabs starts a routine that clears the row and adds tabs from the front, with
 * nextTab as the next free place and tabTypes as the kind behind each tab; one setting may take
 * several tabs. ActivateTab marks the chosen tab and, unless the manager itself asked, tells the
 * manager. OnCreated has to run first, as it gives tabTypes its size.
 */
#include "game/shop/tabs/ShopTabControl.h"

#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/ShopSorterModule.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/items/ShopData.h"
#include "game/shop/tabs/ShopTabItem.h"
#include "runtime/Log.h"

void ShopTabControl::OnCreated() {
  tabTypes.assign(tabItems.size(), ShopPanelDataType::None);
  for (size_t i = 0; i < tabItems.size(); i++) tabItems[i]->Initialize(this, i);
  DisableAllTabs();
}

void ShopTabControl::SetupTabs(Ref<ShopManager> manager, std::vector<ShopMenuItemSettings> settings, int chosenValue,
                               bool towerSelection, bool inShopRedirect) {
  shopManager = manager;
  // An earlier rebuild may still be waiting out fastChangeTime; left running, it would clear the
  // row and fill it again from old settings.
  StopAndNullify(rebuildRoutine);
  rebuildRoutine = StartRoutine(Rebuild(std::move(settings), chosenValue, towerSelection && inShopRedirect));
}

// The settings come by value because the routine can pause before it reads them, when the caller's
// list may be gone. A spared first tab keeps its content and its setting is skipped too, as both
// counts start at 1.
Routine ShopTabControl::Rebuild(std::vector<ShopMenuItemSettings> settings, int chosenValue, bool sparesFirstTab) {
  if (InnerFastChange) co_await Seconds(fastChangeTime);
  DisableAllTabs(sparesFirstTab ? std::optional(0) : std::nullopt);
  nextTab = sparesFirstTab ? 1 : 0;
  for (size_t i = nextTab; i < settings.size(); i++) AddTabsOf(settings[i], chosenValue);
  if (!sparesFirstTab) co_return;
  // The open list's own tab may be another than the first, and was rebuilt with the rest.
  auto open = std::find(tabTypes.begin(), tabTypes.begin() + nextTab, shopManager->NextType);
  // The search stops at nextTab because tabTypes may still hold kinds of an earlier, longer row
  // beyond it. Passing true keeps ActivateTab from calling the manager back.
  if (open != tabTypes.begin() + nextTab) ActivateTab(static_cast<int>(open - tabTypes.begin()), true, -1);
}

void ShopTabControl::AddTabsOf(const ShopMenuItemSettings& setting, int chosenValue) {
  using enum ShopPanelDataType;
  switch (setting.dataType) {
    case Projectiles: return AddProjectileTab(setting, Weapons, Skills);
    case TankMode_Projectiles: return AddProjectileTab(setting, TankMode_Weapons, TankMode_Skills);
    case TankMode_Equipment: return AddSlotTabs(setting, SubWeaponSlotCount());
    case TowerSlot:
    case TowerSpecialSlot: {
      const auto& towers = *Logic::Global::PlayerTowerManager::instance;
      // For these two kinds chosenValue is the tower's index, and a wrong one adds no tabs. A
      // tower with three slots gives three tabs, with 0, 1 and 2 as both icon and additional
      // index.
      if (!towers.CheckTowerIndex(chosenValue)) return;
      return AddSlotTabs(setting, setting.dataType == TowerSlot ? towers.GetTowerSlotCount(chosenValue)
                                                                : towers.GetTowerSpecialSlotCount(chosenValue));
    }
    case Armour:
    case TankMode_Armour:
      // The icon follows the region's place in sortedRegions, while the additional index carries
      // the region's own value. Only the FullSet tab is given a kind to monitor.
      for (size_t i = 0; i < sortedRegions.size(); i++)
        AddTab(setting, i, static_cast<int>(sortedRegions[i]), sortedRegions[i] == CharacterBodyRegion::FullSet);
      return;
    default: return AddTab(setting, 0);
  }
}

void ShopTabControl::AddSlotTabs(const ShopMenuItemSettings& setting, int slots) {
  for (int slot = 0; slot < slots; slot++) AddTab(setting, slot, slot);
}

// Finds the platform by its place in the shop's order: the selected item while tanks are listed,
// otherwise the parent, or what a redirect names. The place becomes a uid before the lookup;
// without one, the player's selected tank counts. A uid without a platform gives 0 and so no tabs.
int ShopTabControl::SubWeaponSlotCount() const {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  using enum ShopPanelDataType;
  const auto& redirect = ShopManager::redirectToShop;
  std::optional<int> position = !redirect && shopManager->CheckShopType(TankMode_Tank)
                                    ? shopManager->CurrentSelectedIndex
                                : !redirect                                ? shopManager->CurrentParentIndex
                                : redirect->dataType == TankMode_Tank      ? redirect->scrollItemIndex
                                : redirect->dataType == TankMode_Equipment ? shopManager->CurrentParentIndex
                                                                           : redirect->scrollItemParentIndex;
  int uid = position ? ShopSorterModule::InverseTransformIndexForSelectedItem(TankMode_Tank, *position)
                     : TankModeManager::TankModel().SelectedTankUid();
  Ref<TankModeTankData> platform = TankModeManager::TanksDataContainer()[uid];
  return platform ? static_cast<int>(platform->subWeaponSlots.size()) : 0;
}

// The castle's icons stand in the order of its weapons' indexes, the tank's in the order of the shop.
void ShopTabControl::AddProjectileTab(const ShopMenuItemSettings& setting, ShopPanelDataType weapons,
                                      ShopPanelDataType skills) {
  // During a fast change no icon is chosen, so AddTab makes no call to SetTabImage.
  if (InnerFastChange) return AddTab(setting, std::nullopt);
  const auto& redirect = ShopManager::redirectToShop;
  std::optional<int> position = !redirect                       ? shopManager->CurrentSelectedIndex
                                : redirect->dataType == weapons ? redirect->scrollItemIndex
                                                                : redirect->scrollItemParentIndex;
  if (!position && (redirect->dataType == setting.dataType || redirect->dataType == skills)) return;

  bool isCastle = weapons == ShopPanelDataType::Weapons;
  int weapon = position && *position != NoItem
                   ? ShopSorterModule::InverseTransformIndexForSelectedItem(weapons, *position)
               : isCastle ? Logic::Global::DataManager::instance->GetSelectedCatapult()
                          : Logic::Global::GameMode::TankMode::TankModeManager::TankModel().SelectedWeaponUid();
  // The tank's icon is the weapon's place in the display order: for uids 7, 4, 9 the weapon 9
  // takes icon 2. The lower bound of 0 gives a weapon that is not found the first icon.
  AddTab(setting, isCastle ? weapon : std::max(0, FirstIndexOf(ShopSorterModule::DisplayOrder(weapons), weapon)));
}

void ShopTabControl::AddTab(const ShopMenuItemSettings& setting, std::optional<int> icon, int additionalIndex,
                            bool hasMarks) {
  // A full row drops the tab, whereas a missing icon is only logged and the tab is still set up.
  if (!IsIndexOf(tabItems, nextTab)) return Log::Error("The shop has no tab left for " + ToText(setting.dataType));
  ShopTabItem& tab = *tabItems[nextTab];
  tabTypes[nextTab++] = setting.dataType;
  if (icon && !IsIndexOf(setting.itemIcon, *icon))
    Log::Error("The tab of " + ToText(setting.dataType) + " has no icon " + std::to_string(*icon));
  else if (icon)
    tab.SetTabImage(setting.itemIcon[*icon]);
  tab.SetAllPossibleImages(setting.itemIcon);
  tab.SetAdditionalIndex(additionalIndex);
  tab.SetMonitoredItems(hasMarks ? setting.dataType : ShopPanelDataType::None);
  tab.SetTabState(true);
  tab.SetLockState(setting.lockLevel);
}

void ShopTabControl::ActivateTab(int index, bool fromManager, int ovverridedIndex) {
  // While the manager is changing kinds, only its own calls get through.
  if (!fromManager && shopManager->changeTypeInProgress) return;
  if (!IsIndexOf(tabItems, index)) return Log::Error("The shop has no tab " + std::to_string(index));
  for (const Ref<ShopTabItem>& tab : tabItems)
    tab == tabItems[index] ? tab->ActivateTabItem() : tab->DeactivateTabItem();
  if (!fromManager) shopManager->OnInnerMenuChanged(tabTypes[index], ovverridedIndex);
}

void ShopTabControl::DisableAllTabs(std::optional<int> ignoreIndex) {
  for (int i = 0; i < std::ssize(tabItems); i++) {
    // An empty ignoreIndex equals no number, so then the whole row is cleared. tabTypes keeps its
    // old entries.
    if (i == ignoreIndex) continue;
    tabItems[i]->SetTabState(false);
    tabItems[i]->DeactivateTabItem();
  }
}

// Starts at 1, so the first tab is left alone. Without a kind in only, the operation runs on the
// whole rest of the row, which HideSlotTabs and ShowSlotTabs rely on.
void ShopTabControl::ForLaterTabs(void (ShopTabItem::*operation)(), std::optional<ShopPanelDataType> only) {
  for (size_t i = 1; i < tabItems.size(); i++)
    if (!only || tabItems[i]->SavedType == only) (*tabItems[i].*operation)();
}

void ShopTabControl::FastSpecificChange(ShopPanelDataType type) { ForLaterTabs(&ShopTabItem::FastChange, type); }
void ShopTabControl::FastChange() { ForLaterTabs(&ShopTabItem::FastChange); }
void ShopTabControl::HideSpecificTab(ShopPanelDataType type) { ForLaterTabs(&ShopTabItem::HideTab, type); }
void ShopTabControl::ShowspecificType(ShopPanelDataType type) { ForLaterTabs(&ShopTabItem::ShowTab, type); }
void ShopTabControl::HideSlotTabs() { ForLaterTabs(&ShopTabItem::HideTab); }
void ShopTabControl::ShowSlotTabs() { ForLaterTabs(&ShopTabItem::ShowTab); }

// Needs shopManager to be set, unlike GetShopIndex, which gives -1 without a manager or a selected
// item.
bool ShopTabControl::CheckShopType(ShopPanelDataType type) const { return shopManager->CheckShopType(type); }

int ShopTabControl::GetShopIndex() const {
  auto selected = shopManager ? shopManager->Selected() : nullptr;
  return selected ? selected->GetTabIndex() : -1;
}
