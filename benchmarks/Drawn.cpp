/*
 * Plays the game with its pictures drawn and measures starts, screens and fights. A tour goes
 * through five screens and ten levels in one process; each stop is a stay that sorts its frames
 * into those of the way there and those after the arrival. The tour merges the stays into one set
 * of figures, from which six benchmarks each report one. The two benchmarks of the start run
 * processes of their own.
 */
#include <sys/resource.h>

#include <cstdio>

#include "benchmarks/NewGame.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/SceneIndex.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/Texture.h"
#include "tests/storage/TemporaryFolder.h"
#include "tools/source/player/Player.h"

// What a player sees: here every frame is drawn.
namespace DrawnBenchmarks {

using namespace NewGame;
using AutoPlay::Player;
using AutoPlay::Road;

constexpr double megabyte = 1 << 20;

// A screen or a level, from the request to go there until the player leaves.
class Stay {
 public:
  explicit Stay(std::string name) : name(std::move(name)) {}

  // The arrival is asked for before the frame is played, so the frame that completes it still
  // belongs to the change. A fight also waits for the player's machine, a screen only for the end
  // of loading.
  void PlayFrame() {
    bool hadArrived = !LoadingScreen::instance->IsLoading() && (!isFight || HasPlayerArrived());
    Milliseconds frame = NewGame::PlayFrame();
    textures = std::max(textures, static_cast<double>(Texture::Bytes()) / megabyte);
    std::vector<DrawingCosts::Made> latest = DrawingCosts::TakeMade();
    if (!hadArrived) {
      // A change is the sum of its frames, not the slowest of them. Pictures made on the way are
      // left out of those that are counted.
      change += frame;
      return;
    }
    frames.push_back(static_cast<float>(frame));
    std::ranges::copy_if(latest, std::back_inserter(made), &DrawingCosts::Made::onMainThread);
  }

  // A bound only says that something is amiss. This says where, and which pictures took longest.
  void Print() {
    constexpr size_t dearest = 4;
    std::ranges::sort(frames);
    std::ranges::sort(made, std::greater(), &DrawingCosts::Made::milliseconds);
    double making = 0;
    for (const DrawingCosts::Made& each : made) making += each.milliseconds;
    // Up to 1,000 frames the index is that of the last one: 300 * 999 / 1000 is 299. So for a
    // screen both frame figures are the same, and they part only from 1,001 frames on.
    std::printf(
        "  %-16s arrival %5.0f ms, frames %4.1f and at most %5.1f ms, %4zu made in %5.0f ms, textures %4.0f MB\n",
        name.c_str(), change, frames.at(frames.size() * 999 / 1000), frames.back(), made.size(), making, textures);
    for (size_t i = 0; i < std::min(dearest, made.size()); i++)
      std::printf("    %5.1f ms: %s, %d x %d, %s\n", made[i].milliseconds, ToText(made[i].work).c_str(), made[i].width,
                  made[i].height, made[i].name.c_str());
    // The process ends with _exit, which does not write out what stdio still holds.
    std::fflush(stdout);
  }

  std::string name;
  bool isFight = false;
  Milliseconds change = 0;
  double textures = 0;  // in megabytes, at their most
  std::vector<float> frames;
  std::vector<DrawingCosts::Made> made;  // on the main thread, once the player was there
};

// Goes from one process to the other as bytes, so it can hold numbers but no strings or vectors.
struct Figures {
  double nearlyAllFrames = 0, slowestFrame = 0, madeInFights = 0, slowestChange = 0, textures = 0, memory = 0;
};

class Tour {
 public:
  void Visit(SceneIndex screen) {
    // Counted from the arrival on, five seconds of play.
    constexpr int frames = 5 * 60;
    Stay stay(ToText(screen));
    LoadingScreen::instance->LoadScene(stay.name, false);
    while (stay.frames.size() < frames) stay.PlayFrame();
    End(stay);
  }

  void Fight(Road road, int number) {
    Stay stay((road == Road::Tank ? "tank level " : "day ") + std::to_string(number));
    stay.isFight = true;
    AskForLevel(road, number);
    while (LoadingScreen::instance->IsLoading()) stay.PlayFrame();
    // The player asks for its frames through this call, so the stay measures them all. Those
    // before the machine stands still go to the change.
    Player([&] { stay.PlayFrame(); }).PlayFight();
    End(stay);
    figures.madeInFights += static_cast<double>(stay.made.size());
    // The frames of all fights are pooled, so that the figure of 999 in 1000 is one over the whole
    // tour and not a mean of ten.
    fights.insert(fights.end(), stay.frames.begin(), stay.frames.end());
  }

  Figures Sum() {
    std::ranges::sort(fights);
    figures.nearlyAllFrames = fights.at(fights.size() * 999 / 1000);
    figures.slowestFrame = fights.back();
    rusage used;
    getrusage(RUSAGE_SELF, &used);
    // Linux gives the peak in kilobytes: 358,400 of them are 350 megabytes. It is the peak of the
    // whole process, screens included.
    figures.memory = static_cast<double>(used.ru_maxrss) * 1024 / megabyte;
    return figures;
  }

 private:
  void End(Stay& stay) {
    stay.Print();
    figures.slowestChange = std::max(figures.slowestChange, stay.change);
    figures.textures = std::max(figures.textures, stay.textures);
  }

  Figures figures;
  std::vector<float> fights;
};

// Ten levels, with a boss on each road.
Figures PlayTour() {
  DrawingCosts::Begin();
  Start();
  Tour tour;
  for (SceneIndex screen : {SceneIndex::MainScene, SceneIndex::MapScene, SceneIndex::TankModeMapScene,
                            SceneIndex::ShopScene, SceneIndex::MapScene})
    tour.Visit(screen);
  for (int number : {1, 5, 10, 16, 24}) tour.Fight(Road::Tank, number);
  for (int number : {1, 10, 25, 47, 72}) tour.Fight(Road::Castle, number);
  return tour.Sum();
}

std::optional<double> FigureOf(double Figures::*which) {
  // The first benchmark that asks plays the tour, and the others read the same result. A failed
  // tour is kept too, and then all six report an error.
  static std::optional<Figures> figures = Measure<Figures>(&PlayTour);
  return figures ? std::optional((*figures).*which) : std::nullopt;
}

Milliseconds WayToTheMainMenu() {
  DrawingCosts::Begin();
  Milliseconds start = Now();
  Start();
  return Now() - start;
}

void DrawnMillisecondsFromFirstStartToMainMenu(benchmark::State& state) {
  Report(state, Measure<double>(&WayToTheMainMenu), 1200);
}
BENCHMARK(DrawnMillisecondsFromFirstStartToMainMenu)->Iterations(1);

void DrawnMillisecondsFromLaterStartToMainMenu(benchmark::State& state) {
  TemporaryFolder folder;
  // The first launch only fills the folder, and its time is dropped. The second finds the saved
  // values there and is the one that counts.
  Measure<double>(&WayToTheMainMenu, folder.path);
  Report(state, Measure<double>(&WayToTheMainMenu, folder.path), 500);
}
BENCHMARK(DrawnMillisecondsFromLaterStartToMainMenu)->Iterations(1);

void DrawnMillisecondsOf999In1000FramesOfFights(benchmark::State& state) {
  Report(state, FigureOf(&Figures::nearlyAllFrames), 3);
}
BENCHMARK(DrawnMillisecondsOf999In1000FramesOfFights)->Iterations(1)->Repetitions(1);

void DrawnMillisecondsOfTheSlowestFrameOfFights(benchmark::State& state) {
  Report(state, FigureOf(&Figures::slowestFrame), 8);
}
BENCHMARK(DrawnMillisecondsOfTheSlowestFrameOfFights)->Iterations(1)->Repetitions(1);

void PicturesMadeOnTheMainThreadInFights(benchmark::State& state) {
  // With a bound of 0, a single picture is too many.
  Report(state, FigureOf(&Figures::madeInFights), 0);
}
BENCHMARK(PicturesMadeOnTheMainThreadInFights)->Iterations(1)->Repetitions(1);

void DrawnMillisecondsOfTheSlowestSceneChange(benchmark::State& state) {
  Report(state, FigureOf(&Figures::slowestChange), 400);
}
BENCHMARK(DrawnMillisecondsOfTheSlowestSceneChange)->Iterations(1)->Repetitions(1);

void MostMegabytesOfTextures(benchmark::State& state) { Report(state, FigureOf(&Figures::textures), 120); }
BENCHMARK(MostMegabytesOfTextures)->Iterations(1)->Repetitions(1);

void MostMegabytesWhenDrawn(benchmark::State& state) { Report(state, FigureOf(&Figures::memory), 350); }
BENCHMARK(MostMegabytesWhenDrawn)->Iterations(1)->Repetitions(1);

}  // namespace DrawnBenchmarks
