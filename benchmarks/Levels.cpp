/*
 * Plays tank levels without display and measures the game's frames in two situations: a fight
 * against twenty units at once, and a drive to the end of a level. Both begin the same way, with
 * the level loaded and everybody hardened. A run that goes wrong throws, which ends its process
 * without a figure, and the benchmark then reports an error.
 */
#include <array>
#include <numeric>

#include "benchmarks/NewGame.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "game/modes/tankworld/levels/GroundBelow.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"
#include "tools/source/player/Lookout.h"

namespace LevelBenchmarks {

using namespace NewGame;

// So that every run is as long as the others.
void HardenEverybody() {
  constexpr float health = 1e9f;
  // Reaches only those who exist at the time of the call, so it has to be called again after new
  // units are made.
  for (const Ref<WeaponPart>& part : FindAll<WeaponPart>()) part->SetCurrentHealth(health);
  for (const auto& stickman : FindAll<Logic::Character::CharacterBase>()) {
    stickman->stickmanMaxHP = health;
    stickman->SetHealth(health);
  }
}

TankModeLevelLogic& BeginTankLevel(int number) {
  Start();
  // Levels are counted from 1 here and from 0 in the game: level 3 is selected as 2.
  InitController::instance->TankModeLevelSelected(number - 1);
  Scenes::Load("TankMode");
  PlayUntil([] { return TankModeLevelLogic::Instance && TankModeLevelLogic::Instance->CurrentPlayerTank; });
  // Two more seconds, or 120 frames, pass after the tank is there, and none of them is measured.
  PlaySeconds(2);
  HardenEverybody();
  return *TankModeLevelLogic::Instance;
}

void MeasureInNewGame(benchmark::State& state, Milliseconds (*measure)()) {
  Report(state, Measure<double>(measure), 2);
}

// Five columns of four before the tank. Fliers, for so many islands or carts would stand in each other.
void SurroundTank(TankModeLevelLogic& level) {
  const char* column[] = {"Enemy_Single_Bird_New", "Enemy_Fly_Fish", "Enemy_Single_Bird_New",
                          "Enemy_Fly_Helicopter_2_Road"};
  TankModeRuntimeEnemiesInitializer& parked = *level.RuntimeLevelInitializer->ManualEnemiesGenerator;
  parked.Enemies.clear();
  // Has to come before the new units are made, or they would be switched off as well.
  for (const Ref<EnemyWeaponController>& other : FindAll<EnemyWeaponController>()) other->object.SetActive(false);
  // Five columns over 44 units stand 11 apart. With the edge at 60 they are at 12, 23, 34, 45 and
  // 56.
  float right = InfoGameplayController::instance->HorizontalExtendRight() - 4, left = right - 44;
  for (int i = 0; i < 20; i++) {
    auto record = Content::Load<WeaponData>(std::string("Weapon Data/Enemy/") + column[i % 4]);
    // The ground is looked for from a height of 200, and value() throws where there is none. The
    // four of a column fly 18, 22, 26 and 30 above it.
    Vector2 ground = GroundBelow({std::lerp(left, right, static_cast<float>(i / 4) / 4), 200}).value();
    parked.Enemies.push_back(parked.InitializeEnemy(*record, 0, nullptr, false));
    parked.Enemies.back()->transform.SetPosition(ground + Vector2(0, 18 + static_cast<float>(i % 4) * 4));
  }
  // The two positions lie one unit outside the outer columns, so that all twenty units are between
  // them.
  EventManager::TriggerEvent(
      GameEventType::ON_TRIGGER_SPAWN_MANUAL_UNITS,
      {{"position", Vector3(left - 1, 0, 0)}, {"nextTriggerPosition", Vector3(right + 1, 0, 0)}});
}

Milliseconds MeanFrameOfAFight() {
  TankModeLevelLogic& level = BeginTankLevel(1);  // whose own enemies come later
  SurroundTank(level);
  // The twenty were made after the first hardening.
  HardenEverybody();
  PlaySeconds(2);
  // Only these 480 frames count. The two seconds before let the units begin.
  std::vector<Milliseconds> frames = PlaySeconds(8);
  auto fights = [](const Ref<EnemyWeaponController>& unit) { return !unit->weapon->IsDestroyed(); };
  if (level.IsGameEnded) throw std::runtime_error("the tank was lost");
  // A mean over fewer units would look too good, so a lost one makes the run fail.
  if (auto left = std::ranges::count_if(FindAll<EnemyWeaponController>(), fights); left != 20)
    throw std::runtime_error("of twenty units " + std::to_string(left) + " are left");
  return std::accumulate(frames.begin(), frames.end(), 0.0) / static_cast<double>(frames.size());
}

// The ram clears the road of carts, but not of gates.
std::vector<Milliseconds> FramesOfADrive() {
  TankModeLevelLogic& level = BeginTankLevel(3);
  // The gates take their hit before the tank sets off, since it would not get past them.
  for (const Ref<TankModeGroundTrap>& gate : AutoPlay::Lookout::Gates()) gate->OnHitOutside(1e9f);
  // The pedal stays down for the whole drive. No player decides anything, which helps to keep the
  // drives alike.
  auto pedals = std::make_shared<DefaultTankMoverUserInputEvents>();
  pedals->SetWantMoveRight(true);
  level.CurrentPlayerTank->Mover()->MoverController().AddInputController(pedals, TankModeTankMoverController::Default);
  std::vector<Milliseconds> frames = PlayUntil([&] { return level.IsGameEnded; });
  // The level also ends when the tank is lost, and such a drive would be too short to count.
  if (level.CurrentPlayerTank->WeaponController()->weapon->IsDestroyed()) throw std::runtime_error("the tank was lost");
  return frames;
}

void MillisecondsAFrameOf20ShootingUnits(benchmark::State& state) { MeasureInNewGame(state, &MeanFrameOfAFight); }
BENCHMARK(MillisecondsAFrameOf20ShootingUnits)->Iterations(1);

void MillisecondsOf99In100FramesOfADrive(benchmark::State& state) {
  MeasureInNewGame(state, [] {
    std::vector<Milliseconds> frames = FramesOfADrive();
    std::ranges::sort(frames);
    // Of 2,000 frames this is number 1,980 in the sorted list, so the 19 slowest are left out.
    return frames[frames.size() * 99 / 100];
  });
}
BENCHMARK(MillisecondsOf99In100FramesOfADrive)->Iterations(1);

void MillisecondsOfTheSlowestFrameOfADrive(benchmark::State& state) {
  // A virtual machine stands still for two milliseconds now and then. But all drives are the same, frame by frame, and
  // what is slow in each is the game.
  using Drive = std::array<float, 6000>;
  // The result passes between processes as bytes, so the frames go into an array of fixed size,
  // enough for 100 seconds. What the drive does not fill stays 0.
  auto play = [] {
    Drive drive{};
    std::vector<Milliseconds> frames = FramesOfADrive();
    if (frames.size() > drive.size()) throw std::runtime_error("the drive is too long");
    std::ranges::copy(frames, drive.begin());
    return drive;
  };
  std::optional<Drive> first = Measure<Drive>(play), second = Measure<Drive>(play);
  std::optional<double> slowest;
  if (first && second) {
    // Of each pair the faster frame counts. If one frame takes 1.2 and 3.4 milliseconds and
    // another 2.6 and 2.5, the slowest is 2.5. The zeros at the end cannot win.
    std::ranges::transform(*first, *second, first->begin(), [](float a, float b) { return std::min(a, b); });
    slowest = std::ranges::max(*first);
  }
  Report(state, slowest, 2);
}
BENCHMARK(MillisecondsOfTheSlowestFrameOfADrive)->Iterations(1);

}  // namespace LevelBenchmarks
