#pragma once
#include <optional>

#include "game/data/records/CharacterBodyRegion.h"
#include "game/shop/ShopMenuItemSettings.h"
#include "runtime/object/Component.h"

enum class ShopPanelDataType : int;
class ShopManager;
class ShopTabItem;

// The row of tabs above the shop's list: one for each kind, slot or body region of the open menu entry.
class ShopTabControl : public Component {
 public:
  static constexpr float fastChangeTime = 0.075f;

  std::vector<Ref<ShopTabItem>> tabItems;
  std::vector<CharacterBodyRegion> sortedRegions;
  FIELDS(ShopTabControl, Component, tabItems, sortedRegions)

  bool InnerFastChange = false;  // a tap in the list, and not a drag, is changing the tabs

  // `chosenValue` is the tower whose slots get tabs.
  void SetupTabs(Ref<ShopManager> manager, std::vector<ShopMenuItemSettings> settings, int chosenValue,
                 bool towerSelection, bool inShopRedirect);
  void ActivateTab(int index, bool fromManager, int ovverridedIndex = -1);
  void DisableAllTabs(std::optional<int> ignoreIndex = std::nullopt);

  // These leave the first tab alone.
  void FastSpecificChange(ShopPanelDataType type);
  void FastChange();
  void HideSpecificTab(ShopPanelDataType type);
  void ShowspecificType(ShopPanelDataType type);
  void HideSlotTabs();
  void ShowSlotTabs();

  bool CheckShopType(ShopPanelDataType type) const;
  int GetShopIndex() const;  // -1 while nothing is selected

  void OnCreated() override;

 private:
  Routine Rebuild(std::vector<ShopMenuItemSettings> settings, int chosenValue, bool sparesFirstTab);
  void AddTabsOf(const ShopMenuItemSettings& setting, int chosenValue);
  void AddSlotTabs(const ShopMenuItemSettings& setting, int slots);
  void AddProjectileTab(const ShopMenuItemSettings& setting, ShopPanelDataType weapons, ShopPanelDataType skills);
  void AddTab(const ShopMenuItemSettings& setting, std::optional<int> icon, int additionalIndex = -1,
              bool hasMarks = true);
  int SubWeaponSlotCount() const;
  void ForLaterTabs(void (ShopTabItem::*operation)(), std::optional<ShopPanelDataType> only = std::nullopt);

  Ref<ShopManager> shopManager;
  std::vector<ShopPanelDataType> tabTypes;
  RoutineHandle rebuildRoutine;
  int nextTab = 0;
};
