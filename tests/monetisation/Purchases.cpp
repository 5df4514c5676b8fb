/*
 * Follows a purchase from the request to the balance: the events a buyer's screen hears, the
 * delivery of a paid product, and the saving of the currencies. The tests act on the running
 * game's store and currency managers, and judge them by events, balances and saved values.
 */
#include "game/core/events/EventManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/currency/GameCurrencyItem.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
using PurchasesTest = MoneyTest;

TEST_F(PurchasesTest, EndWithoutSuccessWhenNothingIsSoldOrDelivered) {
  IAPStoreManager& store = *IAPStoreManager::instance;
  std::string heard;
  // The three listeners write into one string, so the checks cover the order of the events as well
  // as their number. The std::exchange empties it between the steps.
  IAPStoreManager::onPurchaseProcessEnd.Add(store.instance, [&] { heard += "end "; });
  EventManager::iapPurchaseFailed.Add(store.instance, [&](std::string) { heard += "failed "; });
  EventManager::iapPurchaseCompleted.Add(store.instance, [&](std::string) { heard += "completed "; });

  store.Buy_ProductID("unknown");
  EXPECT_EQ(std::exchange(heard, ""), "failed end ");
  store.RestorePurchases();
  Play(0.2f);
  EXPECT_EQ(std::exchange(heard, ""), "end ");

  ExpectError("Nothing delivers");
  // With this object gone the payment is accepted but nothing hands out the jewels. No completion
  // may be heard then, and the store must keep the product pending.
  Destroy(SceneObject::FindInScenes("DonatePanelManager"));
  store.BuyJewels(PurchaseType::PRODUCT_jewel_2);
  AcceptCard();
  EXPECT_EQ(heard, "end ");
  EXPECT_EQ(Sent("store", "pending product_jewel_2"), 1);
  EXPECT_TRUE(store.Status_Ads_Purchase());
}

// The store hears late, or after a kill only at the next start, that they have arrived.
TEST_F(PurchasesTest, JewelsReportedAgainAreGivenOnce) {
  // Tells whether the balance rose. The calls differ only in the transaction, so that alone must
  // mark a repeat, which is still answered with Complete. Both managers are looked up at each call
  // because the game is restarted in between.
  auto deliver = [](const std::string& transaction) {
    int before = GameCurrencyManager::instance->GetCurrencyCount(Model::CurrencyType::Jewel);
    StoreProduct jewels{.id = "product_jewel_2", .isConsumable = true, .receipt = "paid", .transactionId = transaction};
    EXPECT_EQ(IAPStoreManager::instance->ProcessPurchase(jewels), PurchaseProcessingResult::Complete);
    return GameCurrencyManager::instance->GetCurrencyCount(Model::CurrencyType::Jewel) > before;
  };
  EXPECT_TRUE(deliver("1"));
  EXPECT_FALSE(deliver("1"));
  Quit();
  Launch();
  EXPECT_FALSE(deliver("1"));
  EXPECT_TRUE(deliver("2"));
}

TEST_F(PurchasesTest, JewelsStartByTheLevelsWonAndAreSavedWithEachChange) {
  constexpr auto jewel = Model::CurrencyType::Jewel;
  GameCurrencyManager& purse = *GameCurrencyManager::instance;
  // The default of -1 tells a saved 0 from a missing key.
  EXPECT_EQ(Saved::GetInt("PlayerCurrency_Jewel", -1), 0);
  Logic::Global::DataManager::instance->SetLevelStatistic(0, 2);
  // Without the saved balance InitializeItem has to work out a starting amount, for which the
  // level statistic is already set.
  Saved::Remove("PlayerCurrency_Jewel");
  purse.FindCurrency(jewel)->InitializeItem();
  purse.AddCurrency(jewel, -5);
  EXPECT_EQ(Saved::GetInt("PlayerCurrency_Jewel"), 5);
  purse.SubtractCurrency(jewel, 2);
  EXPECT_EQ(Saved::GetInt("PlayerCurrency_Jewel"), 3);
  EXPECT_FALSE(purse.CheckCurrency(jewel, 4));
  // A negative amount is stored as 0, so the balance never goes into debt here.
  purse.OverrideCurrency(jewel, -7);
  EXPECT_EQ(Saved::GetInt("PlayerCurrency_Jewel"), 0);
  purse.AddCurrency(Model::CurrencyType::Gold, 100);
  EXPECT_EQ(Saved::GetInt("PlayerMoney"), 100);
}
}  // namespace
