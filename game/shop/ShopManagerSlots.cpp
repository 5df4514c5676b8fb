// How each kind of goods is equipped and taken off.
#include "game/core/sound/SoundsManager.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "game/shop/previews/ShopPreviewControl.h"

namespace {
// Equips the selected good and takes goods off again. EquipEvent sends projectiles, castle goods
// and tank goods to separate methods, each of which calls the matching inventory, refreshes the
// stage where needed and returns whether the good counts as equipped. Through slotIndex a caller
// learns which slot already held it. UnequipEvent is the reverse and reports nothing. SoundIf
// hands its argument back, so it can wrap a result on its way out.
bool SoundIf(bool isEquipped, const std::string& sound = "ProjectileEquip") {
  if (isEquipped) SoundsManager::PlaySound(sound);
  return isEquipped;
}
}  // namespace

bool ShopManager::EquipEvent(int& slotIndex) {
  ShopDataPtr good = Selected();
  if (!good) return false;
  if (ShopGoods::IsProjectiles(currentType)) return EquipProjectile(*good, slotIndex);
  // Relies on the order of the enum: kinds declared before TankMode_Tank belong to the castle, the
  // rest to the tank.
  return currentType < Kind::TankMode_Tank ? EquipForCastle(*good, slotIndex) : EquipForTank(*good, slotIndex);
}

// One that sits in a slot already counts as equipped, and that slot flashes.
bool ShopManager::EquipProjectile(const ShopData& good, int& slotIndex) {
  using namespace ShopGoods;
  // Needs at least one in stock and an owned weapon to put it in.
  if (good.GetItemCount() <= 0 || !IsParentBought(currentType)) return false;
  int weapon = ParentOf(currentType), item = good.GetItemIndex();
  if (currentType == Kind::Projectiles) {
    if (Projectiles().EquipProjectile(weapon, item)) return true;
    // Equipping was refused, perhaps because the item is in a slot already. With slots 4, 7, 9 and
    // item 7 this gives 1 and the answer is true; with item 5 it gives -1 and the answer is false.
    slotIndex = FirstIndexOf(Projectiles().GetAllSlotsForWeapon(weapon), item);
  } else {
    // The tank's slots hold projectile types, not item indexes, so the index is translated before
    // trying and searching.
    ProjectileType type = Projectiles().GetTypeByIndex(item);
    if (Garage().Weapons()[weapon]->TryEquipProjectile(type, true)) return true;
    auto& slots = Garage().Weapons()[weapon]->EquippedProjectiles();
    auto holder = std::ranges::find_if(slots, [=](const auto& slot) { return slot.Projectile() == type; });
    slotIndex = holder == slots.end() ? -1 : static_cast<int>(holder - slots.begin());
  }
  return slotIndex >= 0;
}

bool ShopManager::EquipForCastle(const ShopData& good, int& slotIndex) {
  using namespace ShopGoods;
  ShopPreviewControl& stage = *previewControl;
  int item = good.GetItemIndex(), tower = good.GetProjectileWeapon();
  bool done = false;
  switch (currentType) {
    case Kind::Weapons: return Player().EquipCatapult(item, true);
    case Kind::Shields:
      done = Shields().EquipShield(item);
      // The stage is refreshed whether or not equipping worked.
      stage.PreviewShield(item, true);
      return done;
    case Kind::GroundDefences:
      done = SoundIf(Defences().EquipDefence(item));
      // On success the whole set is shown again first, then the chosen defence in either case.
      if (done) stage.PreviewAllGroundDefences();
      stage.PreviewGroundDefence(item);
      return done;
    case Kind::Towers: return SoundIf(Towers().EquipTower(item), "CatapultEquip");
    case Kind::TowerSlot:
      done = Towers().EquipWeapon(tower, TowerSlotIndex, item);
      stage.PreviewTowerWepaons(tower, TowerSlotIndex);
      return SoundIf(done);
    case Kind::Armour: return EquipClothes(good);
    case Kind::Skills:
      if (SoundIf(Skills().EquipSkill(item))) return true;
      // As with projectiles, a skill that is already in a slot counts as equipped, but without the
      // sound.
      slotIndex = FirstIndexOf(Skills().GetAllSkillSlot(), item);
      return slotIndex >= 0;
    case Kind::TowerSpecialSlot:
      done = Towers().EquipSpecialWeapon(tower, TowerSlotIndex, item);
      stage.PreviewTowerSpecialWeapon(tower, TowerSlotIndex, item);
      return SoundIf(done);
    case Kind::Spotlight:
      done = Spotlights().EquipItem(item);
      stage.PreviewSpotlight();
      return SoundIf(done);
    case Kind::PassiveLight:
      done = PassiveLights().EquipItem(item);
      stage.PreviewPassiveLight();
      return SoundIf(done);
    case Kind::Pets: return SoundIf(Pets().EquipItem(item));
    case Kind::EventItems: return EquipEventItem(item);
    default: return false;
  }
}

bool ShopManager::IsAutoEquipped(const ShopData& good) const {
  // Both must hold: a redirect asked for automatic equipping, and this good came with the purchase
  // it named.
  return autoEquipBonusIAP && good.GetIAPPurchaseType() == autoEquipPurchaseType;
}

// A set that came as a bonus is put on whole.
bool ShopManager::EquipClothes(const ShopData& good) {
  bool isBonus = IsAutoEquipped(good);
  // The bonus ignores the region being browsed, which may be a single part.
  CharacterBodyRegion region = isBonus ? CharacterBodyRegion::FullSet : CharaterRegionToLoad;
  bool done = ShopGoods::Clothes().SetEquipedClothe(region, good.GetItemIndex(), true);
  previewControl->PreviewAllClothes(!isBonus, region);
  // A bonus counts as equipped even when the inventory reports no change.
  return done || isBonus;
}

bool ShopManager::EquipEventItem(int item) {
  using enum CharacterBodyRegion;
  if (!IsEventArmourSelected()) return false;
  // Puts the set on part by part. The single results aren't looked at, so any event armour counts
  // as equipped.
  for (CharacterBodyRegion region : {Head, Body, Arms, Gloves, Legs})
    ShopGoods::Clothes().SetEquipedClothe(region, item, true);
  previewControl->PreviewAllClothes(false, FullSet);
  return true;
}

bool ShopManager::EquipForTank(const ShopData& good, int& slotIndex) {
  int item = good.GetItemIndex();
  // Armour has shop actions of its own and doesn't pass through WithGarageActions.
  if (currentType == Kind::TankMode_Armour)
    return TankClothes().ShopActions().Equip(CharaterRegionToLoad, item) || IsAutoEquipped(good);
  // The lambda is compiled for each kind's actions: those whose Equip accepts a slot index can
  // fill it in, the others are called without one.
  bool done = ShopGoods::WithGarageActions(currentType, item, ParentOf(currentType), [&](auto actions) {
    if constexpr (requires { actions.Equip(slotIndex); })
      return actions.Equip(slotIndex);
    else
      return actions.Equip();
  });
  // Depends on the enum's order again: kinds after TankMode_Weapons make no sound here.
  return currentType <= Kind::TankMode_Weapons ? SoundIf(done) : done;
}

void ShopManager::UnequipEvent(int slotIndex) {
  using namespace ShopGoods;
  ShopPreviewControl& stage = *previewControl;
  // May be -1 when nothing is selected, which is why the tank cases below test what they look up.
  int item = Selected() ? Selected()->GetItemIndex() : -1;
  // Read before the switch, since projectiles and tower slots are cleared on their parent.
  int parent = ParentOf(currentType);
  switch (currentType) {
    case Kind::Projectiles:
      if (IsParentBought(currentType)) Projectiles().ClearSlot(parent, slotIndex);
      return;
    case Kind::Shields: Shields().ClearSlot(); return stage.PreviewShield(NoItem, false);
    case Kind::GroundDefences: Defences().UnequipDefence(slotIndex); return stage.PreviewAllGroundDefences();
    case Kind::TowerSlot:
      Towers().UnequipWeapon(parent, TowerSlotIndex);
      return stage.PreviewTowerWepaons(parent, TowerSlotIndex);
    case Kind::Skills: return Skills().ClearSlot(slotIndex);
    // Shows the selected weapon on the stage again instead of an empty slot, unlike CancelPreview.
    case Kind::TowerSpecialSlot: Towers().UnequipSpecialWeapon(parent, TowerSlotIndex); return PreviewItem(currentType);
    case Kind::Spotlight: Spotlights().UnequipItem(); return stage.PreviewSpotlight();
    case Kind::PassiveLight: PassiveLights().UnequipItem(); return stage.PreviewPassiveLight();
    case Kind::Pets: return Pets().UnequipItem();
    case Kind::TankMode_Skills:
      if (auto skill = Garage().Skills()[item]) skill->ShopActions().ClearEquip(slotIndex);
      return;
    case Kind::TankMode_Shields:
      if (auto shield = Garage().Shields()[item]) shield->ShopActions().ClearEquip();
      return;
    case Kind::TankMode_Equipment:
      if (auto subWeapon = Garage().SubWeapons()[item]) subWeapon->ShopActions().ClearEquip(slotIndex, -1);
      return;
    case Kind::TankMode_Projectiles:
      // The slot index comes from the caller, so it is checked against the weapon's slots before
      // one is emptied.
      if (auto weapon = Garage().Weapons()[parent];
          weapon && IsIndexBelow(slotIndex, std::ssize(weapon->EquippedProjectiles())))
        weapon->EquippedProjectiles()[slotIndex].SetProjectile(std::nullopt);
      return;
    default: return;
  }
}
