/*
 * Holds the shop's rules on how goods depend on each other: which kind lies under which parent,
 * whether a good is open, and how many are free to mount. ParentKind is the base of the parent
 * functions, which use it to pick the service to ask. Parents are passed as list positions and
 * turned into items by ItemAt, or back by PositionOf.
 */
#include "game/shop/ShopGoods.h"

namespace ShopGoods {

Kind ParentKind(Kind kind) {
  switch (kind) {
    case Kind::Projectiles:
    case Kind::Skills: return Kind::Weapons;
    case Kind::TowerSlot:
    case Kind::TowerSpecialSlot: return Kind::Towers;
    case Kind::TankMode_Modules:
    case Kind::TankMode_Equipment: return Kind::TankMode_Tank;
    case Kind::TankMode_Projectiles:
    case Kind::TankMode_Skills: return Kind::TankMode_Weapons;
    default: return Kind::None;
  }
}

int EquippedParentPosition(Kind kind) {
  switch (Kind parent = ParentKind(kind)) {
    // For projectiles the parent kind is weapons, so the selected catapult's position is the
    // result; a kind without a parent gives 0.
    case Kind::Weapons: return PositionOf(parent, Player().GetSelectedCatapult());
    case Kind::Towers: return PositionOf(parent, Towers().GetSelectedTower());
    case Kind::TankMode_Tank: return PositionOf(parent, Garage().SelectedTankUid());
    case Kind::TankMode_Weapons: return PositionOf(parent, Garage().SelectedWeaponUid());
    default: return 0;
  }
}

bool IsParentBought(Kind kind, int parentPosition) {
  Kind parentKind = ParentKind(kind);
  // Skills have a parent kind but do not depend on owning that weapon, so they pass like kinds
  // without a parent.
  if (parentKind == Kind::None || kind == Kind::Skills || kind == Kind::TankMode_Skills) return true;
  int parent = ItemAt(parentKind, parentPosition);
  auto isOwned = [](const auto& item) { return item && item->IsBought(); };
  switch (parentKind) {
    case Kind::Weapons: return Player().GetWeaponIsBought(parent) == 1;
    case Kind::Towers: return Towers().GetTowerIsBought(parent) == 1;
    case Kind::TankMode_Tank: return isOwned(Garage().Tanks()[parent]);
    // Tank weapons are the one parent kind left at this point; an entry that is null counts as not
    // bought.
    default: return isOwned(Garage().Weapons()[parent]);
  }
}

bool OpensByTankLevel(Kind kind, const ShopData& good) {
  return kind >= Kind::TankMode_Tank && !IsProjectiles(kind) && ShopData::HasTankLevel(good.opensAtLevel);
}

bool IsOpen(const ShopData& good, const AdditionalShopData& list) {
  // A level of -1 sets no condition. A good that cannot be purchased is still open to a player who
  // holds it, judged by count if it stacks and by the bought flag if not.
  if (good.opensAtLevel == -1 || good.CanPurchase()) return true;
  return list.ItemIsStackable() ? good.GetItemCount() > 0 : good.IsItemBought();
}

std::vector<int> SubWeaponsOn(int platform) {
  std::vector<int> mounted;
  // Each slot adds an entry whatever its state, so an empty result means that the platform has no
  // slots.
  if (auto mounts = Garage().SelectedSubWeapons()[platform])
    for (const auto& slot : mounts->Slots().GetAll()) mounted.push_back(slot->State());
  return mounted;
}

int SpareCount(Kind kind, const ShopData& good, int parent) {
  std::vector<int> slots;
  if (kind == Kind::GroundDefences) slots = Defences().GetAllSelctedDefences();
  if (kind == Kind::TowerSlot) slots = Towers().GetAllSlotData(good.GetProjectileWeapon());
  if (kind == Kind::TankMode_Equipment) slots = SubWeaponsOn(parent);
  // With 5 owned and 2 of the slots holding this good, 3 are spare. Kinds not named above have no
  // slots to count and give the full number.
  return good.GetItemCount() - static_cast<int>(std::ranges::count(slots, good.GetItemIndex()));
}

int MountedWeaponPosition(int tower, int slot) {
  if (!IsIndexBelow(slot, Towers().GetTowerSlotCount(tower))) return 0;
  int mounted = Towers().GetSlotEquipedWeapon(tower, slot);
  auto isMounted = [=](TowerWeaponType type) { return Towers().WeaponTypeToIndex(type) == mounted; };
  // The list for a tower weapon depends on tower and slot, so the position is sought in that list;
  // a weapon missing from it gives 0.
  return std::max(FirstIndexWhere(ShopSorterModule::RequestTowerSlotSortingIndexes(tower, slot), isMounted), 0);
}

int MountedSpecialWeaponPosition(int tower, int slot) {
  if (!IsIndexBelow(slot, Towers().GetTowerSpecialSlotCount(tower))) return 0;
  int mounted = Towers().GetSpecialSlotEquipedWeapon(tower, slot);
  // An empty slot is caught here, before PositionOf is asked for an item that does not exist.
  return mounted == NoItem ? 0 : PositionOf(Kind::TowerSpecialSlot, mounted);
}

}  // namespace ShopGoods
