/*
 * Checks what the level screen shows while a level runs, pauses and ends. The tests call the
 * display as the game would, let frames pass and read texts, bars and the topmost window. Many
 * checks come in pairs, one just before a change is due and one after it, so a change of the
 * timings in the display has to be followed here.
 */
#include "game/core/events/EventManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/widgets/notices/FloatingText.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/input/Input.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/storage/Saved.h"
#include "tests/ExpectError.h"
#include "tests/ui/level/LevelUiTest.h"

using LevelDisplay = LevelUiTest;

// Two kills bring the bar to two thirds, but it glides there: after half a second it is still
// short of 0.66 and it rests only about half a second later.
TEST_F(LevelDisplay, ShowsHowManyEnemiesHaveFallen) {
  EXPECT_TRUE(display->QueuePassed());
  EXPECT_EQ(display->dayNumberText->text, "Day 1");
  display->EnemyKilled();
  Wait(0.1f);
  EXPECT_GT(display->progressBar->fill, 0);
  display->EnemyKilled();
  Wait(0.5f);
  EXPECT_LT(display->progressBar->fill, 0.66f);
  Wait(0.5f);
  EXPECT_NEAR(display->progressBar->fill, 2 / 3.0f, 1e-4);
  EXPECT_NEAR(display->sliderSword->Value(), 2 / 3.0f, 1e-4);
}

// The three calls come within one frame, as one stone's count grows from 2 to 6. The last text
// wins, and the statistics count a single double kill.
TEST_F(LevelDisplay, TellsOnceOfAllThatOneStoneFells) {
  for (int number : {2, 3, 6}) display->MultiKill(number);
  Wait(0.6f);
  EXPECT_EQ(display->object.GetBelow<View::FloatingText>(Inactive::Include)->floatingText->text, "Mega kill!");
  EXPECT_EQ(Statistics().doubleMurdersInLevel, 1);
}

TEST_F(LevelDisplay, PraisesTheLastShotAboveTheWin) {
  display->MultiKill(2);
  display->EndGame(true);
  Wait(0.9f);
  Rect praise = RectTransform::Of(display->object.GetBelow<View::FloatingText>()->floatingText->transform).Bounds();
  Rect win = RectTransform::Of(display->popupTextStartWinLevel->transform).Bounds();
  // The centres have to lie more than 0.7 of the win text's height apart, or the two would run
  // into each other.
  EXPECT_GT(praise.Center().y - win.Center().y, 0.7f * win.height);
}

TEST_F(LevelDisplay, NoAmountOfGoldCoversTheLast) {
  Copy(Content::LoadTemplate("UI/Level/CurrencyPanels"));
  EventManager::moneyPopup(92);
  Wait(0.1f);
  EventManager::moneyPopup(48);
  Wait(0.1f);
  auto shown = CurrencyPanels::Gold()->object.GetAllBelow<View::FloatingText>();
  ASSERT_EQ(shown.size(), 1u) << "the first comes at once, the second waits";
  EXPECT_EQ(shown[0]->floatingText->text, "+92");
  Wait(0.5f);
  shown = CurrencyPanels::Gold()->object.GetAllBelow<View::FloatingText>();
  ASSERT_EQ(shown.size(), 2u);
  Rect first = RectTransform::Of(shown[0]->floatingText->transform).Bounds();
  Rect second = RectTransform::Of(shown[1]->floatingText->transform).Bounds();
  EXPECT_GT(std::abs(first.Center().y - second.Center().y), 0.5f * second.height);
}

// Each of the three ways has to open the pause window and stop the game, and Back has to undo
// both. Once the level has ended none of them may open anything.
TEST_F(LevelDisplay, PausesTheLevelUntilItIsOver) {
  struct {
    const char* by;
    std::function<void()> ask;
  } ways[] = {{"button", [] { Click("Pause"); }}, {"back key", [] { Input::Back(); }}, {"another application", [this] {
                                                                                          display->OnFocus(false);
                                                                                        }}};
  for (const auto& [by, ask] : ways) {
    ask();
    Wait(1.5f);
    EXPECT_EQ(Window(), "Pause") << by;
    EXPECT_TRUE(PauseStack::IsGamePaused()) << by;
    Input::Back();
    Wait(1);
    EXPECT_EQ(Window(), "") << by;
    EXPECT_FALSE(PauseStack::IsGamePaused()) << by;
  }
  display->EndGame(false);
  for (const auto& [by, ask] : ways) {
    ask();
    Wait(0.3f);
    EXPECT_EQ(Window(), "") << by;
  }
}

// The focus is lost before the level is entered, so no event reaches the new display; it has to
// ask for the state itself. The focus is given back at the end for the tests that follow.
TEST_F(LevelDisplay, WaitsForAPlayerWhoLeftWhileItWasLoading) {
  Lifecycle::TellFocus(false);
  EnterLevel();
  Wait(1.5f);
  EXPECT_EQ(Window(), "Pause");
  Lifecycle::TellFocus(true);
}

TEST_F(LevelDisplay, IsNotPausedOnceItIsOver) {
  Click("Pause");
  InfoGameplayController::instance->levelLogic->IsGameEnded = true;
  display->EndGame(true);
  Wait(0.3f);
  EXPECT_EQ(Window(), "");
  EXPECT_FALSE(PauseStack::IsGamePaused());
}

// The stop in the middle must not count. For a win that is 2.5 s, a stop of 5 s and another 2.4 s,
// so 4.9 s of game time show nothing yet; 0.3 s later the window is there.
TEST_F(LevelDisplay, LeadsToTheWindowOfTheEndInGameTime) {
  Saved::SetInt("PreIntro", 1);  // the story after the first day has been told
  struct {
    bool isWin;
    float seconds;
    const char* window;
  } ends[] = {{true, 5, "Win"}, {false, 2.5f, "Lost"}};
  for (auto [isWin, seconds, window] : ends) {
    display->EndGame(isWin);
    Wait(seconds / 2);
    Time::scale = 0;
    Wait(seconds);
    Time::scale = 1;
    Wait(seconds / 2 - 0.1f);
    EXPECT_EQ(Window(), "") << window;
    Wait(0.3f);
    EXPECT_EQ(Window(), window);
    EXPECT_FALSE(display->Get<Canvas>()->Enabled());
    EnterLevel();
  }
}

// A plain function, so that the same listener can be named again to remove it.
void Fail(bool) { throw std::runtime_error("a fault elsewhere"); }

TEST_F(LevelDisplay, EndsTheLevelWhateverItsListenersDo) {
  ExpectError("a fault elsewhere");
  EventManager::gameEnded.Add(&Fail);
  display->EndGame(false);
  // The event is shared by the whole run, so a listener left behind would throw in later tests
  // too.
  EventManager::gameEnded.Remove(&Fail);
  Wait(3);
  EXPECT_EQ(Window(), "Lost");
}
