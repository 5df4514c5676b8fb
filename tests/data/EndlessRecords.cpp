/*
 * Checks which enemies, bosses and prizes endless play hands out, and the arithmetic of the timer,
 * on small tables built in memory. Units are named by their day, so a test reads from a name where
 * in the progress a unit belongs. Reach sets the player's day in the shared DataManager and has to
 * come before the requests that depend on it.
 */
#include "game/data/progress/DataManager.h"
#include "game/data/records/endless/EndlessModeRewards.h"
#include "game/data/records/endless/EndlessModeScenario.h"
#include "game/data/records/offers/GameTimer.h"
#include "game/data/records/weapon/WeaponData.h"
#include "tests/ui/UiTest.h"

namespace {
// One easy unit for each day, named by it, and a boss for every tenth.
class EndlessRecords : public UiTest {
 protected:
  using Kind = EndlessModeEnemyType;

  EndlessRecords() {
    typization.enemyLists = {{Kind::Easy, {}}, {Kind::Boss, {}}};
    for (int day = 0; day <= 90; day++) {
      units[day].prefabPath = std::to_string(day);
      typization.enemyLists[0].enemyList.push_back({units[day], day});
    }
    for (int day = 90; day > 0; day -= 10) typization.enemyLists[1].enemyList.push_back({units[day], day});
  }

  static void Reach(int day) { Logic::Global::DataManager::instance->LastOpenedLevel = day; }
  // Joins the first and last name, so days 0 to 14 give "0-14"; the units between are not looked
  // at.
  std::string Window(Kind kind, int difficulty) const {
    auto all = typization.RequestEnemies(kind, 999, difficulty, 90);
    return all.empty() ? "" : all.front()->prefabPath + "-" + all.back()->prefabPath;
  }

  WeaponData units[91];
  EndlessModeEnemyTypization typization;
};

TEST_F(EndlessRecords, UnitsFollowThePlayersProgress) {
  struct Case {
    int day, difficulty;
    std::string ordinary, elite;
  };
  // On day 20, raising the difficulty from 0 to 10 moves both upper ends by two, 14 to 16 and 20
  // to 22. Day 120 lies beyond the table and gives the same windows as day 60.
  for (const Case& each : {Case{0, 0, "", "0-0"},
                           {20, 0, "0-14", "15-20"},
                           {20, 10, "0-16", "17-22"},
                           {49, 20, "0-44", "45-59"},
                           {50, 0, "8-20", "20-50"},
                           {60, 40, "24-60", "60-90"},
                           {120, 5, "24-60", "60-90"}}) {
    Reach(each.day);
    EXPECT_EQ(Window(Kind::Easy, each.difficulty), each.ordinary) << each.day;
    EXPECT_EQ(Window(Kind::Elite, each.difficulty), each.elite) << each.day;
  }
}

TEST_F(EndlessRecords, EachBossComesOnceBeforeAnyComesAgainAndThoseNearTheProgressFirst) {
  Reach(65);
  std::vector<std::string> spawned;
  for (int i = 0; i < 8; i++) spawned.push_back(typization.RequestBoss(0, spawned, 90)->prefabPath);
  // The first six must come in exactly this order; the last two, far from day 65, may come either
  // way and are sorted first.
  std::ranges::sort(spawned.begin() + 6, spawned.end());
  EXPECT_EQ(spawned, (std::vector<std::string>{"30", "40", "50", "60", "70", "80", "10", "20"}));
  // Nine bosses are listed, yet the ninth request repeats one of the eight: that of day 90 stays
  // out at this progress.
  EXPECT_EQ(std::ranges::count(spawned, typization.RequestBoss(0, spawned, 90)->prefabPath), 1);
}

TEST_F(EndlessRecords, AWaveMixesItsKindsByWeight) {
  Reach(20);
  EndlessModeScenarioWave wave;
  wave.waveLength = 900;
  wave.spawnChance = {{Kind::Easy, 2, 1}, {Kind::Hard, 1, 50}, {Kind::Elite, 1, 2}};
  auto drawn = wave.DrawEnemies(typization, 90);
  std::map<int, int> byDay;
  for (const Ref<WeaponData>& unit : drawn) byDay[std::stoi(unit->prefabPath)]++;
  EXPECT_EQ(drawn.size(), 900u);
  EXPECT_EQ(byDay.size(), 3u);
  // The highest day is the elite unit's, whose window lies above the ordinary one. Weights 1 and 2
  // give it about two thirds of 900; the hard kind has no list and takes nothing despite its 50.
  EXPECT_NEAR(byDay.rbegin()->second, 594, 50);
}

TEST(EndlessRewards, GoOnBeyondTheirTableAndPassOverEmptyOverrides) {
  GamePrizeRewardItem none, jewels;
  none.itemType = ShopPanelDataType::None;
  jewels.itemType = ShopPanelDataType::Jewel;
  EndlessModeRewards rewards;
  rewards.levelBlocks = {{10, 20, {1, 2}, 4, 0.5f, {{3, none}, {3, jewels}}, {jewels}}};
  EXPECT_EQ(rewards.GetCoefficient(10, 1), 2);
  EXPECT_EQ(rewards.GetCoefficient(19, 2), 5.5f);
  EXPECT_EQ(rewards.GetOverrideItem(10, 3)->itemType, ShopPanelDataType::Jewel);
  // The block ends before day 20, so that day gets the plain coefficient 1 and no reward.
  EXPECT_EQ(rewards.GetCoefficient(20, 2), 1);
  EXPECT_TRUE(rewards.RequestReward(20).empty());
}

TEST(GameTimer, CarriesOverAndStopsAtZero) {
  EXPECT_EQ(GameTimer(3700).ToStringWithoutDate(), "01:01:40");
  EXPECT_EQ(GameTimer(1, 0, 0, -1).ToStringWithoutDate(), "23:59:59");
  // Days are turned into hours, 24 + 12, and the hours may pass 24.
  EXPECT_EQ(GameTimer(1, 12, 0, 0).ToStringWithoutDate(), "36:00:00");
  EXPECT_FALSE(GameTimer(-1).HasTime());
}
}  // namespace
