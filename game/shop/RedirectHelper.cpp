/*
 * Turns goods, prizes and slots into the list positions that a redirect carries. The public
 * methods change the redirect they are given and return it, so calls can be chained. The helpers
 * above them work in two steps: they find the index or uid of an item in the service that owns its
 * kind, then its position in the shop's list. The two are different numbers and must not be mixed.
 * A failed lookup mostly ends at position 0, the first good. The parent has to be set before
 * SetSlotData, which reads it.
 */
#include "game/shop/RedirectHelper.h"

#include "game/economy/rewards/GamePrizeRewardItem.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"

namespace ShopGoods {
namespace {
bool LeadsToList(const RedirectToShop& redirect) { return redirect.targetType == RedirectTarget::ShopScroll; }

// Both tests come before PositionOf, so an item that was not found becomes the first position and
// is never looked up.
int PositionOrFirst(Kind kind, int item) { return item == NoItem || item < 0 ? 0 : PositionOf(kind, item); }

template <class Record>
Ref<Record> RecordAs(Ref<Asset> data) {
  // A record of another type gives null, as does a null reference, so callers can try a type
  // without knowing the record's own.
  return dynamic_cast<Record*>(data.Get());
}

// The platform in use is the shop's own to find, when it opens the list.
int ParentToName(Kind kind) {
  Kind parent = ParentKind(kind);
  // NoItem tells SetParentIndex to leave the redirect's parent as it is.
  return parent == Kind::None || parent == Kind::TankMode_Tank ? NoItem : EquippedParentPosition(kind);
}

int CastleProjectileInSlot(int weapon, int slot) {
  // The slot gives a projectile index, the index gives a type, and the type is sought among the
  // projectiles of this weapon, because the list under a weapon has its own order.
  int index = Projectiles().GetProjectileIndexInSlot(weapon, slot);
  if (index < 0) return 0;
  return FirstIndexOf(Weapons().GetProjectilesForWeapon(weapon), Projectiles().GetTypeByIndex(index));
}

int TankProjectileInSlot(int weaponUid, int slot) {
  auto weapon = Garage().Weapons()[weaponUid];
  // An unknown weapon, a slot past the end and, below, a slot with nothing in it all give the
  // first position.
  if (!weapon || !IsIndexBelow(slot, std::ssize(weapon->EquippedProjectiles()))) return 0;
  auto projectile = weapon->EquippedProjectiles()[slot].Projectile();
  if (!projectile) return 0;
  return FirstIndexOf(TankMode::WeaponsDataContainer()[weaponUid]->availableProjectilesToShoot, *projectile);
}

int PositionInSlot(Kind kind, std::optional<int> parentPosition, int slot) {
  // Both kinds of skills are answered before the parent is looked at, since their slots belong to
  // the player and not to one weapon. A tank skill slot out of range falls through and still ends
  // at 0.
  if (kind == Kind::Skills) return PositionOrFirst(kind, Skills().GetSelectedSkillIndex(slot));
  if (kind == Kind::TankMode_Skills && IsIndexBelow(slot, std::ssize(Garage().SelectedSkills())))
    return PositionOrFirst(kind, Garage().SelectedSkills()[slot].State());
  if (!parentPosition) return 0;
  // The redirect holds the parent as a position, while the functions below want the item itself,
  // hence the conversion.
  int parent = ItemAt(ParentKind(kind), *parentPosition);
  switch (kind) {
    case Kind::Projectiles: return CastleProjectileInSlot(parent, slot);
    case Kind::TowerSlot: return MountedWeaponPosition(parent, slot);
    case Kind::TowerSpecialSlot: return MountedSpecialWeaponPosition(parent, slot);
    case Kind::TankMode_Projectiles: return TankProjectileInSlot(parent, slot);
    default: return 0;
  }
}

int ItemIndexOf(Kind kind, Ref<Asset> data) {
  switch (kind) {
    case Kind::Weapons: return Weapons().DataToIndex(RecordAs<WeaponData>(data));
    case Kind::Shields: return Shields().GetIndexByData(RecordAs<ShieldData>(data));
    case Kind::GroundDefences: return Defences().DataToIndex(RecordAs<GroundDefenceData>(data));
    case Kind::Towers: return Towers().GetIndexByData(RecordAs<TowerData>(data));
    case Kind::Armour:
    case Kind::TankMode_Armour: return Clothes().DataToIndex(RecordAs<ClothesSetData>(data));
    case Kind::Skills:
      // Skills are found by type, so the record is dereferenced here and needs its own null check.
      return RecordAs<SkillData>(data) ? Skills().TypeToIndex(RecordAs<SkillData>(data)->skillType) : NoItem;
    case Kind::Spotlight: return Spotlights().DataToIndex(RecordAs<SpotlightTowerData>(data));
    case Kind::PassiveLight: return PassiveLights().DataToIndex(RecordAs<PassiveLightingData>(data));
    case Kind::Pets: return Pets().DataToIndex(RecordAs<Model::PlayerPetData>(data));
    default: return NoItem;
  }
}

RedirectToShop& AimAtProjectile(RedirectToShop& redirect, Ref<ProjectileData> data) {
  int weapon = 0, position = 0;
  // Both values are reset on failure, whatever the search wrote to them, so that weapon and
  // projectile are each the first and still match.
  if (!data || !Weapons().TryFindWeaponToRedirectProjectile(data->GetProjectileType(), weapon, position))
    weapon = position = 0;
  return redirect.SetItemParent(weapon).SetItemIndex(position);
}

// A weapon that fits no slot leads to the towers.
RedirectToShop& AimAtTowerMount(RedirectToShop& redirect, Ref<Asset> data) {
  int tower = 0, slot = 0, position = 0;
  auto weapon = RecordAs<TowerWeaponData>(data);
  auto special = RecordAs<TowerSpecialWeaponData>(data);
  bool isSpecial = redirect.dataType == Kind::TowerSpecialSlot;
  bool fits = isSpecial
                  ? special && Towers().FindTowerSpecialSlotToRedirect(special, tower, slot, position, false, true)
                  : weapon && Towers().FindTowerSlotToRedirect(weapon, tower, slot, position, false);
  // The kind itself changes here, so the redirect no longer asks for a mount; the item is then the
  // selected tower, which EquippedParentPosition finds as the parent of a tower slot.
  if (!fits) return redirect.ChangeDataType(Kind::Towers).SetItemIndex(EquippedParentPosition(Kind::TowerSlot));
  redirect.SetItemParent(PositionOf(Kind::Towers, tower)).SetSlotIndex(slot).SetItemIndex(position);
  Ref<ShopManager> shop = ShopManager::instance;
  // A shop that already shows tower slots keeps its own tower and slot in place of those found by
  // the search.
  if (!isSpecial && shop && shop->CurrentType() == Kind::TowerSlot)
    redirect.SetItemParent(shop->CurrentParentIndex).SetSlotIndex(shop->TowerSlotIndex);
  return redirect;
}

// The selected one if it can carry a sub-weapon, else the first that can.
int PlatformWithSlots() {
  int selected = Garage().SelectedTankUid();
  std::vector<int> platforms = ShopSorterModule::ListedIndexes(Kind::TankMode_Tank);
  auto hasSlots = [](int platform) { return !SubWeaponsOn(platform).empty(); };
  // The -1 skips the search when the selected platform will do, and a search without a match ends
  // the same way. With platforms 4, 7 and 9 listed, 4 selected and only 7 having slots, the result
  // is position 1.
  int first = hasSlots(selected) ? -1 : FirstIndexWhere(platforms, hasSlots);
  return first < 0 ? PositionOf(Kind::TankMode_Tank, selected) : first;
}
}  // namespace
}  // namespace ShopGoods

RedirectToShop& RedirectHelper::SetParentIndex(RedirectToShop& redirect) {
  return SetParentIndex(redirect, ShopGoods::ParentToName(redirect.dataType), false);
}

RedirectToShop& RedirectHelper::SetParentIndex(RedirectToShop& redirect, int parentIndex, bool needTransform) {
  ShopPanelDataType kind = redirect.dataType;
  // With needTransform the given index is dropped for all but tower mounts: parent 2 stays 2 for a
  // tower slot, but for projectiles becomes the position of the equipped weapon. Skills get
  // NoItem, which leaves their parent unchanged.
  if (needTransform && !ShopGoods::IsTowerMount(kind))
    parentIndex = kind == ShopPanelDataType::Skills ? NoItem : ShopGoods::ParentToName(kind);
  return ShopGoods::LeadsToList(redirect) && parentIndex != NoItem ? redirect.SetItemParent(parentIndex) : redirect;
}

RedirectToShop& RedirectHelper::SetSlotData(RedirectToShop& redirect, int slotIndex) {
  if (!ShopGoods::LeadsToList(redirect)) return redirect;
  // Kinds other than skills need the parent here; without one they get position 0.
  int position = ShopGoods::PositionInSlot(redirect.dataType, redirect.scrollItemParentIndex, slotIndex);
  return redirect.SetSlotIndex(slotIndex).SetItemIndex(std::max(position, 0));
}

RedirectToShop& RedirectHelper::SetItemFromData(RedirectToShop& redirect, Ref<Asset> itemData) {
  using namespace ShopGoods;
  Kind kind = redirect.dataType;
  if (!LeadsToList(redirect)) return redirect;
  // Projectiles and tower mounts leave early because their parent follows from the good, not from
  // what is equipped.
  if (kind == Kind::Projectiles) return AimAtProjectile(redirect, RecordAs<ProjectileData>(itemData));
  if (IsTowerMount(kind)) return AimAtTowerMount(redirect, itemData);
  if (kind == Kind::Skills) SetParentIndex(redirect);
  if (IsClothes(kind)) {
    Ref<ShopManager> shop = ShopManager::instance;
    bool showsClothes = shop && IsClothes(shop->CurrentType());
    // Register refuses clothes without a region, so one is always set: the region that the shop is
    // showing, or else the full set.
    redirect.SetItemRegion(showsClothes ? shop->CharaterRegionToLoad : CharacterBodyRegion::FullSet);
  }
  return redirect.SetItemIndex(itemData ? PositionOrFirst(kind, ItemIndexOf(kind, itemData)) : 0);
}

RedirectToShop& RedirectHelper::SetTankModeItem(RedirectToShop& redirect, int itemUid) {
  using enum ShopPanelDataType;
  switch (redirect.dataType) {
    // Equipment first needs a platform that has slots, then falls through to get its item position
    // like the others.
    case TankMode_Equipment: redirect.SetItemParent(ShopGoods::PlatformWithSlots()).SetSlotIndex(0); [[fallthrough]];
    case TankMode_Tank:
    case TankMode_Weapons:
    case TankMode_Skills:
    case TankMode_Shields:
    case TankMode_Armour: return redirect.SetItemIndex(ShopGoods::PositionOrFirst(redirect.dataType, itemUid));
    default: return redirect.SetItemIndex(0);
  }
}

RedirectToShop& RedirectHelper::SetItemFromPrize(RedirectToShop& redirect, const GamePrizeRewardItem& rewardItem) {
  if (ShopGoods::IsClothes(redirect.dataType))
    return SetItemFromData(redirect, rewardItem.clothesSetData).SetItemRegion(rewardItem.clothesRegion);
  bool isCastleGood =
      redirect.dataType <= ShopPanelDataType::PassiveLight || redirect.dataType == ShopPanelDataType::Pets;
  if (!isCastleGood) return redirect;
  GamePrizeRewardItem asThisKind = rewardItem;
  // The kind is set on a copy, since the prize is const, and before Record() is called, so that
  // the record is asked for under the redirect's kind.
  asThisKind.itemType = redirect.dataType;
  return SetItemFromData(redirect, asThisKind.Record());
}
