/*
 * Tests how wins are turned into stars, opened levels and task events, for tank mode and for the
 * seasonal event. StartTankMode() and StartEvent() each set up a manager over the saved values and
 * return its level model; the tests then complete levels and read the statistics, the saved keys
 * and the log of tasks. The last test fills an event level with enemies. Levels count from 0, so
 * with three scenarios the last one is 2.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/GameTaskType.h"
#include "game/meta/progression/event/GameEventsLevelScenario.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeLevelScenariosModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "tests/modes/garage/ModeTest.h"

namespace {
using namespace Logic::Global::GameEvents;
using Logic::Global::GameMode::TankMode::TankModeManager;

class ModeProgress : public ModeTest {
 protected:
  void SetUp() override {
    ModeTest::SetUp();
    threeLevels.levelScenarios = {level, level, level};
  }
  // Writes each event into one string, so a single comparison covers kind, value and order.
  static void OnTask(const Hashtable& message) {
    tasks += ToText(message.Get<GameTaskType>("task")) + std::to_string(message.Get<int>("value")) + " ";
  }

  // The three scenarios have to be in place before Initialize() reads the saved progress against
  // them. The listener is added after the restart, which destroys the earlier event manager, and
  // the log is static, so it is cleared of what came before.
  auto& StartTankMode() {
    Restart(Content::LoadTemplate("Managers/Data/TankModeManager"));
    TankModeManager::instance->levelsScenariosModel = threeLevels;
    TankModeManager::LevelsModel()->Initialize();
    Copy(*Content::LoadTemplate("Managers/EventManager"));
    EventManager::AddListener(GameEventType::ON_TASK_PROGRESS, &OnTask);
    tasks.clear();
    return *TankModeManager::LevelsModel();
  }
  GameEventLevelModel& StartEvent() {
    Copy(*Content::LoadTemplate("Managers/Data/GameEventsManager"));
    return *GameEventsManager::LevelsModel();
  }

  static inline std::string tasks;
  TankModeLevelData level;
  Logic::Global::GameMode::TankMode::TankModeLevelScenariosModel threeLevels;
};

TEST_F(ModeProgress, RaisesStarsAndOpensLevelsUpToTheLast) {
  auto& levels = StartTankMode();
  // More than 3 stars are refused and raise no task. The true result is kept for the first win: 2
  // stars give StarCollect2 and NewLevelComplete1, a later 3 adds only the one new star, and a
  // later 1 adds none.
  EXPECT_FALSE(levels.LevelCompleted(0, 4));
  EXPECT_TRUE(levels.LevelCompleted(0, 2));
  EXPECT_FALSE(levels.LevelCompleted(0, 3));
  EXPECT_FALSE(levels.LevelCompleted(0, 1));
  EXPECT_EQ(tasks, "StarCollect2 LevelComplete1 NewLevelComplete1 StarCollect1 LevelComplete1 LevelComplete1 ");
  levels.LevelCompleted(1, 1);
  levels.LevelCompleted(2, 1);
  // Winning the last level opens nothing further, so the value stops at 2.
  EXPECT_EQ(Saved::GetInt("TankMode_LastOpenedLevel"), 2);
  EXPECT_FALSE(Saved::Has("LevelScore_0"));
  EXPECT_EQ(StartTankMode().GetAllLevelStatistics(), (std::vector{3, 1, 1}));
}

TEST_F(ModeProgress, LoadsNothingThatCannotBe) {
  // A score outside 0 to 3 is read as 0, and an opened level beyond the end as the last one, 2.
  Saved::SetInt("TankModeLevelScore_0", 4);
  Saved::SetInt("TankModeLevelScore_1", -1);
  Saved::SetInt("TankMode_LastOpenedLevel", 50);
  auto& levels = StartTankMode();
  EXPECT_EQ(levels.GetAllLevelStatistics(), (std::vector{0, 0, 0}));
  EXPECT_EQ(levels.LastOpenedLevel(), 2);
  EXPECT_EQ(threeLevels.GetLevelScenario(2)->AmountStarsForWin(), 3);
  ExpectError("Get level scenarior for 3");
  EXPECT_FALSE(threeLevels.GetLevelScenario(3));
  ExpectError("enemies per region");
  EXPECT_EQ(level.AmountRegions(), 0);
}

TEST_F(ModeProgress, BurnsABlockOfTheEventAndGivesItBackForAWin) {
  GameEventLevelModel& levels = StartEvent();
  for (int won = 0; won < 9; won++) levels.LevelCompleted(won, 2);
  // Level 4 has its stars, so this call changes nothing. The next one, for level 9, takes the wins
  // of levels 7 and 8 and moves the last opened level back to 7.
  levels.ResetCombustibleLevelsBlock(4);  // won already
  levels.ResetCombustibleLevelsBlock(9);
  EXPECT_EQ(levels.GetAllLevelStatistics(), (std::vector{2, 2, 2, 2, 2, 2, 2, 0, 0, 0}));
  EXPECT_EQ(Saved::GetInt("Christmas_LastOpenedLevel"), 7);
  EXPECT_TRUE(levels.IsLevelChangedState(9));

  levels.RestoreCombustibleLevelsBlock(9);
  // The block comes back with full stars, 3, though level 8 had been won with 2.
  EXPECT_EQ(Saved::GetInt("ChristmasLevelScore_8"), 3);
  EXPECT_EQ(levels.GetCorrectLastLevel(), 9);
  levels.LevelCompleted(9, 3);
  EXPECT_EQ(levels.GetCorrectLastLevel(), 10);
  levels.ClearData();
  EXPECT_FALSE(Saved::Has("ChristmasLevelScore_8"));
}

TEST_F(ModeProgress, DrawsTheEnemiesOfAnEventLevel) {
  auto scenarios = Content::Load<GameEventLevelScenariosModel>("Model/Level Scenarios Model");
  Restart(Content::LoadTemplate("Managers/GameData"));
  Logic::Global::DataManager::instance->LastOpenedLevel = 20;
  GameEventsLevelScenario scenario;
  scenario.typization = Content::Load<EndlessModeEnemyTypization>("Model/Christmas/Enemies");
  scenario.data = {.waveLength = 4, .spawnChance = {{EndlessModeEnemyType::Easy, 2, 100}}};
  scenarios->GenerateEnemiesAtLevel(scenario);
  EXPECT_EQ(scenarios->EnemiesOnLevel().size(), 4u);
  scenario.data.spawnChance.clear();
  ExpectError("No enemy fits");
  // A draw that finds nobody must also remove the four enemies of the draw before.
  scenarios->GenerateEnemiesAtLevel(scenario);
  EXPECT_TRUE(scenarios->EnemiesOnLevel().empty());
}
}  // namespace
