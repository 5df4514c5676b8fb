/*
 * Plays the game from the scene GDPR to the main menu in simulated frames of a sixtieth of a
 * second, then tries scene changes, level choice and adverts from there. The fixture gives each
 * test saved values in a folder of its own and waits for the main menu before the test body runs.
 * The bodies call the shared LoadingScreen and InitController and play frames until a result shows
 * or its time is up. A test that provokes errors must add them to the fixture's count, because
 * TearDown compares that count with the log. Listeners put on the static events must be taken off
 * again, as those events outlive the test.
 */
#include <gtest/gtest.h>

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/data/records/level/LevelData.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "runtime/Log.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"
#include "tests/ExpectError.h"
#include "tests/WholeGameFrame.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
// The whole game from its first scene on, as the player sees it start.
class StartUp : public testing::Test {
 protected:
  // The saved value has to be in place before the first scene loads, as the start reads it. The
  // error count is taken before loading too, so that an error during the start fails the test in
  // TearDown. Ten seconds is the most the start may take; PlayUntil's answer is not looked at
  // here, but the first test checks which scene is active.
  void SetUp() override {
    Saved::Open(folder.path);
    Saved::SetInt("FirstGameEnter", 1);  // or the menu leads on into the first level
    errors = Log::errorCount;
    Scenes::LoadNow("GDPR");
    PlayUntil([] { return IsActiveScene(SceneIndex::MainScene); }, 10);
  }
  // Errors are compared first, before the clearing up can add any. Emptying the scene does not
  // reach objects that are kept across scene changes, so the root of every component still found
  // is destroyed as well. The list is made before the loop, and a root comes up once for each
  // component below it. One more frame is played before the next test starts.
  void TearDown() override {
    EXPECT_EQ(Log::errorCount, errors);
    Scenes::MakeEmpty("Test");
    for (const Ref<Component>& kept : FindAll<Component>()) Destroy(Ref<SceneObject>(kept->transform.Root().object));
    WholeGameFrame(1 / 60.0f);
  }
  // True when it came to pass within so many seconds.
  template <class Test>
  bool PlayUntil(const Test& test, float seconds) {
    // The test is asked before each frame and once more at the end, so a condition that already
    // holds plays no frame, and one that comes true in the very last frame still counts. A limit
    // of 1 second gives at most 60 frames.
    for (int i = 0; i < seconds * 60 && !test(); i++) WholeGameFrame(1 / 60.0f);
    return test();
  }
  // The condition never holds, so the whole time is played: 2 seconds are 120 frames.
  void Play(float seconds) {
    PlayUntil([] { return false; }, seconds);
  }

  TemporaryFolder folder;
  int errors = 0;
};

TEST_F(StartUp, LeadsToTheMainMenuAndTakesItsProgressBarAway) {
  EXPECT_TRUE(IsActiveScene(SceneIndex::MainScene));
  EXPECT_EQ(Scenes::All().size(), 1u);
  // The object with the progress bar outlives the scene it came from and is still there when the
  // menu is already active. It has two more seconds to go away.
  EXPECT_TRUE(SceneObject::FindInScenes("PreInitSceneLoader"));
  Play(2);
  EXPECT_FALSE(SceneObject::FindInScenes("PreInitSceneLoader"));
  EXPECT_FALSE(LoadingScreen::instance->object.IsActive());
}

// The start with music switched on in the saved values. The setting must be stored before
// StartUp::SetUp runs the start; that opens the same folder a second time and finds the value
// there.
class StartUpWithMusic : public StartUp {
  void SetUp() override {
    Saved::Open(folder.path);
    Saved::SetInt("FirstGameEnter", 1);  // or the menu leads on into the first level
    Saved::SetInt("MusicState", 1);
    StartUp::SetUp();
  }
};

bool IsAnythingHeard() {
  std::vector<Ref<AudioSource>> sources = FindAll<AudioSource>();
  return std::any_of(sources.begin(), sources.end(), [](Ref<AudioSource> source) { return source->IsPlaying(); });
}

TEST_F(StartUp, IsSilentForANewPlayer) { EXPECT_FALSE(IsAnythingHeard()); }
TEST_F(StartUpWithMusic, PlaysIt) { EXPECT_TRUE(IsAnythingHeard()); }

// Both listeners write into one list, so the order between the two events can be checked as well
// as their number. They are plain functions because the same pointer is needed again to remove
// them.
std::vector<std::string> toldOfScenes;
void OnRequested(const std::string& name) { toldOfScenes.push_back("requested " + name); }
void OnActivated(const std::string& name) { toldOfScenes.push_back("activated " + name); }

TEST_F(StartUp, ChangesScenesBehindThePausedLoadingScreen) {
  toldOfScenes.clear();
  LoadingScreen::SceneLoadingRequested.Add(&OnRequested);
  LoadingScreen::SceneLoadedAndActivated.Add(&OnActivated);
  LoadingScreen& screen = *LoadingScreen::instance;
  screen.LoadScene("InitScene", false);
  // Asked for while the first change is still under way, this request is dropped: the list further
  // down holds nothing about GDPR.
  screen.LoadScene("GDPR", false);
  // Lifts the pause right after the change has begun, as a button handler might do in the same
  // frame. The screen must still have the game paused when the new scene becomes active.
  PauseStack::ForceRestoreAndUnpause();
  EXPECT_TRUE(PlayUntil([] { return IsActiveScene(SceneIndex::InitScene); }, 1));
  EXPECT_TRUE(PauseStack::IsGamePaused()) << "whatever the button before it did to the pause";
  EXPECT_TRUE(PlayUntil([&] { return screen.loadingText->color.a == 1; }, 1)) << "however quick the load is";
  EXPECT_TRUE(PlayUntil([&] { return !screen.IsLoading(); }, 2));
  EXPECT_FALSE(PauseStack::IsGamePaused());
  EXPECT_EQ(Time::scale, 1);
  EXPECT_EQ(toldOfScenes, (std::vector<std::string>{"requested InitScene", "activated InitScene"}));
  EXPECT_EQ(screen.GetLastSceneData().sceneName, SceneIndex::InitScene);

  // The way back leads to MainScene, where the first change started. SceneName tells the new goal
  // at once, before any frame is played.
  screen.ReturnToLastScene(false);
  EXPECT_EQ(screen.SceneName(), "MainScene");
  PlayUntil([&] { return !screen.IsLoading(); }, 3);
  // Removed after the second change has run, so that it ends with the same listeners it began
  // with. Left in place, they would go on writing to the list in later tests.
  LoadingScreen::SceneLoadingRequested.Remove(&OnRequested);
  LoadingScreen::SceneLoadedAndActivated.Remove(&OnActivated);
}

TEST_F(StartUp, GoesOnWhereItWasWhenThereIsNoSuchScene) {
  ExpectError("NoSuchScene");
  LoadingScreen& screen = *LoadingScreen::instance;
  screen.LoadScene("NoSuchScene", false);
  EXPECT_FALSE(screen.IsLoading());
  EXPECT_EQ(screen.OldSceneName(), "");
  EXPECT_EQ(screen.SceneName(), "MainScene");
  EXPECT_FALSE(PauseStack::IsGamePaused());
  // Just one error may be logged for the missing scene. Raising errors in the same step lets
  // TearDown's comparison hold.
  EXPECT_EQ(Log::errorCount, ++errors);
}

void FailAsListener() { throw std::runtime_error("listener"); }
void FailAsSceneListener(const std::string&) { FailAsListener(); }

// A change has to reach its end although its listeners fail and game time stands still. If its
// waiting depended on scaled time, it would never finish at scale 0, and the limit of 3 seconds
// would be reached.
TEST_F(StartUp, EndsAChangeAtTimeScaleZeroThoughEveryListenerThrows) {
  ExpectError("scene change: listener");
  auto plain = {&EventManager::sceneLoad, &EventManager::disableSlowmoAtSceneChange};
  auto named = {&LoadingScreen::SceneLoadingRequested, &LoadingScreen::SceneLoadedAndActivated};
  for (auto* event : plain) event->Add(&FailAsListener);
  for (auto* event : named) event->Add(&FailAsSceneListener);
  Time::scale = 0;
  LoadingScreen& screen = *LoadingScreen::instance;
  screen.ReturnFromShop(true);
  EXPECT_EQ(screen.SceneName(), "MainScene") << "there was no scene to return to";
  EXPECT_TRUE(PlayUntil([&] { return !screen.IsLoading(); }, 3));
  EXPECT_FALSE(screen.object.IsActive());
  EXPECT_EQ(Time::scale, 1);
  // Two plain and two named events with one failing listener each make four errors. An event that
  // was not raised, or was raised twice, would show up in TearDown.
  errors += 4;
  for (auto* event : plain) event->Remove(&FailAsListener);
  for (auto* event : named) event->Remove(&FailAsSceneListener);
}

TEST_F(StartUp, WaitsForAnAdvertOnlyWhenAskedAndAfterTheSecondTankLevel) {
  using namespace Logic::Global::GameMode::TankMode;
  TankModeLevelModel& levels = *TankModeManager::LevelsModel();
  Start_Ads::Instance();
  // Measures one whole change in real time, from the request until the screen is done. MainScene
  // is loaded again each time, so the measurements differ in the last level and the advert flag
  // alone.
  auto secondsOfAChange = [&](int lastOpenedLevel, bool showAd) {
    levels.SetLastLevel(lastOpenedLevel);
    double start = Time::real;
    LoadingScreen::instance->LoadScene("MainScene", showAd);
    EXPECT_TRUE(PlayUntil([] { return !LoadingScreen::instance->IsLoading(); }, 4));
    return Time::real - start;
  };
  double plain = secondsOfAChange(2, false);
  // With last level 1 the advert is asked for but costs no time; with 2 it adds half a second.
  // Both are compared with a change without advert, so the length of the change itself does not
  // matter.
  EXPECT_NEAR(secondsOfAChange(1, true), plain, 0.05);
  EXPECT_NEAR(secondsOfAChange(2, true), plain + 0.5, 0.05);
}

// A test drive starts from another scene than the one to return to. The change out of it must not
// put MainScene in place of the ChristmasLevelScene that was set by hand before.
TEST_F(StartUp, KeepsTheWayBackThroughATestDrive) {
  LoadingScreen& screen = *LoadingScreen::instance;
  screen.ForceSetLastSceneToReturn(SceneIndex::ChristmasLevelScene);
  InitController::instance->TestDriveLevelSelected(InitController::GetLevelDataByIndex(0));
  screen.LoadScene("InitScene", false);
  EXPECT_TRUE(PlayUntil([&] { return !screen.IsLoading(); }, 3));
  EXPECT_NE(InitController::instance->levelType, LevelType::WeaponTestDrive) << "leaving the level ends the drive";
  EXPECT_EQ(screen.OldSceneName(), "ChristmasLevelScene");

  screen.ReturnToLastScene(false);
  EXPECT_EQ(screen.SceneName(), "MainScene") << "the event is over";
  EXPECT_TRUE(PlayUntil([&] { return !screen.IsLoading(); }, 3));
}

TEST_F(StartUp, KnowsTheChosenLevelAndItsData) {
  InitController& choice = *InitController::instance;
  // Indices count from 0, so 1 is "Day 2". An index out of range is refused and leaves the earlier
  // choice standing.
  choice.LevelSelected(1);
  EXPECT_EQ(choice.LoadLevelData()->Path(), "LevelData/Block 1-30/Level/Day 2");
  choice.LevelSelected(90);
  EXPECT_EQ(choice.GetLevelIndex(), 1) << "there is no such level";

  choice.TestDriveLevelSelected(InitController::GetLevelDataByIndex(0));
  // A second drive begins before the first has ended. Ending it must lead back to "Day 2", chosen
  // before both, and not to "Day 1" of the first drive.
  choice.TestDriveLevelSelected(InitController::GetLevelDataByIndex(2));
  EXPECT_EQ(choice.LoadLevelData()->Name(), "Day 3");
  choice.TestDriveLevelEnded();
  // Read without calling LoadLevelData, since ending the drive has to put the data back by itself.
  EXPECT_EQ(choice.loadedData->Name(), "Day 2");
  choice.BonusLevelSelected(2);
  choice.TestDriveLevelSelected(InitController::GetLevelDataByIndex(0));
  choice.TestDriveLevelEnded();
  EXPECT_EQ(choice.loadedData->Name(), "Bonus 3") << "he goes on with what he had chosen";
  choice.EndlessModeSelected();
  EXPECT_EQ(choice.LoadLevelData()->Name(), "Day 1");
  EXPECT_FALSE(InitController::GetLevelDataByIndex(5000));
}

int simplificationChanges = 0;
void OnSimplificationChanged() { simplificationChanges++; }

TEST_F(StartUp, TellsOnlyOfRealChangesOfTheSimplification) {
  InitController& choice = *InitController::instance;
  simplificationChanges = 0;
  InitController::LevelForceSimplificationChanged.Add(&OnSimplificationChanged);
  // The first push switches simplification on and is the first change told. One pop of 1 undoes
  // both its pushes, and 2 still holds the state. The first pop of 2 switches it off, the second
  // change, and the pop after that finds nothing and tells nothing.
  choice.PushForceSimplificationStack(1);
  choice.PushForceSimplificationStack(1);
  choice.PushForceSimplificationStack(2);
  choice.PopForceSimplificationStack(1);
  EXPECT_TRUE(choice.IsLevelForceSimplified());
  EXPECT_EQ(simplificationChanges, 1);
  choice.PopForceSimplificationStack(2);
  choice.PopForceSimplificationStack(2);
  EXPECT_FALSE(choice.IsLevelForceSimplified());
  EXPECT_EQ(simplificationChanges, 2);
  InitController::LevelForceSimplificationChanged.Remove(&OnSimplificationChanged);
}
}  // namespace
