#include <benchmark/benchmark.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <ctime>
#include <numeric>

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tankworld/levels/GroundBelow.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "game/services/consent/TovStrings.h"
#include "runtime/content/Content.h"
#include "runtime/content/FirstScenes.h"
#include "runtime/math/Random.h"
#include "runtime/network/Download.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/storage/TemporaryFolder.h"

namespace LevelBenchmarks {

using Milliseconds = double;

// Processor time of this thread, so that a busy machine counts little.
Milliseconds PlayFrame() {
  Download::FinishAll();
  timespec start, end;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &start);
  Loop::Frame(1 / 60.0f);
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &end);
  return static_cast<double>(end.tv_sec - start.tv_sec) * 1e3 + static_cast<double>(end.tv_nsec - start.tv_nsec) * 1e-6;
}

std::vector<Milliseconds> PlayUntil(const std::function<bool()>& isOver) {
  constexpr size_t mostFrames = 60 * 300;
  std::vector<Milliseconds> frames;
  while (!isOver()) {
    if (frames.size() == mostFrames) throw std::runtime_error("what it waits for does not come");
    frames.push_back(PlayFrame());
  }
  return frames;
}

std::vector<Milliseconds> PlaySeconds(int seconds) {
  return PlayUntil([frames = 60 * seconds]() mutable { return frames-- == 0; });
}

// So that every run is as long as the others.
void HardenEverybody() {
  constexpr float health = 1e9f;
  for (const Ref<WeaponPart>& part : FindAll<WeaponPart>()) part->SetCurrentHealth(health);
  for (const auto& stickman : FindAll<Logic::Character::CharacterBase>()) {
    stickman->stickmanMaxHP = health;
    stickman->SetHealth(health);
  }
}

TankModeLevelLogic& BeginTankLevel(int number) {
  for (const std::string& key :
       std::vector<std::string>{Tovplug::TovStrings::TermsPrivacyPopupShownKey, "FirstGameEnter"})
    Saved::SetInt(key, 1);
  FirstScenes::Enter();
  PlayUntil(&FirstScenes::AreOver);
  InitController::instance->TankModeLevelSelected(number - 1);
  Scenes::Load("TankMode");
  PlayUntil([] { return TankModeLevelLogic::Instance && TankModeLevelLogic::Instance->CurrentPlayerTank; });
  PlaySeconds(2);
  HardenEverybody();
  return *TankModeLevelLogic::Instance;
}

// The game keeps much in static places, so each run is a process of its own.
void MeasureInNewGame(benchmark::State& state, Milliseconds (*measure)()) {
  TemporaryFolder folder;
  int ends[2];
  if (pipe(ends) != 0) return state.SkipWithError("there is no pipe");
  for (auto _ : state) {
    pid_t game = fork();
    if (game == 0) try {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        Random::Shared().Seed(1);
        Saved::Open(folder.path);
        Milliseconds figure = measure();
        _exit(write(ends[1], &figure, sizeof figure) == sizeof figure ? 0 : 1);
      } catch (const std::exception& problem) {
        std::fprintf(stderr, "%s\n", problem.what());
        _exit(1);
      }
    int status = 1;
    Milliseconds figure = 0;
    if (game < 0 || waitpid(game, &status, 0) < 0 || status != 0 || read(ends[0], &figure, sizeof figure) <= 0)
      state.SkipWithError("the game did not play to its end");
    state.counters["figure"] = figure;
  }
  for (int end : ends) close(end);
  state.counters["most"] = 2;
}

// Five columns of four before the tank. Fliers, for so many islands or carts would stand in each other.
void SurroundTank(TankModeLevelLogic& level) {
  const char* column[] = {"Enemy_Single_Bird_New", "Enemy_Fly_Fish", "Enemy_Single_Bird_New",
                          "Enemy_Fly_Helicopter_2_Road"};
  TankModeRuntimeEnemiesInitializer& parked = *level.RuntimeLevelInitializer->ManualEnemiesGenerator;
  parked.Enemies.clear();
  float right = InfoGameplayController::instance->HorizontalExtendRight() - 4, left = right - 44;
  for (int i = 0; i < 20; i++) {
    auto record = Content::Load<WeaponData>(std::string("Weapon Data/Enemy/") + column[i % 4]);
    Vector2 ground = GroundBelow({std::lerp(left, right, static_cast<float>(i / 4) / 4), 200}).value();
    parked.Enemies.push_back(parked.InitializeEnemy(*record, 0, nullptr, false));
    parked.Enemies.back()->transform.SetPosition(ground + Vector2(0, 18 + static_cast<float>(i % 4) * 4));
  }
  EventManager::TriggerEvent(
      GameEventType::ON_TRIGGER_SPAWN_MANUAL_UNITS,
      {{"position", Vector3(left - 1, 0, 0)}, {"nextTriggerPosition", Vector3(right + 1, 0, 0)}});
}

Milliseconds MeanFrameOfAFight() {
  TankModeLevelLogic& level = BeginTankLevel(2);
  SurroundTank(level);
  HardenEverybody();
  PlaySeconds(2);
  std::vector<Milliseconds> frames = PlaySeconds(8);
  auto fights = [](const Ref<EnemyWeaponController>& unit) { return !unit->weapon->IsDestroyed(); };
  if (level.IsGameEnded) throw std::runtime_error("the tank was lost");
  if (auto left = std::ranges::count_if(FindAll<EnemyWeaponController>(), fights); left != 20)
    throw std::runtime_error("of twenty units " + std::to_string(left) + " are left");
  return std::accumulate(frames.begin(), frames.end(), 0.0) / static_cast<double>(frames.size());
}

// The level of carts: the ram clears its road, so nobody has to shoot.
std::vector<Milliseconds> SortedFramesOfADrive() {
  TankModeLevelLogic& level = BeginTankLevel(5);
  auto pedals = std::make_shared<DefaultTankMoverUserInputEvents>();
  pedals->SetWantMoveRight(true);
  level.CurrentPlayerTank->Mover()->MoverController().AddInputController(pedals, TankModeTankMoverController::Default);
  std::vector<Milliseconds> frames = PlayUntil([&] { return level.IsGameEnded; });
  if (level.CurrentPlayerTank->WeaponController()->weapon->IsDestroyed()) throw std::runtime_error("the tank was lost");
  std::ranges::sort(frames);
  return frames;
}

void MillisecondsAFrameOf20ShootingUnits(benchmark::State& state) { MeasureInNewGame(state, &MeanFrameOfAFight); }
BENCHMARK(MillisecondsAFrameOf20ShootingUnits)->Iterations(1);

void MillisecondsOf99In100FramesOfADrive(benchmark::State& state) {
  MeasureInNewGame(state, [] {
    std::vector<Milliseconds> frames = SortedFramesOfADrive();
    return frames[frames.size() * 99 / 100];
  });
}
BENCHMARK(MillisecondsOf99In100FramesOfADrive)->Iterations(1);

void MillisecondsOfTheSlowestFrameOfADrive(benchmark::State& state) {
  MeasureInNewGame(state, [] { return SortedFramesOfADrive().back(); });
}
BENCHMARK(MillisecondsOfTheSlowestFrameOfADrive)->Iterations(1);

}  // namespace LevelBenchmarks
