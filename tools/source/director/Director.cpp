/*
 * Drives the game frame by frame for the script's commands. Waiting, sleeping and loading all come
 * down to Frame, which starts the game if need be, advances the loop, checks the logged errors and
 * only then raises frameEnded. What takes an unknown time is polled between frames by PlayUntil,
 * with a limit in simulated seconds. The Take methods turn the next words of a line into an object
 * or a point.
 */
#include "tools/source/director/Director.h"

#include "game/core/scenes/InitController.h"
#include "game/data/records/story/ComicsData.h"
#include "game/services/consent/TovStrings.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/content/Content.h"
#include "runtime/content/FirstScenes.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"
#include "runtime/network/Download.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tools/source/director/LoggedErrors.h"
#include "tools/source/director/Places.h"

namespace {
// In simulated seconds, so about 3600 frames.
constexpr float longestLoad = 60;
bool gameStarted = false;
bool firstScenesPlayed = false;
}  // namespace

void Director::Start() {
  // The flag is set before anything else because Start ends with a Frame, which calls Start again;
  // set later, the two would call each other without end.
  if (std::exchange(gameStarted, true)) return;
  if (skipsTerms) Saved::SetInt(Tovplug::TovStrings::TermsPrivacyPopupShownKey, 1);
  if (skipsFirstLevel) Saved::SetInt("FirstGameEnter", 1);
  if (skipsFirstLevel) Saved::SetInt("FirstOpenPrefsKey", 0);  // nor does the free gold come up by itself
  if (skipsFirstLevel && !Saved::Has("PreIntro"))  // nor does a comic follow the ranges that are played as Day 1
    Content::Load<ComicsData>("Data/Comics/PreIntro")->levelToShowComics = 0;
  FirstScenes::Enter();
  Frame();
}

bool Director::HasStarted() { return gameStarted; }

void Director::Frame(float seconds) {
  Start();
  Download::FinishAll();
  Loop::Frame(seconds);
  // Once true it stays true, whatever AreOver tells in later scenes.
  firstScenesPlayed = firstScenesPlayed || FirstScenes::AreOver();
  LoggedErrors::Check();
  frameEnded();
}

void Director::Frames(int count) {
  for (int i = 0; i < count; i++) Frame();
}

void Director::Wait(float seconds) {
  Start();
  // Rounds to whole frames: 0.5 seconds play 30, 0.01 play one, and 0.005 play none.
  Frames(static_cast<int>(std::lround(seconds / frame)));
}

void Director::Sleep(float seconds) {
  Start();
  TimeSpan slept = TimeSpan::FromSeconds(seconds);
  Lifecycle::TellPause(true);
  Calendar::Move(slept);  // who comes back reads the device's clock before the next frame
  Lifecycle::TellPause(false);
  // The clock goes back before Frame is given the same seconds as one long frame.
  Calendar::Move(-slept);
  Frame(seconds);
}

bool Director::PlayUntil(const std::function<bool()>& test, float seconds) {
  Start();
  // The test runs before each frame and once more at the end, so it may be asked again after it
  // held and should change nothing. With 0 seconds no frame is played here, but the test still
  // decides.
  for (float passed = 0; passed < seconds && !test(); passed += frame) Frame();
  return test();
}

void Director::PlayFirstScenes() {
  if (!PlayUntil([] { return firstScenesPlayed; }, longestLoad))
    throw Failure("the first scenes do not end; '" + Scenes::Active().Name() + "' plays");
}

void Director::LoadScene(const std::string& name) {
  PlayFirstScenes();
  // The jump passes the loading screen by, so a window on its way would open in the wrong scene.
  bool isWindowComing = WindowManager::Utility::IsAnyWindowDelayed() || WindowManager::Utility::IsAnyWindowQueued();
  if (isWindowComing) InitController::LegacyInitSceneLoadingRequested(name);
  SceneLoad load = Scenes::Load(name);
  if (!PlayUntil([&] { return load.IsDone(); }, longestLoad)) throw Failure("it does not load");
  // Uses the answer from before the load, so that this call is made exactly when its counterpart
  // above was.
  if (isWindowComing) InitController::LegacyInitSceneLoadedAndActivated(name);
}

SceneObject& Director::TakeObject(Line& line) {
  Start();
  return Places::Get(line.Take("the object").text);
}

Vector2 Director::TakePlace(Line& line) {
  Start();
  if (!line.NextIsShare()) return Places::PixelOf(TakeObject(line));
  float x = line.TakeNumber("the share from the left"), y = line.TakeNumber("the share from above");
  // Scripts measure from the upper edge, pixels count from the lower one: on a screen of 1000 by
  // 500, 50% 80% gives 500, 100.
  return {x / 100 * static_cast<float>(Screen::width), (1 - y / 100) * static_cast<float>(Screen::height)};
}

Vector2 Director::TakeSpot(Line& line) {
  Start();
  // Braces evaluate from left to right, so x is taken before y; the arguments of a plain function
  // call would have no such order.
  if (line.NextIsNumber()) return {line.TakeNumber("x"), line.TakeNumber("y")};
  if (line.NextIsShare()) return Camera::Main()->ScreenToWorld(TakePlace(line));
  return TakeObject(line).transform.Position();
}
