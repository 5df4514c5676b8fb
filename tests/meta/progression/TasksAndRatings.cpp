/*
 * Covers two things that follow the player's progress: tasks, which count events until a target is
 * met, and prompts to rate the game, which appear after certain wins. Tasks listen to the event
 * manager and report to a task manager, a part the fixture plays itself so that completions can be
 * counted. The rating tests replace the campaign's star lookup with a set of won levels and ask
 * after each win whether the window is due.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/meta/progression/WinStarsManager.h"
#include "game/meta/progression/rating/RandomLevelButtonRatingController.h"
#include "game/meta/progression/rating/RatingsController.h"
#include "game/meta/progression/rating/TankModeRatingsController.h"
#include "game/meta/progression/tasks/GameTaskFactory.h"
#include "tests/ExpectError.h"
#include "tests/ui/UiTest.h"

namespace {
namespace Tasks = Logic::Global::GameTasks;

class GameTasks : public UiTest, public Tasks::ITaskManager {
 protected:
  void TaskCompleted(Tasks::AGameTask&) override { completions++; }
  void TaskStatusChanged(Tasks::AGameTask&) override {}
  // Fills in the factor each time but reports a booster only when it differs from 1, the value
  // that changes nothing.
  bool HaveActiveBooster(float& value) override { return (value = booster) != 1; }

  static void Stars(int count) {
    EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS,
                               {{"task", GameTaskType::StarCollect}, {"value", count}});
  }

  Tasks::GameTaskFactory factory{this};
  int completions = 0;
  float booster = 1;
};

TEST_F(GameTasks, EveryKindButOneCanBeMade) {
  // Number 17 yields no task and logs this error; the other numbers up to 24 return a task of
  // their own kind. A sprite is required for all of them, 17 included.
  ExpectError("There is no such task");
  for (int number = 1; number <= 24; number++) {
    auto kind = static_cast<GameTaskType>(number);
    auto task = factory.Create(kind, 5);
    EXPECT_EQ(task ? task->TaskType() : GameTaskType::None, number == 17 ? GameTaskType::None : kind);
    EXPECT_TRUE(Tasks::GameTaskDataLoader::Instance().GetItemSprite(kind)) << number;
  }
}

TEST_F(GameTasks, OneCountsInItsScenesWhileUnlockedAndCompletesOnce) {
  auto task = factory.Create(GameTaskType::StarCollect, 9);
  // Sent outside a level scene, so it must not count. The next three stars come in the right scene
  // but meet a locked task.
  Stars(3);
  Scenes::MakeEmpty("LevelScene");
  task->SetLockState(true);
  Stars(3);
  EXPECT_EQ(task->CurrentValue(), 0);
  task->SetLockState(false);
  booster = 1.5f;
  // With the booster, 3 stars are worth 4.5, and the fraction is dropped.
  Stars(3);
  EXPECT_EQ(task->CurrentValue(), 4);

  // A plain task takes a copy of the state and the factory turns it back into the proper kind, as
  // after loading a save. Its progress of 4 has to come along.
  Tasks::AGameTask saved(task->TaskType());
  task = factory.ConvertAfterSave(saved.Copy(*task));
  // The value goes from 4 to 8 and then 12, which passes the target of 9. The third report finds
  // the task completed and changes nothing.
  for (int i = 0; i < 3; i++) Stars(3);
  EXPECT_EQ(task->CurrentValue(), 12);
  EXPECT_EQ(completions, 1);
}

TEST_F(GameTasks, OnlyWhatCanStillBeReachedIsOffered) {
  using enum Tasks::GameTaskVisibility;
  Logic::Global::DataManager::instance->LastOpenedLevel = 88;
  EXPECT_TRUE(factory.CanAssign(GameTaskType::StarCollect, DailyTasks, 5));
  // Near the end of the campaign five stars can still be asked for, but six can't.
  EXPECT_FALSE(factory.CanAssign(GameTaskType::StarCollect, DailyTasks, 6));
  EXPECT_TRUE(factory.CanAssign(GameTaskType::DailyCollect, WeeklyTasks, 1));
  // One unsuitable place is enough to refuse: this kind fits the weekly list alone, so adding the
  // daily one rules it out.
  EXPECT_FALSE(factory.CanAssign(GameTaskType::DailyCollect, DailyTasks | WeeklyTasks, 1));
}

class Ratings : public UiTest {
 protected:
  void SetUp() override {
    UiTest::SetUp();
    Scenes::MakeEmpty("LevelScene");
    InitController::AndroidAppUrl = "";
  }
  // And whether the window is due after it.
  bool Win(int levelNumber) {
    InitController::instance->currentMapLevel = levelNumber - 1;
    campaign->won.insert(levelNumber);
    campaign->CheckRatings();
    return campaign->CanShowRateWindow();
  }

  // However many days the campaign has.
  struct Campaign : Logic::Additional::RatingsController {
    bool HasStars(int levelNumber) const override { return won.contains(levelNumber); }
    std::set<int> won;
  };
  std::shared_ptr<Campaign> campaign = std::make_shared<Campaign>();
};

TEST_F(Ratings, AreAskedForThreeTimesAndThenNowAndThenByAButton) {
  std::vector<int> asked;
  // Repeats are put in on purpose. The second 3 must not ask again, nor may the late 7, once the
  // prompts after 3, 7 and 10 have been used up.
  for (int level : {1, 2, 3, 3, 4, 5, 6, 7, 8, 9, 10, 7}) {
    if (!Win(level)) continue;
    asked.push_back(level);
    campaign->RatingsCancelled();
  }
  EXPECT_EQ(asked, (std::vector{3, 7, 10}));

  Logic::Additional::RandomLevelButtonRatingController paced(campaign);
  // With the window's prompts spent, the button takes over: it appears after 5 to 10 wins and the
  // next win hides it again. The limit of 20 keeps the loop from running forever.
  InitController::instance->ratingsController = nullptr;
  int wins = 0;
  for (; wins < 20 && !paced.CanShowRateButton(); wins++) EventManager::gameEnded(true);
  EXPECT_TRUE(wins >= 5 && wins <= 10) << wins;
  EventManager::gameEnded(true);
  EXPECT_FALSE(paced.CanShowRateButton());
}

TEST_F(Ratings, AcceptedInOneModeEndInBoth) {
  // Stops just before level 3, where the first prompt would come. Accepting through the tank
  // mode's controller must cancel it in the campaign too.
  for (int level : {1, 2}) Win(level);
  Logic::Additional::TankModeRatingsController().RatingsAccepted();
  EXPECT_FALSE(Win(3));
}

TEST_F(Ratings, StarsAskForTheAccuracyOfTheWeapon) {
  // Turned off so that the weapon decides the figure. A catapult needs less accuracy for three
  // stars than a cannon, and an unknown weapon is treated as a catapult.
  InitController::instance->LoadLevelData()->overrideAccuracy = false;
  WinStarsManager& stars = WinStarsManager::Instance();
  EXPECT_LT(stars.GetPercentageByCurrentWeapon("PlayerWeaponCatapult", 3),
            stars.GetPercentageByCurrentWeapon("PlayerWeaponCannon", 3));
  EXPECT_EQ(stars.GetPercentageByCurrentWeapon("Unknown", 2),
            stars.GetPercentageByCurrentWeapon("PlayerWeaponCatapult", 2));
}
}  // namespace
