#include "game/ui/level/windows/UIWinWindow.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "tests/ui/level/LevelUiTest.h"

namespace {
class LevelEnd : public LevelUiTest {
 protected:
  // The window is there, and has just begun to open.
  void Win(int accuracy, int gold) {
    Statistics().numberOfShellsInLevel = 100;
    Statistics().amountHitWithWeapon = accuracy;
    Statistics().SetCoinsValueInLevel(gold);
    WindowManager::CreateWindowImmediate(WindowHandler::Win);
    Wait(0.2f);
    window = FindAny<UICanvas::Window::UIWinWindow>();
  }
  int StarsShown() const {
    return static_cast<int>(std::count_if(window->stars.begin(), window->stars.end(),
                                          [](const auto& star) { return star->color.a > 0.99f; }));
  }
  Ref<UICanvas::Window::UIWinWindow> window;
};

TEST_F(LevelEnd, GivesStarsForAccuracyAndGoldForStars) {
  data->accuracyForTwo = 25;
  data->accuracyForThree = 50;
  struct {
    int accuracy, gold;
    OptionalField<int> leastGold;
    int stars, reward;
  } wins[] = {{24, 120, {500, true}, 1, 380},  // the first win of this day
              {0, 120, {500, true}, 1, 18},   {25, 99, {}, 2, 20}, {49, 100, {}, 2, 30}, {50, 99, {}, 3, 30},
              {100, 100, {}, 3, 45}};
  for (const auto& [accuracy, gold, leastGold, stars, reward] : wins) {
    data->MinGoldForLevel = leastGold;
    int before = Money();
    Win(accuracy, gold);
    Wait(1.7f);
    EXPECT_EQ(Money(), before) << "first the stars, then their gold";
    Wait(3.3f);
    EXPECT_EQ(StarsShown(), stars) << accuracy << " %";
    EXPECT_EQ(DataManager::instance->GetLevelStatistics(0), stars) << accuracy << " %";
    EXPECT_EQ(Money() - before, reward) << accuracy << " %, " << gold << " gold";
    EXPECT_EQ(window->coinsAmount->text, std::to_string(gold + reward));
    window->Close();
    Wait(0.6f);
  }
}

TEST_F(LevelEnd, PaysOnceHoweverLongThePlayerWaitsAndOpensTheNextDay) {
  for (float seconds : {0.5f, 1.6f, 3.0f, 6.0f}) {
    InitController::instance->LevelSelected(0);
    int before = Money();
    Win(100, 100);
    Wait(seconds);
    Click("Next");
    Click("Next");
    EXPECT_EQ(Money() - before, 45) << "after " << seconds << " s";
    EXPECT_EQ(InitController::instance->GetLevelIndex(), 1) << "two taps are no two days";
    EXPECT_EQ(LoadingScreen::instance->SceneName(), "LevelScene");
    EXPECT_EQ(Saved::GetInt("LastOpenedLevel"), 1);
    Wait(0.2f);
    EXPECT_EQ(Money() - before, 45) << "after " << seconds << " s";
    TearDown();
    SetUp();
  }
}

TEST_F(LevelEnd, LeadsHomeAfterTheLastDay) {
  InitController::instance->LevelSelected(DataManager::instance->allowedLevelCount - 1);
  Win(0, 0);
  Wait(5);
  window->Back();
  EXPECT_EQ(LoadingScreen::instance->SceneName(), "MainScene");
}

TEST_F(LevelEnd, LetsALostDayBeTriedAgainOrLeft) {
  struct {
    const char* button;
    const char* scene;
  } ways[] = {{"Again", "LevelScene"}, {"Home", "MainScene"}};
  for (auto [button, scene] : ways) {
    InitController::instance->LevelSelected(1);
    Statistics().SetCoinsValueInLevel(40);
    int before = Money();
    WindowManager::CreateWindowImmediate(WindowHandler::Lost);
    Wait(2);
    EXPECT_FALSE(PauseStack::IsGamePaused());
    Click(button);
    EXPECT_EQ(LoadingScreen::instance->SceneName(), scene);
    EXPECT_EQ(InitController::instance->GetLevelIndex(), 1);
    EXPECT_EQ(Money(), before) << "the level's gold was paid while it ran";
    TearDown();
    SetUp();
  }
}
}  // namespace
