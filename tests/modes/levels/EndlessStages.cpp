/*
 * Tests the endless tank mode: when it opens, which enemies and bosses a wave gets, how the ground
 * of a stage is put together, and what a continue costs. SetUp() copies the model and the level
 * plan; a test changes the copies, and Plan() has the generator fill the plan from the model for
 * one wave. The simpler rules are asked of the model directly. The last tests need no stage and
 * call the point spreading and the price settings on their own.
 */
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "game/modes/tankworld/levels/endless/CustomBlockExtensions.h"
#include "game/modes/tankworld/levels/endless/EndlessModeStageGenerator.h"
#include "game/modes/tankworld/models/TankModeEndlessModel.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/leveldata/TankModeEndlessLevelData.h"
#include "tests/modes/garage/ModeTest.h"

class EndlessStages : public ModeTest {
 protected:
  void SetUp() override {
    ModeTest::SetUp();
    // A fixed seed makes the random draws the same on every run.
    Random::Shared().Seed(1);
    // Loaded records may be shared, and the tests clear lists and change counts, so they work on
    // copies.
    model = Content::CopyRecord(Content::Load<TankModeEndlessModel>("Model/Tank Mode Endless Model"));
    plan = Content::CopyRecord(
        Content::Load<TankModeEndlessLevelData>("Model/TankModeLevels/TankModeEndlessLevelTemplate"));
  }

  static Ref<WeaponData> Unit(const std::string& name) {
    return Content::Load<WeaponData>("Weapon Data/Enemy/" + name);
  }
  static TankModeEndlessModel::Block Piece(const std::string& path) {
    return Content::LoadTemplate("Landscapes/" + path)->Get<QuickTerrain2D::CustomBlock>();
  }
  // One of each level; those of even levels fly.
  void GiveBosses(int count) {
    // Bosses are added from the highest level down, so the rising order that the tests expect has
    // to come from the model. Each has its own copy of the unit, as the flying flag would
    // otherwise change for all of them. OnLoaded() runs last, when the list is complete.
    model->bosses.clear();
    for (int level = count; level > 0; level--) {
      auto& boss = model->bosses.emplace_back();
      boss.Enemy = Content::CopyRecord(Unit("CityBoss"));
      boss.Enemy->enemyDataCache.isFlying = level % 2 == 0;
      boss.Level = level;
    }
    model->OnLoaded();
  }
  void Plan(int wave = 1) { EndlessModeStageGenerator(9, model).GenerateStage(wave, *plan, 0, {}); }

  Ref<TankModeEndlessModel> model;
  Ref<TankModeEndlessLevelData> plan;
};

TEST_F(EndlessStages, OpenByProgressOrOnceByAnAdvert) {
  Restart(Content::LoadTemplate("Managers/Data/TankModeManager"));
  auto progress = Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel();
  progress->SetLastLevel(10);
  EXPECT_TRUE(model->IsUnlocked());
  progress->SetLastLevel(9);
  EXPECT_FALSE(model->IsUnlocked());

  int announced = 0;
  model->ForceUnlocked.Add(model, [&] { announced++; });
  model->Unlock();
  // The second call finds the mode open already and must not announce it again.
  model->Unlock();
  EXPECT_TRUE(model->IsUnlocked());
  EXPECT_EQ(announced, 1);
}

TEST_F(EndlessStages, DrawStrongerEnemiesAsTheRunGoesOn) {
  // Each row holds the player's level, the number and the expected pair. Its second value never
  // passes the player's level: 9999 at level 10 still gives 10.
  const int rows[][4] = {{10, 1, 3, 5},  {1, 1, 1, 1},     {20, 1, 1, 5},
                         {10, 10, 5, 8}, {100, 40, 5, 30}, {10, 9999, 7, 10}};
  for (auto [level, number, low, high] : rows) EXPECT_EQ(model->GetMainMaxLevels(level, number), std::pair(low, high));

  Ref<WeaponData> weak = Unit("Enemy_Ground_Dragon"), strong = Unit("Enemy_Ground_Shark");
  model->enemies = {{weak, 1}, {strong, 9}};
  EXPECT_EQ(model->GetAvailableEnemies(10, 1), std::vector{weak});
  EXPECT_EQ(model->GetAvailableEnemies(10, 50), std::vector{strong});
  model->enemies = {{strong, 9}};
  // When no enemy suits the level, the one there is gets used, so a wave is not left empty.
  EXPECT_EQ(model->GetAvailableEnemies(1, 1), std::vector{strong});

  model->enemiesUpgrades = {{0, 1}, {10, 2}, {30, 3}};
  // The entry with the highest start not above the number counts, so 15 takes the one from 10. A
  // number below the first start, such as -5, takes the first entry.
  for (auto [number, upgrade] : {std::pair(-5, 1), {10, 2}, {15, 2}, {99, 3}})
    EXPECT_EQ(model->GetEnemyUpgrade(number), RangedInt(upgrade));
}

TEST_F(EndlessStages, BringTheBossesInTurn) {
  GiveBosses(6);
  auto levelsMet = [&](int playerLevel) {
    std::vector<int> levels;
    for (int wave = 1; wave <= 11; wave++)
      if (const auto* boss = model->GetBoss(playerLevel, wave)) levels.push_back(boss->Level);
    return levels;
  };
  // Four bosses take turns, and the fifth meeting begins again with the first. At level 6 they are
  // 3 to 6, ending at the player's own level; at levels 0 and 2 they are still 1 to 4.
  EXPECT_EQ(levelsMet(0), (std::vector{1, 2, 3, 4, 1}));
  EXPECT_EQ(levelsMet(2), (std::vector{1, 2, 3, 4, 1}));
  EXPECT_EQ(levelsMet(6), (std::vector{3, 4, 5, 6, 3}));
  EXPECT_THROW(model->GetBoss(1, 0), std::invalid_argument);
}

TEST_F(EndlessStages, EndOnTheBridgeThatSuitsTheNextBoss) {
  GiveBosses(2);
  TankModeEndlessModel::Block start = model->firstSpawnPlace;
  int wave = 1;
  // A stage ends on a boss bridge when the next wave has a boss. Wave 2 leads to the ground boss
  // of wave 3, and wave 4 to a flying one.
  for (auto end : {model->bridgeDefault, model->bridgeBossGround, model->bridgeDefault, model->bridgeBossFlying}) {
    Plan(wave);
    // The exchange hands over the previous end and keeps the new one, so each stage must start on
    // the bridge where the last one finished.
    EXPECT_EQ(plan->spawnPlace, std::exchange(start, end));
    EXPECT_EQ(plan->stageFinish, end);
    EXPECT_EQ(static_cast<bool>(plan->bossEnemy), wave++ == 3);
  }
}

TEST_F(EndlessStages, KeepEnemiesOfOneKindApart) {
  model->enemiesCountInWave = 2000;  // enough for every allowed run to turn up, whatever the seed
  model->enemies = {{Unit("Enemy_Ground_Dragon"), 1}, {Unit("Enemy_island_archer"), 1}, {Unit("Enemy_sentry"), 1}};
  Plan();
  std::string row;
  for (const EnemySettings& enemy : plan->enemiesList)
    row += enemy.Data->enemyDataCache.isGround ? 'g' : enemy.Data->enemyDataCache.isIsland ? 'i' : 's';
  // At most two ground units and three island units may stand in a row, and between two sentries
  // there must be at least two others: sgs is too close, sgis is enough.
  for (const char* never : {"ggg", "iiii", "ss", "sgs", "sis"}) EXPECT_EQ(row.find(never), row.npos) << never;
  for (const char* allowed : {"gg", "iii", "sgis"}) EXPECT_NE(row.find(allowed), row.npos) << allowed;
}

TEST_F(EndlessStages, LeadTheGroundBackTowardsItsHeight) {
  // Without constructions and barricades, the three custom blocks alone decide how far the ground
  // strays.
  model->constructionCountInWave = model->barricadesCountInWave = 0;
  model->customBlocksCountInWave = 3;
  model->heightCorrectionBlocks.push_back(Piece("CustomBlocks/Hump"));  // level, so of no use
  // Three descents call for correction blocks that rise 13.5 in all, three climbs for blocks that
  // fall 13.2, and three level blocks for a sum of 0.
  for (auto [slope, made] :
       {std::pair("Endless/Descent", 13.5f), {"Endless/Climb", -13.2f}, {"CustomBlocks/Hump", 0}}) {
    model->customBlocks = {Piece(slope)};
    Plan();
    float height = 0;
    for (const auto& block : plan->heightCorrectionBlocks) height += CustomBlockExtensions::CalculateHeight(*block);
    EXPECT_NEAR(height, made, 0.01) << slope;
  }
}

TEST_F(EndlessStages, PickNothingFromAnEmptyCatalogue) {
  model->customBlocks.clear();
  ExpectError("no extra blocks");
  Plan();
  EXPECT_TRUE(plan->customBlocks.empty());
}

TEST_F(EndlessStages, SpreadEnemiesEvenlyOverTheFreeGround) {
  auto placesOf = [](const std::vector<TankModeEndlessLevelInitializer::Size>& ground, int count) {
    std::vector<float> places;
    for (Vector3 point : TankModeEndlessLevelInitializer::SpreadPoints(ground, count))
      places.push_back(std::round(point.x * 10) / 10);
    return places;
  };
  // The enemies are shared out by length, 3 on the stretch of 10 and 5 on that of 25, with equal
  // gaps that include both ends: 10 / 4 = 2.5 and 25 / 6 = 4.17, rounded here to one decimal.
  EXPECT_EQ(placesOf({{{0, 0}, {10, 0}}, {{20, 0}, {45, 0}}}, 8),
            (std::vector<float>{2.5f, 5, 7.5f, 24.2f, 28.3f, 32.5f, 36.7f, 40.8f}));
  // Stretches that touch count as one: two enemies on a length of 30 stand at 10 and 20.
  EXPECT_EQ(placesOf({{{0, 0}, {10, 0}}, {{10, 0}, {30, 0}}}, 2), (std::vector<float>{10, 20}));
  ExpectError("no ground for its enemies");
  EXPECT_TRUE(placesOf({}, 2).empty());
}

TEST(EndlessContinue, GetsDearerAndNeverOverflows) {
  TanModeEndlessContinuationSettings steep;
  // The price stops at 1'000'000'000, reached by stage 7, so even stage 5000 stays within an int.
  for (auto [stage, price] : {std::pair(1, 20), {2, 10'250}, {7, 1'000'000'000}, {5000, 1'000'000'000}})
    EXPECT_EQ(steep.CostAtStage(stage), price);
  // Rounds to the nearest multiple: 12 goes down to 10 and 13 up to 15. Halfway, 15 with a step of
  // 10, goes down, and a step of 0 gives 0 instead of a division by zero.
  const int rows[][3] = {{12, 5, 10}, {13, 5, 15}, {15, 10, 10}, {7, 0, 0}};
  for (auto [value, step, rounded] : rows) EXPECT_EQ(steep.RoundByMultiset(value, step), rounded);
}
