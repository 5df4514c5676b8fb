/*
 * Draws the pool of player tasks for a chosen campaign progress and checks what it holds. The
 * fixture sets the last opened level, empties the pool, loads the task data and fills the pool
 * again, in that order. One test also sends the pool through a JSON file.
 */
#include "game/data/progress/DataManager.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "tests/ui/UiTest.h"

namespace {
class TaskPool : public UiTest {
 protected:
  PlayerTasksManager& Drawn(int lastOpenedLevel) {
    Logic::Global::DataManager::instance->LastOpenedLevel = lastOpenedLevel;
    PlayerTasksManager& tasks = PlayerTasksManager::Instance();
    tasks.ClearPlayerTasksPool();
    tasks.LoadData();
    tasks.SetPlayerTasksPoll();
    return tasks;
  }
};

TEST_F(TaskPool, HoldsADayAheadAndTwoSimpleTasksAndSurvivesItsFile) {
  PlayerTasksManager& tasks = Drawn(12);
  ASSERT_EQ(tasks.playerTasksPool.size(), 3u);
  EXPECT_EQ(tasks.playerTasksPool[0].key, "WinLevel");
  EXPECT_EQ(tasks.playerTasksPool[0].value, 15);
  int enemies = tasks.playerTasksPool[1].value;
  EXPECT_TRUE(enemies > 10 && enemies <= 30 && enemies % 5 == 0) << enemies;

  // The enemy count may be 15, 20, 25 or 30, so finding the same number again shows that the
  // refill kept the loaded task and did not draw a new one.
  tasks.savedPath = testing::TempDir() + "PlayerTasks.json";
  tasks.SaveJSon();
  tasks.ClearPlayerTasksPool();
  tasks.LoadJson();
  std::remove(tasks.savedPath.c_str());
  tasks.SetPlayerTasksPoll();
  ASSERT_EQ(tasks.playerTasksPool.size(), 3u);
  EXPECT_EQ(tasks.playerTasksPool[1].value, enemies);
}

TEST_F(TaskPool, SetsNoDayBehindABoss) {
  for (const PlayerTasksContainer& task : Drawn(8).playerTasksPool) EXPECT_NE(task.key, "WinLevel");
}
}  // namespace
