#include "game/data/progress/DataManager.h"

#include <numeric>

#include "game/core/events/EventManager.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/SavedOrDefault.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/GameTaskType.h"
#include "game/monetisation/GameMessages.h"

namespace Logic::Global {
namespace {
bool IsFlag(int value) { return value == 0 || value == 1; }
bool IsStars(int value) { return value >= 0 && value <= 3; }
bool Holds(const std::vector<int>& list, int index) { return index >= 0 && index < static_cast<int>(list.size()); }

void Store(int& field, int value, bool allowed, const std::string& complaint) {
  if (allowed)
    field = value;
  else
    GameMessages::Report(complaint);
}

void TellTaskProgress(GameTaskType task, int value) {
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", task}, {"value", value}});
}
}  // namespace

void DataManager::OnCreated() {
  if (instance) return Destroy(Ref<SceneObject>(object));
  instance = this;
  Scenes::Keep(object);
}

void DataManager::OnStart() {
  size_t weapons = WeaponDataLoader::instance->playerWeapons.size();
  weaponCanBuy.assign(weapons, 0);
  weaponIsBought.assign(weapons, 0);
  weaponUpgrade.assign(weapons, 0);
  levelStatistics.assign(allowedLevelCount, 0);
  bonusLevelStatistics.assign(allowedBonusLevelCount, 0);
  LoadMainPlayerPrefsData();
}

void DataManager::LoadMainPlayerPrefsData() {
  SetPlayerMoney(SavedOrDefault("PlayerMoney", 0));
  SetMoneyDoubling(SavedOrDefault("MoneyDoubling", 0));
  SetControlHand(SavedOrDefault("PlayerControlHand", 1));
  SetControlInversion(SavedOrDefault("PlayerControlInversion", 0));
  SetLastLevel(SavedOrDefault("LastOpenedLevel", 0));
  SetAimingSettings(SavedOrDefault("AimingEnabled", 1));
  SetPlayerNotification(SavedOrDefault("NotificationEnabled", 1));
  SetSelectedWeapon(SavedOrDefault("SelectedWeapon", 0));
  for (int i = 0; i < static_cast<int>(weaponCanBuy.size()); i++) {
    std::string index = std::to_string(i);
    SetWeaponCanBuy(i, SavedOrDefault("weapon_can_" + index, 1));
    SetWeaponIsBought(i, SavedOrDefault("weapon_buy_" + index, i == 0));
    SetWeaponUpgrade(i, SavedOrDefault("weapon_upgrade_" + index, 0));
  }
  for (int i = 0; i < allowedLevelCount; i++)
    SetLevelStatistic(i, SavedOrDefault("LevelScore_" + std::to_string(i), 0));
  for (int i = 0; i < allowedBonusLevelCount; i++)
    SetBonusLevelStatistic(i, SavedOrDefault("BonusLevelScore_" + std::to_string(i), 0));
  isOldX2User = SavedOrDefault("OldX2User", MoneyDoublingActive()) == 1;
  EventManager::TriggerEvent(GameEventType::ON_PLAYER_DATA_LOCAL_LOADED);
}

void DataManager::SetPlayerMoney(int value) {
  Store(PlayerMoney, value, value >= 0, "PP returned negative money value " + std::to_string(value));
}

void DataManager::CheckoutMoney(int value) {
  if (value < 0) return GameMessages::Warn("Trying to checkout negative money value");
  if (!CheckForEnoughMoney(value)) return GameMessages::Warn("Cannot checkout money");
  PlayerMoney -= value;
  Saved::SetInt("PlayerMoney", PlayerMoney);
  EventManager::moneyValueChanged();
  EventManager::TriggerEvent(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, {{"type", Model::CurrencyType::Gold}});
}

void DataManager::AddMoney(int value, bool isRefreshCoinsUI) {
  if (value < 0) return GameMessages::Warn("Trying to add negative money value");
  // A purse that is full stays full.
  PlayerMoney =
      value > std::numeric_limits<int>::max() - PlayerMoney ? std::numeric_limits<int>::max() : PlayerMoney + value;
  Saved::SetInt("PlayerMoney", PlayerMoney);
  if (isRefreshCoinsUI) EventManager::moneyValueChanged();
  EventManager::TriggerEvent(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, {{"type", Model::CurrencyType::Gold}});
}

void DataManager::SetMoneyDoubling(int value) {
  Store(MoneyDoubling, value, IsFlag(value), "Cannot set money doubling");
}

void DataManager::BuyMoneyDoubling() {
  MoneyDoubling = 1;
  Saved::SetInt("MoneyDoubling", MoneyDoubling);
}

void DataManager::SetControlHand(int value) {
  Store(PlayerControlHand, value, IsFlag(value), "Cannot set control hand");
}
void DataManager::SetControlInversion(int value) {
  Store(PlayerControlInversion, value, IsFlag(value), "Cannot set control Inversion");
}

void DataManager::ChangeControlHand() {
  PlayerControlHand = !PlayerControlHand;
  Saved::SetInt("PlayerControlHand", PlayerControlHand);
}

void DataManager::ChangeControlInversion() {
  PlayerControlInversion = !PlayerControlInversion;
  Saved::SetInt("PlayerControlInversion", PlayerControlInversion);
}

bool DataManager::IsLeftHandControl() const { return PlayerControlHand == 1 || IsActiveScene(SceneIndex::TankMode); }

void DataManager::SetAimingSettings(int value) {
  Store(AimingEnabled, value, IsFlag(value), "PP returned aiming settings value " + std::to_string(value));
}

void DataManager::SetAimingSetting() {
  AimingEnabled = !AimingEnabled;
  Saved::SetInt("AimingEnabled", AimingEnabled);
}

void DataManager::SetPlayerNotification(int value) {
  Store(NotificationsEnabled, value, IsFlag(value), "Wrong notification state value " + std::to_string(value));
}

void DataManager::EnableNotificataions() { SwitchNotifications(1); }
void DataManager::DisableNotifications() { SwitchNotifications(0); }

void DataManager::SwitchNotifications(int state) {
  NotificationsEnabled = state;
  Saved::SetInt("NotificationEnabled", state);
  EventManager::notificationChanged();
}

bool DataManager::GetSoundsState() { return Saved::GetInt("SoundState", 1) == 1; }
bool DataManager::GetMusicState() { return Saved::GetInt("MusicState", 0) == 1; }
void DataManager::SaveSoundState(bool on) { Saved::SetInt("SoundState", on); }
void DataManager::SaveMusicState(bool on) { Saved::SetInt("MusicState", on); }

bool DataManager::CheckWeaponIndex(int index) const {
  if (Holds(weaponCanBuy, index)) return true;
  GameMessages::Report("Wrong weapon index");
  return false;
}

void DataManager::SetSelectedWeapon(int value) {
  if (CheckWeaponIndex(value)) PlayerSelectedCatapult = value;
}

void DataManager::SetWeaponCanBuy(int index, int value) {
  if (CheckWeaponIndex(index) && IsFlag(value)) weaponCanBuy[index] = value;
}

void DataManager::SetWeaponIsBought(int index, int value) {
  if (CheckWeaponIndex(index) && IsFlag(value)) weaponIsBought[index] = value;
}

void DataManager::SetWeaponUpgrade(int index, int value) {
  if (CheckWeaponIndex(index) && value >= 0 && value < WeaponDataLoader::instance->GetMaxUpgradeLevel(index))
    weaponUpgrade[index] = value;
}

int DataManager::GetWeaponCanBuy(int index) const { return CheckWeaponIndex(index) ? weaponCanBuy[index] : 0; }
int DataManager::GetWeaponIsBought(int index) const { return CheckWeaponIndex(index) ? weaponIsBought[index] : 0; }
int DataManager::GetWeaponUpgrade(int index) const { return CheckWeaponIndex(index) ? weaponUpgrade[index] : -1; }

void DataManager::SetLastLevel(int value) {
  if (value < 0) return GameMessages::Report("PP returned last level value " + std::to_string(value));
  if (value >= allowedLevelCount)
    return GameMessages::Report("Trying to acces blocked level " + std::to_string(value + 1));
  LastOpenedLevel = value;
}

void DataManager::SetLevelStatistic(int index, int value) {
  if (Holds(levelStatistics, index) && IsStars(value)) levelStatistics[index] = value;
}

void DataManager::SetBonusLevelStatistic(int index, int value) {
  if (Holds(bonusLevelStatistics, index) && IsStars(value)) bonusLevelStatistics[index] = value;
}

int DataManager::GetLevelStatistics(int index) const {
  return Holds(levelStatistics, index) ? levelStatistics[index] : 0;
}
int DataManager::GetBonusLevelStatistics(int index) const {
  return Holds(bonusLevelStatistics, index) ? bonusLevelStatistics[index] : 0;
}
int DataManager::GetStarsValue() const { return std::accumulate(levelStatistics.begin(), levelStatistics.end(), 0); }

bool DataManager::LevelCompleted(int index, int score) {
  if (!Holds(levelStatistics, index) || !IsStars(score)) return false;
  bool first = levelStatistics[index] == 0;
  if (first) LevelFinished();
  if (levelStatistics[index] < score) {
    TellTaskProgress(GameTaskType::StarCollect, score - levelStatistics[index]);
    levelStatistics[index] = score;
    Saved::SetInt("LevelScore_" + std::to_string(index), score);
  }
  TellTaskProgress(GameTaskType::LevelComplete, 1);
  if (!first) return false;
  EventManager::levelCompleted(index, false);
  TellTaskProgress(GameTaskType::NewLevelComplete, 1);
  return true;
}

void DataManager::LevelFinished() {
  LastOpenedLevel = std::min(LastOpenedLevel + 1, allowedLevelCount - 1);
  Saved::SetInt("LastOpenedLevel", LastOpenedLevel);
}

}  // namespace Logic::Global
