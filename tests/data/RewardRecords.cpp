/*
 * Draws a month's prizes from a seed and a level, and checks that the draw can be repeated and
 * that a day gives something even when it has no prizes or none within its bounds.
 */
#include <gtest/gtest.h>

#include "game/data/records/rewards/DailyRewardData.h"
#include "game/data/records/rewards/PlayerTasksRewardData.h"
#include "runtime/math/Random.h"
#include "tests/ExpectError.h"

TEST(RewardRecords, RepeatAMonthWithoutSeedingTheGame) {
  DailyRewardItem day;
  for (int gold = 1; gold < 50; gold++) day.subItems.emplace_back(DailyRewardPrizeType::Gold, gold);
  DailyRewardData month;
  month.monthPrizePool.assign(10, day);
  auto counts = [&](int seed) {
    std::vector<int> gold;
    for (const auto& prize : month.GetPrizePool(seed, 1)) gold.push_back(prize.GetPrizeCount());
    return gold;
  };
  // This is a copy, so if GetPrizePool had drawn from the shared generator, the next values of the
  // two would differ.
  Random untouched = Random::Shared();
  EXPECT_EQ(counts(7), counts(7));
  EXPECT_NE(counts(7), counts(8));
  EXPECT_EQ(Random::Shared().Value(), untouched.Value());
}

TEST(RewardRecords, KeepToTheirBoundsAndAlwaysGiveSomething) {
  // Daily bounds leave out their upper end, 20, while task bounds take it in.
  EXPECT_FALSE((DailyRewardSubItemBounds{10, 20}.IsInBound(20)));
  EXPECT_TRUE((PlayerTasksdSubItemBounds{10, 20}.IsInBound(20)));
  DailyRewardSubItem late(DailyRewardPrizeType::Jewel, 5);
  late.prizeBounds = {10, 20};
  DailyRewardData month;
  month.monthPrizePool = {{}, {{late}}};
  ExpectError("No prize pool for 0 item");
  ExpectError("Cannot set daily data for 1 item (Level 3)");
  // Level 3 lies below 10, yet day 1 still gives its 5 jewels; the empty day 0 falls back to 200
  // gold.
  auto prizes = month.GetPrizePool(1, 3);
  EXPECT_EQ(prizes[0].ToString(), "Type->Gold count->200");
  EXPECT_EQ(prizes[1].ToString(), "Type->Jewel count->5");
}
