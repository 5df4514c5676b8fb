#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "runtime/input/Input.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
using AdvertsTest = MoneyTest;

TEST_F(AdvertsTest, PayTheCallerOnceAndAlwaysTellHimOfTheClose) {
  using enum StandIn::Manner;
  struct Case {
    StandIn::Manner manner;
    const char* reward;
    int paid;
  };
  // Counts the rewards that reach the common event instead of a caller. While a caller waits for
  // his reward it has to stay at zero.
  int routed = 0;
  EventManager::wheelFortuneSpin.Add(Start_Ads::instance, [&] { routed++; });
  // A reward that comes 0.5 late is still waited for, and the close is told after it; one that is
  // 1.2 late is given up. A failed advert pays nothing but still closes, and it is tried twice in
  // a row to see that the first failure leaves nothing behind.
  for (Case given : {Case{Works, "before", 1},
                     {Twice, "before", 1},
                     {OtherThread, "before", 1},
                     {Works, "never", 0},
                     {Works, "0.5", 1},
                     {Works, "1.2", 0},
                     {Fails, "before", 0},
                     {Fails, "before", 0}}) {
    SCOPED_TRACE(ToText(given.manner) + " " + given.reward);
    Service("adverts").manner = given.manner;
    Service("adverts").Set("reward", given.reward);
    int paid = 0, closed = 0;
    // The sum is checked inside the callback because the order counts: the reward has to be there
    // by the time the close is told.
    auto close = [&] {
      closed++;
      EXPECT_EQ(paid, given.paid) << "who is let go before his reward comes may miss it";
    };
    GamePurchaseManager::instance->ShowRewardedAd([&] { paid++; }, close);
    AcceptCard();
    Play(1.5f);
    EXPECT_EQ(paid, given.paid);
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(routed, 0);
  }
  Service("adverts").manner = Works;
  // The failed rows leave a load waiting for its next try. These seconds let it succeed, or there
  // would be no advert to show.
  Play(16);
  GamePurchaseManager::instance->RewardRequest(false);
  AcceptCard();
  EXPECT_EQ(routed, 1) << "a reward that nobody claims goes by the scene";
}

TEST_F(AdvertsTest, PayTheFirstOfTwoFingers) {
  int first = 0, second = 0, closed = 0;
  GamePurchaseManager::instance->ShowRewardedAd([&] { first++; }, [&] { closed++; });
  // The second request comes while the first is still open. Its reward is dropped, but its close
  // is told along with the first, so no caller is left waiting.
  GamePurchaseManager::instance->ShowRewardedAd([&] { second++; }, [&] { closed++; });
  EXPECT_EQ(closed, 0);
  AcceptCard();
  EXPECT_EQ(first, 1);
  EXPECT_EQ(second, 0);
  EXPECT_EQ(closed, 2);
}

TEST_F(AdvertsTest, FreeTheWindowAtTheFirstTouchWhenNobodyTellsOfTheClose) {
  // The frames between press and release let the game see both.
  auto touch = [] {
    Input::Press(0, {5, 5});
    Play(0.1f);
    Input::Release(0);
    Play(0.1f);
  };
  Service("adverts").manner = StandIn::Manner::Silent;
  int paid = 0, closed = 0;
  GamePurchaseManager::instance->ShowRewardedAd([&] { paid++; }, [&] { closed++; });
  Play(30);
  // The card is still up, so this touch belongs to the advert and frees nobody. The touch after
  // the card is accepted is the one that ends the wait.
  touch();
  EXPECT_EQ(closed, 0) << "the advert has taken it";
  AcceptCard();
  touch();
  EXPECT_EQ(closed, 1);
  // With no advert loaded this request is closed at once, and its reward must not run. The reward
  // reported below may not reach it either, and the first caller ends with exactly one.
  GamePurchaseManager::instance->ShowRewardedAd([&] { FAIL(); }, [&] { closed++; });
  EXPECT_EQ(closed, 2) << "none is loaded yet, and nobody would tell";
  Start_Ads::onRewardEarned();
  EXPECT_EQ(paid, 1);
}

TEST_F(AdvertsTest, TryAFailedLoadAgainAfterEverLongerWaits) {
  Service("adverts").manner = StandIn::Manner::Fails;
  GamePurchaseManager::instance->RewardRequest(false);
  Play(0.1f);
  // The wait doubles from 2 seconds up to 64 and then stays there.
  for (float wait : {2, 4, 8, 16, 32, 64, 64}) {
    long loads = Sent("adverts", "load Rewarded");
    Play(wait - 0.5f);
    EXPECT_EQ(Sent("adverts", "load Rewarded"), loads) << wait;
    // The load may come up to half a second late. Stopping at the step that sees it keeps the next
    // wait measured from nearly the right moment.
    for (int i = 0; i < 10 && Sent("adverts", "load Rewarded") == loads; i++) Play(0.1f);
    EXPECT_EQ(Sent("adverts", "load Rewarded"), loads + 1) << wait;
  }
}

TEST_F(AdvertsTest, CoolDownForTheCurrencyShopOnly) {
  GamePurchaseManager& broker = *GamePurchaseManager::instance;
  std::vector<std::string> ticks;
  GamePurchaseManager::adWaiting.Add(Start_Ads::instance, [&](const std::string& text) { ticks.push_back(text); });
  Start_Ads::instance->Start_TimerRewADS();
  Play(30);
  // A second start must not begin the count anew. Had it done so, the last text after 33 more
  // seconds would not be 00:00.
  Start_Ads::instance->Start_TimerRewADS();
  EXPECT_TRUE(broker.CheckAdStatus());
  EXPECT_FALSE(broker.CheckDonationAdStatus());
  Play(33);
  // The first and last ticks are read next, which needs a list that is not empty.
  ASSERT_EQ(ticks.size(), 60u);
  EXPECT_EQ(ticks.front() + " " + ticks.back(), "00:59 00:00");
  EXPECT_TRUE(broker.CheckDonationAdStatus());
  EXPECT_EQ(broker.GetCurrentTimerStatus(), "Loading...");
}

TEST_F(AdvertsTest, ComeBetweenScenesOnlyWhereAndWhenTheyAreDue) {
  // Tells whether a call sent a new show to the service, by comparing the log before and after.
  auto showsIn = [](const std::string& scene, int level) {
    Scenes::MakeEmpty(scene);
    InitController::instance->currentMapLevel = level;
    long before = Sent("adverts", "show Interstitial");
    Start_Ads::instance->ShowInter_time();
    return Sent("adverts", "show Interstitial") > before;
  };
  EXPECT_FALSE(showsIn("MapScene", 5));
  // The first question came too early for any scene. After 72 seconds only the scene and the level
  // decide: level 2 is refused and level 3 is not.
  Play(72);
  EXPECT_FALSE(showsIn("LevelScene", 2));
  EXPECT_FALSE(showsIn("TankMode", 2));
  EXPECT_FALSE(showsIn("ShopScene", 5));
  EXPECT_TRUE(showsIn("LevelScene", 3));
  AcceptCard();
  // The advert just shown has started the pause again.
  EXPECT_FALSE(showsIn("MapScene", 5));
}

TEST_F(AdvertsTest, LetASceneChangeGoOnWhenTheyAreClosedOrFail) {
  auto levels = Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel();
  levels->SetLevelStatistics({1, 1});
  levels->SetLastLevel(2);
  for (auto manner : {StandIn::Manner::Works, StandIn::Manner::Fails}) {
    Play(72);
    Service("adverts").manner = manner;
    LoadingScreen::instance->LoadScene("Yard", true);
    Play(5);
    // A working advert holds the scene change until its card is accepted, while a failed one must
    // have let it finish by itself.
    EXPECT_EQ(LoadingScreen::instance->IsLoading(), manner == StandIn::Manner::Works);
    AcceptCard();
    Play(1);
    EXPECT_FALSE(LoadingScreen::instance->IsLoading());
  }
  EXPECT_EQ(Sent("adverts", "show Interstitial"), 2);
}
}  // namespace
