/*
 * Polls the spawn triggers of a laid-out level against the right edge of the view. The game start
 * event sets off a routine on this component, which on each pass asks anew for the spawned level
 * and puts its triggers through FireIfReached. A reached trigger is told which trigger follows it.
 * The routine has no end of its own and keeps no record of what has fired.
 */
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/spawning/EnemySpawnTrigger.h"
#include "game/modes/tank/spawning/LaidOutLevelStart.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "runtime/object/Component.h"

class Hashtable;

// Fires each spawn trigger that the right edge of the view has reached.
class TankModeSpawnUnitsDetector : public Component {
  FIELDS(TankModeSpawnUnitsDetector, Component)

 public:
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnGameStarted(const Hashtable& args);
  Routine TriggerCheckerTick();
};

namespace {

// A trigger that stays in the list is called again on every pass once it is reached, so dealing
// with repeats is up to OnTriggered.
void FireIfReached(EnemySpawnTrigger& trigger, const std::vector<Ref<EnemySpawnTrigger>>& all) {
  float x = trigger.transform.Position().x;
  if (InfoGameplayController::instance->HorizontalExtendRight() < x) return;
  // Takes the first in list order that lies further right, not the nearest. In a list at 10, 30,
  // 20 the trigger at 10 would get the one at 30, so the list should run from left to right. The
  // last trigger gets null.
  auto next = std::ranges::find_if(all, [x](const auto& other) { return other && other->transform.Position().x > x; });
  trigger.OnTriggered(next == all.end() ? nullptr : *next);
}

}  // namespace

void TankModeSpawnUnitsDetector::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_GAME_STARTED, this, &TankModeSpawnUnitsDetector::OnGameStarted);
}

void TankModeSpawnUnitsDetector::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_GAME_STARTED, this, &TankModeSpawnUnitsDetector::OnGameStarted);
}

void TankModeSpawnUnitsDetector::OnGameStarted(const Hashtable& args) {
  if (IsLaidOutLevelStart(args)) StartRoutine(TriggerCheckerTick());
}

Routine TankModeSpawnUnitsDetector::TriggerCheckerTick() {
  while (true) {
    Ref<TankModeRuntimeLevel> level = TankModeLevelLogic::Instance->SpawnedLevel();
    // Until both the level and the tank exist there is nothing to measure, so it looks again a
    // second later.
    if (!level || !TankModeLevelLogic::Instance->CurrentPlayerTank) {
      co_await Seconds(1);
      continue;
    }
    // A copy, for an endless stage may change the list during a wait.
    std::vector<Ref<EnemySpawnTrigger>> triggers = level->EnemySpawnTriggers;
    // Each null entry costs a wait of one second before the next trigger is looked at. With two of
    // them a pass takes about 2.2 seconds, the closing wait included.
    for (const Ref<EnemySpawnTrigger>& trigger : triggers) {
      if (trigger)
        FireIfReached(*trigger, triggers);
      else
        co_await Seconds(1);
    }
    co_await Seconds(0.2f);
  }
}
