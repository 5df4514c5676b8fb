#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/analytics/My_Analytics.h"
#include "game/monetisation/analytics/PurchaseAndMoneyReport.h"
#include "game/monetisation/analytics/TankFacts.h"
#include "game/monetisation/promo/BigPromoController.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/network/Download.h"
#include "runtime/platform/config/LocalRemoteConfig.h"
#include "runtime/platform/store/Receipt.h"
#include "runtime/platform/store/StoreService.h"
#include "runtime/storage/SaveFile.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
using ReportsTest = MoneyTest;

TEST_F(ReportsTest, WaitForTheServiceAndThenGoErrorsFirst) {
  using Grindle::Assets::Scripts::Analytics::Analytics;
  ExpectError("trouble");
  Destroy(Ref<Component>(My_Analytics::instance.Get()));
  Play(0.1f);
  // The service is made late before a new My_Analytics is created, so that it has to wait from its
  // beginning. Clearing the list afterwards leaves only what follows to be compared.
  Service("analytics").manner = StandIn::Manner::Late;
  My_Analytics::Instance();
  Service("analytics").sent.clear();
  Analytics::Scene_change("ShopScene");
  Log::Error("logged trouble");
  GameMessages::Warn("told trouble");
  // After two seconds nothing may have gone out; after four all of it has. The scene change was
  // reported first, yet both errors go ahead of it, right behind the session.
  Play(2);
  EXPECT_TRUE(Service("analytics").sent.empty());
  Play(2);
  EXPECT_EQ(Service("analytics").sent,
            (std::vector<std::string>{"session 30", "error !(E)(IN:MainScene) logged trouble",
                                      "error !(E)(IN:MainScene) told trouble",
                                      "event Scene_change Scene_now=ShopScene Scene_last=MainScene",
                                      "event Go_shop Scene_name=MainScene Level_index=1"}));
}

TEST_F(ReportsTest, ObeyTheOperatorsThoughTheirValuesComeAfterTheStart) {
  Quit();
  // The date of the last update is dropped, so that it cannot put off reading the new list of
  // games.
  Saved::Remove(BigPromo::BigPromoController::BigPromoLastUpdateDate);
  SaveFile::Write(folder.path / "games.json", R"({"fields": [{"PackageName": "org.example.two", "NameGame": "Two"}]})");
  auto& operators = static_cast<LocalRemoteConfig&>(RemoteConfigService::Current());
  // The values are set while the game is stopped and are given three seconds to arrive after the
  // launch. The object is the same before and after, so it is cleared at the end for later tests.
  operators.onServer = {{"ServiceAn_errors", "false"},
                        {"IAP_LocalPrice_Allowed", "true"},
                        {"PromoAd_big_5_0_0", Download::AddressOfFile(folder.path / "games.json")}};
  Launch();
  Play(3);
  ExpectError("trouble");
  Log::Error("logged trouble");
  Play(0.1f);
  EXPECT_EQ(Sent("analytics", "trouble"), 0);
  EXPECT_TRUE(IAPPriceData::localPrice);
  EXPECT_EQ(BigPromo::BigPromoController::instance->GetBigPromoBundle(), "org.example.two");
  operators.onServer.clear();
}

TEST_F(ReportsTest, GiveAPurchaseInDollarsWithoutTheStoresShare) {
  SaveFile::Write(folder.path / "currencies/EUR", R"({"fields": {"rate": {"doubleValue": 50}}})");
  PurchaseAndMoneyReport::exchangeRatesAddress = Download::AddressOfFile(folder.path) + "/";
  // 100 USD less 30 percent are 70. At a rate of 50, 100 EUR are 2 dollars, of which 1.4 remain.
  // JPY has no file and gives 0.
  for (auto [code, expected] : {std::pair("USD", 70.0), {"EUR", 1.4}, {"JPY", 0}}) {
    // Starting at -1 tells a callback that never came from one that gave 0. The callback writes
    // into this variable and must therefore have run before the pass ends.
    double dollars = -1;
    PurchaseAndMoneyReport::CentsInUsdMinusThirtyPercent([&](double net) { dollars = net; },
                                                         {"id", false, true, 100, code});
    Download::FinishAll();
    Play(0.1f);
    EXPECT_NEAR(dollars, expected, 1e-9) << code;
  }
  PurchaseAndMoneyReport::exchangeRatesAddress.clear();
}

TEST(Reports, RoundMoneyAndUpgrades) {
  using Metrics = Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;
  EXPECT_EQ(Metrics::NormalizeMoney(2503), 2500);
  EXPECT_EQ(Metrics::NormalizeMoney(5009), 5000);
  EXPECT_EQ(Metrics::NormalizeScore(-7), -5);
  TankFacts tank;
  EXPECT_EQ(tank.DescribeTank(), "");
  tank.platform = {"Boar", 2};
  // Platform 2 with module 1 averages 1.5, with module 3 it averages 2.5. Both round to 2, shown
  // counted from one as #3; rounding halves up would make the second #4.
  for (int module : {1, 3}) {
    tank.moduleUpgrades = {module};
    EXPECT_EQ(tank.DescribeTank(), "Boar #3") << "halves go to the even neighbour";
  }
}

TEST(Reports, CountAPurchaseAsNewFor48HoursInEveryZone) {
  // Nine hours from UTC, a mix of local and universal time would shift the age enough to fail one
  // of the checks, as 47 hours would become 56 or 49 become 40.
  Calendar::SetZone(TimeSpan::FromHours(9));
  auto isNewAfter = [](double hours) {
    StoreProduct purchase;
    // The receipt takes its time in milliseconds since 1970, hence the factor of 1000.
    purchase.receipt = Receipt::Write(static_cast<int64_t>(Calendar::UtcNow().AddHours(-hours).UnixSeconds() * 1000));
    return PurchaseAndMoneyReport::IsNewPurchase(purchase);
  };
  EXPECT_TRUE(isNewAfter(47));
  EXPECT_FALSE(isNewAfter(49));
  EXPECT_FALSE(PurchaseAndMoneyReport::IsNewPurchase({}));
  Calendar::Reset();
}
}  // namespace
