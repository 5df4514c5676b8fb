/*
 * Polls positions about five times a second once a laid-out level has started, and turns two
 * crossings into events: this object passing the boss point, and the tank passing the stop point.
 * Flags make each event fire once, until a respawn or a new endless wave clears them. Other game
 * events feed the same flags or switch off the player's input. The points are read from the level
 * that is spawned at the moment, so nothing is cached between ticks.
 */
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/spawning/LaidOutLevelStart.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "runtime/object/Component.h"

class Hashtable;

// Travels with the camera. It calls for the boss at the level's boss point, and says when the tank is at the place
// where it is to stop for the fight.
class TankModeBossZoneDetector : public Component {
  FIELDS(TankModeBossZoneDetector, Component)

 public:
  static Ref<TankModeRuntimeLevel> GetSpawnedLevel();
  static Ref<SceneObject> GetSpawnBossTrigger();
  static Ref<SceneObject> GetStopAutoMovingPos();

  void OnEnabled() override { Listen(true); }
  void OnDisabled() override { Listen(false); }

 private:
  void Listen(bool on);
  void OnGameStarted(const Hashtable& args);
  Routine TriggerCheckerTick();
  void CheckBossPoint(float x);
  void CheckStopPoint();
  void OnEnemyKilled(const Hashtable& args);
  void OnTriggerBeforeBoss(const Hashtable&);
  void OnPlayerSpawned(const Hashtable& args);
  // A new wave brings its own boss, so all three flags start over, isBossKilled among them.
  void EndlessModeWaveStart(const Hashtable&) { isCameraMoved = isPlayerStopped = isBossKilled = false; }

  // Set by CheckBossPoint, so that the boss is not called for at each tick while the camera stays
  // beyond the point.
  bool isCameraMoved = false;  // the boss has been called for
  bool isPlayerStopped = false;
  // Outlives a respawn, unlike the other two: a boss that is dead is not called for again when the
  // tank returns.
  bool isBossKilled = false;
};

Ref<TankModeRuntimeLevel> TankModeBossZoneDetector::GetSpawnedLevel() {
  return TankModeLevelLogic::Instance->SpawnedLevel();
}

// Null while no level is spawned, which the polling takes as nothing to do yet.
Ref<SceneObject> TankModeBossZoneDetector::GetSpawnBossTrigger() {
  return GetSpawnedLevel() ? GetSpawnedLevel()->BossGeneratePoint : nullptr;
}

Ref<SceneObject> TankModeBossZoneDetector::GetStopAutoMovingPos() {
  return GetSpawnedLevel() ? GetSpawnedLevel()->BossAutoStopPoint : nullptr;
}

void TankModeBossZoneDetector::Listen(bool on) {
  using enum GameEventType;
  // One helper for both directions keeps the added and the removed listeners the same.
  auto hear = [this, on](GameEventType type, void (Self::*handler)(const Hashtable&)) {
    on ? EventManager::AddListener(type, this, handler) : EventManager::RemoveListener(type, this, handler);
  };
  hear(ON_GAME_STARTED, &Self::OnGameStarted);
  hear(ON_ENEMY_KILLED, &Self::OnEnemyKilled);
  hear(ON_PLAYER_TRIGGER_BEFORE_BOSS, &Self::OnTriggerBeforeBoss);
  hear(ON_PLAYER_SPAWNED, &Self::OnPlayerSpawned);
  hear(ON_ENDLESS_MODE_WAVE_STARTED, &Self::EndlessModeWaveStart);
}

void TankModeBossZoneDetector::OnGameStarted(const Hashtable& args) {
  // For other games the polling does not start, as they have no marks to compare with.
  if (IsLaidOutLevelStart(args)) StartRoutine(TriggerCheckerTick());
}

Routine TankModeBossZoneDetector::TriggerCheckerTick() {
  while (true) {
    // With nothing left to report this wait is added to the one below, so the checks run every 0.4
    // s and not every 0.2. The loop goes on because the flags may be cleared later.
    if (TankModeLevelLogic::Instance->WasBossKilled || (isPlayerStopped && isCameraMoved)) co_await Seconds(0.2f);
    // Without a boss point the stop point is not checked either.
    if (Ref<SceneObject> bossPoint = GetSpawnBossTrigger()) {
      CheckBossPoint(bossPoint->transform.Position().x);
      CheckStopPoint();
    }
    co_await Seconds(0.2f);
  }
}

void TankModeBossZoneDetector::CheckBossPoint(float x) {
  // Levels run towards greater x. With the boss point at 120, a camera at 119.9 is still short of
  // it, and one at 120 calls for the boss.
  if (isCameraMoved || isBossKilled || transform.Position().x < x) return;
  EventManager::TriggerEvent(GameEventType::ON_TRIGGER_SPAWN_BOSS);
  isCameraMoved = true;
}

void TankModeBossZoneDetector::CheckStopPoint() {
  Ref<SceneObject> stop = GetStopAutoMovingPos();
  Ref<TankModeTankFacade> tank = TankModeLevelLogic::Instance->CurrentPlayerTank;
  // The tank or its mover can be missing, for example between death and respawn; the check is then
  // left to a later tick.
  if (isPlayerStopped || !stop || !tank || !tank->Mover()) return;
  // Measured at the mover and not at this object, since the camera and the tank do not reach a
  // place at the same time.
  if (tank->Mover()->CurrentPosition().x < stop->transform.Position().x) return;
  EventManager::TriggerEvent(GameEventType::ON_PLAYER_TRIGGER_BOSS_STOP_MOVING);
  isPlayerStopped = true;
}

void TankModeBossZoneDetector::OnEnemyKilled(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  if (enemy && enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) isBossKilled = true;
}

void TankModeBossZoneDetector::OnTriggerBeforeBoss(const Hashtable&) {
  // Takes control from the player for the approach; this class does not give it back.
  InputManager::Instance().SetIsInputActive(false);
}

// The camera gets a second to come back to the new tank.
void TankModeBossZoneDetector::OnPlayerSpawned(const Hashtable& args) {
  // The first spawn needs no reset, as the flags start out false and OnGameStarted begins the
  // polling.
  if (!args.Get<bool>("isRespawn")) return;
  InvokeDelayed(this, 1, [this] {
    // Cleared after the delay, not at once: a camera still beyond the boss point would otherwise
    // call for the boss again straight away.
    isPlayerStopped = isCameraMoved = false;
    StartRoutine(TriggerCheckerTick());
  });
}
