/*
 * Runs the store's bonus offers through the live managers. The first test wins levels through the
 * data manager and follows a prize from received to shown, and on through a reload of both lists
 * of states. The second sets the purse by hand for each offer and buys with jewels.
 */
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/BonusIAPItem.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "tests/ui/UiTest.h"

namespace {
class BonusPrizes : public UiTest {
 protected:
  static Logic::IAP::BonusLevelIAPLogic& Prizes() { return *IAPStoreManager::instance->bonusIAP; }
};

TEST_F(BonusPrizes, ComeWithTheLastWinOfTheirBlockAndAreShownOnce) {
  Wait(3);
  // Level 4 is the win still missing from the second block: 5 and 3 alone bring nothing, and 4,
  // won last, turns the states into {0, 1, 0}.
  for (int level : {5, 3, 0}) Logic::Global::DataManager::instance->BonusLevelCompleted(level, 1);
  EXPECT_FALSE(Prizes().IsAnyItemPurchased());
  Logic::Global::DataManager::instance->BonusLevelCompleted(4, 1);
  EXPECT_EQ(Prizes().GetAllReceivedStates(), (std::vector{0, 1, 0}));
  ASSERT_EQ(Prizes().GetItemsToShow().size(), 1u);
  Prizes().ItemShowed(PurchaseType::PRODUCT_special_2);
  Prizes().OnGameSaveLoad(Prizes().GetAllReceivedStates(), Prizes().GetAllShowedStates());
  EXPECT_FALSE(Prizes().CanShopOpenedWindow());
}

TEST_F(BonusPrizes, CostTheirJewelsOnceAndNotWhenThereAreTooFew) {
  constexpr auto jewel = Model::CurrencyType::Jewel;
  GameCurrencyManager& purse = GameCurrencyManager::Instance();
  for (Ref<Logic::IAP::BonusIAPItem> item : Prizes().iapItems) {
    item->Validate(false);
    PurchaseType type = item->GetPurchaseType();
    purse.OverrideCurrency(jewel, item->priceInJewels - 1);
    Prizes().BuyBonusIAPItem(type);
    EXPECT_FALSE(Prizes().IsItemUnblocked(type));

    // Twice the price leaves enough for a second payment, so one price left over proves that the
    // repeated call took nothing.
    purse.OverrideCurrency(jewel, item->priceInJewels * 2);
    Prizes().BuyBonusIAPItem(type);
    Prizes().BuyBonusIAPItem(type);
    EXPECT_TRUE(Prizes().IsItemUnblocked(type));
    EXPECT_EQ(purse.GetCurrencyCount(jewel), item->priceInJewels);
  }
  EXPECT_FALSE(Prizes().CanShopOpenedWindow());
}
}  // namespace
