/*
 * Checks what a tank level pays in coins and stars. Each test puts the one component it needs on a
 * bare object, raises game events or sets the statistics by hand, and reads the purse, the
 * statistics or the star count. The managers copied in SetUp hold those totals, which keep growing
 * within a test.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/progress/DataManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/TankModeKillByRamHandler.h"
#include "game/modes/tank/level/TankModeLevelTimer.h"
#include "game/modes/tank/level/TankModeMultikillHandler.h"
#include "game/modes/tank/level/TankModeStars.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "tests/modes/garage/ModeTest.h"

class TankRewards : public ModeTest {
 protected:
  void SetUp() override {
    ModeTest::SetUp();
    for (const char* manager : {"EventManager", "GameData", "Data/TankModeManager"})
      Copy(*Content::LoadTemplate(std::string("Managers/") + manager));
    level = SceneObject::Create("Level");
  }
  static Logic::Global::StatisticController& Statistics() { return Logic::Global::StatisticController::Instance(); }
  static void Wait(float seconds) {
    for (int frame = 0; frame < seconds * 60; frame++) Loop::Frame(1 / 60.0f);
  }

  Ref<SceneObject> level;
};

TEST_F(TankRewards, OfOneShotGrowWithEachKillUntilTheTableEnds) {
  level->Add<TankModeMultikillHandler>();
  // The gold is a running total: the shots add 10, 20, 30 and 40, and the one with six kills adds
  // nothing more.
  for (auto [kills, gold] : {std::pair(2, 10), {3, 30}, {4, 60}, {5, 100}, {6, 100}}) {
    EventManager::TriggerEvent(GameEventType::ON_MULTIKILL_HAPPENED, {{"amount", kills}});
    EXPECT_EQ(Logic::Global::DataManager::instance->GetPlayerMoney(), gold);
    EXPECT_EQ(Statistics().CoinsAmountForKilledEnemies, gold);
  }
}

TEST_F(TankRewards, OfTheRamNeedKillsWithinTwoSeconds) {
  level->Add<TankModeKillByRamHandler>();
  // Each pause comes before its kill. The first kill has none before it and the second comes too
  // late, so both pay nothing. The next two follow in time and add 15 and 30, and the last, after
  // 2.1 seconds, adds nothing.
  for (auto [pause, gold] : {std::pair(0.0f, 0), {2.1f, 0}, {1.9f, 15}, {1.9f, 45}, {2.1f, 45}}) {
    Wait(pause);
    EventManager::TriggerEvent(GameEventType::ON_ENEMY_KILLED_BY_TANK_RAM);
    EXPECT_EQ(Statistics().CoinsValueInLevel(), gold);
  }
  // Ram coins count towards the level but not towards the coins for killed enemies.
  EXPECT_EQ(Statistics().CoinsAmountForKilledEnemies, 0);
}

TEST_F(TankRewards, InStarsAskForAccuracyAndThenForTime) {
  auto& logic = level->Add<TankModeLevelLogic>();
  logic.SetEnabled(false);
  logic.Timer = level->Add<TankModeLevelTimer>();
  logic.CurrentLevelData = Content::CopyRecord(Content::Load<TankModeLevelData>("Model/TankModeLevels/Level 1"));
  // The timer now stands at about two seconds, so a limit of 3 is kept and one of 1 is missed.
  Wait(2);
  Statistics().numberOfShellsInLevel = 100;
  // Of 100 shells the hits are also the percentage: 54 is too few for the second star, and 55 is
  // enough. The third asks for 80 and for the time as well.
  for (auto [hits, seconds, stars] : {std::tuple(54, 3, 1), {55, 3, 2}, {80, 1, 2}, {80, 65, 3}}) {
    Statistics().amountHitWithWeapon = hits;
    logic.CurrentLevelData->thirdStarLevelDuration = static_cast<float>(seconds);
    EXPECT_EQ(TankModeStars::GetAmountStarsForWin(), stars) << hits << " hits, " << seconds << " s allowed";
  }
  // The last row left a limit of 65 seconds, which the help shows as 01:05.
  EXPECT_EQ(TankModeStars::GetStarsHelp().at(2).FormattingArgs, (std::vector<std::string>{"01:05", "80"}));
}
