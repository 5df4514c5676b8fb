#include <sys/resource.h>

#include <map>

#include "benchmarks/NewGame.h"
#include "game/core/scenes/LoadingScreen.h"
#include "tools/source/player/Player.h"

namespace AllLevelsBenchmarks {

using namespace NewGame;
using AutoPlay::Player;
using AutoPlay::Road;

struct Figures {
  Milliseconds nearlyAllFrames = 0, slowestFrame = 0, slowestArrival = 0;
  double megabytes = 0;
};

// One try at each level.
void PlayRoad(Player& player, Road road) {
  player.mostTries = 1;
  bool isOpen = true;
  for (int number = 1; number <= Player::LevelCount(road); number++) {
    if (isOpen) {
      isOpen = player.PlayLevel(road, number).IsWon();
      continue;
    }
    AskForLevel(road, number);  // it stays closed on the map, since the one before it was lost
    PlayUntil([] { return !LoadingScreen::instance->IsLoading(); });
    player.PlayFight();
  }
}

// How many frames took how many hundredths of a millisecond. A list of all that are played would be megabytes of those
// that are measured.
class FrameTimes {
 public:
  void Add(Milliseconds frame) { counts[static_cast<int>(std::ceil(frame * 100))]++, all++; }
  Milliseconds Slowest() const { return counts.rbegin()->first / 100.0; }
  Milliseconds Of999In1000() const {
    size_t slower = all / 1000;
    auto frame = counts.rbegin();
    for (; frame->second <= slower; ++frame) slower -= frame->second;
    return frame->first / 100.0;
  }

 private:
  std::map<int, size_t> counts;
  size_t all = 0;
};

// A fight begins once the player's machine stands. The frame that builds it is the last of the scene's change.
Figures PlayAll() {
  Start();
  FrameTimes frames;
  Milliseconds slowestArrival = 0;
  Player player([&] {
    bool hadArrived = HasPlayerArrived();
    Milliseconds frame = PlayFrame();
    if (!player.IsFighting() || LoadingScreen::instance->IsLoading()) return;
    if (hadArrived)
      frames.Add(frame);
    else
      slowestArrival = std::max(slowestArrival, frame);
  });
  for (Road road : {Road::Tank, Road::Castle}) PlayRoad(player, road);
  rusage used;
  getrusage(RUSAGE_SELF, &used);
  return {frames.Of999In1000(), frames.Slowest(), slowestArrival, static_cast<double>(used.ru_maxrss) / 1024};
}

// The levels are played once for all their figures.
std::optional<double> FigureOf(double Figures::*which) {
  static std::optional<Figures> figures = Measure<Figures>(&PlayAll);
  return figures ? std::optional((*figures).*which) : std::nullopt;
}

void MillisecondsOf999In1000FramesOfAllLevels(benchmark::State& state) {
  Report(state, FigureOf(&Figures::nearlyAllFrames), 2);
}
BENCHMARK(MillisecondsOf999In1000FramesOfAllLevels)->Iterations(1)->Repetitions(1);

void MillisecondsOfTheSlowestFrameOfAllLevels(benchmark::State& state) {
  Report(state, FigureOf(&Figures::slowestFrame), 8);
}
BENCHMARK(MillisecondsOfTheSlowestFrameOfAllLevels)->Iterations(1)->Repetitions(1);

// What is left of a scene change's 150 when the slowest has had its share.
void MillisecondsOfTheSlowestArrivalOfAllLevels(benchmark::State& state) {
  Report(state, FigureOf(&Figures::slowestArrival), 50);
}
BENCHMARK(MillisecondsOfTheSlowestArrivalOfAllLevels)->Iterations(1)->Repetitions(1);

void MostMegabytesOfAllLevels(benchmark::State& state) { Report(state, FigureOf(&Figures::megabytes), 120); }
BENCHMARK(MostMegabytesOfAllLevels)->Iterations(1)->Repetitions(1);

}  // namespace AllLevelsBenchmarks
