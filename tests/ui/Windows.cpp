/*
 * Drives the window manager with three small templates made for these tests, and checks which
 * window is on top, who gets the touches and whether the game is paused. The fixture fills a
 * temporary folder with links to the real content and its own files, points Content there and then
 * starts the managers. Time passes in simulated frames, so each wait has to outlast the opening or
 * closing movement before its check. The last tests read the real window templates and the main
 * menu.
 */
#include <fstream>

#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/controls/Toggle.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/input/Input.h"
#include "runtime/input/Screen.h"
#include "tests/ExpectError.h"
#include "tests/ui/UiTest.h"

using Logic::Global::DataManager;
using UIWindowManager::TWindowHandler;

// Writes down its own callbacks in the order in which they come. The list is static, so it
// outlives the windows and has to be emptied between runs.
class UITellingWindow : public AWindowBase {
 public:
  FIELDS(UITellingWindow, AWindowBase)
  static inline std::vector<std::string> told;

  std::string guest;
  void OnCreated() override { told.push_back("created"); }
  void OnEnabled() override { told.push_back("enabled"); }
  void OnStart() override { told.push_back("started with " + guest); }
  // Notes the first frame alone: after that the last entry no longer begins with "started". back()
  // needs a list that isn't empty, so don't clear it while such a window lives.
  void OnFrame() override {
    if (told.back().starts_with("started")) told.push_back("frame");
  }
};

namespace {
const TWindowHandler<UITellingWindow> early("UI/Windows/Early"), late("UI/Windows/Late"), open("UI/Windows/Open"),
    missing("UI/Windows/Missing");

// Three windows: an early one, a late one, and one that lets others open over it.
class Windows : public UiTest {
 protected:
  // Content is redirected before UiTest::SetUp, so that the scenes loaded there already find the
  // three test windows. The error count is taken last, so that nothing logged during the set-up
  // counts against the test.
  void SetUp() override {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(content))
      if (entry.is_regular_file()) LinkTo(entry.path());
    for (const char* name : {"Early", "Late", "Open"})
      Write("Prefabs/UI/Windows/" + std::string(name) + ".json",
            R"({ "extends": "UI/Window", "name": ")" + std::string(name) +
                R"(", "components": [ { "type": "UITellingWindow" } ] })");
    Write("Data/WindowManager/WindowsDataHolder.json", R"({ "type": "WindowsDataHolder", "windows": [
      { "resourcePath": "UI/Windows/Early", "priority": 1 }, { "resourcePath": "UI/Windows/Late", "priority": 2 },
      { "resourcePath": "UI/Windows/Open", "otherWindowsInteractions": "AllowOthersShowOverlayed" } ] })");
    Content::SetFolder(folder.path);
    UITellingWindow::told.clear();
    UiTest::SetUp();
    errors = Log::errorCount;
  }
  // The real folder has to come back, since later tests read from it and the temporary one is a
  // member of this fixture.
  void TearDown() override {
    EXPECT_EQ(Log::errorCount, errors);
    UiTest::TearDown();
    Content::SetFolder(content);
  }
  void LinkTo(const std::filesystem::path& file) {
    std::filesystem::path link = folder.path / std::filesystem::relative(file, content);
    std::filesystem::create_directories(link.parent_path());
    std::filesystem::create_symlink(file, link);
  }
  // Removes the old entry first: it may be a link made by LinkTo, and writing through that would
  // overwrite the real content file.
  void Write(const std::string& path, const std::string& text) {
    std::filesystem::create_directories((folder.path / path).parent_path());
    std::filesystem::remove(folder.path / path);
    std::ofstream(folder.path / path) << text;
  }
  // Gives the loading screen's two signals, request and arrival, around a scene that is merely
  // made empty. The name decides which waiting windows may come.
  static void ChangeScene(const std::string& name) {
    LoadingScreen::SceneLoadingRequested(name);
    Wait(0.2f);
    Scenes::MakeEmpty(name);
    LoadingScreen::SceneLoadedAndActivated(name);
  }
  static bool TakesAllTouches() { return WindowManager::instance->raycastBlocker->Enabled(); }

  // Taken when the fixture is constructed, before SetUp redirects Content; after that
  // Content::Folder() would no longer name the real folder.
  const std::filesystem::path content = Content::Folder();
  TemporaryFolder folder;
  int errors = 0;
};

// Runs at normal speed and then with time stopped, and expects the same list both times, so the
// movement of a window must not depend on the game's time scale.
TEST_F(Windows, AreToldBeforeTheyStartAndOpenAlsoWhileTheGameIsPaused) {
  for (float scale : {1, 0}) {
    UITellingWindow::told.clear();
    Time::scale = scale;
    // The callback runs after creation and enabling but before the start, so the "stone" set here
    // is already there in OnStart.
    WindowManager::CreateWindowImmediate(early, [](UITellingWindow& window) {
      UITellingWindow::told.push_back("told");
      window.guest = "stone";
      window.Opening.Add(Ref<AWindowBase>(window), [](AWindowBase&) { UITellingWindow::told.push_back("opening"); });
      window.Opened.Add(Ref<AWindowBase>(window), [](AWindowBase&) { UITellingWindow::told.push_back("opened"); });
    });
    Wait(0.05f);
    EXPECT_EQ(Window(), "");
    EXPECT_TRUE(TakesAllTouches());
    Wait(1.5f);
    EXPECT_FALSE(TakesAllTouches());
    EXPECT_EQ(UITellingWindow::told, (std::vector<std::string>{"created", "enabled", "told", "started with stone",
                                                               "frame", "opening", "opened"}));
    WindowManager::TopmostWindow()->Close();
    Wait(0.6f);
    EXPECT_FALSE(FindAny<UITellingWindow>());
  }
}

// The first Late opens at once, as nothing stands in its way. Of the two that wait, Early with
// priority 1 goes before Second, a renamed Late with priority 2, although it was asked for last.
TEST_F(Windows, ComeOneAfterAnotherByPriority) {
  WindowManager::CreateOrEnqueueWindow(late);
  WindowManager::CreateOrEnqueueWindow(late, [](UITellingWindow& window) { window.object.SetName("Second"); });
  WindowManager::CreateOrEnqueueWindow(early);
  for (const char* name : {"Late", "Early", "Second"}) {
    Wait(1.5f);
    EXPECT_EQ(Window(), name);
    WindowManager::TopmostWindow()->Close();
    Wait(0.6f);
  }
  EXPECT_FALSE(WindowManager::IsAnyWindowOpened());
}

// Late is asked for first and still comes second: priority also decides among windows that wait
// for the same kind of scene.
TEST_F(Windows, WaitForTheirKindOfScene) {
  WindowManager::EnqueueOrScheduleWindow(SceneType::SceneMap, late);
  WindowManager::EnqueueOrScheduleWindow(SceneType::SceneMap, early);
  WindowManager::EnqueueOrScheduleWindow(SceneType::LevelBonus, open);
  Wait(1);
  EXPECT_EQ(Window(), "");
  ChangeScene("LevelScene");
  Wait(1);
  EXPECT_EQ(Window(), "") << "a campaign level is no bonus level";
  ChangeScene("MapScene");
  Wait(1.5f);
  EXPECT_EQ(Window(), "Early");
  WindowManager::TopmostWindow()->Close();
  Wait(1.5f);
  EXPECT_EQ(Window(), "Late");
}

TEST_F(Windows, AskedForJustBeforeTheSceneChangesNeverCome) {
  WindowManager::CreateOrEnqueueWindow(early);
  WindowManager::CreateOrEnqueueWindow(late);
  ChangeScene("MapScene");
  Wait(1);
  EXPECT_FALSE(WindowManager::IsAnyWindowOpened());
  EXPECT_FALSE(TakesAllTouches());
}

// The first Back comes before a single frame has passed. Were it kept for later, Late would
// already be closing at the first check.
TEST_F(Windows, CloseFromTheTopByTheBackKey) {
  WindowManager::CreateOrEnqueueWindow(open);
  WindowManager::CreateOrEnqueueWindow(late);
  Input::Back();
  Wait(1.5f);
  EXPECT_EQ(Window(), "Late") << "while windows move the key does nothing";
  Input::Back();
  Wait(0.6f);
  EXPECT_EQ(Window(), "Open");
  Input::Back();
  Wait(0.6f);
  EXPECT_FALSE(WindowManager::IsAnyWindowOpened());
}

TEST_F(Windows, WithoutTemplateAreReportedAndLeaveTheWayFree) {
  ExpectError("Missing");
  WindowManager::CreateOrEnqueueWindow(missing);
  WindowManager::CreateOrEnqueueWindow(early);
  Wait(1.5f);
  // This error is wanted, so the expected count rises with it; otherwise TearDown would fail the
  // test.
  EXPECT_EQ(Log::errorCount, ++errors);
  EXPECT_EQ(Window(), "Early");
  EXPECT_FALSE(TakesAllTouches());
}

// Whoever waits for the end of a window must not wait for ever.
TEST_F(Windows, DestroyedBeforeTheyOpenStillSayThatTheyAreClosed) {
  std::vector<std::string> told;
  WindowManager::CreateWindowImmediate(early, [&](UITellingWindow& window) {
    Ref<AWindowBase> self = window;
    // Keeps the window from opening by itself, so that Destroy strikes before it has opened. All
    // four events are still expected, in their usual order, and the queued Late gets its turn.
    window.manualActivation = true;
    window.Opening.Add(self, [&](AWindowBase&) { told.push_back("opening"); });
    window.Opened.Add(self, [&](AWindowBase&) { told.push_back("opened"); });
    window.Closing.Add(self, [&](AWindowBase&) { told.push_back("closing"); });
    window.Closed.Add(self, [&](AWindowBase&) { told.push_back("closed"); });
  });
  WindowManager::CreateOrEnqueueWindow(late);
  Wait(0.5f);
  Destroy(Ref<SceneObject>(WindowManager::TopmostWindow()->object));
  Wait(0.5f);
  EXPECT_EQ(told, (std::vector<std::string>{"opening", "opened", "closing", "closed"}));
  EXPECT_EQ(Window(), "Late");
}

TEST_F(Windows, PauseALevelUntilTheyAreGone) {
  ChangeScene("LevelScene");
  WindowManager::CreateWindowImmediate(early);
  Wait(1.5f);
  EXPECT_TRUE(PauseStack::IsGamePaused());
  // Destroyed rather than closed: the pause has to end because the window is gone, without the
  // steps of Close.
  Destroy(Ref<SceneObject>(WindowManager::TopmostWindow()->object));
  Wait(0.1f);
  EXPECT_FALSE(PauseStack::IsGamePaused());
  EXPECT_FALSE(WindowManager::IsAnyWindowOpened());
}

// A misspelt operation would be noticed only by the player who clicks.
TEST(WindowTemplates, HaveNoControlThatLeadsNowhere) {
  // Without the Windows fixture this is the real content folder, not one with test templates.
  std::filesystem::path folder = Content::Folder() / "Prefabs/UI/Windows";
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (!entry.is_regular_file()) continue;
    Ref<SceneObject> window =
        Content::LoadTemplate("UI/Windows" / std::filesystem::relative(entry.path(), folder).replace_extension());
    ASSERT_TRUE(window) << entry.path();
    auto check = [&](const Component& control, const std::vector<BoundCall>& calls) {
      for (const BoundCall& call : calls)
        EXPECT_TRUE(call.Receiver(control)) << window->Name() << ": " << control.Name() << ": " << call.operation;
    };
    for (const Ref<Button>& button : window->GetAllBelow<Button>(Inactive::Include)) check(*button, button->onClick);
    for (const Ref<Toggle>& toggle : window->GetAllBelow<Toggle>(Inactive::Include)) check(*toggle, toggle->onChange);
  }
}

class MainMenu : public Windows {};

TEST_F(MainMenu, IsCoveredByAWindowThatTakesNoTouchWhileItMoves) {
  Scenes::LoadNow("MainScene");
  WindowManager::CreateWindowImmediate(early);
  Vector2 middle{Screen::width * 0.5f, Screen::height * 0.5f};
  Wait(0.5f);
  EXPECT_EQ(Touchables::At(middle).front()->Name(), "RaycastBlocker");
  Wait(1);
  EXPECT_EQ(Touchables::At(middle).front()->Name(), "Panel");
}

TEST_F(MainMenu, ShowsTheGoldAndStartsTheLastOpenedLevelByItsButton) {
  Scenes::LoadNow("MainScene");
  DataManager::instance->SetLastLevel(1);
  DataManager::instance->AddMoney(70, false);
  Wait(0.1f);
  EXPECT_EQ(SceneObject::Find("Amount")->Get<Text>()->text, "70");

  // Touches the button's place on the screen instead of calling Click, so a window or blocker
  // lying over it would make the test fail.
  Vector2 button{Screen::width * 0.5f, Screen::height * 0.22f};
  Input::Press(0, button);
  Wait(0.1f);
  Input::Release(0);
  Wait(0.1f);
  EXPECT_TRUE(LoadingScreen::instance->IsLoading());
  EXPECT_EQ(LoadingScreen::instance->SceneName(), "LevelScene");
  EXPECT_EQ(InitController::instance->GetLevelIndex(), 1);
}
}  // namespace
