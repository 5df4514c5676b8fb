/*
 * Lays out tank levels and checks where their blocks, triggers, traps and enemies end up, then
 * compares the stored levels with their own ground. SetUp copies a level record that a test may
 * change, and LayOut builds a landscape from it in an emptied scene. Changes to the record
 * therefore have to come before LayOut, while enemies take a further call of GenerateEnemies on
 * the generator it returns. Random draws come from one shared source, which is seeded anew, and
 * several tests repeat over many seeds so that the rule and not one lucky draw is checked.
 */
#include <gtest/gtest.h>

#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/endless/TankModeBossSettingsModel.h"
#include "game/modes/tank/spawning/EnemySpawnTrigger.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "game/modes/tankworld/levels/EnemySpawnPoint.h"
#include "game/modes/tankworld/levels/GroundBelow.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/levels/layout/TankModeAdditionalMechanicsSpawner.h"
#include "game/modes/tankworld/levels/layout/TankModeEnemiesGenerator.h"
#include "game/modes/tankworld/levels/layout/TankModeEnemyTypization.h"
#include "game/modes/tankworld/levels/layout/TankModeLevelGenerator.h"
#include "game/modes/tankworld/models/TankModeLevelScenariosModel.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/custom/CustomBlock.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"

using QuickTerrain2D::CustomBlock;

class TankLayout : public testing::Test {
 protected:
  void SetUp() override {
    data = Content::CopyRecord(Content::Load<TankModeLevelData>("Model/TankModeLevels/Level 3"));
    data->complexity = Content::Load<TankModeLevelComplexity>("Model/TankModeLevels/Common/Gentle");
    data->amountEnemies = 7;  // three regions, and one left over
    // Starts without traps, so that a test which wants them has to ask for them.
    data->landscape.additionalMechanics = {};
  }

  // A whole frame passes in the empty scene, so two layouts in a row never share one.
  static void ClearScene() {
    Scenes::MakeEmpty("Test");
    Loop::Frame(1 / 60.0f);
  }
  // Seeds before the landscape is copied, so whatever draws from the shared source during the copy
  // or the generation repeats for the same seed. Each call replaces the level, so look up its
  // points and blocks again afterwards.
  TankModeLevelGenerator& LayOut(int seed = 1) {
    ClearScene();
    Random::Shared().Seed(seed);
    level = Copy(Content::LoadTemplate("Landscapes/Meadow/Landscape"))->Get<TankModeRuntimeLevel>();
    auto& generator = level->object.Add<TankModeLevelGenerator>();
    generator.Data = data;
    generator.GenerateLandscape();
    return generator;
  }
  // The name is empty where no custom piece was laid. An index past the last block throws and
  // fails the test.
  std::string BlockAt(int index) const { return level->Terrain->AllBlocks().at(index)->CustomBlockName; }
  static Ref<CustomBlock> Piece(const std::string& name) {
    return Content::LoadTemplate("Landscapes/CustomBlocks/" + name)->Get<CustomBlock>();
  }
  static Ref<TankModeAdditionalMechanicModel> Trap() {
    return Content::Load<TankModeAdditionalMechanicModel>("Model/TankModeLevels/Common/Terraces");
  }
  // The settings are copied first, so the arena is not written into the loaded record.
  void GiveBoss(const std::string& arena) {
    data->bossEnemy = Content::Load<WeaponData>("Weapon Data/Enemy/Enemy_Ground_Boar");
    data->bossSettings = Content::CopyRecord(Content::Load<TankModeBossSettingsModel>("Data/Landscapes/BossLandscape"));
    // The field is found by its name through reflection and written through an untyped pointer.
    // The cast holds only while that field is a Ref to a CustomBlock. Without an arena name the
    // field keeps what the record holds.
    for (const Field& field : data->bossSettings->GetType().Fields(*data->bossSettings))
      if (!arena.empty() && field.name == std::string("landscape"))
        *static_cast<Ref<CustomBlock>*>(field.In(*data->bossSettings)) = Piece(arena);
  }

  Ref<TankModeLevelData> data;
  Ref<TankModeRuntimeLevel> level;
};

TEST_F(TankLayout, HasATriggerForEachRegionAndExtraBlocksApart) {
  for (int seed = 1; seed <= 5; seed++) {
    LayOut(seed).GenerateEnemies(3);
    EXPECT_EQ(BlockAt(0), "SpawnPlace");
    EXPECT_EQ(BlockAt(17), "Finish");
    // No two neighbours may both be custom pieces. The pairs run from 1 and 2 up to 15 and 16,
    // which leaves out the spawn place at 0 and the finish at 17.
    for (int i = 1; i < 16; i++) EXPECT_TRUE(BlockAt(i).empty() || BlockAt(i + 1).empty()) << i;
    ASSERT_EQ(level->EnemySpawnTriggers.size(), 3u);
    // Two enemies for each of three regions make 6; the seventh must not get lost in the division.
    EXPECT_EQ(level->AmountEnemies(), 7);
    for (const auto& point : level->GetAllBelow<EnemySpawnPoint>())
      EXPECT_GE(point->transform.Position().x, level->EnemySpawnTriggers[0]->transform.Position().x);
  }
}

// The finish moves with the length of the arena, while the approach stays at block 17 and the boss
// points keep their distance.
TEST_F(TankLayout, GivesEveryArenaBothBossPointsAndKeepsTrapsOffItsBlocks) {
  for (auto [arena, finish] : {std::pair("", 23), std::pair("Hump", 20)}) {
    GiveBoss(arena);
    // With traps in play, the block names below also show that none of them took the place of the
    // approach, a named arena or the finish.
    data->landscape.additionalMechanics = {5, {{Trap(), 1, 5, 1}}};
    for (int seed = 1; seed <= 6; seed++) {
      LayOut(seed);
      EXPECT_EQ(BlockAt(17), "BossApproach");
      EXPECT_TRUE(!*arena || BlockAt(18) == arena);
      EXPECT_EQ(BlockAt(finish), "Finish");
      // The generate point lies 19 units to the right of the auto stop point, whichever arena is
      // laid.
      EXPECT_NEAR(level->BossGeneratePoint->transform.Position().x - level->BossAutoStopPoint->transform.Position().x,
                  19, 0.01);
      EXPECT_EQ(level->EnemySpawnTriggers.size(), 3u);
    }
  }
}

TEST_F(TankLayout, DealsEveryTrapToABlockOfItsOwn) {
  for (int seed = 1; seed <= 20; seed++) {
    Random::Shared().Seed(seed);
    TankModeAdditionalMechanicsSpawner spawner({2, {{Trap(), 1, 7, 9}, {Trap(), 0, 5, 1}}});
    spawner.Generate();
    size_t all = 0;
    for (const MechanicsZone& zone : spawner.Zones()) {
      // A set merges equal orders, so two traps on one block would make the sum below fall short
      // of 7. With at least 3 orders in a zone there is room for two zones, of 3 and 4, but not
      // for three.
      std::set<int> orders;
      for (const auto& trap : zone.MechanicsToSpawn()) orders.insert(trap.Order);
      EXPECT_GE(orders.size(), 3u);
      // The offsets of a zone must fit its traps tightly, with a trap at both ends.
      EXPECT_EQ(*orders.begin(), zone.MinOffset());
      EXPECT_EQ(*orders.rbegin(), zone.MaxOffset());
      all += orders.size();
    }
    EXPECT_EQ(all, 7u);
  }
}

TEST_F(TankLayout, DrawsOnlyEnemiesThatFitTheLevel) {
  auto offers = [this](EndlessModeEnemyType type, int number) {
    return !data->enemiesTypization->RequestEnemies(type, number, *data).empty();
  };
  EXPECT_TRUE(offers(EndlessModeEnemyType::Hard, 3));
  EXPECT_FALSE(offers(EndlessModeEnemyType::Hard, 1));
  EXPECT_FALSE(offers(EndlessModeEnemyType::Boss, 30));
  // With no unit group left nothing can be drawn. The generator then reports how many of the 7
  // enemies from SetUp it found, and the level must count those it has, not those it was asked
  // for.
  data->unitGroups = TankModeUnitGroups::None;
  ExpectError("Only 0 of 7 enemies");
  LayOut().GenerateEnemies(3);
  EXPECT_EQ(level->AmountEnemies(), 0);
}

TEST_F(TankLayout, FindsARespawnPointOnlyWithinReach) {
  LayOut();
  // From far on the left and without a limit the search gives the first point, so the checks below
  // hold wherever the layout puts it. A distance of exactly 40 is still within a reach of 40, and
  // 41 is not.
  float first = level->GetNearestRespawnPoint(-1000, 0, INFINITY)->x;
  EXPECT_TRUE(level->GetNearestRespawnPoint(first - 40, 0, 40));
  EXPECT_FALSE(level->GetNearestRespawnPoint(first - 41, 0, 40));
}

// Fails when the noises or blocks were changed and tools/levels was not run.
TEST_F(TankLayout, StoredLevelsStillFitTheirGroundAndNoIslandHangsAtAGate) {
  using Logic::Global::GameMode::TankMode::TankModeLevelScenariosModel;
  // Counts the pairs of gate and island that were compared. If a renamed unit or trap made the
  // filter match nothing, the test would otherwise pass without checking a thing.
  int gates = 0;
  for (const Ref<Asset>& listed :
       Content::Load<TankModeLevelScenariosModel>("Model/Tank Mode Level Scenarios")->levelScenarios) {
    ClearScene();
    // The cast to a reference throws if the list holds a record of another kind.
    auto& record = dynamic_cast<TankModeLevelData&>(*listed);
    level = Copy(record.ManualLevelTemplate());
    EXPECT_EQ(level->LevelData.Get(), &record);
    EXPECT_EQ(level->AmountEnemies(), record.amountEnemies);
    // The ground has to exist before heights are measured against it.
    level->Terrain->ForceGeneration();
    for (const auto& point : level->GetAllBelow<EnemySpawnPoint>()) {
      Vector2 place = point->transform.Position();
      // Looks down from a height of 200 at the place of the enemy; value() throws where no ground
      // is found.
      float height = place.y - GroundBelow({place.x, 200}).value().y;
      bool drives = point->Enemy->DataCache().isGround;
      // Ground units stand 1 above the ground, almost exactly. The others may hang anywhere from
      // 10.99 to 23.01 above it.
      EXPECT_NEAR(height, drives ? 1 : 17, drives ? 0.03 : 6.01) << record.Name() << " " << point->Name();
      for (const auto& trap : level->GetAllBelow<TankModeGroundTrap>()) {
        if (trap->Name() != "Gate" || point->Enemy->Name().find("island") == std::string::npos) continue;
        gates++;
        float ahead = trap->transform.Position().x - place.x;
        // For an island at 100, no gate may stand from 91 to 140.
        EXPECT_TRUE(ahead < -9 || ahead > 40) << record.Name() << " " << point->Name() << " " << ahead;
      }
    }
  }
  EXPECT_GT(gates, 0);
}
