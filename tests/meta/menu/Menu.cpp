/*
 * Checks the main menu and the windows and labels that go with it. Most tests open a window
 * through its handler, press its buttons by calling them, let time pass and look at what is left
 * open, saved or blocked. Time matters in two ways: Wait runs frames for animations and delays,
 * while Calendar::Move shifts the date that weekly prompts and timers read. The fixture puts the
 * calendar back after each test, since the shift is global.
 */
#include "game/core/scenes/InputManager.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/map/menu/UILockChainsBlock.h"
#include "game/meta/map/menu/UIMainMenu.h"
#include "game/meta/map/timers/TimerLabels.h"
#include "game/meta/map/widgets/UIInfoPopup.h"
#include "game/meta/map/windows/UIGoToShopWindow.h"
#include "game/meta/map/windows/UIInfoRetry.h"
#include "game/meta/map/windows/UIInfoWindow.h"
#include "game/meta/map/windows/UIOfferX2Window.h"
#include "game/meta/map/windows/UIRateWindow.h"
#include "game/monetisation/IAPStoreManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "tests/ui/UiTest.h"

namespace {
using UICanvas::Window::UIGoToShopWindow;
using UICanvas::Window::UIMainMenu;

class Menu : public UiTest {
 protected:
  void TearDown() override {
    Calendar::Reset();
    UiTest::TearDown();
  }

  // Raises the allowed count when the day lies beyond it and starts the data again before storing
  // the star. Days count from one here and from zero in the data.
  static void WinDay(int day) {
    Logic::Global::DataManager& data = *Logic::Global::DataManager::instance;
    data.allowedLevelCount = std::max(data.allowedLevelCount, day);
    data.OnStart();
    data.SetLevelStatistic(day - 1, 1);
  }
  // Creates the window at once, then gives it time to appear. Tests that need to catch a window
  // early pass a shorter wait.
  template <class T>
  static Ref<T> Open(const UIWindowManager::TWindowHandler<T>& handler, float seconds = 1) {
    WindowManager::CreateWindowImmediate(handler);
    Wait(seconds);
    return FindAny<T>();
  }
};

TEST_F(Menu, PromptsOnceAWeekFromTheFifthDayOn) {
  // Asking isn't free of effects: a yes stores the date, so the next yes comes only after seven
  // days. Before the fifth day nothing is stored.
  auto isDue = [] { return UIMainMenu::CanShowWindowEverPeriod("Auth", 7, false); };
  EXPECT_FALSE(isDue());
  EXPECT_FALSE(Saved::Has("ShowAuthWindowByDate"));
  WinDay(5);
  EXPECT_TRUE(isDue());
  Calendar::Move(TimeSpan::FromDays(6));
  EXPECT_FALSE(isDue());
  Calendar::Move(TimeSpan::FromDays(1));
  EXPECT_TRUE(isDue());

  // Text that can't be read as a date is refused once and then no longer stands in the way, so the
  // prompt isn't lost for good.
  Saved::SetText("ShowAuthWindowByDate", "soon");
  EXPECT_FALSE(isDue());
  EXPECT_TRUE(isDue());
}

TEST_F(Menu, LosesItsNoAdsButtonWithTheAdverts) {
  Scenes::LoadNow("MainScene");
  Wait(0.5f);
  Ref<SceneObject> button = FindAny<UIMainMenu>()->noAdsBlock;
  EXPECT_TRUE(button->IsActive());
  // Called while the menu is open: the button has to go without the scene being loaded again.
  IAPStoreManager::Instance().Bouth_ADS();
  Wait(0.1f);
  EXPECT_FALSE(button->IsActive());
}

TEST_F(Menu, ChainsFallOnceWhenTheirModeIsAnnounced) {
  // Looked up on each call, because loading the scene again replaces the button and its chains.
  auto chains = [] { return FindAny<UILockChainsMultiplayerButton>()->animChainsOnButton; };
  WinDay(20);
  Scenes::LoadNow("MainScene");
  EXPECT_TRUE(chains()->object.IsActive()) << "nobody has been told yet";
  // Long enough for the chains to fade and the announcement to open. The second visit then finds
  // them inactive from the start.
  Wait(6);
  EXPECT_EQ(chains()->Get<CanvasGroup>()->alpha, 0);
  ASSERT_EQ(Window(), "ItemOpenedWindow");
  EXPECT_FALSE(UIBase::IsWindowOpening());

  Scenes::LoadNow("MainScene");
  EXPECT_FALSE(chains()->object.IsActive());
}

TEST_F(Menu, InfoWindowFreesTheMapEvenWhenDestroyed) {
  Ref<UIInfoWindow> window = Open(WindowHandler::Info);
  EXPECT_TRUE(InputManager::Instance().isMapBlockInput);
  // The object is destroyed without closing the window, so the input block has to be lifted on
  // destruction as well.
  Destroy(Ref<SceneObject>(window->object));
  Wait(0.1f);
  EXPECT_FALSE(InputManager::Instance().isMapBlockInput);
}

TEST_F(Menu, RetryRunsOnlyAfterItsButtonAndOnceClosed) {
  for (bool retries : {false, true}) {
    Ref<UIInfoRetry> window = Open(WindowHandler::InfoNoInternet);
    int runs = 0;
    window->Initialize([&] { runs++; });
    (retries ? window->retryButton : window->closeButton)->Click();
    // The click alone must not run the action. It runs once the window has closed, and the bool
    // compared with runs below stands for 0 or 1.
    EXPECT_EQ(runs, 0);
    Wait(1);
    EXPECT_EQ(runs, retries);
  }
}

TEST_F(Menu, RateWindowIgnoresAHastyAnswer) {
  // Only 0.2 seconds after opening, the cancel has to be ignored. The later Back comes when the
  // window is ready and closes it.
  Ref<UIRateWindow> window = Open(WindowHandler::RateUs, 0.2f);
  window->OnCancelButtonClicked();
  Wait(1);
  ASSERT_EQ(Window(), "RateUs");
  window->Back();
  Wait(1);
  EXPECT_EQ(Window(), "");
}

TEST_F(Menu, OfferHoldsThePlayerWhileItCountsDown) {
  // The 0.8 seconds place each reading well inside a second of the countdown, away from the moment
  // the digit changes.
  Ref<UIOfferX2Window> window = Open(WindowHandler::OfferX2Window, 0.8f);
  for (const char* shown : {"4", "3", "2", "1"}) {
    EXPECT_EQ(SceneObject::FindInScenes("Seconds")->Get<Text>()->text, shown);
    window->Back();
    window->BackgoundBack();
    Wait(1);
    ASSERT_TRUE(window && window->IsOpened());
  }
  // After the fourth round the count has run out, so the same Back now closes the window and the
  // reference becomes empty.
  window->Back();
  Wait(1);
  EXPECT_FALSE(window);
}

// The offer needs the TankMode scene and level 9 or 17. Each has its own saved key, counted from
// zero, so key 8 silences level 9 and not 17. Doubling already in force ends both.
TEST_F(Menu, DoubleGoldIsOfferedAtTwoTankLevelsOnceEach) {
  auto isOfferedAt = [](int level) {
    InitController::instance->currentMapLevel = level - 1;
    return UIOfferX2Window::CanShow();
  };
  EXPECT_FALSE(isOfferedAt(9));
  Scenes::MakeEmpty("TankMode");
  EXPECT_FALSE(isOfferedAt(10));
  EXPECT_TRUE(isOfferedAt(9));
  Saved::SetInt("UIOfferX2Window-prefs-save-key-8", 1);
  EXPECT_FALSE(isOfferedAt(9));
  EXPECT_TRUE(isOfferedAt(17));
  Logic::Global::DataManager::instance->SetMoneyDoubling(1);
  EXPECT_FALSE(isOfferedAt(17));
}

TEST_F(Menu, GoToShopTakesOnlyTheFirstAnswer) {
  Ref<UIGoToShopWindow> window = Open(WindowHandler::GoToShop);
  std::string answers;
  window->SetupWindow([&] { answers += "yes"; }, [&] { answers += "no"; });
  // Back counts as "no". Were the click that follows also heard, the text would read "noyes".
  window->Back();
  window->agreeButton->Click();
  Wait(1);
  EXPECT_EQ(answers, "no");
}

TEST_F(Menu, InfoPopupClosesByItselfInPause) {
  Ref popup = Copy(Content::LoadTemplate("UI/Elements/InfoPopup"))->Get<UI::Additional::UIInfoPopup>();
  // The game is paused first, so the popup can close only if its delay runs on despite the pause.
  // It is full size at 4.4 seconds and gone by 5.
  PauseStack::Pause(1);
  popup->ShowPopup();
  Wait(4.4f);
  EXPECT_EQ(popup->transform.LocalScale().x, 1);
  Wait(0.6f);
  EXPECT_EQ(popup->transform.LocalScale().x, 0);
}

TEST_F(Menu, TimerLabelCountsAndHidesAtTheEnd) {
  using namespace Logic::Global::Timers;
  Wait(1.5f);
  SceneObject& holder = *Copy(Content::LoadTemplate("UI/Elements/Label"));
  auto& label = SceneObject::Create("Wheel").Add<UI::Additional::UIFortuneWheelTimer>();
  label.timerHolder = holder;
  label.targetText = holder.Get<Text>();
  ASSERT_EQ(label.Timer()->Launch(310), LaunchError::None);
  // Of 310 seconds, 9.5 go by the calendar and about 1.1 by waiting, which leaves some 299.4. The
  // label may have been refreshed slightly earlier, so both neighbouring texts are accepted.
  Calendar::Move(TimeSpan::FromSeconds(9.5));
  Wait(1.1f);
  EXPECT_TRUE(holder.IsActive());
  EXPECT_TRUE(label.targetText->text == "05:00" || label.targetText->text == "04:59") << label.targetText->text;
  Calendar::Move(TimeSpan::FromSeconds(310));
  Wait(1.1f);
  EXPECT_FALSE(holder.IsActive());
}

}  // namespace
