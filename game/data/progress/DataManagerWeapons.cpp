/*
 * Manages which weapons the player may buy, owns, has upgraded and carries. Three lists of equal
 * length share one index, which WeaponDataLoader translates from and to weapon records. The Set
 * methods only check and store in memory, for loading and restoring, while equipping, buying and
 * upgrading also save at once. Some of these also inform achievements, tasks or messages. Taking
 * the price is left to the caller, as nothing here looks at the money.
 */
#include "game/data/progress/DataManager.h"

#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/level/simplification/SimplificationModule.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {

// Without saved values a weapon can be bought, is not upgraded and is owned only if it is the
// first. A value that a setter refuses leaves the entry as it was, which is 0 right after
// InitializePlayerData.
void DataManager::LoadWeapon(int index) {
  SetWeaponCanBuy(index,
                  LoadSavedInt(KeyAt("weapon_can_", index), 1, KeyAt("Cannot read weapon 'can buy' of ", index)));
  SetWeaponIsBought(
      index, LoadSavedInt(KeyAt("weapon_buy_", index), index == 0, KeyAt("Cannot read weapon 'is bought' of ", index)));
  SetWeaponUpgrade(index,
                   LoadSavedInt(KeyAt("weapon_upgrade_", index), 0, KeyAt("Cannot read weapon 'upgrade' of ", index)));
}

// The index is not checked here, so the caller must stay within the lists, as the loop in
// SaveMainPlayerPrefsData does.
void DataManager::SaveWeapon(int index) {
  Saved::SetInt(KeyAt("weapon_can_", index), weaponCanBuy[index]);
  Saved::SetInt(KeyAt("weapon_buy_", index), weaponIsBought[index]);
  Saved::SetInt(KeyAt("weapon_upgrade_", index), weaponUpgrade[index]);
}

bool DataManager::CheckWeaponIndex(int index) const {
  if (IsIndexOf(weaponCanBuy, index)) return true;
  GameMessages::Report("Wrong weapon index");
  return false;
}

void DataManager::SetSelectedWeapon(int value) {
  if (CheckWeaponIndex(value)) PlayerSelectedCatapult = value;
}

void DataManager::SetWeaponCanBuy(int index, int value) {
  // A wrong index is reported, but a value that is no flag is dropped without a word.
  if (CheckWeaponIndex(index) && IsFlag(value)) weaponCanBuy[index] = value;
}

void DataManager::SetWeaponIsBought(int index, int value) {
  if (CheckWeaponIndex(index) && IsFlag(value)) weaponIsBought[index] = value;
}

void DataManager::SetWeaponUpgrade(int index, int value) {
  // The maximum is a count and not the highest level: if it is 4, the levels 0 to 3 are accepted.
  if (CheckWeaponIndex(index) && value >= 0 && value < WeaponDataLoader::instance->GetMaxUpgradeLevel(index))
    weaponUpgrade[index] = value;
}

int DataManager::GetWeaponCanBuy(int index) const { return CheckWeaponIndex(index) ? weaponCanBuy[index] : 0; }
int DataManager::GetWeaponIsBought(int index) const { return CheckWeaponIndex(index) ? weaponIsBought[index] : 0; }
int DataManager::GetWeaponUpgrade(int index) const { return CheckWeaponIndex(index) ? weaponUpgrade[index] : -1; }

int DataManager::GetWeaponUpgrade(Ref<WeaponData> data) const {
  int index = 0;
  // A record the loader does not know gives 0, the same as a weapon without upgrades, while a
  // wrong index gives -1.
  return WeaponDataLoader::instance->TryDataToIndex(data, index) ? GetWeaponUpgrade(index) : 0;
}

int DataManager::GetWeaponIsBoughtAndUpgraded(Ref<WeaponData> weapon, int upgrade) const {
  for (int i = 0; IsIndexOf(weaponIsBought, i); i++)
    if (WeaponDataLoader::instance->DataByIndex(i) == weapon && weaponIsBought[i] && weaponUpgrade[i] >= upgrade)
      return 1;
  return 0;
}

bool DataManager::IsAllWeaponsBought() const {
  // Looks for the first weapon not owned. With {1, 1, 1, 1, 0} that is index 4, which is not among
  // the first four, so the answer is true. With {1, 0, 1, 1} it is index 1, and the answer is
  // false.
  int firstMissing = FirstIndexOf(weaponIsBought, 0);
  return !IsIndexBelow(firstMissing, 4);
}

bool DataManager::AnyNeededDataInBundle() const {
  for (int i = 0; IsIndexOf(weaponIsBought, i); i++)
    if (weaponIsBought[i] && WeaponDataLoader::instance->IsInPlayerBundle(i)) return true;
  return false;
}

bool DataManager::EquipCatapult(int index, bool needSound) {
  // Choosing the weapon already carried ends here, before the sound and the save.
  if (!CheckWeaponIndex(index) || index == PlayerSelectedCatapult) return false;
  if (needSound) SoundsManager::PlaySound("CatapultEquip");
  PlayerSelectedCatapult = index;
  Saved::SetInt("SelectedWeapon", index);
  return true;
}

bool DataManager::EquipCatapult(Ref<WeaponData> data) {
  int index = 0;
  return WeaponDataLoader::instance->TryDataToIndex(data, index) && EquipCatapult(index, false);
}

void DataManager::BuyWeapon(int index, bool sendMessage) {
  // GrantWeapon writes to the list without a check of its own, so the index has to be checked
  // first.
  if (!CheckWeaponIndex(index)) return;
  GrantWeapon(index);
  if (sendMessage) GameMessages::WeaponBought(index);
}

void DataManager::GrantWeapon(int index) {
  // The purchase is in memory and in the store before achievements are looked at again.
  weaponIsBought[index] = 1;
  Saved::SetInt(KeyAt("weapon_buy_", index), 1);
  if (AchievementManager::instance) AchievementManager::instance->RecheckBuyAchievement(AchievementType::WeaponUnlock);
  Additional::SimplificationModule::SimplificationModule::PurchaseCompleted(ShopPanelDataType::Weapons);
}

void DataManager::UpgradeWeapon(int index, bool sendMessage) {
  // An upgrade beyond the last would be refused at the next start, and all of them lost.
  if (!CheckWeaponIndex(index) || weaponUpgrade[index] + 1 >= WeaponDataLoader::instance->GetMaxUpgradeLevel(index))
    return;
  // The increment comes first, so the new level is what gets saved. With a maximum of 4, level 2
  // becomes 3, and a further call changes nothing.
  Saved::SetInt(KeyAt("weapon_upgrade_", index), ++weaponUpgrade[index]);
  PlayerTasksManager::Instance().SavePlayerTasksStatistics(PlayerTasks::UpgradeWeapon, 1);
  if (sendMessage) GameMessages::WeaponUpgrade(index);
}

void DataManager::UpgradeWeaponInPack(Ref<WeaponData> weapon, int upgrade) {
  for (int i = 0; IsIndexOf(weaponIsBought, i); i++) {
    if (WeaponDataLoader::instance->DataByIndex(i) != weapon) continue;
    // A pack never lowers an upgrade: a weapon at level 3 stays there when the pack offers 2.
    if (weaponUpgrade[i] < upgrade) {
      SetWeaponUpgrade(i, upgrade);
      // Saves what the list holds, because SetWeaponUpgrade may have refused the pack's level and
      // kept the old one.
      Saved::SetInt(KeyAt("weapon_upgrade_", i), weaponUpgrade[i]);
    }
    // A weapon already owned is not granted again, which spares a second purchase notice. The loop
    // then goes on, so another index with the same record is treated alike.
    if (!weaponIsBought[i]) GrantWeapon(i);
  }
}

}  // namespace Logic::Global
