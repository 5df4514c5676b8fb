/*
 * Holds the player's money, settings, weapons and level stars in memory and keeps them in step
 * with the key-value store Saved. At the start InitializePlayerData sizes the lists, and
 * LoadMainPlayerPrefsData then fills them through Set methods that check a value but do not save
 * it. Changes made during play go through other methods, which write to the store at once and then
 * raise their events or messages, if they have some. SaveMainPlayerPrefsData writes the values
 * held in memory again and asks the inventories to do the same.
 */
#include "game/data/progress/DataManager.h"

#include <filesystem>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/CurrencyType.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/services/notifications/GameNotificationManager.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Tween.h"

namespace Logic::Global {
namespace {
// The old value of the field survives a refusal. At the first load that is the member's initial
// value, and in a restore it is the default put there just before.
void StoreIfAllowed(int& field, int value, bool allowed, const std::string& complaint) {
  if (allowed)
    field = value;
  else
    GameMessages::Report(complaint);
}
}  // namespace

void DataManager::OnCreated() {
  // A second DataManager destroys its own object and leaves the first one as the instance, so the
  // loaded progress is not replaced by an empty one.
  if (instance) return Destroy(Ref<SceneObject>(object));
  instance = this;
  Scenes::Keep(object);
}

void DataManager::OnStart() {
  // The lists must have their sizes before loading, because the weapon and level setters refuse an
  // index outside them.
  InitializePlayerData();
  LoadMainPlayerPrefsData();
}

void DataManager::InitializePlayerData() {
  // WeaponDataLoader must have its instance by now. Its count fixes the length of the three weapon
  // lists, which stay equally long, so one index check serves them all.
  int weapons = WeaponDataLoader::instance->GetPlayerCatapultsCount();
  weaponCanBuy.assign(weapons, 0);
  weaponIsBought.assign(weapons, 0);
  weaponUpgrade.assign(weapons, 0);
  // assign() replaces the whole content, so calling this again sets the stars and weapons in
  // memory to 0 until they are loaded anew.
  levelStatistics.assign(allowedLevelCount, 0);
  bonusLevelStatistics.assign(allowedBonusLevelCount, 0);
}

void DataManager::LoadMainPlayerPrefsData() {
  SetPlayerMoney(LoadSavedInt("PlayerMoney", 0, "Cannot load money from PP"));
  SetMoneyDoubling(LoadSavedInt("MoneyDoubling", 0, "Cannot load money doubling from PP"));
  SetControlHand(LoadSavedInt("PlayerControlHand", 1, "Cannot load control hand from PP"));
  SetControlInversion(LoadSavedInt("PlayerControlInversion", 0, "Cannot load control Inversion from PP"));
  SetLastLevel(LoadSavedInt("LastOpenedLevel", 0, "Cannot load last level from PP"));
  // Two different fallbacks meet here: 1 is passed as the default, but a call that returns nothing
  // leaves aiming off.
  SetAimingSettings(TryLoadSavedInt("AimingEnabled", 1, "Cannot load aiming settings from PP").value_or(0));
  LoadNotifications();
  // This is checked against the length of the weapon lists. With empty lists even weapon 0 would
  // be refused.
  SetSelectedWeapon(LoadSavedInt("SelectedWeapon", 0, "Cannot load selected catapult from PP"));
  for (int i = 0; IsIndexOf(weaponCanBuy, i); i++) LoadWeapon(i);
  for (int i = 0; i < allowedLevelCount; i++)
    SetLevelStatistic(i, LoadSavedInt(KeyAt("LevelScore_", i), 0, "Cannot load last score"));
  for (int i = 0; i < allowedBonusLevelCount; i++)
    SetBonusLevelStatistic(i, LoadSavedInt(KeyAt("BonusLevelScore_", i), 0, "Cannot load bonus last score"));
  // MoneyDoublingActive() serves as the default, so this has to come after SetMoneyDoubling above.
  // Read earlier, it would miss a doubling bought before.
  isOldX2User = TryLoadSavedInt("OldX2User", MoneyDoublingActive(), "") == 1;
  // Raised last, so listeners find the money, settings, weapons and stars already loaded.
  EventManager::TriggerEvent(GameEventType::ON_PLAYER_DATA_LOCAL_LOADED);
}

void DataManager::LoadNotifications() {
  SetPlayerNotification(TryLoadSavedInt("NotificationEnabled", 1, "Cannot read notifications from PP").value_or(0));
  // Needs the flag set on the line before, since it does nothing unless that flag is 1.
  StartNotificationWork();
}

void DataManager::SaveMainPlayerPrefsData() {
  Saved::SetInt("PlayerMoney", PlayerMoney);
  Saved::SetInt("MoneyDoubling", MoneyDoubling);
  Saved::SetInt("PlayerControlHand", PlayerControlHand);
  Saved::SetInt("PlayerControlInversion", PlayerControlInversion);
  Saved::SetInt("LastOpenedLevel", LastOpenedLevel);
  Saved::SetInt("AimingEnabled", AimingEnabled);
  Saved::SetInt("NotificationEnabled", NotificationsEnabled);
  Saved::SetInt("SelectedWeapon", PlayerSelectedCatapult);
  for (int i = 0; IsIndexOf(weaponCanBuy, i); i++) SaveWeapon(i);
  for (int i = 0; IsIndexOf(levelStatistics, i); i++) Saved::SetInt(KeyAt("LevelScore_", i), levelStatistics[i]);

  // These managers may not exist at this moment. One without an instance is skipped, and what it
  // stored earlier stays as it is.
  if (PlayerTowerManager::instance) PlayerTowerManager::instance->SavePlayerPrefsData();
  if (ShieldController::instance) ShieldController::instance->SaveAllShieldData();
  if (GroundDefenceManager::instance) GroundDefenceManager::instance->SaveAllData();
  if (ProjectileController::instance) ProjectileController::instance->SaveAllProjectileData();
  if (ClothesManager::instance) ClothesManager::instance->SaveAllData();
  if (SkillsManager::instance) SkillsManager::instance->SaveDataToPlayerPrefs();
}

void DataManager::SetPlayerMoney(int value) {
  StoreIfAllowed(PlayerMoney, value, value >= 0, "PP returned negative money value " + std::to_string(value));
}

// Both checks come before the first change, so a refused payment leaves the money, the store and
// the task statistics alone. With 500 gold, paying 120 leaves 380, while paying 600 only gives a
// warning. A price of 0 passes and still raises the events.
void DataManager::CheckoutMoney(int value) {
  if (value < 0) return GameMessages::Warn("Trying to checkout negative money value");
  if (!CheckForEnoughMoney(value)) return GameMessages::Warn("Cannot checkout money");
  PlayerMoney -= value;
  Saved::SetInt("PlayerMoney", PlayerMoney);
  PlayerTasksManager::Instance().SavePlayerTasksStatistics(PlayerTasks::SpendGolds, value);
  // The listeners run after the subtraction and the save, so they read the new amount.
  EventManager::moneyValueChanged();
  EventManager::TriggerEvent(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, {{"type", Model::CurrencyType::Gold}});
}

// With isRefreshCoinsUI false only moneyValueChanged is left out. The money is still saved and
// ON_CURRENCY_AMOUNT_CHANGED is still raised.
void DataManager::AddMoney(int value, bool isRefreshCoinsUI) {
  if (value < 0) return GameMessages::Warn("Trying to add negative money value");
  PlayerMoney = SumWithoutOverflow(PlayerMoney, value);
  Saved::SetInt("PlayerMoney", PlayerMoney);
  if (isRefreshCoinsUI) EventManager::moneyValueChanged();
  EventManager::TriggerEvent(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, {{"type", Model::CurrencyType::Gold}});
}

void DataManager::ClearPlayerMoneyPrefs() { Saved::Remove("PlayerMoney"); }

// A subscription counts as doubling without touching the MoneyDoubling field, so once it ends the
// bought value decides again. GetMoneyDoublingRaw() reads the field alone.
int DataManager::GetMoneyDoubling() const { return IAPStoreManager::HasSubscription() ? 1 : MoneyDoubling; }
bool DataManager::IsOldUserForX2() const { return isOldX2User && !IAPStoreManager::HasSubscription(); }

void DataManager::SetMoneyDoubling(int value) {
  StoreIfAllowed(MoneyDoubling, value, IsFlag(value), "Cannot set money doubling");
}

void DataManager::BuyMoneyDoubling() {
  MoneyDoubling = 1;
  Saved::SetInt("MoneyDoubling", MoneyDoubling);
}

void DataManager::SetControlHand(int value) {
  StoreIfAllowed(PlayerControlHand, value, IsFlag(value), "Cannot set control hand");
}
void DataManager::SetControlInversion(int value) {
  StoreIfAllowed(PlayerControlInversion, value, IsFlag(value), "Cannot set control Inversion");
}

void DataManager::ChangeControlHand() {
  // The negation of an int gives 0 or 1, so the field remains a flag that SetControlHand would
  // accept at the next load.
  PlayerControlHand = !PlayerControlHand;
  Saved::SetInt("PlayerControlHand", PlayerControlHand);
  GameMessages::OnControlHandChanged(PlayerControlHand);
}

void DataManager::ChangeControlInversion() {
  PlayerControlInversion = !PlayerControlInversion;
  Saved::SetInt("PlayerControlInversion", PlayerControlInversion);
  GameMessages::OnControlInversionChanged(PlayerControlInversion);
}

bool DataManager::IsLeftHandControl() const { return PlayerControlHand == 1 || IsActiveScene(SceneIndex::TankMode); }

void DataManager::SetAimingSettings(int value) {
  StoreIfAllowed(AimingEnabled, value, IsFlag(value), "PP returned aiming settings value " + std::to_string(value));
}

void DataManager::SetAimingSetting() { SwitchAiming(!AimingEnabled); }

// Stores the state unchecked. Its callers in the class pass 0, 1 or a negation, so it remains a
// flag.
void DataManager::SwitchAiming(int state) {
  AimingEnabled = state;
  Saved::SetInt("AimingEnabled", state);
}

void DataManager::SetPlayerNotification(int value) {
  StoreIfAllowed(NotificationsEnabled, value, IsFlag(value), "Wrong notification state value " + std::to_string(value));
}

void DataManager::EnableNotificataions() {
  NotificationsEnabled = 1;
  Saved::SetInt("NotificationEnabled", 1);
  StartNotificationWork();
  EventManager::notificationChanged();
}

void DataManager::DisableNotifications() {
  NotificationsEnabled = 0;
  Saved::SetInt("NotificationEnabled", 0);
  StopNotificationWork();
  EventManager::notificationChanged();
}

// Does nothing unless notifications are on, so it can be called after each load or restore without
// asking first.
void DataManager::StartNotificationWork() {
  if (NotificationsEnabled != 1) return;
  // The manager is looked up when the delayed call runs, not when it is planned, so one created in
  // the meantime is still found.
  CallAfter(2, Clock::Game, this, [] {
    if (GameNotificationManager::instance) GameNotificationManager::instance->StartNotification();
  });
}

void DataManager::StopNotificationWork() {
  // The mirror image of the check in StartNotificationWork: of the two, only the one that fits the
  // flag acts. That lets a caller run both in a row.
  if (NotificationsEnabled == 0 && GameNotificationManager::instance)
    GameNotificationManager::instance->StopNotification();
}

// Sound is on and music off until the player chooses. Both are read from the store at each call
// and have no field here, so saving them is enough to change them.
bool DataManager::GetSoundsState() { return Saved::GetInt("SoundState", 1) == 1; }
bool DataManager::GetMusicState() { return Saved::GetInt("MusicState", 0) == 1; }
void DataManager::SaveSoundState(bool on) { Saved::SetInt("SoundState", on); }
void DataManager::SaveMusicState(bool on) { Saved::SetInt("MusicState", on); }

void DataManager::ClearAllPlayerPrefs() {
  // The fields keep their values, so a later SaveMainPlayerPrefsData would write the old progress
  // back into the emptied store.
  Saved::RemoveAll();
  std::error_code ignored;
  // With an error code passed in, remove() reports a failure there instead of throwing, so a file
  // that cannot be deleted does not stop the loop.
  for (const char* file : {"/PlayerTasks.json", "/SecretLevelData.json"})
    std::filesystem::remove(Saved::Folder() + file, ignored);
}

void DataManager::ClearMultiplayer() {
  for (const char* key : {"MultiplayerSpawnUnit", "MultiplayerClicked", "MultiplayerMenu_SelectUnits",
                          "MultiplayerMenu_UseUnit", "MultiplayerMenu_Start", "MultiplayerMenu_Play",
                          "MultiplayerMenu_EmoteTab", "Notify_MultiplayerBtnOpened", "Notify_SingleBtnOpened"})
    Saved::Remove(key);
  // Covers the unit slots 0, 1 and 2.
  for (int i = 0; i < 3; i++) Saved::Remove(KeyAt("MP_SelectedUnit", i));
}

}  // namespace Logic::Global
