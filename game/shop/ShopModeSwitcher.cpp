/*
 * Brings the shop in line with its mode. Creation subscribes the handler to ShopModeChanged and
 * raises the event once, so the first dressing takes the same path as a later change. The handler
 * switches the objects of both modes, then the inventory or the inner menu, the zoom and the
 * clothes on show.
 */
#include "game/shop/ShopModeSwitcher.h"

#include "game/shop/ShopManager.h"
#include "game/shop/inventory/InventoryPanelControl.h"
#include "game/shop/previews/ShopPreviewControl.h"
#include "game/shop/previews/ShopZoomHandle.h"
#include "runtime/object/SceneObject.h"

void ShopModeSwitcher::OnCreated() {
  ShopModeChanged.Add(this, &Self::OnModeChanged);
  ShopModeChanged(CurrentMode());
  zoomHandle->ZoomingSettingsProvider = [zoom = zoomHandle](ShopPanelDataType kind, int) {
    return kind == ShopPanelDataType::None ? zoom->ListedSettings(ShopPanelDataType::TankMode_Menu) : nullptr;
  };
  // Set last, because the announcement above already runs OnModeChanged, which leaves the
  // inventory panel and the inner menu alone until this is true.
  IsInitialized = true;
}

void ShopModeSwitcher::OnModeChanged(ShopMode mode) {
  using enum ShopPanelDataType;
  for (const Ref<SceneObject>& item : weaponModeItems) item->SetActive(mode == ShopMode::Weapon);
  for (const Ref<SceneObject>& item : tankModeItems) item->SetActive(mode == ShopMode::Tank);
  if (IsInitialized && manager->CurrentType() == None)
    manager->inventoryControl->ChangeConrolState(Shop::InventoryStates::TankMode_ProjectilesAndSkills, false);
  else if (IsInitialized)
    manager->OnInnerMenuChanged(None, 0);
  if (manager->CurrentType() == None) zoomHandle->SetNextZoomPosition(None, -1);
  // While an armour tab is open, the clothes on show stay as they are.
  if (manager->CurrentType() != Armour && manager->CurrentType() != TankMode_Armour) PreviewClothes(mode);
}

void ShopModeSwitcher::PreviewClothes(ShopMode mode) {
  try {
    if (mode == ShopMode::Tank)
      manager->previewControl->PreviewAllClothesInTankMode(false, CharacterBodyRegion::Arms);
    else
      manager->previewControl->PreviewAllClothes(false, CharacterBodyRegion::Arms);
  } catch (const std::exception&) {
    // The stage may not stand yet. It dresses its stickman when it does.
  }
}
