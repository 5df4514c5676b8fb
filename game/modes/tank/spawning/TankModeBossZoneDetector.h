#pragma once
#include "runtime/object/Component.h"

class Hashtable;
class TankModeRuntimeLevel;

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
  void EndlessModeWaveStart(const Hashtable&) { isCameraMoved = isPlayerStopped = isBossKilled = false; }

  bool isCameraMoved = false;  // the boss has been called for
  bool isPlayerStopped = false;
  bool isBossKilled = false;
};
