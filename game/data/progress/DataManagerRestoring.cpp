/*
 * Replaces the progress in memory and in the store with the values of a saved game. Most values
 * follow one pattern: put the default in the field, offer the restored value to the checking
 * setter, then save whatever the field holds. Memory and store therefore agree afterwards, even if
 * the setter refused. The lists keep the length given by InitializePlayerData, which must have run
 * first, and entries beyond that length are ignored.
 */
#include "game/data/progress/DataManager.h"

#include "game/data/progress/SavedInt.h"
#include "game/meta/progression/WheelFortuneManager.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {

void DataManager::OverwriteMainData(int money, int aiming, int notifications, int control, int doubling, int numberSpin,
                                    int inversion) {
  // Saves the field and not the argument. Money of 300 is stored as 300, but -5 is refused by the
  // setter, so the default 0 remains and is stored. Without the default first, a refused value
  // would leave this device's old one.
  auto restore = [this](const char* key, int& field, void (DataManager::*set)(int), int byDefault, int value) {
    field = byDefault;
    (this->*set)(value);
    Saved::SetInt(key, field);
  };
  RestoreValue("Cannot overwrite money data",
               [&] { restore("PlayerMoney", PlayerMoney, &DataManager::SetPlayerMoney, 0, money); });
  RestoreValue("Cannot overwrite aiming data",
               [&] { restore("AimingEnabled", AimingEnabled, &DataManager::SetAimingSettings, 1, aiming); });
  RestoreValue("", [&] {
    restore("NotificationEnabled", NotificationsEnabled, &DataManager::SetPlayerNotification, 1, notifications);
    // Both calls are right here, since each looks at the flag just restored and only the fitting
    // one acts.
    StartNotificationWork();
    StopNotificationWork();
  });
  RestoreValue("Cannot overwrite hand data",
               [&] { restore("PlayerControlHand", PlayerControlHand, &DataManager::SetControlHand, 1, control); });
  RestoreValue("Cannot overwrite Inversion data", [&] {
    restore("PlayerControlInversion", PlayerControlInversion, &DataManager::SetControlInversion, 0, inversion);
  });
  // What was bought on this device is never taken away.
  RestoreValue("Cannot overwrite doubling data", [&] {
    if (doubling == 1 && GetMoneyDoubling() == 0) SetMoneyDoubling(1);
    // The field is saved, not the argument, so a doubling of 0 in the saved game does not wipe out
    // a purchase made here.
    Saved::SetInt("MoneyDoubling", MoneyDoubling);
  });
  RestoreValue("Cannot overwrite number spin data", [&] { WheelFortuneManager::Instance().SetNumberSpin(numberSpin); });
}

void DataManager::OverwriteWeaponData(int selected, const std::vector<int>& canBuy, const std::vector<int>& isBought,
                                      const std::vector<int>& upgrade) {
  // A saved game may know fewer weapons than there are now. With three weapons and an `isBought`
  // of {1, 0}, the third keeps its default and is not bought.
  for (int i = 0; IsIndexOf(weaponCanBuy, i); i++) {
    std::string complaint = KeyAt("Cannot overwrite weapon ", i);
    RestoreValue(complaint + " 'canBuy' data", [&] {
      weaponCanBuy[i] = 1;
      if (IsIndexOf(canBuy, i)) SetWeaponCanBuy(i, canBuy[i]);
      Saved::SetInt(KeyAt("weapon_can_", i), weaponCanBuy[i]);
    });
    RestoreValue(complaint + " 'isBought' data", [&] {
      // Only the first weapon belongs to the player from the start, the same default as in
      // LoadWeapon.
      weaponIsBought[i] = i == 0;
      if (IsIndexOf(isBought, i)) SetWeaponIsBought(i, isBought[i]);
      Saved::SetInt(KeyAt("weapon_buy_", i), weaponIsBought[i]);
    });
    RestoreValue(complaint + " 'upgrade' data", [&] {
      weaponUpgrade[i] = 0;
      // An upgrade that this weapon does not have is refused, which leaves it at 0 and not at its
      // highest level.
      if (IsIndexOf(upgrade, i)) SetWeaponUpgrade(i, upgrade[i]);
      Saved::SetInt(KeyAt("weapon_upgrade_", i), weaponUpgrade[i]);
    });
  }
  RestoreValue("Cannot overwrite selecterd weapon data", [&] {
    PlayerSelectedCatapult = 0;
    SetSelectedWeapon(selected);
    Saved::SetInt("SelectedWeapon", PlayerSelectedCatapult);
  });
}

void DataManager::OverwriteLevelData(int last, const std::vector<int>& progress, const std::vector<int>& bonus) {
  for (int i = 0; IsIndexOf(levelStatistics, i); i++)
    RestoreValue(KeyAt("Cannot overwrite level ", i) + " progress data", [&] {
      // With a `progress` of {3, 5}, level 0 gets 3 stars. Level 1 gets 0, because 5 is not a
      // valid number of stars, and the levels after it get 0 as they are missing.
      levelStatistics[i] = 0;
      if (IsIndexOf(progress, i)) SetLevelStatistic(i, progress[i]);
      Saved::SetInt(KeyAt("LevelScore_", i), levelStatistics[i]);
    });
  for (int i = 0; IsIndexOf(bonusLevelStatistics, i); i++)
    RestoreValue(KeyAt("Cannot overwrite bonus level ", i) + " progress data", [&] {
      bonusLevelStatistics[i] = 0;
      if (IsIndexOf(bonus, i)) SetBonusLevelStatistic(i, bonus[i]);
      Saved::SetInt(KeyAt("BonusLevelScore_", i), bonusLevelStatistics[i]);
    });
  RestoreValue("Cannot overwrite last level data", [&] {
    // A last level that is negative or beyond the allowed count leaves the player at the first
    // level.
    LastOpenedLevel = 0;
    SetLastLevel(last);
    Saved::SetInt("LastOpenedLevel", LastOpenedLevel);
  });
}

}  // namespace Logic::Global
