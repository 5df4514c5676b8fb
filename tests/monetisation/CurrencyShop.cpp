/*
 * These tests cover the currency shop from its price records up to its window. Some ask the
 * DonatePanelManager and its controls directly what a pack costs, whether it may be bought and
 * what it gives; others open the shop and read the texts and cells it shows. The free gift, the
 * weekend prices and the kept window depend on the date, which the tests move through Calendar.
 * Calendar and IAPPriceData::localPrice are shared by the whole program, so the fixture puts both
 * back after each test.
 */
#include "game/core/util/RefAs.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/PurchaseType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/offers/DonatePanelGoldControl.h"
#include "game/economy/offers/DonatePanelJewelControl.h"
#include "game/economy/offers/DonatePanelManager.h"
#include "game/economy/offers/DonatePanelPrizeGoldControl.h"
#include "game/monetisation/currencyshop/DonationPanel.h"
#include "game/monetisation/currencyshop/InfoButtonControl.h"
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/monetisation/currencyshop/cells/DonationPanelGoldItem.h"
#include "game/monetisation/currencyshop/cells/DonationPanelPrizeGoldItem.h"
#include "game/monetisation/currencyshop/data/DonateGoldData.h"
#include "game/monetisation/currencyshop/data/DonateJewelData.h"
#include "game/monetisation/store/DynamicPurchaseValue.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/ui/framework/layout/ControllableScroll.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "tests/ExpectError.h"
#include "tests/monetisation/MoneyTest.h"

class CurrencyShopTest : public MoneyTest {
 protected:
  void TearDown() override {
    Calendar::Reset();
    IAPPriceData::localPrice = false;
    MoneyTest::TearDown();
  }

  template <class Control>
  static Control& ControlOf(DonatePanelType type) {
    return *RefAs<Control>(DonatePanelManager::GetItem(type));
  }
  static void OpenShop() {
    WindowManager::CreateWindowImmediate(WindowHandler::DonatePanel);
    Play(1);
  }
  static Ref<SceneObject> MakeLabel() { return Copy(Content::LoadTemplate("UI/Elements/Label")); }
};

TEST_F(CurrencyShopTest, FreeGoldGrowsWithTheCampaignAndForgetsADateItCannotRead) {
  auto& gift = ControlOf<DonatePanelPrizeGoldControl>(DonatePanelType::PrizeGoldPropose);
  // Each step holds a first level, a last level and a reward. The level looked up is one above the
  // last opened: 9 still falls in the step that ends at 10, while 10 falls in the one that begins
  // at 11. Beyond level 60 the last reward stays, so 75 gives 800.
  gift.rewardSteps = {{1, 10, 260}, {11, 30, 500}, {31, 60, 800}};
  for (auto [lastOpened, gold] : {std::pair{9, 260}, {10, 500}, {75, 800}}) {
    Logic::Global::DataManager::instance->LastOpenedLevel = lastOpened;
    EXPECT_EQ(gift.GetCurrentReward(), gold) << lastOpened;
  }
  gift.rewardSteps.clear();
  // Without steps there is a fixed reward to fall back on.
  EXPECT_EQ(gift.GetCurrentReward(), 250);

  // A date that cannot be read counts as no date, so the gift can be taken at once. Taking it
  // starts the wait, and the second try is refused.
  Saved::SetText("Prize_TakeDate", "yesterday");
  gift.InitializeControl(DonatePanelManager::instance);
  // The delay is longer than a day on purpose: the text counts 25 hours and does not carry them
  // over into days.
  gift.prizeDelayTimer = GameTimer(25, 3, 10);
  EXPECT_TRUE(gift.TryPurchaseItem(BankId::PrizeGold, false));
  EXPECT_FALSE(gift.TryPurchaseItem(BankId::PrizeGold, false));
  WindowManager::CreateWindowImmediate(WindowHandler::DonatePanel);
  Play(0.5f);
  EXPECT_EQ(SceneObject::FindInScenes("Gift")->Get<DonationPanelPrizeGoldItem>()->buttonText->text, "25:03:09");

  // A date ten years ahead would lock the gift for as long, so the wait is capped at the normal
  // delay.
  Saved::SetText("Prize_TakeDate", Calendar::Now().AddMonths(120).ToStored());  // the clock was ahead
  gift.InitializeControl(DonatePanelManager::instance);
  EXPECT_LE(gift.GetCurrentTimer().TotalSeconds(), gift.prizeDelayTimer.TotalSeconds());
  // The jump back in time is reported as an error, which has to be announced before it happens.
  // The wait must stay within the delay even then.
  ExpectError("Time pass detected in daily");
  Calendar::Move(TimeSpan::FromDays(-400));
  Play(1.1f);
  EXPECT_LE(gift.GetCurrentTimer().TotalSeconds(), gift.prizeDelayTimer.TotalSeconds());
}

TEST_F(CurrencyShopTest, GoldCostsItsWeekendPriceOnlyWithADiscountAndNothingWhenRefused) {
  GameCurrencyManager& purse = GameCurrencyManager::Instance();
  struct Case {
    PurchaseType pack;
    bool isWeekend;
    int jewels, jewelsLeft, gold;
  };
  // The large pack costs 80 jewels, or 60 on a weekend, which leaves 20 of 80. The small one has
  // no discount and costs 10 on a weekend too. One jewel short, or no pack at all, is refused with
  // nothing taken and nothing given.
  for (Case row : {Case{PurchaseType::PRODUCT_coins_35000, false, 80, 0, 5500},
                   {PurchaseType::PRODUCT_coins_35000, true, 80, 20, 5500},
                   {PurchaseType::PRODUCT_coins_35000, false, 79, 79, 0},
                   {PurchaseType::PRODUCT_coins_5000, true, 80, 70, 600},
                   {PurchaseType::NONE, false, 80, 80, 0}}) {
    purse.OverrideCurrency(Model::CurrencyType::Jewel, row.jewels);
    // The jewels are set anew for each row but the gold piles up, so only the difference is
    // compared.
    int before = purse.GetCurrencyCount(Model::CurrencyType::Gold);
    EXPECT_EQ(DonatePanelManager::TryPurchaseItem(DonatePanelType::GoldPropose, row.pack, row.isWeekend), row.gold > 0);
    EXPECT_EQ(purse.GetCurrencyCount(Model::CurrencyType::Jewel), row.jewelsLeft);
    EXPECT_EQ(purse.GetCurrencyCount(Model::CurrencyType::Gold) - before, row.gold);
  }
}

TEST_F(CurrencyShopTest, DollarTextsAreWhatTheStoreCharges) {
  // Only the jewel packs have a dollar price here. For them the number read from the shop's text
  // has to match the one in the store's record.
  for (const auto& [type, info] : IAPPriceData::Items) {
    float dollars = 0;
    EXPECT_EQ(DonatePanelManager::TryGetPrice(type, dollars), info.ID.starts_with("product_jewel")) << info.ID;
    if (dollars == 0) continue;
    EXPECT_NEAR(dollars, info.PurchasePrice, 0.001) << info.ID;
  }
}

TEST_F(CurrencyShopTest, ALargerPackIsTheBetterBuyOnEveryDay) {
  // Compares the rate with the best so far and stores it in the same step. Only a strictly better
  // rate passes, so two packs of equal worth fail, and the lists have to run from the smallest
  // pack to the largest.
  auto grows = [](float& best, float rate) { return rate > std::exchange(best, rate); };
  for (bool isWeekend : {false, true}) {
    float goldForJewel = 0, jewelsForDollar = 0;
    for (const auto& pack : ControlOf<DonatePanelGoldControl>(DonatePanelType::GoldPropose).goldData) {
      // The weekend price counts only where there is a discount. For 5500 gold the rate goes from
      // 5500 / 80 = 68.75 to 5500 / 60 = 91.7 gold for a jewel.
      int price = isWeekend && pack->weekendDiscount > 0 ? pack->weekendPriceInJewels : pack->fullPriceInJewels;
      EXPECT_TRUE(grows(goldForJewel, 1.0f * pack->purchaseCount / price)) << pack->purchaseCount << isWeekend;
    }
    for (const auto& pack : ControlOf<DonatePanelJewelControl>(DonatePanelType::JewelPropose).jewelData) {
      // stof reads the number at the start of the text and leaves out a currency sign behind it.
      float price = std::stof(isWeekend ? pack->defaultPriceWeekend : pack->defaultPrice);
      EXPECT_TRUE(grows(jewelsForDollar, pack->purchaseCount / price)) << pack->purchaseCount << isWeekend;
    }
  }
}

TEST_F(CurrencyShopTest, ACellWithoutItsPackStaysHidden) {
  // The last pack is taken away before the shop opens, so one cell finds nothing to sell and five
  // remain.
  ControlOf<DonatePanelGoldControl>(DonatePanelType::GoldPropose).goldData.pop_back();
  OpenShop();
  EXPECT_EQ(DonationPanel::instance->GetAllBelow<DonationPanelGoldItem>().size(), 5u);
}

TEST_F(CurrencyShopTest, AWindowThatStaysOpensOnEachBlockAndRewritesAStorePriceForTheWeekend) {
  IAPPriceData::localPrice = true;
  auto window = Copy(Content::LoadTemplate("UI/Windows/DonatePanel"))->Get<UICanvas::Window::UIDonationPanel>();
  // The same window is opened three times below, so closing must not destroy it. It is registered
  // by hand because this copy does not come from the window manager.
  window->SetDoNotDestroyOnClose(true);
  window->SetAllowManualActivation(true);
  WindowManager::RegisterExistingWindow(WindowHandler::DonatePanel, window, false);
  DonationPanel& panel = *window->panel;
  panel.InitializePanel();
  panel.DisableAtStart();
  Play(0.2f);

  // These are a Friday, a Saturday and a Monday. The price drops for the Saturday and has to come
  // back on the Monday, in a window that was never rebuilt. A block with an unknown name opens the
  // first tab.
  for (auto [day, block, tab, price] :
       {std::tuple{27, "Jewel", 0, "4.99"}, {28, "Gold", 1, "4.49"}, {30, "Unknown", 0, "4.99"}}) {
    Calendar::Set(DateTime(2030, 12, day));
    panel.ShowDonationPanel(block);
    Play(1);
    EXPECT_TRUE(window->IsOpened() && panel.IsPanelEnabled()) << block;
    EXPECT_EQ(panel.scroll->ClosestToCenter(), tab) << block;
    EXPECT_EQ(SceneObject::FindInScenes("Jewel3")->GetBelow<ItemCurrencyControl>()->localCurrencyCount->text,
              std::string(price) + " <size=24>USD</size>");
    window->Back();
    Play(0.5f);
    // The next round uses the window again, so the test stops here if closing has destroyed it.
    ASSERT_TRUE(window);
    EXPECT_FALSE(window->IsOpened() || panel.IsPanelEnabled() || UIBase::isOpenDonatPanel);
  }
}

TEST_F(CurrencyShopTest, AnOldPriceIsTheStorePriceBeforeItsDiscount) {
  // The first record is overwritten with a price that is easy to reckon with. The factor 0.6 is
  // the part still paid after the discount, so the old price is 120 / 0.6 = 200.
  IAPPriceData::Items.front().second = {"no_ads", "120", 120, "UAH"};
  Ref<SceneObject> label = MakeLabel(), local = MakeLabel();
  label->SetActive(false);
  Ref<DynamicPurchaseValue> price = label->Add<DynamicPurchaseValue>();
  price->localCurrencyObject = local;
  price->localPriceText = local->Get<Text>();
  price->calculatePercent = true;

  price->SetPrice(PurchaseType::PRODUCT_no_ads, 0.6f, "3.99$");
  // Without local prices the dollar text is shown as it was given and the local object is switched
  // off. With them the two change places.
  EXPECT_EQ(label->Get<Text>()->text, "3.99$");
  EXPECT_FALSE(local->IsActive());

  IAPPriceData::localPrice = true;
  price->SetPrice(PurchaseType::PRODUCT_no_ads, 0.6f, "3.99$");
  EXPECT_EQ(price->localPriceText->text, "200.00<size=44> UAH</size>");
  EXPECT_TRUE(local->IsActive() && !label->Get<Text>()->Enabled());
}

TEST_F(CurrencyShopTest, ATooltipClosesByItselfAndOpensAgainAfterItWasDisabledInMotion) {
  Ref<SceneObject> holder = MakeLabel();
  Ref<View::Shop::Donation::InfoButtonControl> tooltip = holder->Add<View::Shop::Donation::InfoButtonControl>();
  tooltip->panelTransform = holder->transform;
  tooltip->ShowPanel();
  Play(0.2f);
  // Disabling the object cuts the opening short at 0.2 seconds. It has to come back closed, not
  // stuck at half its size.
  holder->SetActive(false);
  holder->SetActive(true);
  EXPECT_EQ(holder->transform.LocalScale().x, 0);

  // The first round opens it after the interruption, the second after it has closed by itself. It
  // is still at full size after 3.9 seconds and gone by 4.6.
  for (int round = 0; round < 2; round++) {
    tooltip->ShowPanel();
    Play(3.9f);
    EXPECT_FLOAT_EQ(holder->transform.LocalScale().x, 1);
    Play(0.7f);
    EXPECT_EQ(holder->transform.LocalScale().x, 0);
  }
}
