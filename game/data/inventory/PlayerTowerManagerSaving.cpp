/*
 * Moves the player's tower progress between memory and the stored preferences, and takes over
 * values from a saved game. At the start, everything is read key by key, with defaults that give a
 * new player the first tower. Restoring a saved game goes through the same setters but resets each
 * value first, so that one the setter refuses leaves a plain default and not the old progress.
 * Each restored tower or weapon value is then written straight back, from memory and not from the
 * argument, so the store holds what was really accepted.
 */
#include "game/data/inventory/PlayerTowerManager.h"

#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/UpgradeTable.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {
namespace {
// Tower 1, slot 2 is stored under "tower_1_slot_2". Special slots have their own infix, so slot 2
// of either kind doesn't overwrite the other.
std::string TowerSlotKey(int tower, int slot) { return KeyAt("tower_", tower) + KeyAt("_slot_", slot); }
std::string TowerSpecialSlotKey(int tower, int slot) { return KeyAt("tower_", tower) + KeyAt("_specialSlot_", slot); }
// Towers 0 and 1 can be bought from the beginning. Both loading and restoring use this as the
// default, so the two stay in step.
bool IsTowerOnSaleAtFirst(int index) { return index <= 1; }
}  // namespace

void PlayerTowerManager::OnStart() {
  // Must come first: the setters called by the loading steps write into vectors that are sized
  // here, and at() on an empty one would throw.
  InitializeData();
  LoadSelectedTowerFromPlayerPrefs();
  LoadTowerProgressFromPlayerPrefs();
  LoadTowerWeaponDataFromPlayerPrefs();
  // The slots are checked against the lists of weapons, not against the counts loaded before.
  LoadTowerSlotDataFromPlayerPrefs();
  if (specialTowerWeapons) specialTowerWeapons->LoadAllData();
}

void PlayerTowerManager::InitializeData() {
  towerCanBuy.assign(playersTowers.size(), 0);
  towerIsBought.assign(playersTowers.size(), 0);
  towerUpgrade.assign(playersTowers.size(), 0);
  weaponProgress.assign(playerTowerWeapons.size(), 0);
}

void PlayerTowerManager::LoadSelectedTowerFromPlayerPrefs() {
  // Without towers there is no index to select, so the selection stays at 0.
  if (!playersTowers.empty()) SetSelectedTower(LoadSavedInt("SelectedTower", 0, "Cannot load tower from PP"));
}

void PlayerTowerManager::LoadTowerProgressFromPlayerPrefs() {
  for (int i = 0; i < GetPlayerTowerCount(); i++) {
    SetTowerCanBuy(i, LoadSavedInt(KeyAt("tower_can_", i), IsTowerOnSaleAtFirst(i),
                                   KeyAt("Cannot load tower can buy from PP ->", i)));
    // Tower 0 belongs to the player from the start; the others default to not bought.
    SetTowerIsBought(i,
                     LoadSavedInt(KeyAt("tower_buy", i), i == 0, KeyAt("Cannot load tower is bought from PP ->", i)));
    SetTowerUpgrade(i, LoadSavedInt(KeyAt("tower_upgrade", i), 0, KeyAt("Cannot load tower upgrade from PP ->", i)));
  }
}

void PlayerTowerManager::LoadTowerWeaponDataFromPlayerPrefs() {
  for (int i = 0; i < GetTotalWeaponCount(); i++)
    SetWeaponProgress(i,
                      LoadSavedInt(KeyAt("towerWeapon_", i), 0, KeyAt("Cannot load tower weapon count from PP ->", i)));
}

void PlayerTowerManager::LoadTowerSlotDataFromPlayerPrefs() {
  for (int tower = 0; tower < GetPlayerTowerCount(); tower++) {
    std::string where = KeyAt(" from PP ->", tower) + "/";
    for (int slot = 0; slot < GetTowerSlotCount(tower); slot++) {
      std::string complaint = "Cannot load tower slot weapon" + KeyAt(where, slot);
      // A key that was never written yields NoItem, an empty slot. A saved index beyond the
      // present weapon list is ignored by the setter.
      SetSlotEquipedWeapon(tower, slot, LoadSavedInt(TowerSlotKey(tower, slot), NoItem, complaint));
    }
    for (int slot = 0; slot < GetTowerSpecialSlotCount(tower); slot++) {
      std::string complaint = "Cannot load tower special slot weapon" + KeyAt(where, slot) + " not a whole number";
      SetSpecialSlotEquipedWeapon(tower, slot, LoadSavedInt(TowerSpecialSlotKey(tower, slot), NoItem, complaint));
    }
  }
}

void PlayerTowerManager::SavePlayerPrefsData() {
  Saved::SetInt("SelectedTower", PlayerSelectedTower);
  for (int tower = 0; tower < GetPlayerTowerCount(); tower++) {
    SaveTowerCanBuy(tower);
    SaveTowerIsBought(tower);
    SaveTowerUpgrade(tower);
    for (int slot = 0; slot < GetTowerSlotCount(tower); slot++) SaveSlot(tower, slot);
  }
  for (int i = 0; i < GetTotalWeaponCount(); i++) SaveWeaponProgress(i);
}

void PlayerTowerManager::SaveTowerCanBuy(int index) const {
  Saved::SetInt(KeyAt("tower_can_", index), towerCanBuy.at(index));
}
void PlayerTowerManager::SaveTowerIsBought(int index) const {
  Saved::SetInt(KeyAt("tower_buy", index), towerIsBought.at(index));
}
void PlayerTowerManager::SaveTowerUpgrade(int index) const {
  Saved::SetInt(KeyAt("tower_upgrade", index), towerUpgrade.at(index));
}
void PlayerTowerManager::SaveWeaponProgress(int index) const {
  Saved::SetInt(KeyAt("towerWeapon_", index), weaponProgress.at(index));
}
void PlayerTowerManager::SaveSlot(int tower, int slot) const {
  // Reads the slot back from the tower's record, so it has to be called after the slot was
  // changed.
  Saved::SetInt(TowerSlotKey(tower, slot), GetSlotEquipedWeapon(tower, slot));
}
void PlayerTowerManager::SaveSpecialSlot(int tower, int slot) const {
  Saved::SetInt(TowerSpecialSlotKey(tower, slot), GetSpecialSlotEquipedWeapon(tower, slot));
}

void PlayerTowerManager::OverwriteSelectedTower(int selected) {
  // An index that doesn't fit the present list of towers falls back to tower 0.
  RestoreValue("Cannot overwrite equiped tower data", [&] { EquipTower(CheckTowerIndex(selected) ? selected : 0); });
}

void PlayerTowerManager::OverwriteTowerData(int index, int can, int bought, int upgrade, const std::vector<int>& slots,
                                            const std::vector<int>& specialSlots) {
  // A saved game may know more towers than there are now; the extra ones are skipped.
  if (!CheckTowerIndex(index)) return;
  std::string complaint = KeyAt("Cannot overwrite tower ", index);
  RestoreValue(complaint + " 'canbuy' data", [&] {
    // Anything that isn't a proper flag is replaced by the default of a new game, and so is the
    // ownership flag below.
    SetTowerCanBuy(index, IsFlag(can) ? can : IsTowerOnSaleAtFirst(index));
    SaveTowerCanBuy(index);
  });
  RestoreValue(complaint + " 'isbought' data", [&] {
    SetTowerIsBought(index, IsFlag(bought) ? bought : index == 0);
    SaveTowerIsBought(index);
  });
  RestoreValue(complaint + " 'upgrade' data", [&] {
    // Starts from 0, so that the old upgrade can't survive if the new value isn't taken.
    SetTowerUpgrade(index, 0);
    SetTowerUpgrade(index, upgrade);
    SaveTowerUpgrade(index);
  });
  for (int slot = 0; slot < GetTowerSlotCount(index); slot++)
    RestoreValue(complaint + KeyAt(" slot ", slot) + " data", [&] {
      // The setter ignores a wrong index without a word. Emptying the slot first means that such
      // an index leaves it empty; otherwise the weapon from before the restore would stay.
      SetSlotEquipedWeapon(index, slot, NoItem);
      // A list shorter than the number of slots leaves the rest empty; RecheckIndexOutOfSave
      // relies on this by passing empty lists.
      SetSlotEquipedWeapon(index, slot, EntryOr(slots, slot, NoItem));
      SaveSlot(index, slot);
    });
  for (int slot = 0; slot < GetTowerSpecialSlotCount(index); slot++)
    RestoreValue(complaint + KeyAt(" special slot ", slot) + " data", [&] {
      SetSpecialSlotEquipedWeapon(index, slot, NoItem);
      SetSpecialSlotEquipedWeapon(index, slot, EntryOr(specialSlots, slot, NoItem));
      SaveSpecialSlot(index, slot);
    });
}

void PlayerTowerManager::RecheckIndexOutOfSave(int saveCount) {
  // Goes upwards because each tower looks at the one before it, which has just been reset. With 5
  // towers and a saveCount of 3, tower 3 can be bought if tower 2 is owned; tower 3 itself is
  // reset to not bought, so tower 4 can't be bought yet.
  for (int i = saveCount; i < GetPlayerTowerCount(); i++)
    OverwriteTowerData(i, i == 0 || GetTowerIsBought(i - 1), i == 0, 0, {}, {});
}

void PlayerTowerManager::OverwriteWeaponData(const std::vector<int>& progress) {
  for (int i = 0; i < GetTotalWeaponCount(); i++)
    RestoreValue(KeyAt("Cannot overwrite tower weapon ", i) + " data", [&] {
      // SetWeaponProgress would ignore a negative count and keep the old one, so it is raised to 0
      // here.
      SetWeaponProgress(i, std::max(0, EntryOr(progress, i, 0)));
      SaveWeaponProgress(i);
    });
}

}  // namespace Logic::Global
