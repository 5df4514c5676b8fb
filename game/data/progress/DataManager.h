#pragma once
#include "runtime/object/Component.h"

namespace Logic::Global {

// The player's progress and main settings. Each value is saved the moment it changes.
// Before its first frame it knows nothing; weapons and levels may be asked for from then on.
class DataManager : public Component {
 public:
  static inline Ref<DataManager> instance;

  int allowedLevelCount = 90;
  int allowedBonusLevelCount = 12;
  FIELDS(DataManager, Component, allowedLevelCount, allowedBonusLevelCount)

  int PlayerMoney = 0;
  int PlayerSelectedCatapult = 0;
  int AimingEnabled = 0;
  int NotificationsEnabled = 0;
  int MoneyDoubling = 0;
  int PlayerControlHand = 0;  // 1 is the left-hand layout, with the player on the left
  int PlayerControlInversion = 0;
  bool isOldX2User = false;
  int LastOpenedLevel = 0;  // levels and weapons count from 0

  void OnCreated() override;
  void OnStart() override;
  void LoadMainPlayerPrefsData();

  // Gold. What is refused is reported and changes nothing.
  void SetPlayerMoney(int value);  // without saving, as all that begin with Set
  int GetPlayerMoney() const { return PlayerMoney; }
  bool CheckForEnoughMoney(int value) const { return PlayerMoney >= value; }
  void CheckoutMoney(int value);
  void AddMoney(int value, bool isRefreshCoinsUI);

  // Whether the levels' gold is doubled, once bought for good.
  bool MoneyDoublingActive() const { return MoneyDoubling == 1; }
  bool IsOldUserForX2() const { return isOldX2User; }
  void SetMoneyDoubling(int value);
  void BuyMoneyDoubling();

  // Settings
  void SetControlHand(int value);
  void SetControlInversion(int value);
  void ChangeControlHand();
  void ChangeControlInversion();
  bool IsLeftHandControl() const;  // always in tank mode
  bool IsInversionEnabled() const { return PlayerControlInversion == 1; }
  void SetAimingSettings(int value);
  int GetAimingSettings() const { return AimingEnabled; }
  void SetAimingSetting();  // the other way round
  void SetPlayerNotification(int value);
  int GetPlayerNotifications() const { return NotificationsEnabled; }
  void EnableNotificataions();
  void DisableNotifications();
  static bool GetSoundsState();
  static bool GetMusicState();
  void SaveSoundState(bool on);
  void SaveMusicState(bool on);

  // The player's weapons
  bool CheckWeaponIndex(int index) const;  // reports a wrong one
  void SetSelectedWeapon(int value);
  int GetSelectedCatapult() const { return PlayerSelectedCatapult; }
  void SetWeaponCanBuy(int index, int value);
  void SetWeaponIsBought(int index, int value);
  void SetWeaponUpgrade(int index, int value);
  int GetWeaponCanBuy(int index) const;
  int GetWeaponIsBought(int index) const;
  int GetWeaponUpgrade(int index) const;  // -1 for a wrong index
  int GetCurrentWeaponUpgrade() const { return GetWeaponUpgrade(PlayerSelectedCatapult); }

  // Levels. Their stars are 0 to 3, where 0 means never won.
  void SetLastLevel(int value);
  int GetLastLevel() const { return LastOpenedLevel; }
  bool IsLevelAvailable(int levelIndex) const { return LastOpenedLevel >= levelIndex; }
  void SetLevelStatistic(int index, int value);
  void SetBonusLevelStatistic(int index, int value);
  int GetLevelStatistics(int index) const;
  int GetBonusLevelStatistics(int index) const;
  int GetStarsValue() const;
  // True at the first win, which opens the next level.
  bool LevelCompleted(int index, int score);
  void LevelFinished();

 private:
  void SwitchNotifications(int state);

  std::vector<int> weaponCanBuy, weaponIsBought, weaponUpgrade;
  std::vector<int> levelStatistics, bonusLevelStatistics;
};

}  // namespace Logic::Global
