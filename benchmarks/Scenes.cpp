/*
 * Measures how long the game takes to start and to change scenes, and how much it draws in each.
 * Tour starts the game, walks through the screens and then the levels of both roads, and hands
 * each scene's name to a visitor. The visitor makes the change itself through ChangeTo, so one
 * tour serves both the timing and the count of draw calls.
 */
#include <numeric>

#include "benchmarks/NewGame.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/graphics/Drawing.h"
#include "runtime/graphics/Window.h"
#include "tests/storage/TemporaryFolder.h"

namespace SceneBenchmarks {

using namespace NewGame;
using Visit = std::function<void(const std::string& scene)>;

// Every screen, and every level of both roads.
void Tour(const Visit& visit) {
  Start();
  PlaySeconds(1);
  for (SceneIndex screen :
       {SceneIndex::ShopScene, SceneIndex::MapScene, SceneIndex::TankModeMapScene, SceneIndex::MainScene})
    visit(ToText(screen));
  for (int i = 0; i < Logic::Global::GameMode::TankMode::TankModeManager::LevelsModel()->AmountLevels(); i++) {
    // The level must be selected before the visit, since the visitor gets only the scene's name,
    // which is the same for all levels of a road.
    InitController::instance->TankModeLevelSelected(i);
    visit("TankMode");
  }
  for (int i = 0; i < Logic::Global::DataManager::instance->allowedLevelCount; i++) {
    InitController::instance->LevelSelected(i);
    visit("LevelScene");
  }
}

// All its frames, from the request until the cover is gone.
Milliseconds ChangeTo(const std::string& scene) {
  LoadingScreen::instance->LoadScene(scene, false);
  std::vector<Milliseconds> frames = PlayUntil([] { return !LoadingScreen::instance->IsLoading(); });
  // The start value must be 0.0: with a plain 0 the sum would be an int and lose the fraction of a
  // millisecond at each frame.
  return std::accumulate(frames.begin(), frames.end(), 0.0);
}

Milliseconds WayToTheMainMenu() {
  Start();
  return Now();
}

// Takes the maximum of whole changes, not of single frames: a change with frames of 40, 50 and 20
// ms counts as 110.
Milliseconds SlowestChange() {
  Milliseconds slowest = 0;
  Tour([&](const std::string& scene) { slowest = std::max(slowest, ChangeTo(scene)); });
  return slowest;
}

// After some seconds, when the first enemies have come.
double MostDrawCalls() {
  TemporaryFolder folder;
  int most = 0;
  Tour([&](const std::string& scene) {
    // The change has to be over first, or the seconds that follow would be spent under the loading
    // cover.
    ChangeTo(scene);
    PlaySeconds(6);
    Window::Picture(folder.path / "frame.png");
    PlayFrame();
    most = std::max(most, Drawing::DrawCalls());
  });
  // A count of 0 would otherwise pass for the best possible result.
  if (most == 0) throw std::runtime_error("nothing was drawn");
  return most;
}

void MillisecondsFromStartToMainMenu(benchmark::State& state) {
  Report(state, Measure<double>(&WayToTheMainMenu), 300);
}
BENCHMARK(MillisecondsFromStartToMainMenu)->Iterations(1);

void MillisecondsOfTheSlowestSceneChange(benchmark::State& state) {
  Report(state, Measure<double>(&SlowestChange), 150);
}
BENCHMARK(MillisecondsOfTheSlowestSceneChange)->Iterations(1)->Repetitions(1);

void MostDrawCallsOfAllScenes(benchmark::State& state) { Report(state, Measure<double>(&MostDrawCalls), 30); }
BENCHMARK(MostDrawCallsOfAllScenes)->Iterations(1)->Repetitions(1);

}  // namespace SceneBenchmarks
