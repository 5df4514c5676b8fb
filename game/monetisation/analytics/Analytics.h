/*
 * Declares the vocabulary of the game's analytics: the enums callers choose from, the parameter
 * keys, and one static method for each event. Callers pass only what the event can't find out for
 * itself; the rest is gathered when the method runs. There is no instance and no stored state
 * here, and all events go to the provider that Service returns. The enumerators' names become the
 * values sent, so renaming one changes the data as well as the code.
 */
#pragma once

namespace Model {
// The fixed underlying type makes the enum complete enough to pass by value without its header.
enum class CurrencyType : int;
}
namespace Grindle::Assets::Scripts::Analytics {

namespace Modules {
// A forward declaration is enough for returning a reference; code that calls the provider itself
// needs the full class.
class IAnalyticProvider;
}

// Names every analytics event of the game, and fills it from the game's state.
class Analytics {
 public:
  // In State and Hand the order matters too: GetValue takes the first enumerator for true and the
  // last for false.
  INNER_ENUM(LevelResult, Win, Lose)
  INNER_ENUM(SettingsButtonName, Unknown, Aiming, ControlInversion, ControlHand, Language, Rate, Community, Privacy,
             Sound, Music, Info, Notification)
  INNER_ENUM(MainMenuButtonName, Unknown, Campaign, NoAds, Settings, Shop)
  INNER_ENUM(RateClickSource, Unknown, Settings, PopUpWindow, PopUpStickman)
  INNER_ENUM(RateProposeSource, Unknown, PopUpWindow, PopUpStickman)
  INNER_ENUM(IngamePurchaseType, Unknown, DonatePanelItem, ShopItem, GameContinuation, GoldOffer, InLevel)
  INNER_ENUM(RewardedAdSource, Unknown, DonatePanel, SpecialOffer, Shop, DoubleCoinsInLevel)
  INNER_ENUM(State, Enabled, Disabled)
  INNER_ENUM(Hand, Left, Right)

  struct ParameterName {
    // The keys as the service receives them. Case counts: item_name is lower case, unlike its
    // neighbours.
    static constexpr char Level_result[] = "Level_result", Stars[] = "Stars", Enemies_killed[] = "Enemies_killed",
                          Lost_cause[] = "Lost_cause", Weapon_index[] = "Weapon_index", Tank_index[] = "Tank_index",
                          Shield_index[] = "Shield_index", Gold_earned[] = "Gold_earned",
                          First_complete[] = "First_complete", Accuracy_value[] = "Accuracy_value",
                          Wasted_time_sec[] = "Wasted_time_sec", Skills_spent[] = "Skills_spent",
                          Projectiles_spent[] = "Projectiles_spent", Secondary_wpn_spent[] = "Secondary_wpn_spent",
                          Scene_now[] = "Scene_now", Scene_last[] = "Scene_last", Btn_name[] = "Btn_name",
                          Player_level[] = "Player_level", Scene_name[] = "Scene_name", Level_index[] = "Level_index",
                          Level[] = "Level", item_name[] = "item_name", Money[] = "Money", Gems[] = "Gems",
                          Item_type[] = "Item_type", Currency_name[] = "Currency_name",
                          Currency_amount[] = "Currency_amount", Items_amount[] = "Items_amount", Payer[] = "Payer",
                          Amount_in_USD[] = "Amount_in_USD", Aim_status[] = "Aim_status", Hand_status[] = "Hand_status",
                          Inversion_status[] = "Inversion_status", Language[] = "Language", Music[] = "Music",
                          Sound[] = "Sound", Rate_propose[] = "Rate_propose", RewardedAdSource[] = "RewardedAdSource",
                          Wave_index[] = "Wave_index", Continue_used[] = "Continue_used", Gems_used[] = "Gems_used";
  };

  // The same object each time; callers don't own it.
  static Modules::IAnalyticProvider& Service();

  // Levels
  static void Level_Complete(LevelResult result, int earnedGold, bool isFirstCompletion);
  static void BuiltInLevelCompleted();
  static void Endless_Complete(int currentWave, int earnedGold);
  static void LevelContinue();
  static void WinLevelCoinsDetails();

  // Scenes, windows and buttons
  static void Scene_change(const std::string& toScene);
  // Scene_change already sends this for "ShopScene", so calling both for one visit would count it
  // twice.
  static void Go_shop();
  static void Settings_btn_click(SettingsButtonName buttonName);
  static void Settings_closed();
  static void Main_menu_btn_click(MainMenuButtonName buttonName);
  static void Rate_click(RateClickSource source);
  static void RateWindow_Showed(RateProposeSource source);
  static void Donation_open();
  static void Share_pressed();
  // All items go out in one event, joined by commas.
  static void ItemOpenMessage_Open(const std::vector<std::string>& items);
  static void ItemOpenMessage_Click(const std::string& item);
  static void BigPromo_opened(const std::string& itemName);
  static void BigPromo_closed(const std::string& itemName);
  static void OfferShowed(const std::string& offerName);

  // Money
  static void Player_gold();
  static void Ingame_purchase(const std::string& item, int count, IngamePurchaseType type, Model::CurrencyType currency,
                              int price);
  static void Reward_ad(RewardedAdSource source, int reward);
  // Takes the store's product id, from which the price in dollars is found.
  static void Payment(const std::string& id);

  // The name of the first of two states for true or 1, else that of the second.
  template <class T>
  static std::string GetValue(bool state) {
    // Meant for enums of exactly two values: a middle one could never come out.
    // GetValue<State>(true) gives "Enabled", GetValue<Hand>(false) gives "Right".
    return ToText(state ? ValuesOf<T>().front() : ValuesOf<T>().back());
  }
  template <class T>
  static std::string GetValue(int state) {
    // Only 1 counts as true; 0, 2 and -1 all give the second name. The comparison yields a bool,
    // which selects the overload above, so this doesn't call itself.
    return GetValue<T>(state == 1);
  }
};

}  // namespace Grindle::Assets::Scripts::Analytics
