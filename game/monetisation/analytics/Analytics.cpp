/*
 * Builds each analytics event as a name with a list of parameters and hands it to one shared
 * service through Send. The public methods read the game's state at the moment of the call, so
 * they must be called while the level, scene or settings they describe are still current. Small
 * helpers supply the parameters that many events share, such as the player's level and the scene's
 * name, and fall back to a marker value when their source is absent. Several events dereference
 * their managers unchecked and need them to exist.
 */
#include "game/monetisation/analytics/Analytics.h"

#include <cmath>

#include "game/core/scenes/InitController.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/offers/DonatePanelManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/IAnalyticProvider.h"
#include "game/monetisation/analytics/TankFacts.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "runtime/Log.h"

namespace Grindle::Assets::Scripts::Analytics {

namespace {
using Modules::Parameter;
using ParameterName = Analytics::ParameterName;

// The events below all leave through here, so a change to sending is needed in this one place.
void Send(const std::string& name, const std::vector<Parameter>& parameters) {
  Analytics::Service().SendEvent(name, parameters);
}

// Counts from 1, while currentMapLevel counts from 0: level 0 is sent as 1. A sent 0 therefore
// means that there was no InitController, not the first level.
int LevelNumber() { return InitController::instance ? InitController::instance->currentMapLevel + 1 : 0; }
Parameter LevelIndex() { return {ParameterName::Level_index, LevelNumber()}; }
Parameter SceneName() { return {ParameterName::Scene_name, Scenes::Active().Name()}; }
Parameter ItemName(const std::string& name) { return {ParameterName::item_name, name}; }

// Progress in the tank mode, whatever mode is being played; 0 when that mode has no levels model.
Parameter PlayerLevel() {
  auto levels = Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel();
  return {ParameterName::Player_level, levels ? levels->LastOpenedLevel() : 0};
}

std::string TruthText(bool truth) { return FormatFixed("{0}", truth); }

// Three answers, not two: until the store is initialized it can't tell whether anything was
// bought, and reporting a plain "no" would count payers as non-payers.
std::string Payer() {
  Ref<IAPStoreManager> store = IAPStoreManager::instance;
  return store && store->IsInitialized() ? TruthText(store->IsAnyProductBought()) : "Not_Initialized";
}

// -1 when nobody knows it.
float PriceInDollars(PurchaseType type) {
  // These three have fixed prices and return before any manager is asked; the rest are looked up,
  // first in the donate panel and then in the tank packs.
  if (type == PurchaseType::PRODUCT_no_ads) return 1.99f;
  if (type == PurchaseType::PRODUCT_no_ads_discount) return 0.99f;
  if (type == PurchaseType::PRODUCT_coins_x2) return 9.99f;
  float price = 0;
  bool found = false;
  auto packs = Logic::IAP::TankPacks::TankPacksManager::instance;
  Guarded("price", [&] { found = DonatePanelManager::TryGetPrice(type, price); });
  // Asked only if the donate panel had no price, so the panel wins when both know the type. The
  // packs manager may be absent, hence the null test.
  if (!found && packs) Guarded("price", [&] { found = packs->TryGetPrice(type, price); });
  // Goes by found, not by price, so whatever a failed lookup left in price is dropped.
  return found ? price : -1;
}
}  // namespace

Modules::IAnalyticProvider& Analytics::Service() {
  // Built on the first call and kept until the program ends; every caller shares it.
  static Modules::ServiceAnalyticsProvider service;
  return service;
}

// Must run before the level's statistics are reset, as the counts are read here. The tank is read
// once, so weapon, platform and shield describe the same moment. A loss sends 0 stars whatever
// starsForWin holds. The time is tested for presence, not for zero: a missing time is sent as
// empty text, and the parameter itself stays in the event.
void Analytics::Level_Complete(LevelResult result, int earnedGold, bool isFirstCompletion) {
  auto& level = Logic::Global::StatisticController::Instance();
  TankFacts tank = TankFacts::Current();
  Send("Level_Complete",
       {LevelIndex(),
        {ParameterName::Level_result, ToText(result)},
        {ParameterName::Stars, result == LevelResult::Lose ? 0 : tank.starsForWin},
        {ParameterName::Enemies_killed, level.enemiesKilledInLevel},
        {ParameterName::Lost_cause, ToText(level.LostCause())},
        {ParameterName::Weapon_index, TankFacts::Describe(tank.weapon)},
        {ParameterName::Tank_index, tank.DescribeTank()},
        {ParameterName::Shield_index, TankFacts::Describe(tank.shield)},
        {ParameterName::Gold_earned, earnedGold},
        {ParameterName::First_complete, TruthText(isFirstCompletion)},
        {ParameterName::Accuracy_value, level.AccuracyInLevel()},
        {ParameterName::Wasted_time_sec, tank.elapsedSeconds ? FormatNumberFixed(*tank.elapsedSeconds, "0.##") : ""},
        {ParameterName::Skills_spent, level.numberOfSkillsInLevel},
        {ParameterName::Projectiles_spent, level.WastedNonFreeProjectiles},
        {ParameterName::Secondary_wpn_spent, level.WastedSubWeapons}});
}

// Uses its own lower-case keys instead of ParameterName, and a constant character, so it doesn't
// follow changes made to the shared names.
void Analytics::BuiltInLevelCompleted() { Send("level_up", {{"level", LevelNumber()}, {"character", "Player 1"}}); }

// Differs from Level_Complete in how values are typed: the wave and the gems go out as text, the
// other counts as they are. Continue_used becomes "Enabled" or "Disabled" through GetValue. There
// is no level index here; the wave and the player's level tell how far the player got.
void Analytics::Endless_Complete(int currentWave, int earnedGold) {
  auto& level = Logic::Global::StatisticController::Instance();
  TankFacts tank = TankFacts::Current();
  Send("Endless_Complete", {{ParameterName::Wave_index, std::to_string(currentWave)},
                            {ParameterName::Enemies_killed, level.enemiesKilledInLevel},
                            {ParameterName::Lost_cause, ToText(level.LostCause())},
                            {ParameterName::Weapon_index, TankFacts::Describe(tank.weapon)},
                            {ParameterName::Tank_index, tank.DescribeTank()},
                            {ParameterName::Shield_index, TankFacts::Describe(tank.shield)},
                            {ParameterName::Skills_spent, level.numberOfSkillsInLevel},
                            {ParameterName::Projectiles_spent, level.WastedNonFreeProjectiles},
                            {ParameterName::Secondary_wpn_spent, level.WastedSubWeapons},
                            {ParameterName::Gold_earned, earnedGold},
                            PlayerLevel(),
                            {ParameterName::Continue_used, GetValue<State>(level.Continuated)},
                            {ParameterName::Gems_used, std::to_string(level.ContinuationPrice)}});
}

void Analytics::LevelContinue() { Send("LevelContinue", {LevelIndex()}); }
void Analytics::WinLevelCoinsDetails() { Send("WinLevelCoinsDetails", {LevelIndex()}); }

// Call it before the switch: the active scene is taken as the one being left, and afterwards both
// parameters would name the same scene. Going from "MenuScene" to "ShopScene", for example, sends
// Scene_change and then Go_shop, whose Scene_name is still "MenuScene".
void Analytics::Scene_change(const std::string& toScene) {
  Send("Scene_change", {{ParameterName::Scene_now, toScene}, {ParameterName::Scene_last, Scenes::Active().Name()}});
  if (toScene == "ShopScene") Go_shop();
}

void Analytics::Go_shop() { Send("Go_shop", {SceneName(), LevelIndex()}); }

void Analytics::Settings_btn_click(SettingsButtonName buttonName) {
  Send("Settings_btn_click", {{ParameterName::Btn_name, ToText(buttonName)}, PlayerLevel()});
}

void Analytics::Settings_closed() {
  // Sends the settings as they stand on closing, not what was changed. On-off values become
  // "Enabled" or "Disabled" and the hand "Left" or "Right", by the order of the enumerators in
  // State and Hand.
  const auto& settings = *Logic::Global::DataManager::instance;
  Send("Settings_closed", {{ParameterName::Aim_status, GetValue<State>(settings.GetAimingSettings())},
                           {ParameterName::Hand_status, GetValue<Hand>(settings.GetControlHand())},
                           {ParameterName::Inversion_status, GetValue<State>(settings.GetControlInversion())},
                           {ParameterName::Language, LocalizationManager::GetLanguage()},
                           {ParameterName::Music, GetValue<State>(settings.GetMusicState())},
                           {ParameterName::Sound, GetValue<State>(settings.GetSoundsState())},
                           PlayerLevel()});
}

void Analytics::Main_menu_btn_click(MainMenuButtonName buttonName) {
  Send("Main_menu_btn_click", {{ParameterName::Btn_name, ToText(buttonName)}, PlayerLevel()});
}

void Analytics::Rate_click(RateClickSource source) {
  Send("Rate_click", {{ParameterName::Btn_name, ToText(source)}, PlayerLevel()});
}

void Analytics::RateWindow_Showed(RateProposeSource source) {
  Send("RateWindow_Showed", {{ParameterName::Rate_propose, ToText(source)}, PlayerLevel()});
}

void Analytics::Donation_open() { Send("Donation_open", {SceneName(), PlayerLevel()}); }
void Analytics::Share_pressed() { Send("Share_pressed", {SceneName(), PlayerLevel()}); }

void Analytics::ItemOpenMessage_Open(const std::vector<std::string>& items) {
  std::string names;
  // Joins the items into one parameter: "a" and "b" give "a, b". The separator depends on the text
  // so far being empty, so there is none in front. An empty list still sends the event, with an
  // empty name.
  for (const std::string& item : items) names += (names.empty() ? "" : ", ") + item;
  Send("ItemOpenMessage_Open", {ItemName(names)});
}

void Analytics::ItemOpenMessage_Click(const std::string& item) { Send("ItemOpenMessage_Click", {ItemName(item)}); }
void Analytics::BigPromo_opened(const std::string& itemName) { Send("BigPromo_opened", {ItemName(itemName)}); }
void Analytics::BigPromo_closed(const std::string& itemName) { Send("BigPromo_closed", {ItemName(itemName)}); }

void Analytics::OfferShowed(const std::string& offerName) {
  Send("OfferShowed", {ItemName(offerName), PlayerLevel(), SceneName()});
}

void Analytics::Player_gold() {
  // Both balances are read from the purse at the call, so call this after a change of money to
  // report the new amounts.
  const GameCurrencyManager& purse = *GameCurrencyManager::instance;
  Send("Player_gold", {{ParameterName::Money, purse.GetCurrencyCount(Model::CurrencyType::Gold)},
                       {ParameterName::Gems, purse.GetCurrencyCount(Model::CurrencyType::Jewel)},
                       PlayerLevel()});
}

// The price goes out as Currency_amount and the count as Items_amount. Payer tells whether this
// buyer of in-game goods has also bought a store product.
void Analytics::Ingame_purchase(const std::string& item, int count, IngamePurchaseType type,
                                Model::CurrencyType currency, int price) {
  Send("ingame_purchase", {ItemName(item),
                           {ParameterName::Item_type, ToText(type)},
                           {ParameterName::Currency_name, ToText(currency)},
                           {ParameterName::Currency_amount, price},
                           {ParameterName::Items_amount, count},
                           {ParameterName::Payer, Payer()},
                           PlayerLevel()});
}

// Money holds the reward of this video here, whereas in Player_gold it holds the balance.
void Analytics::Reward_ad(RewardedAdSource source, int reward) {
  Send("Reward_ad", {{ParameterName::RewardedAdSource, ToText(source)}, PlayerLevel(), {ParameterName::Money, reward}});
}

void Analytics::Payment(const std::string& id) {
  // Widening the float to double exposes its error: 9.99f becomes about 9.98999977. Rounding to
  // whole cents, 998.999977 to 999, and dividing by 100 gives 9.99 again. An unknown price passes
  // through as -1, so sums over this event must leave negative amounts out.
  double price = PriceInDollars(IAPPriceData::GetType(id));
  Send("Payment", {ItemName(id), {ParameterName::Amount_in_USD, std::nearbyint(price * 100) / 100}, PlayerLevel()});
}

}  // namespace Grindle::Assets::Scripts::Analytics
