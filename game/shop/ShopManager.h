#pragma once
#include "game/data/records/CharacterBodyRegion.h"
#include "game/shop/RedirectToShop.h"
#include "game/shop/items/ShopData.h"
#include "runtime/object/SceneObject.h"

class InventoryPanelControl;
class ShopInfoControl;
class ShopPreviewControl;

// Least form: it is never open yet.
class ShopManager : public Component {
  FIELDS(ShopManager, Component)

 public:
  static inline Ref<ShopManager> instance;

  static inline std::optional<RedirectToShop> redirectToShop;

  Ref<InventoryPanelControl> inventoryControl;
  Ref<ShopPreviewControl> previewControl;
  Ref<ShopInfoControl> noMoneyPopup;
  Event<ShopPanelDataType> ShopPanelChanged;
  ShopPanelDataType NextType = ShopPanelDataType::None;
  CharacterBodyRegion CharaterRegionToLoad = CharacterBodyRegion::Head;
  bool changeTypeInProgress = false;
  int CurrentSelectedIndex = 0;
  int CurrentParentIndex = 0;
  int TowerSlotIndex = 0;
  bool proposeClicked = false;

  ShopPanelDataType CurrentType() const { return NextType; }
  bool CheckShopType(ShopPanelDataType kind) const { return kind == NextType; }
  ShopDataPtr GetShopData(int) const { return nullptr; }
  Ref<ShopModeSwitcher> ModeSwitcher() { return Get<ShopModeSwitcher>(); }
  void OnInnerMenuChanged(ShopPanelDataType kind, int) { NextType = kind; }
  void OnUnequipButtonClick(int) {}
  bool IsDonatePanelOpen() const { return false; }
  void RewardCallback(bool) {}
};
