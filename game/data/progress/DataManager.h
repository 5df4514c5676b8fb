#pragma once
#include "runtime/object/Component.h"

enum class GameSeason : int;
class WeaponData;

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
  void InitializePlayerData();
  void LoadMainPlayerPrefsData();
  void SaveMainPlayerPrefsData();  // and has every inventory save its own

  // Gold. What is refused is reported and changes nothing.
  void SetPlayerMoney(int value);  // without saving, as all that begin with Set
  int GetPlayerMoney() const { return PlayerMoney; }
  bool CheckForEnoughMoney(int value) const { return PlayerMoney >= value; }
  void CheckoutMoney(int value);
  void AddMoney(int value, bool isRefreshCoinsUI);
  void ClearPlayerMoneyPrefs();

  // Whether the levels' gold is doubled, bought for good or with a subscription.
  bool MoneyDoublingActive() const { return GetMoneyDoubling() == 1; }
  int GetMoneyDoubling() const;
  int GetMoneyDoublingRaw() const { return MoneyDoubling; }
  bool IsOldUserForX2() const;
  void SetMoneyDoubling(int value);
  void BuyMoneyDoubling();

  // Settings
  void SetControlHand(int value);
  void SetControlInversion(int value);
  void ChangeControlHand();
  void ChangeControlInversion();
  int GetControlHand() const { return PlayerControlHand; }
  int GetControlInversion() const { return PlayerControlInversion; }
  bool IsTankModeLeftHandControl() const { return PlayerControlHand == 1; }
  bool IsLeftHandControl() const;  // always in tank mode
  bool IsInversionEnabled() const { return PlayerControlInversion == 1; }
  void SetAimingSettings(int value);
  int GetAimingSettings() const { return AimingEnabled; }
  void SetAimingSetting();  // the other way round
  void EnableAiming() { SwitchAiming(1); }
  void DisableAiming() { SwitchAiming(0); }
  void SetPlayerNotification(int value);
  int GetPlayerNotifications() const { return NotificationsEnabled; }
  void EnableNotificataions();
  void DisableNotifications();
  void StartNotificationWork();
  void StopNotificationWork();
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
  int GetWeaponUpgrade(Ref<WeaponData> data) const;
  int GetWeaponIsBoughtAndUpgraded(Ref<WeaponData> weapon, int upgrade) const;
  std::vector<int> GetAllWeaponCanBuy() const { return weaponCanBuy; }
  std::vector<int> GetAllWeaponIsBought() const { return weaponIsBought; }
  std::vector<int> GetAllWeaponUpgrade() const { return weaponUpgrade; }
  bool IsAllWeaponsBought() const;  // the first four
  bool AnyNeededDataInBundle() const;
  // False when nothing has changed.
  bool EquipCatapult(int index, bool needSound);
  bool EquipCatapult(Ref<WeaponData> data);
  // The price is the caller's to take.
  void BuyWeapon(int index, bool sendMessage);
  void UpgradeWeapon(int index, bool sendMessage);
  void UpgradeWeaponInPack(Ref<WeaponData> weapon, int upgrade);

  // Levels. Their stars are 0 to 3, where 0 means never won.
  void SetLastLevel(int value);
  int GetLastLevel() const { return LastOpenedLevel; }
  int CorrectLastOpenedLevel() const;
  bool IsLevelAvailable(int levelIndex) const { return LastOpenedLevel >= levelIndex; }
  void SetLevelStatistic(int index, int value);
  void SetBonusLevelStatistic(int index, int value);
  int GetLevelStatistics(int index) const;
  int GetBonusLevelStatistics(int index) const;
  std::vector<int> GetAllLevelStatistics() const { return levelStatistics; }
  std::vector<int> GetAllBonusLevelStatistics() const { return bonusLevelStatistics; }
  int GetStarsValue() const;
  // True at the first win, which opens the next level.
  bool LevelCompleted(int index, int score);
  void LevelFinished();
  bool BonusLevelCompleted(int index, int score);
  GameSeason GetBonusDaySeason(int levelIndex) const;
  bool IsAllSeasonBonusDaysCompleted(GameSeason season) const;
  bool IsHaveAvailableBonusLevel() const;

  // These empty the store and leave the memory as it is.
  void ClearAllPlayerPrefs();
  void ClearMultiplayer();

  // Restoring a saved game. What is missing in it, or cannot be, is as at the first start.
  void OverwriteMainData(int money, int aiming, int notifications, int control, int doubling, int numberSpin,
                         int inversion);
  void OverwriteWeaponData(int selected, const std::vector<int>& canBuy, const std::vector<int>& isBought,
                           const std::vector<int>& upgrade);
  void OverwriteLevelData(int last, const std::vector<int>& progress, const std::vector<int>& bonus);

 private:
  void SwitchAiming(int state);
  void LoadNotifications();
  void LoadWeapon(int index);
  void SaveWeapon(int index);
  void GrantWeapon(int index);
  // Keeps the better of the old and the new stars, and counts the win for the player's tasks.
  void RecordWin(int& stars, const std::string& key, int score);
  void RewardCompleteSeason(GameSeason season);

  std::vector<int> weaponCanBuy, weaponIsBought, weaponUpgrade;
  std::vector<int> levelStatistics, bonusLevelStatistics;
};

}  // namespace Logic::Global
