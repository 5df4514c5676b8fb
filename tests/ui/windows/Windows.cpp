/*
 * Drives the window manager with small windows and checks when they open, in what order and what
 * they tell. The Windows fixture lays a temporary content folder over the real one, with three
 * templates and their priorities, and points Content at it before UiTest::SetUp runs. A test asks
 * WindowManager for a window by its handler, lets time pass with Wait and looks at the window on
 * top, at the static list told or at the fixture's diary. Other tests check the real templates for
 * dead controls and the main menu under a window.
 */
#include <fstream>

#include "game/core/events/EventManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "game/ui/framework/windows/animations/ChainUnlockOpen.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"
#include "runtime/Log.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/controls/Toggle.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/input/Input.h"
#include "runtime/input/Screen.h"
#include "tests/ExpectError.h"
#include "tests/ui/UiTest.h"

using Logic::Global::DataManager;

// Writes the steps of its life into a list which all such windows share, so a test that reads it
// clears it first and opens one window at a time.
class UITellingWindow : public AAutoOpenWindow {
 public:
  FIELDS(UITellingWindow, AAutoOpenWindow)
  static inline std::vector<std::string> told;

  std::string guest;
  void OnCreated() override { told.push_back("created"); }
  void OnEnabled() override { told.push_back("enabled"); }
  void OnStart() override {
    AAutoOpenWindow::OnStart();
    told.push_back("started with " + guest);
  }
  void OnFrame() override {
    // Only the first frame after the start is noted, for the last word is then "frame". OnCreated
    // has already written a word, so back() finds one.
    if (told.back().starts_with("started")) told.push_back("frame");
  }
};

namespace {
// Early, Late and Open match the templates that SetUp writes; nothing is written for Missing.
const TWindowHandler<UITellingWindow> early("UI/Windows/Early"), late("UI/Windows/Late"), open("UI/Windows/Open"),
    missing("UI/Windows/Missing");

// Three windows: an early one, a late one, and one that lets others open over it.
class Windows : public UiTest {
 protected:
  // The order matters: links to all real files first, then the test's own files in their place,
  // then the change of folder, and only then the start of the game, which reads from it.
  void SetUp() override {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(content))
      if (entry.is_regular_file()) LinkTo(entry.path());
    for (const char* name : {"Early", "Late", "Open"})
      Write("Prefabs/UI/Windows/" + std::string(name) + ".json",
            R"({ "extends": "UI/DismissibleWindow", "name": ")" + std::string(name) +
                R"(", "components": [ { "type": "UITellingWindow" } ] })");
    // Takes the place of the real list of windows. The lower priority comes first, so Early goes
    // before Late.
    Write("Data/WindowManager/WindowsDataHolder.json", R"({ "type": "WindowsDataHolder", "windows": [
      { "ResourcePath": "UI/Windows/Early", "Priority": 1 }, { "ResourcePath": "UI/Windows/Late", "Priority": 2 },
      { "ResourcePath": "UI/Windows/Open", "OtherWindowsInteraction": "AllowOthersShowOverlayed" } ] })");
    Content::SetFolder(folder.path);
    UITellingWindow::told.clear();
    UiTest::SetUp();
    // Taken after the start, so that only errors of the test itself count. A test that provokes
    // one raises this number too, or TearDown would fail.
    errors = Log::errorCount;
  }
  void TearDown() override {
    EXPECT_EQ(Log::errorCount, errors);
    UiTest::TearDown();
    // The temporary folder is a member and still exists here; Content must point away from it
    // before it goes.
    Content::SetFolder(content);
  }
  // Mirrors the file at the same relative path, with a link in place of a copy.
  void LinkTo(const std::filesystem::path& file) {
    std::filesystem::path link = folder.path / std::filesystem::relative(file, content);
    std::filesystem::create_directories(link.parent_path());
    std::filesystem::create_symlink(file, link);
  }
  void Write(const std::string& path, const std::string& text) {
    std::filesystem::create_directories((folder.path / path).parent_path());
    // The path may be a link to a real file, and writing through it would change the real content.
    // Removing it first takes away only the link.
    std::filesystem::remove(folder.path / path);
    // The stream is a temporary and closes at the end of the statement, so the text is on disk
    // before anyone loads it.
    std::ofstream(folder.path / path) << text;
  }
  // Goes through a change of scene as the game reports it: announced, a short wait, the new scene
  // in place, then its activation. Windows in the queue react to these reports.
  static void ChangeScene(const std::string& name) {
    LoadingScreen::SceneLoadingRequested(name);
    Wait(0.2f);
    Scenes::MakeEmpty(name);
    LoadingScreen::SceneLoadedAndActivated(name);
  }
  // A window that carries these animations.
  TWindowHandler<UITellingWindow> Animated(const std::vector<std::string>& animations) {
    // The template is named after the first animation, as "AnimatedInstantOpen", so the list must
    // not be empty, and a second list with the same first entry replaces the file.
    std::string name = "Animated" + animations.front(),
                text = R"({ "extends": "UI/Window", "components": [ { "type": "UITellingWindow" })";
    for (const std::string& animation : animations)
      text += R"(, { "type": "UIWindowManager.Adapters.Animations.Implementation.)" + animation + "\" }";
    Write("Prefabs/UI/Windows/" + name + ".json", text + " ] }");
    return TWindowHandler<UITellingWindow>("UI/Windows/" + name);
  }
  // Writes into the diary when an event is raised.
  template <class... Arguments>
  void Note(Event<Arguments...>& event, const std::string& word) {
    // The arguments of the event are dropped; only the order of the words matters.
    event.Add(WindowManager::instance,
              std::function<void(Arguments...)>([this, word](Arguments...) { diary += word + " "; }));
  }
  static Ref<AWindowBase> Top() { return WindowManager::Utility::TopmostWindow(); }
  // The panel is the window's first child and the part that springs up. There must be a window on
  // top.
  static float PanelScale() { return Top()->transform.Child(0)->LocalScale().x; }
  static bool TakesAllTouches() { return WindowManager::instance->raycastBlockerRaycaster->Enabled(); }

  // Initialised before SetUp changes the folder, so it keeps the real one for the links and for
  // TearDown.
  const std::filesystem::path content = Content::Folder();
  TemporaryFolder folder;
  int errors = 0;
  std::string diary;
};

TEST_F(Windows, AreToldBeforeTheyStartAndOpenAlsoWhileTheGameIsPaused) {
  // With scale 0 the game's time stands still, and the windows must move all the same.
  for (float scale : {1, 0}) {
    UITellingWindow::told.clear();
    Time::scale = scale;
    WindowManager::CreateWindowImmediate(early, [](UITellingWindow& window) {
      // The introduction runs after the window is enabled but before it starts, which is why
      // OnStart already knows the guest.
      UITellingWindow::told.push_back("told");
      window.guest = "stone";
      window.Opening.Add(Ref<AWindowBase>(window), [](IWindow&) { UITellingWindow::told.push_back("opening"); });
      window.Opened.Add(Ref<AWindowBase>(window), [](IWindow&) { UITellingWindow::told.push_back("opened"); });
    });
    Wait(0.05f);
    EXPECT_EQ(Window(), "");
    // Touches are blocked from the beginning, before any window counts as open, and are let
    // through again once it is.
    EXPECT_TRUE(TakesAllTouches());
    Wait(1.5f);
    EXPECT_FALSE(TakesAllTouches());
    EXPECT_EQ(UITellingWindow::told, (std::vector<std::string>{"created", "enabled", "told", "started with stone",
                                                               "frame", "opening", "opened"}));
    Top()->Close();
    Wait(0.6f);
    EXPECT_FALSE(FindAny<UITellingWindow>());
  }
}

TEST_F(Windows, ComeOneAfterAnotherByPriority) {
  WindowManager::CreateOrEnqueueWindow(late);
  WindowManager::CreateOrEnqueueWindow(late, [](UITellingWindow& window) { window.object.SetName("Second"); });
  WindowManager::CreateOrEnqueueWindow(early);
  // The first Late finds an empty queue and opens at once. Of the two left waiting, Early has
  // priority 1 and passes the second Late, which has 2.
  for (const char* name : {"Late", "Early", "Second"}) {
    Wait(1.5f);
    EXPECT_EQ(Window(), name);
    Top()->Close();
    Wait(0.6f);
  }
  EXPECT_FALSE(WindowManager::Utility::IsAnyWindowOpened());
}

TEST_F(Windows, WaitForTheirKindOfScene) {
  WindowManager::EnqueueOrScheduleWindow(SceneType::SceneMap, late);
  WindowManager::EnqueueOrScheduleWindow(SceneType::SceneMap, early);
  WindowManager::EnqueueOrScheduleWindow(SceneType::LevelBonus, open);
  Wait(1);
  EXPECT_EQ(Window(), "");
  ChangeScene("LevelScene");
  Wait(1);
  // The window for bonus levels must not come in an ordinary level, though both are played in
  // LevelScene.
  EXPECT_EQ(Window(), "") << "a campaign level is no bonus level";
  ChangeScene("MapScene");
  Wait(1.5f);
  // Early was scheduled after Late but has the lower number.
  EXPECT_EQ(Window(), "Early");
  Top()->Close();
  Wait(1.5f);
  EXPECT_EQ(Window(), "Late");
}

TEST_F(Windows, AskedForJustBeforeTheSceneChangesNeverCome) {
  WindowManager::CreateOrEnqueueWindow(early);
  WindowManager::CreateOrEnqueueWindow(late);
  // No frame passes between the requests and the change of scene, so both windows are dropped, and
  // the blocking of touches must end with them.
  ChangeScene("MapScene");
  Wait(1);
  EXPECT_FALSE(WindowManager::Utility::IsAnyWindowOpened());
  EXPECT_FALSE(TakesAllTouches());
}

TEST_F(Windows, CloseFromTheTopByTheBackKey) {
  // This window lets others open over it, so Late need not wait for its end.
  WindowManager::CreateOrEnqueueWindow(open);
  WindowManager::CreateOrEnqueueWindow(late);
  // Pressed before anything is open. Had it been kept for later, it would have closed a window by
  // the time of the check.
  Input::Back();
  Wait(1.5f);
  EXPECT_EQ(Window(), "Late") << "while windows move the key does nothing";
  Input::Back();
  Wait(0.6f);
  EXPECT_EQ(Window(), "Open");
  Input::Back();
  Wait(0.6f);
  EXPECT_FALSE(WindowManager::Utility::IsAnyWindowOpened());
}

// From the moment they are made, for some do more than close, and none can close then.
TEST_F(Windows, HearNoBackKeyBeforeTheyAreOpen) {
  int heard = 0;
  WindowManager::CreateWindowImmediate(early, [&](UITellingWindow& window) {
    window.BackRequested.Add(Ref<AWindowBase>(window), [&](AWindowBase::RequestEventArgs&) { heard++; });
  });
  // Presses the key in every step until the window is open. The limit of 120 steps of 0.01 s ends
  // the loop if it never opens.
  for (int frame = 0; !Top() || !Top()->IsOpened(); frame++) {
    ASSERT_LT(frame, 120);
    Input::Back();
    Wait(0.01f);
    EXPECT_EQ(heard, 0);
  }
  Input::Back();
  Wait(0.6f);
  EXPECT_EQ(heard, 1);
  EXPECT_EQ(Window(), "");
}

TEST_F(Windows, ThatAreNoLongerWantedBeforeTheyAreOpenCloseThen) {
  Note(WindowManager::AnyOpened, "opened");
  Note(WindowManager::AnyClosing, "closing");
  WindowManager::CreateWindowImmediate(
      early, [](UITellingWindow& window) { window.WhenOpened([&window] { window.HideWindow(true); }); });
  Wait(0.5f);
  Top()->HideWindow(true);
  EXPECT_EQ(Window(), "Early");
  Wait(1.5f);
  EXPECT_EQ(Window(), "");
  EXPECT_EQ(diary, "opened closing ");
}

TEST_F(Windows, WithoutTemplateAreReportedAndLeaveTheWayFree) {
  ExpectError("Missing");
  WindowManager::CreateOrEnqueueWindow(missing);
  WindowManager::CreateOrEnqueueWindow(early);
  Wait(1.5f);
  // Raises the fixture's count along with the check, so that TearDown accepts this one error.
  EXPECT_EQ(Log::errorCount, ++errors);
  EXPECT_EQ(Window(), "Early");
  // A window that could not be made must not leave the blocker switched on.
  EXPECT_FALSE(TakesAllTouches());
}

// Whoever waits for the end of a window must not wait for ever.
TEST_F(Windows, DestroyedBeforeTheyOpenStillSayThatTheyAreClosed) {
  std::vector<std::string> told;
  WindowManager::CreateWindowImmediate(early, [&](UITellingWindow& window) {
    Ref<AWindowBase> self = window;
    // Keeps the window from opening by itself, and nobody activates it. It is destroyed while it
    // waits, yet all four events must come in their order, and the queue must go on to Late.
    window.SetAllowManualActivation(true);
    window.Opening.Add(self, [&](IWindow&) { told.push_back("opening"); });
    window.Opened.Add(self, [&](IWindow&) { told.push_back("opened"); });
    window.Closing.Add(self, [&](IWindow&) { told.push_back("closing"); });
    window.Closed.Add(self, [&](IWindow&) { told.push_back("closed"); });
  });
  WindowManager::CreateOrEnqueueWindow(late);
  Wait(0.5f);
  Destroy(Ref<SceneObject>(Top()->object));
  Wait(0.5f);
  EXPECT_EQ(told, (std::vector<std::string>{"opening", "opened", "closing", "closed"}));
  EXPECT_EQ(Window(), "Late");
}

TEST_F(Windows, PauseALevelUntilTheyAreGone) {
  ChangeScene("LevelScene");
  WindowManager::CreateWindowImmediate(early);
  Wait(1.5f);
  EXPECT_TRUE(PauseStack::IsGamePaused());
  // Destroyed instead of closed: the pause must be lifted on this way too, or the level would
  // stand still for good.
  Destroy(Ref<SceneObject>(Top()->object));
  Wait(0.1f);
  EXPECT_FALSE(PauseStack::IsGamePaused());
  EXPECT_FALSE(WindowManager::Utility::IsAnyWindowOpened());
}

TEST_F(Windows, TellOfTheirLifeInOrderEachTimeBeforeTheManagerDoes) {
  Note(WindowManager::AnyMotionStart, "any");
  Note(WindowManager::AnyOpened, "any");
  Note(WindowManager::AnyClosed, "any");
  WindowManager::CreateWindowImmediate(early, [this](UITellingWindow& window) {
    Note(window.MotionStart, "start");
    Note(window.MotionEnd, "end");
    Note(window.Opening, "opening");
    Note(window.Opened, "opened");
    Note(window.Closing, "closing");
    Note(window.Closed, "closed");
  });
  while (!Top()) Wait(0.01f);
  EXPECT_EQ(PanelScale(), 0) << "it is never seen before it springs up";
  Wait(1.5f);
  Top()->Close();
  Wait(0.1f);
  // The closing has been asked for but has no visible effect yet. The remaining events must still
  // follow.
  Destroy(Ref<SceneObject>(Top()->object));  // before it has begun to shrink
  Wait(1);
  // Each "any" comes from the manager and stands after the window's own word for the same step.
  // The motion ends before the window reports that it is opened or closed.
  EXPECT_EQ(diary, "start any opening end opened any start any closing end closed any ");
}

TEST_F(Windows, LieEachAboveTheLast) {
  WindowManager::CreateWindowImmediate(early);
  WindowManager::CreateWindowImmediate(late);
  Wait(1.5f);
  Ref below = WindowManager::Utility::GetWindowIfOpened(early);
  EXPECT_EQ(below->Canvas()->order, 100);
  // The distance of 100 is counted from the highest order used within the lower window, not from
  // its canvas, so nothing of that window can show through.
  EXPECT_EQ(Top()->Canvas()->order, below->SortingOrder().UpperSortingOrder() + 100);
  EXPECT_TRUE(WindowManager::Utility::IsTopmostWindow(late));
  EXPECT_FALSE(below->IsTopmostWindow());
}

TEST_F(Windows, ThatAreNoLongerWantedLoseTheirTurn) {
  Note(WindowManager::QueueExecutingCompleted, "completed");
  // The condition is asked when the window's turn comes, not when it is queued. That is why Early
  // still counts as queued further down, although its condition is false.
  WindowManager::CreateOrEnqueueWindow(open, {}, [] { return false; });
  WindowManager::CreateOrEnqueueWindow(late);
  WindowManager::CreateOrEnqueueWindow(early, {}, [] { return false; });
  WindowManager::CreateOrEnqueueWindow(late, {}, [] { return true; });
  EXPECT_TRUE(WindowManager::Utility::IsWindowQueued(early));
  // Only the two Late windows appear. The completion is reported once, after the last of them, and
  // not for those that were passed over.
  for (int i = 0; i < 2; i++) {
    Wait(1.5f);
    EXPECT_EQ(Window(), "Late");
    EXPECT_EQ(diary, "");
    Top()->Close();
    Wait(0.6f);
  }
  EXPECT_EQ(diary, "completed ");
  EXPECT_FALSE(WindowManager::IsQueueExecuting());
}

TEST_F(Windows, ThatAreKeptComeBackWithTheirSceneUnlessAnotherGameIsLoaded) {
  for (bool loadsGame : {false, true}) {
    WindowManager::CreateOrEnqueueWindow(early);
    WindowManager::CreateOrEnqueueWindow(early);
    // The last argument keeps the window across changes of scene. The two Early ones lack it and
    // are lost.
    WindowManager::CreateOrEnqueueWindow(late, {}, {}, true);
    ChangeScene("MapScene");
    Wait(1);
    EXPECT_EQ(Window(), "");
    // A loaded game makes the kept windows meaningless, so nothing may return with the main scene.
    if (loadsGame) EventManager::savegameLoaded();
    ChangeScene("MainScene");
    Wait(1);
    EXPECT_EQ(Window(), loadsGame ? "" : "Late");
  }
}

TEST_F(Windows, WaitWhenANewSceneForbidsItsQueue) {
  WindowManager::WindowsQuqueAutoExequtingValidation.Add(WindowManager::instance,
                                                         [](auto& args) { args.DisallowAutoExecution(); });
  WindowManager::ScheduleWindow(SceneType::SceneMap, late);
  ChangeScene("MapScene");
  Wait(1);
  EXPECT_EQ(Window(), "");
  WindowManager::ExecuteQueue();
  Wait(1);
  EXPECT_EQ(Window(), "Late");
}

TEST_F(Windows, StayWhenTheirClosingIsRefused) {
  WindowManager::CreateWindowImmediate(early);
  Wait(1.5f);
  Top()->CloseRequested.Add([](AWindowBase::RequestEventArgs& args) { args.DisallowAction(); });
  // Close, the back key and a tap on the background all ask CloseRequested first and are refused.
  // HideWindow does not ask.
  Top()->Close();
  Top()->Back();
  Top()->BackgoundBack();
  EXPECT_TRUE(Top()->IsOpened());
  Top()->HideWindow(false);
  Wait(0.6f);
  EXPECT_EQ(Window(), "");
}

TEST_F(Windows, ThatWaitForActivationOpenOnceHoweverOftenTheyAreAsked) {
  Note(WindowManager::AnyOpened, "opened");
  // Makes the window wait for its activation: after 2 s its panel is still at scale 0.
  WindowManager::CreateWindowImmediate(early, [](UITellingWindow& window) { window.SetAutoActivationState(true); });
  Wait(2);
  EXPECT_EQ(PanelScale(), 0);
  // The second call comes while the window is already opening and must not open it again.
  for (int i = 0; i < 2; i++) Top()->Get<IAutoOpenedWindow>()->ManualActivation();
  Wait(1.5f);
  EXPECT_EQ(PanelScale(), 1);
  EXPECT_EQ(diary, "opened ");
}

TEST_F(Windows, MoveByTheirOwnAnimationsAlsoInPause) {
  Note(WindowManager::AnyClosed, "closed");
  // Game time stands still for all cases, so the animations have to run on real time.
  Time::scale = 0;
  struct {
    std::vector<std::string> animations;
    float seconds, alpha;
  } cases[] = {{{"InstantOpen", "InstantHide"}, 0.2f, 0},
               {{"ScaleOpen", "ScaleHide"}, 1.2f, 0.78125f},
               {{"ScaleOpenWithAlpha", "ScaleHide"}, 1.2f, 0.78125f}};
  for (const auto& [animations, seconds, alpha] : cases) {
    SCOPED_TRACE(animations.front());
    diary.clear();
    WindowManager::CreateWindowImmediate(Animated(animations));
    Wait(seconds);
    ASSERT_TRUE(Top() && Top()->IsOpened());
    EXPECT_FLOAT_EQ(PanelScale(), 1);
    EXPECT_FLOAT_EQ(Top()->Background()->color.a, alpha);
    Top()->Close();
    // The second call must not lead to a second "closed".
    Top()->Close();
    Wait(0.4f);
    EXPECT_EQ(diary, "closed ");
    EXPECT_FALSE(FindAny<UITellingWindow>());
  }
}

TEST_F(Windows, WaitForTheChainsToFallWheneverTheyDo) {
  using UIWindowManager::Adapters::Animations::Implementation::ChainUnlockOpen;
  std::function<void()> chainsFell;
  // Stands in for the animation of the chains: it keeps the function that reports their fall, for
  // the test to call when it likes.
  ChainUnlockOpen::launchChainAnimation.Add(WindowManager::instance,
                                            [&](const std::string&, std::function<void()> done) { chainsFell = done; });
  for (bool atOnce : {false, true}) {
    WindowManager::CreateWindowImmediate(Animated({"ChainUnlockOpen"}), [&](UITellingWindow& window) {
      window.Get<ChainUnlockOpen>()->LaunchChainAnimation("SingleBtn");
      // Calls back from within the introduction, before the window has started. The window must
      // remember this and open without waiting.
      if (atOnce) chainsFell();
    });
    Wait(2);
    EXPECT_EQ(Top()->IsOpened(), atOnce);
    // In the second round the window is already open, and a repeated report must change nothing.
    chainsFell();
    Wait(1.1f);
    EXPECT_TRUE(Top()->IsOpened());
    EXPECT_FLOAT_EQ(PanelScale(), 1);
  }
}

TEST_F(Windows, CanBeReadAhead) {
  ExpectError("Missing");
  WindowAsyncLoadingOperation loading = WindowManager::LoadWindowAsync(early);
  // Nothing has been loaded yet in the same frame, so an immediate window is refused, while
  // CreateWindowWhenLoaded waits for the template.
  EXPECT_THROW(loading.CreateWindowImmediate(), std::logic_error);
  EXPECT_TRUE(loading.CreateWindowWhenLoaded(WindowManager::instance));
  WindowManager::LoadWindowAsync(missing).CreateWindowWhenLoaded(WindowManager::instance);
  Wait(1.5f);
  EXPECT_EQ(Window(), "Early");
  EXPECT_EQ(Log::errorCount, ++errors);
  // The template that was not found must not leave the manager believing that a window is still on
  // its way.
  EXPECT_FALSE(WindowManager::Utility::IsAnyWindowInMotion());
}

TEST_F(Windows, AreFoundByNameInTheirFoldersAndWaitForNoneThatMoves) {
  // The last argument is called when the panel closes, which the diary shows after HideAllWindows.
  UIBase::LoadWindow("DarkPanel", {}, false, [this] { diary += "closing"; });
  UIBase::LoadWindow("Early");
  Wait(0.25f);
  EXPECT_EQ(UIBase::windowsState(), WindowState::Opening);
  UIBase::LoadWindow("Late", {}, true);
  Wait(1.5f);
  // Three windows were asked for, and two stand, DarkPanel among them.
  EXPECT_EQ(UIBase::amountWindowOpen(), 2);
  EXPECT_TRUE(WindowManager::Utility::IsWindowOpened(WindowHandler::DarkPanel));
  UIBase::HideAllWindows();
  Wait(0.6f);
  EXPECT_EQ(diary, "closing");
  EXPECT_EQ(UIBase::windowsState(), WindowState::Close);
}

// A misspelt operation would be noticed only by the player who clicks.
TEST(WindowTemplates, HaveNoControlThatLeadsNowhere) {
  std::filesystem::path folder = Content::Folder() / "Prefabs/UI/Windows";
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (!entry.is_regular_file()) continue;
    // The template's name is its path below the folder without the extension.
    Ref<SceneObject> window =
        Content::LoadTemplate("UI/Windows" / std::filesystem::relative(entry.path(), folder).replace_extension());
    ASSERT_TRUE(window) << entry.path();
    auto check = [&](const Component& control, const std::vector<BoundCall>& calls) {
      // An operation without a receiver is one that the control's template names but nothing
      // carries out.
      for (const BoundCall& call : calls)
        EXPECT_TRUE(call.Receiver(control)) << window->Name() << ": " << control.Name() << ": " << call.operation;
    };
    // Hidden buttons are included, since a window may show them later.
    for (const Ref<Button>& button : window->GetAllBelow<Button>(Inactive::Include)) check(*button, button->onClick);
    for (const Ref<Toggle>& toggle : window->GetAllBelow<Toggle>(Inactive::Include)) check(*toggle, toggle->onChange);
  }
}

// Gives the tests with the real main scene a suite of their own while they keep the fixture's
// templates.
class MainMenu : public Windows {};

TEST_F(MainMenu, IsCoveredByAWindowThatTakesNoTouchWhileItMoves) {
  Scenes::LoadNow("MainScene");
  Vector2 middle{Screen::width * 0.5f, Screen::height * 0.5f};
  for (const char* layer : {"Comics", "UI"}) {
    WindowManager::CreateWindowImmediate(early, [layer](UITellingWindow& window) {
      // The layer is changed when the window begins to open, so the blocker has to cover windows
      // on either layer.
      window.Opening.Add(Ref<AWindowBase>(window),
                         [layer](IWindow& opening) { opening.Canvas()->sortingLayer = layer; });
    });
    Wait(0.5f);
    // Half a second in the window still moves, and the blocker lies over everything; a second
    // later the panel itself takes the touch.
    EXPECT_EQ(Touchables::At(middle).front()->Name(), "RaycastBlocker");
    Wait(1);
    EXPECT_EQ(Touchables::At(middle).front()->Name(), "Panel");
    // Only the first window is removed. The one on the UI layer stays for the taps below.
    if (layer == std::string("Comics")) Destroy(Ref<SceneObject>(Top()->object));
  }

  // A tap on the panel in the middle leaves the window open, and one near the corner, beside the
  // panel, closes it.
  for (auto [tap, stays] : {std::pair{middle, "Early"}, {{20, 20}, ""}}) {
    Input::Press(0, tap);
    Wait(0.1f);
    Input::Release(0);
    Wait(1);
    EXPECT_EQ(Window(), stays);
  }
}

TEST_F(MainMenu, ShowsTheGoldAndCanStartTheLastOpenedLevel) {
  Scenes::LoadNow("MainScene");
  DataManager::instance->SetLastLevel(1);
  DataManager::instance->AddMoney(70, false);
  Wait(0.1f);
  EXPECT_EQ(SceneObject::FindInScenes("Amount")->Get<Text>()->text, "70");

  FindAny<UIBase>()->OnButtonClickPlay();
  Wait(0.1f);
  EXPECT_TRUE(LoadingScreen::instance->IsLoading());
  EXPECT_EQ(LoadingScreen::instance->SceneName(), "LevelScene");
  // The game goes to the level last opened, index 1, and not to the first one at 0.
  EXPECT_EQ(InitController::instance->GetLevelIndex(), 1);
}
}  // namespace
