// What the shop's stage tries on while the player browses.
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/goods/GameEventShopModel.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "game/shop/previews/ShopPreviewControl.h"

// Puts the good being browsed on the shop's stage and later brings back what is really equipped.
// PreviewItem shows the selected good of the given kind, or its parent for kinds such as
// projectiles and skills. CancelPreview undoes this for currentType, so it must run while that
// still names the kind being left. Most calls go to previewControl, but tank armour goes through
// its own shop actions.
void ShopManager::PreviewItem(Kind kind) {
  ShopPreviewControl& stage = *previewControl;
  // These kinds show their parent instead of the good itself, so they are handled before the
  // selection is looked up and work even with nothing selected.
  switch (kind) {
    case Kind::Projectiles:
    case Kind::Skills: return stage.PreviewWeapon(ParentOf(kind), false);
    case Kind::TankMode_Modules:
    case Kind::TankMode_Equipment: return stage.PreviewTankPlatform(ParentOf(kind));
    case Kind::TankMode_Skills:
    case Kind::TankMode_Projectiles: return stage.PreviewTankWeapon(ParentOf(kind));
    default: break;
  }
  ShopDataPtr good = Selected();
  if (!good) return;
  int item = good->GetItemIndex();
  switch (kind) {
    case Kind::Weapons: return stage.PreviewWeapon(item, false);
    case Kind::Shields: return stage.PreviewShield(item, false);
    case Kind::GroundDefences: return stage.PreviewGroundDefence(item);
    case Kind::Towers: return stage.PreviewTower(item, good->GetItemUpgrade(), false);
    // For slot goods GetProjectileWeapon gives the tower they are mounted on, not a weapon;
    // EquipForCastle reads it the same way.
    case Kind::TowerSlot: return stage.PreviewTowerWeapons(good->GetProjectileWeapon(), TowerSlotIndex, item);
    case Kind::Armour: return stage.PreviewClothItem(CharaterRegionToLoad, item);
    case Kind::TowerSpecialSlot:
      return stage.PreviewTowerSpecialWeapon(good->GetProjectileWeapon(), TowerSlotIndex, item);
    case Kind::Spotlight: return stage.PreviewSpotlight(item);
    case Kind::PassiveLight: return stage.PreviewPassiveLight(item);
    case Kind::EventItems:
      // Event goods other than armour leave the stage as it is. Armour is shown as a full set,
      // whatever region was browsed last.
      if (IsEventArmourSelected()) stage.PreviewClothItem(CharacterBodyRegion::FullSet, item);
      return;
    case Kind::TankMode_Tank: return stage.PreviewTankPlatform(item);
    case Kind::TankMode_Weapons: return stage.PreviewTankWeapon(item);
    case Kind::TankMode_Shields: return stage.PreviewTankShield(item);
    case Kind::TankMode_Armour: return TankClothes().ShopActions().Preview(CharaterRegionToLoad, item);
    default: return;
  }
}

void ShopManager::CancelPreview(Kind nextType) {
  ShopPreviewControl& stage = *previewControl;
  switch (currentType) {
    case Kind::Weapons:
      // On the way to its projectiles the weapon stays on stage, since they are previewed by
      // showing that very weapon.
      if (nextType != Kind::Projectiles) stage.PreviewWeapon(ShopGoods::Player().GetSelectedCatapult(), true);
      return;
    case Kind::Shields: return stage.PreviewShield(ShopGoods::Shields().GetSelectedShield(), true);
    case Kind::GroundDefences: return stage.PreviewAllGroundDefences();
    case Kind::Towers:
      // The tower stays while its slots are browsed, because their weapons are shown on it.
      if (!ShopGoods::IsTowerMount(nextType)) stage.PreviewTower(0, 0, true);
      return;
    // Not the method PreviewItem uses: the spelling differs and it takes no item, only the tower
    // and the slot.
    case Kind::TowerSlot: return stage.PreviewTowerWepaons(ParentOf(currentType), TowerSlotIndex);
    case Kind::Armour: return stage.PreviewAllClothes(false, CharaterRegionToLoad);
    // The -1 stands where PreviewItem passes the item being tried.
    case Kind::TowerSpecialSlot: return stage.PreviewTowerSpecialWeapon(ParentOf(currentType), TowerSlotIndex, -1);
    case Kind::Spotlight: return stage.PreviewSpotlight();
    case Kind::PassiveLight: return stage.PreviewPassiveLight();
    case Kind::TankMode_Tank: return stage.PreviewTankPlatform(ShopGoods::Garage().SelectedTankUid());
    case Kind::TankMode_Weapons: return stage.PreviewTankWeapon(ShopGoods::Garage().SelectedWeaponUid());
    case Kind::TankMode_Armour: return TankClothes().ShopActions().Preview(CharacterBodyRegion::FullSet);
    default: return;
  }
}

bool ShopManager::IsEventArmourSelected() const {
  using namespace Logic::Global::GameEvents;
  Ref<GameEventShopModel> goods = GameEventsManager::ShopModel();
  // Looks the good up by its position in the list, so callers make sure first that something is
  // selected. Without an event model the answer is false.
  return goods && goods->GetItem(CurrentSelectedIndex).type == ItemType::Armour;
}
