#include <sys/syscall.h>
#include <unistd.h>

#include <chrono>

#include "benchmarks/NewGame.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tools/source/player/Player.h"

namespace {
int syncs = 0;
}

// The database's calls come here, too.
extern "C" int fsync(int file) {
  syncs++;
  return static_cast<int>(syscall(SYS_fsync, file));
}
extern "C" int fdatasync(int file) {
  syncs++;
  return static_cast<int>(syscall(SYS_fdatasync, file));
}

namespace SavingBenchmarks {

using namespace NewGame;

// The purse and one of a siege's records, which change as somebody aims. By the clock, so that a wait for the disk
// counts.
Milliseconds FrameThatSaves() {
  constexpr int frames = 1000;
  std::string record(2000, 'x');
  Scenes::MakeEmpty("Saving");  // other benchmarks have left theirs
  Loop::Frame(0);
  auto start = std::chrono::steady_clock::now();
  for (int value = 0; value < frames; value++) {
    Saved::SetInt("PlayerMoney", value);
    record.front() = static_cast<char>(value);
    Saved::SetText("Record", record);
    Loop::Frame(1 / 60.0f);
  }
  return std::chrono::duration<Milliseconds, std::milli>(std::chrono::steady_clock::now() - start).count() / frames;
}

void MillisecondsOfAFrameThatSaves(benchmark::State& state) {
  Report(state, Measure<Milliseconds>(&FrameThatSaves), 0.05);
}
BENCHMARK(MillisecondsOfAFrameThatSaves)->Iterations(1);

// Each would stop the picture for 30 ms on a phone, perhaps while somebody aims.
int SyncsOfASiege() {
  for (int day = 0; day < 10; day++) Saved::SetInt("LevelScore_" + std::to_string(day), 3);
  Saved::SetInt("LastOpenedLevel", 10);
  Saved::SetInt("weapon_buy_2", 1);
  Saved::SetInt("SelectedWeapon", 2);
  Start();
  AutoPlay::Player player(&PlayFrame);
  int before = 0;
  for (int wave = 1; wave <= 8; wave++) {
    if (wave == 2) before = syncs;
    if (player.PlayWave().end != AutoPlay::Fight::End::Won) throw std::runtime_error("the siege is lost too soon");
  }
  return syncs - before;
}

void SyncsOfSevenWavesOfASiege(benchmark::State& state) {
  std::optional<int> count = Measure<int>(&SyncsOfASiege);
  Report(state, count ? std::optional<double>(*count) : std::nullopt, 0);
}
BENCHMARK(SyncsOfSevenWavesOfASiege)->Iterations(1)->Repetitions(1);

}  // namespace SavingBenchmarks
