/*
 * Drives the monthly reward calendar and the seven-day barrel streak with a clock that the tests
 * set themselves. The fixture starts the game at noon on 10 May 2030; GoTo moves the clock and
 * then plays on, so that the managers can notice the new time. The streak tests write the saved
 * streak and last day directly and then open the barrel window, which reads them.
 */
#include "game/economy/daily/DailyRewardManager.h"
#include "game/economy/daily/FreeShipsDailyRewardManager.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/meta/map/streak/UIShipFreeDailyRewardPresenter.h"
#include "game/meta/map/streak/UIShipFreeDailyRewardWindow.h"
#include "game/meta/map/streak/UIShipFullStreakDailyExtraRewardWindow.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/canvas/graphics/Text.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
using Streak = Tormalin::FreeShipsDailyRewardManager;

class DailyRewards : public MoneyTest {
 protected:
  // The clock is set before the game starts and reset after it has ended, so the game does not see
  // the real date in between.
  void SetUp() override {
    Calendar::Set(DateTime(2030, 5, 10, 12));
    MoneyTest::SetUp();
    Play(2);
  }
  void TearDown() override {
    MoneyTest::TearDown();
    Calendar::Reset();
  }
  static void GoTo(DateTime time) {
    Calendar::Set(time);
    Play(2.1f);
  }
  // The result is null when the window did not open, for instance when no barrel is due.
  static Ref<UI::Windows::UIShipFreeDailyRewardWindow> OpenBarrels() {
    Streak::TryOpenWindow();
    Play(1.5f);
    return FindAny<UI::Windows::UIShipFreeDailyRewardWindow>();
  }
};

TEST_F(DailyRewards, ATakenDayCountsDownToMidnight) {
  DailyRewardManager& month = *DailyRewardManager::instance;
  // The calendar runs on while the game plays: ten seconds are left to midnight, so playing 12
  // carries it into the next day.
  Calendar::Set(DateTime(2030, 5, 10, 23, 59, 50));
  month.RecieveReward();
  EXPECT_EQ(month.GetDailyTimer(), "00:10");
  Play(12);
  EXPECT_EQ(month.GetCurrentDay(), 1);
  EXPECT_EQ(month.GetDailyTimer(), "");
}

TEST_F(DailyRewards, AClockSetTwoDaysBackBeginsANewMonth) {
  DailyRewardManager& month = *DailyRewardManager::instance;
  month.RecieveReward();
  // One day back from the 10th is tolerated and the taken reward stays taken; the 8th, two days
  // back, starts a new month dated from that day.
  GoTo(DateTime(2030, 5, 9, 12));
  month.GetDailyTimer();
  EXPECT_EQ(month.GetcurrentRewardState(), 1);

  ExpectError("Time pass detected");
  GoTo(DateTime(2030, 5, 8, 12));
  EXPECT_EQ(month.GetDailyTimer(), "");
  EXPECT_EQ(month.GetGenerationDate(), DateTime(2030, 5, 8).ToStored());
}

TEST_F(DailyRewards, OwnedClothesAreShownPaidAndDoubledAsGold) {
  DailyRewardManager& month = *DailyRewardManager::instance;
  month.OverrideSave(1, 0, 4, {});
  DailyRewardSubItem prize = month.GetRewards()[4];
  ASSERT_EQ(prize.prizeType, DailyRewardPrizeType::Clothes);
  Prizes::Wardrobe().BuyArmour(prize.clothesSet, prize.clothesRegion);
  int price = prize.clothesSet->GetCostClothPart(prize.clothesRegion), purse = Prizes::Progress().PlayerMoney;

  // The rewards are fetched again because prize is a copy made before the purchase and still says
  // clothes.
  EXPECT_EQ(month.GetRewards()[4].prizeCount, price);
  month.RecieveReward();
  month.RecieveDoubleReward();
  // One price comes from taking the reward and one from doubling it.
  EXPECT_EQ(Prizes::Progress().PlayerMoney, purse + 2 * price);
}

TEST_F(DailyRewards, AStreakHoldsForLessThanTwoDays) {
  // 47 hours keep a streak of 3 and show day 4, 49 hours lose it, and a full streak of 7 starts
  // over at day 1 after 25 hours.
  for (auto [hours, streak, shown] : {std::tuple{47, 3, "Day 4/7"}, {49, 3, "Day 1/7"}, {25, 7, "Day 1/7"}}) {
    Saved::SetInt(Streak::OpenedDayStreakPrefsKey, streak);
    Saved::SetText(Streak::LastDayPrefsKey, Calendar::UtcNow().AddHours(-hours).ToText());
    auto window = OpenBarrels();
    EXPECT_EQ(window->streakLabel->text, shown);
    window->Back();
    // Closing the window without opening a barrel leaves the streak at 0, even where it still
    // held.
    EXPECT_EQ(Streak::instance->OpenedDayStreak(), 0);
    GoTo(Calendar::Now().AddDays(1));
  }
}

TEST_F(DailyRewards, WhoComesEachEveningKeepsHisStreakThoughHeIsLateOrEarly) {
  // The gaps are 21, 29 and 20 hours, so a visit must count without a full 24 hours since the last
  // one.
  DateTime visits[] = {{2030, 5, 11, 20}, {2030, 5, 12, 17}, {2030, 5, 13, 22}, {2030, 5, 14, 18}};
  for (int day = 0; day < 4; day++) {
    GoTo(visits[day]);
    auto window = OpenBarrels();
    ASSERT_TRUE(window) << day;
    EXPECT_EQ(window->streakLabel->text, "Day " + std::to_string(day + 1) + "/7");
    window->GetAllBelow<UI::Windows::UIShipFreeDailyRewardPresenter>()[0]->Button()->Click();
    Play(4);
    window->Back();
    Play(2);
  }
}

TEST_F(DailyRewards, TheLastDayOfAStreakPaysItsExtraOnce) {
  Saved::SetInt(Streak::OpenedDayStreakPrefsKey, 6);
  Saved::SetText(Streak::LastDayPrefsKey, Calendar::UtcNow().AddDays(-1).ToText());
  Streak::instance->rewardsPerDay[6].dailyReward = {400, 400};
  int purse = Prizes::Progress().PlayerMoney;
  auto window = OpenBarrels();
  // However many barrels are clicked, the sum below has room for one reward of 400, doubled by the
  // advert, and for the extra, which is not doubled.
  for (auto barrel : window->GetAllBelow<UI::Windows::UIShipFreeDailyRewardPresenter>()) barrel->Button()->Click();
  Play(4);
  window->adDouble->Click();
  AcceptCard();
  Play(2);
  window->Back();
  Play(3);
  EXPECT_TRUE(FindAny<UI::Windows::UIShipFullStreakDailyExtraRewardWindow>());
  EXPECT_EQ(Prizes::Progress().PlayerMoney, purse + 2 * 400 + Streak::instance->fullStreakExtraReward);
}

}  // namespace
