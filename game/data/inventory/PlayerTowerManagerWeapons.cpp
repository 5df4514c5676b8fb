/*
 * Works out what may be mounted on a tower, mounts and removes it, counts the weapons owned and
 * finds the templates and projectiles that belong to them. Slots hold weapon indices, while
 * callers often speak in types, so many methods translate one into the other and treat 999 as an
 * empty slot. For each tower taken by itself, mounted copies are held against the number owned:
 * equipping demands a spare copy, and losing one empties slots that are no longer covered. Changes
 * made by equipping, unequipping and counting are saved at once; the Set methods only check and
 * store.
 */
#include "game/data/inventory/PlayerTowerManager.h"

#include <numeric>

#include "game/core/util/Logger.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/UpgradeTable.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/weapon/TowerWeaponType.h"
#include "game/economy/ShopSorterModule.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/content/Content.h"

namespace Logic::Global {
namespace {
// The folder decides which variant is loaded, for a level or for the shop. A record without a
// prefab name gives a warning and null instead of a load from the bare folder.
Ref<SceneObject> LoadTowerWeapon(const std::string& folder, const std::string& name, const char* complaint) {
  if (!name.empty()) return Content::LoadTemplate(folder + name);
  GameMessages::Warn(complaint);
  return nullptr;
}

// Logs the index and gives an empty list, so the caller simply prepares no projectiles.
std::vector<ProjectileType> ProjectilesOfNoTower(int selected) {
  Dev::Logger::LogError(KeyAt("Selected tower data is null. Index: ", selected));
  return {};
}
}  // namespace

int PlayerTowerManager::GetTotalSlotCount(int towerIndex, bool& bothTypes) const {
  int slots = GetTowerSlotCount(towerIndex), specialSlots = GetTowerSpecialSlotCount(towerIndex);
  bothTypes = slots > 0 && specialSlots > 0;
  return slots + specialSlots;
}

std::vector<TowerWeaponType> PlayerTowerManager::GetAllWeaponsForTowerSlot(int towerIndex, int slotIndex) const {
  return TowerAt(towerIndex).GetAvailableWeaponsForSlot(slotIndex);
}

std::vector<TowerWeaponType> PlayerTowerManager::GetAllWeaponsForCurrentTowerSlot(int slotIndex) const {
  return GetAllWeaponsForTowerSlot(PlayerSelectedTower, slotIndex);
}

// Joins the lists of all slots, each type once, in the order of first appearance. Slots that take
// A, B and B, C give A, B, C.
std::vector<TowerWeaponType> PlayerTowerManager::GetAllPossibleWeapons(int towerIndex) const {
  WeaponTypes types;
  for (const TowerSlotData& slot : TowerAt(towerIndex).towerSlots)
    for (TowerWeaponType type : slot.availableWeapons)
      if (FirstIndexOf(types, type) < 0) types.push_back(type);
  return types;
}

// Every special slot takes every special weapon.
std::vector<TowerSpecialWeaponType> PlayerTowerManager::GetAllSpecialWeaponsForTowerSlot(int, int) const {
  return specialTowerWeapons->GetAllTypes();
}

bool PlayerTowerManager::IsWeaponForCurrentTower(TowerWeaponType type) const {
  return FirstIndexOf(GetAllPossibleWeapons(PlayerSelectedTower), type) >= 0;
}

void PlayerTowerManager::SetSlotEquipedWeapon(int tower, int slot, int value) {
  // NoItem has to be let through explicitly, since it isn't an index of the list.
  if (value == NoItem || IsIndexOf(playerTowerWeapons, value)) TowerAt(tower).SetEquipedWeapon(slot, value);
}

void PlayerTowerManager::SetSpecialSlotEquipedWeapon(int tower, int slot, int value) {
  // NoItem is tested first, so emptying a slot doesn't need the special weapons at all.
  if (value == NoItem || specialTowerWeapons->CheckWeaponIndex(value))
    TowerAt(tower).SetSpecialEquipedWeapon(slot, value);
}

int PlayerTowerManager::GetAnySpecialEquipedWeapon(int tower) const {
  // The fallback covers a tower without special slots, whose list is empty.
  return EntryOr(GetAllSpecialSlotData(tower), 0, NoItem);
}

std::vector<int> PlayerTowerManager::GetAllSlotData(int towerIndex) const {
  std::vector<int> weapons;
  for (const TowerSlotData& slot : TowerAt(towerIndex).towerSlots) weapons.push_back(slot.equipedWeapon);
  return weapons;
}

std::vector<int> PlayerTowerManager::GetAllSpecialSlotData(int towerIndex) const {
  std::vector<int> weapons;
  for (const TowerSpecialSlotData& slot : TowerAt(towerIndex).towerSpecialSlots) weapons.push_back(slot.equipedWeapon);
  return weapons;
}

TowerWeaponType PlayerTowerManager::GetEquipedWeaponType(int slotIndex) const {
  // An empty slot comes out as TowerWeaponType::None.
  return WeaponIndexToType(GetSlotEquipedWeapon(PlayerSelectedTower, slotIndex));
}

std::vector<TowerWeaponType> PlayerTowerManager::GetEquipedWeaponType(int towerIndex, int slotIndex) const {
  return {WeaponIndexToType(GetSlotEquipedWeapon(towerIndex, slotIndex))};
}

std::vector<TowerSpecialWeaponType> PlayerTowerManager::GetEquipedSpecialWeaponType(int towerIndex,
                                                                                    int slotIndex) const {
  return {specialTowerWeapons->SpecialWeaponIndexToType(GetSpecialSlotEquipedWeapon(towerIndex, slotIndex))};
}

int PlayerTowerManager::CountMounted(int tower, int weaponIndex) const {
  std::vector<int> mounted = GetAllSlotData(tower);
  return static_cast<int>(std::count(mounted.begin(), mounted.end(), weaponIndex));
}

bool PlayerTowerManager::EquipWeapon(TowerWeaponType type) {
  int weaponIndex = WeaponTypeToIndex(type);
  // The first slot that is both empty and made for this type; an occupied one is never replaced on
  // this path.
  int slot = FirstIndexWhere(TowerAt(PlayerSelectedTower).towerSlots, [type](const TowerSlotData& each) {
    return each.equipedWeapon == NoItem && FirstIndexOf(each.availableWeapons, type) >= 0;
  });
  // Both checks must come before the call, because -1 as an index would make at() throw.
  return weaponIndex >= 0 && slot >= 0 && EquipWeapon(PlayerSelectedTower, slot, weaponIndex);
}

bool PlayerTowerManager::EquipWeapon(int towerIndex, int slotIndex, int weaponIndex) {
  // Only this tower's copies count. With 2 owned and 1 mounted here, 1 is spare even if another
  // tower mounts both; with 2 mounted here, nothing is spare and the call fails.
  int spare = GetWeaponCountByIndex(weaponIndex) - CountMounted(towerIndex, weaponIndex);
  // Putting the same weapon where it already stands changes nothing, so it reports false and saves
  // nothing.
  if (spare < 1 || GetSlotEquipedWeapon(towerIndex, slotIndex) == weaponIndex) return false;
  TowerAt(towerIndex).EquipWeapon(slotIndex, weaponIndex);
  SaveSlot(towerIndex, slotIndex);
  return true;
}

bool PlayerTowerManager::EquipSpecialWeapon(TowerSpecialWeaponType type) {
  int weaponIndex = specialTowerWeapons->SpecialWeaponTypeToIndex(type);
  // Looking for NoItem among the slot values gives the first empty slot, or a negative number if
  // all are taken.
  int slot = FirstIndexOf(GetAllSpecialSlotData(PlayerSelectedTower), NoItem);
  return weaponIndex >= 0 && slot >= 0 && EquipSpecialWeapon(PlayerSelectedTower, slot, weaponIndex);
}

bool PlayerTowerManager::EquipSpecialWeapon(int towerIndex, int slotIndex, int weaponIndex) {
  // A special weapon may stand only once on a tower. This also covers the slot it is already in.
  if (FirstIndexOf(GetAllSpecialSlotData(towerIndex), weaponIndex) >= 0) return false;
  TowerAt(towerIndex).EquipSpecialWeapon(slotIndex, weaponIndex);
  SaveSpecialSlot(towerIndex, slotIndex);
  return true;
}

void PlayerTowerManager::UnequipWeapon(int towerIndex, int slotIndex) {
  TowerAt(towerIndex).UnequipWeapon(slotIndex);
  SaveSlot(towerIndex, slotIndex);
}

void PlayerTowerManager::UnequipSpecialWeapon(int towerIndex, int slotIndex) {
  TowerAt(towerIndex).UnequipSpecialWeapon(slotIndex);
  SaveSpecialSlot(towerIndex, slotIndex);
}

void PlayerTowerManager::WeaponDestroyed(int slotIndex) {
  // The selected index may point nowhere, for instance when there are no towers at all; then there
  // is only a warning.
  if (!CheckTowerIndex(PlayerSelectedTower))
    return GameMessages::Warn(KeyAt("There is no selected tower ", PlayerSelectedTower));
  int weapon = GetSlotEquipedWeapon(PlayerSelectedTower, slotIndex);
  // An empty slot has nothing to lose, so it ends here before a count is touched.
  if (!IsIndexOf(playerTowerWeapons, weapon)) return;
  // The count goes down before the copies are compared with it. With 3 owned and 2 mounted, 2
  // remain and the slot stays filled. With 2 owned and both mounted, 1 remains and this very slot
  // is emptied. Left to UnequipSurplus, the loss could fall on a later slot and the destroyed one
  // would stay armed.
  AddAmountPrizeWeapon(weapon, -1);
  // A spare copy takes its place.
  if (CountMounted(PlayerSelectedTower, weapon) > weaponProgress[weapon]) UnequipWeapon(PlayerSelectedTower, slotIndex);
  // Other towers may mount the same copies, so each has to be brought down to the new count, not
  // just the selected one.
  for (int tower = 0; tower < GetPlayerTowerCount(); tower++) UnequipSurplus(tower, weapon);
}

void PlayerTowerManager::UnequipSurplus(int tower, int weaponIndex) {
  // Copies are counted in slot order and the first ones stay. With 1 owned and the weapon in slots
  // 0 and 2, slot 0 counts as 1 and remains, while slot 2 counts as 2 and is emptied.
  int mounted = 0;
  for (int slot = 0; slot < GetTowerSlotCount(tower); slot++)
    if (GetSlotEquipedWeapon(tower, slot) == weaponIndex && ++mounted > weaponProgress[weaponIndex])
      UnequipWeapon(tower, slot);
}

// Of two that are equally near, the earlier comes first.
std::vector<int> PlayerTowerManager::TowersByDistance(bool totalSelect) const {
  int origin = totalSelect ? 0 : PlayerSelectedTower;
  std::vector<int> towers(playersTowers.size());
  // The list starts in ascending order, which the stable sort keeps for equal distances. From
  // tower 2 of 5 the result is 2, 1, 3, 0, 4.
  std::iota(towers.begin(), towers.end(), 0);
  std::stable_sort(towers.begin(), towers.end(),
                   [origin](int a, int b) { return std::abs(a - origin) < std::abs(b - origin); });
  return towers;
}

bool PlayerTowerManager::FindTowerSlotToRedirect(Ref<TowerWeaponData> data, int& towerIndex, int& slotIndex,
                                                 int& weaponIndex, bool totalSelect) const {
  // All three results are cleared first, so a failed search leaves the tower and the slot at 0;
  // the return value tells that from a real hit on tower 0.
  towerIndex = slotIndex = weaponIndex = 0;
  for (int tower : TowersByDistance(totalSelect))
    for (int slot = 0; slot < GetTowerSlotCount(tower); slot++) {
      // The search runs in the shop's own order for this slot, so weaponIndex is a position in
      // that order and not an index into playerTowerWeapons.
      if (!TryFindIndex(ShopSorterModule::RequestTowerSlotSortingIndexes(tower, slot), data->type, weaponIndex))
        continue;
      towerIndex = tower;
      slotIndex = slot;
      return true;
    }
  return false;
}

bool PlayerTowerManager::FindTowerSpecialSlotToRedirect(Ref<TowerSpecialWeaponData> data, int& towerIndex,
                                                        int& slotIndex, int& weaponIndex, bool totalSelect,
                                                        bool requestSorted) const {
  // The slot stays 0 even on success: special slots all take the same weapons, so the first one
  // will do.
  towerIndex = slotIndex = weaponIndex = 0;
  for (int tower : TowersByDistance(totalSelect)) {
    // Towers without special slots can't show the weapon, however near they are.
    if (GetTowerSpecialSlotCount(tower) == 0) continue;
    // The list of types is the same for every tower, so if the type isn't in it, looking at
    // further towers is pointless.
    if (!TryFindIndex(specialTowerWeapons->GetAllTypes(), data->type, weaponIndex)) return false;
    towerIndex = tower;
    // Without requestSorted, weaponIndex is the position among all special types; with it, that
    // position is translated into the order of the shop panel.
    if (requestSorted)
      weaponIndex = ShopSorterModule::TransformIndexForSelectedItem(ShopPanelDataType::TowerSpecialSlot, weaponIndex);
    return true;
  }
  return false;
}

void PlayerTowerManager::SetWeaponProgress(int index, int value) {
  // A negative value is dropped and the old count stays. A wrong index throws, but only when the
  // value itself is acceptable.
  if (value >= 0) weaponProgress.at(index) = value;
}

void PlayerTowerManager::BuyWeapon(int weaponIndex) {
  // The count is raised and saved before the message goes out, so whoever hears it finds the new
  // number.
  AddAmountPrizeWeapon(weaponIndex, 1);
  GameMessages::TowerWeaponBought(weaponIndex);
}

void PlayerTowerManager::AddAmountPrizeWeapon(int weaponIndex, int amount) {
  // The amount may be negative, as when a weapon is destroyed. A sum below 0 is refused as a
  // whole, not cut to 0: 3 copies and -5 leave 3.
  SetWeaponProgress(weaponIndex, SumWithoutOverflow(GetWeaponCountByIndex(weaponIndex), amount));
  SaveWeaponProgress(weaponIndex);
}

void PlayerTowerManager::AddWeaponsAsPrize(TowerWeaponType type, int count) {
  // An unknown type gives -1 and is passed over, so no prize is given and nothing is saved.
  if (int index = WeaponTypeToIndex(type); index >= 0) AddAmountPrizeWeapon(index, count);
}

int PlayerTowerManager::WeaponTypeToIndex(TowerWeaponType type) const {
  // If two records had the same type, the first would be found.
  return FirstIndexWhere(playerTowerWeapons, [type](Ref<TowerWeaponData> each) { return each->type == type; });
}

TowerWeaponType PlayerTowerManager::WeaponIndexToType(int index) const {
  // Only NoItem is taken as empty; another index outside the list throws.
  return index == NoItem ? TowerWeaponType::None : WeaponAt(index).type;
}

Ref<TowerWeaponData> PlayerTowerManager::WeaponTypeToData(TowerWeaponType type) const {
  // An unknown type gives -1, which is no valid position, so the result is null.
  return EntryOr(playerTowerWeapons, WeaponTypeToIndex(type), nullptr);
}

bool PlayerTowerManager::TryDataToIndex(Ref<TowerWeaponData> data, int& index) const {
  return TryFindIndex(playerTowerWeapons, data, index);
}

Ref<Sprite> PlayerTowerManager::GetSpriteByType(TowerWeaponType type) const {
  if (Ref<TowerWeaponData> data = WeaponTypeToData(type)) return data->spriteForShop();
  GameMessages::Warn("Cannot load skill type" + ToText(type));
  return nullptr;
}

bool PlayerTowerManager::TowerWeaponIsIAPBought(int itemIndex) const {
  return IAPStoreManager::HasBonusItem(GetPurchaseType(itemIndex));
}

Ref<SceneObject> PlayerTowerManager::GetWeaponPrefabByType(TowerWeaponType type) const {
  Ref<TowerWeaponData> data = WeaponTypeToData(type);
  // A type without a record gives null without a warning, as an empty slot is an ordinary case. A
  // record without a prefab name is warned about.
  return data ? LoadTowerWeapon("Prefabs/Castles/Weapons/", data->prefabName, "There is no weapon prefab") : nullptr;
}

Ref<SceneObject> PlayerTowerManager::GetWeaponPrefabForSlot(int slotIndex) const {
  return GetWeaponPrefabByType(GetEquipedWeaponType(slotIndex));
}

Ref<SceneObject> PlayerTowerManager::GetSpecialWeaponPrefabForSlot(int slotIndex) const {
  int weapon = GetSpecialSlotEquipedWeapon(PlayerSelectedTower, slotIndex);
  // An empty slot is answered here, so the special weapons are asked only for a real index.
  return weapon == NoItem ? nullptr : specialTowerWeapons->GetSpecialWeaponPrefab(weapon);
}

Ref<SceneObject> PlayerTowerManager::GetWeaponPrefabForShop(int weaponIndex) const {
  return LoadTowerWeapon("Prefabs/Castles/WeaponsShop/", WeaponAt(weaponIndex).prefabNameShop,
                         "There is no weapon prefab Shop");
}

Ref<SceneObject> PlayerTowerManager::GetWeaponPrefabForSlotShop(int towerIndex, int slotIndex) const {
  int weapon = GetSlotEquipedWeapon(towerIndex, slotIndex);
  // Tested first because GetWeaponPrefabForShop would throw for NoItem.
  return weapon == NoItem ? nullptr : GetWeaponPrefabForShop(weapon);
}

std::vector<ProjectileType> PlayerTowerManager::GetTowerWeaponsProjectileTypes() const {
  if (!IndexToData(PlayerSelectedTower)) return ProjectilesOfNoTower(PlayerSelectedTower);
  std::vector<ProjectileType> types;
  // Empty slots are passed over, but the same weapon counts each time it is mounted: slots with 4,
  // 999 and 4 give the projectile of weapon 4 twice.
  for (int weapon : GetAllSlotData())
    if (IsIndexOf(playerTowerWeapons, weapon)) types.push_back(WeaponAt(weapon).projectileType);
  return types;
}

std::vector<ProjectileType> PlayerTowerManager::GetTowerWeaponsProjectileTypesForBonusLevel(
    Ref<BonusLevelData> levelData) const {
  // The tower comes from the level and not from the player, and so do its weapons.
  if (!levelData->spawnedTower) return ProjectilesOfNoTower(PlayerSelectedTower);
  std::vector<ProjectileType> types;
  // Goes by the number of slots on the tower. If the level lists fewer weapons, the others count
  // as None; a slot for which no template is found adds nothing. The projectile type is read from
  // the template's TowerWeapon component, so that template must carry one.
  for (int slot = 0; slot < levelData->spawnedTower->GetSlotCount(); slot++)
    if (Ref<SceneObject> prefab = GetWeaponPrefabByType(EntryOr(levelData->towerSlots, slot, TowerWeaponType::None)))
      types.push_back(prefab->Get<Towers::TowerWeapon>()->projectileType);
  return types;
}

}  // namespace Logic::Global
