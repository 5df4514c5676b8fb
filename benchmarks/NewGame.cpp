/*
 * Starts the game, plays it frame by frame and carries a result out of the process it ran in.
 * RunApart forks, prepares the child's saved values and random numbers, and lets it play with the
 * other functions. The parent waits and hands the figure on to Report.
 */
#include "benchmarks/NewGame.h"

#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/services/consent/TovStrings.h"
#include "runtime/content/FirstScenes.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/math/Random.h"
#include "runtime/network/Download.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/storage/TemporaryFolder.h"

namespace NewGame {

Milliseconds Now() { return DrawingCosts::ThreadMilliseconds() - DrawingCosts::DriverMilliseconds(); }

void Start() {
  // Both values have to be saved before the first scenes are entered.
  Saved::SetInt(Tovplug::TovStrings::TermsPrivacyPopupShownKey, 1);
  Saved::SetInt("FirstGameEnter", 1);
  FirstScenes::Enter();
  PlayUntil(&FirstScenes::AreOver);
  PlayFrame();
}

Milliseconds PlayFrame() {
  // Downloads are finished before the clock starts, so they are not part of the frame's time.
  Download::FinishAll();
  Milliseconds start = Now();
  Loop::Frame(1 / 60.0f);
  return Now() - start;
}

std::vector<Milliseconds> PlayUntil(const std::function<bool()>& isOver) {
  // Five minutes of play. A condition that holds at once gives an empty list.
  constexpr size_t mostFrames = 60 * 300;
  std::vector<Milliseconds> frames;
  while (!isOver()) {
    if (frames.size() == mostFrames) throw std::runtime_error("what it waits for does not come");
    frames.push_back(PlayFrame());
  }
  return frames;
}

std::vector<Milliseconds> PlaySeconds(int seconds) {
  // For two seconds the count goes from 120 to 0, which ends it after exactly 120 frames.
  return PlayUntil([frames = 60 * seconds]() mutable { return frames-- == 0; });
}

void AskForLevel(AutoPlay::Road road, int number) {
  bool isTank = road == AutoPlay::Road::Tank;
  if (isTank)
    InitController::instance->TankModeLevelSelected(number - 1);
  else
    InitController::instance->LevelSelected(number - 1);
  LoadingScreen::instance->LoadScene(isTank ? "TankMode" : "LevelScene", false);
}

bool HasPlayerArrived() {
  return InfoGameplayController::instance && InfoGameplayController::instance->playerWeaponController;
}

bool RunApart(const std::function<void()>& play, void* result, size_t size, const std::filesystem::path& folder) {
  TemporaryFolder own;
  int ends[2];
  if (pipe(ends) != 0) return false;
  pid_t game = fork();
  if (game == 0) try {
      prctl(PR_SET_PDEATHSIG, SIGKILL);
      setenv("SDL_AUDIODRIVER", "dummy", 1);
      // The same seed in each process makes the runs comparable.
      Random::Shared().Seed(1);
      Saved::Open(folder.empty() ? own.path : folder);
      play();
      // Leaves without running destructors, for the child holds copies of the parent's objects,
      // the temporary folder among them.
      _exit(write(ends[1], result, size) == static_cast<ssize_t>(size) ? 0 : 1);
    } catch (const std::exception& problem) {
      std::fprintf(stderr, "%s\n", problem.what());
      _exit(1);
    }
  int status = 1;
  // The pipe is read only after the child has ended, so a result has to fit its buffer, 65,536
  // bytes by default on Linux. A larger one would leave both waiting.
  bool played = game > 0 && waitpid(game, &status, 0) >= 0 && status == 0 && read(ends[0], result, size) > 0;
  for (int end : ends) close(end);
  return played;
}

void Report(benchmark::State& state, std::optional<double> figure, double most) {
  for (auto _ : state) state.counters["figure"] = figure.value_or(0);
  state.counters["most"] = most;
  if (!figure) state.SkipWithError("the game did not play to its end");
}

}  // namespace NewGame
