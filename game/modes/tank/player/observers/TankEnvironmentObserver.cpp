/*
 * Turns the trigger marks that the tank drives into, told apart by tag, into game events that
 * carry the active scene's index. Two flags decide which marks still count: one for a game that
 * has ended, one for a boss approach already announced. Listeners registered from OnEnabled to
 * OnDisabled keep them up to date. A new wave clears both, a continued level only the first, a
 * spawned player only the second.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "runtime/object/Component.h"
#include "runtime/physics/colliders/Collider.h"

class Hashtable;

// Tells the level which of its marks the tank has reached.
class TankEnvironmentObserver : public Component {
 public:
  FIELDS(TankEnvironmentObserver, Component)

  void OnEnabled() override;
  void OnDisabled() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  bool IsBossAhead() const;
  void OnGameEnded(bool) { isGameEnded = true; }
  void OnLevelContinued() { isGameEnded = false; }
  void OnWaveStarted(const Hashtable&) { isGameEnded = isTriggered = false; }
  void OnPlayerSpawned(const Hashtable&) { isTriggered = false; }

  bool isGameEnded = false;
  bool isTriggered = false;  // the approach to the boss has begun
};

void TankEnvironmentObserver::OnEnabled() {
  EventManager::gameEnded.Add(this, &Self::OnGameEnded);
  EventManager::continueLevel.Add(this, &Self::OnLevelContinued);
  EventManager::AddListener(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED, this, &Self::OnWaveStarted);
  EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
}

// Mirrors OnEnabled; a listener left behind would still be called on a disabled observer, and be
// added again at the next enabling.
void TankEnvironmentObserver::OnDisabled() {
  EventManager::gameEnded.Remove(this, &Self::OnGameEnded);
  EventManager::continueLevel.Remove(this, &Self::OnLevelContinued);
  EventManager::RemoveListener(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED, this, &Self::OnWaveStarted);
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
}

void TankEnvironmentObserver::OnTriggerEnter(Collider& other) {
  auto raise = [](GameEventType event) { EventManager::TriggerEvent(event, {{"sceneIndex", ActiveScene()}}); };
  const SceneObject& mark = other.object;
  if (mark.HasTag("Finish") && !isGameEnded) {
    raise(GameEventType::ON_PLAYER_FINISH_LEVEL);
  } else if (mark.HasTag("FinishStop")) {
    // Not held back by the end of the game, unlike the finish itself.
    raise(GameEventType::ON_PLAYER_FINISH_LEVEL_STOP);
  } else if (mark.HasTag("DisableControlTrigger") && IsBossAhead() && !isTriggered) {
    // Set before the events go out, so it already holds while their listeners run.
    isTriggered = true;
    raise(GameEventType::ON_PLAYER_TRIGGER_BEFORE_BOSS);
    raise(GameEventType::ON_PLAYER_TRIGGER_PREPARE_BOSS_CAMERA);
  } else if (mark.HasTag("PreparBossCamera") && IsBossAhead()) {
    // Has no once-only flag: entering such a mark again raises the event again, as long as the
    // boss is ahead.
    raise(GameEventType::ON_PLAYER_TRIGGER_PREPARE_BOSS_CAMERA);
  }
}

bool TankEnvironmentObserver::IsBossAhead() const {
  // Without a level logic instance the boss counts as not yet killed.
  return !isGameEnded && !(TankModeLevelLogic::Instance && TankModeLevelLogic::Instance->WasBossKilled);
}
