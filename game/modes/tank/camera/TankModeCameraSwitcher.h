#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class CameraBrain;
class Hashtable;
class VirtualCamera;

// Films the level with the camera that follows the tank, and a boss fight with one that shows the arena and holds
// still.
class TankModeCameraSwitcher : public Component {
 public:
  Ref<VirtualCamera> mainCamera, bossCamera;
  float bossBattleFieldWidth = 84.5f;
  float bossMovingCameraTime = 2;
  FIELDS(TankModeCameraSwitcher, Component, mainCamera, bossCamera, bossBattleFieldWidth, bossMovingCameraTime)

  void SetupBossCamera();
  void DisableBossCamera();

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override { SetupBossCamera(); }
  void OnDisabled() override;

 private:
  void OnPlayerSpawned(const Hashtable& message);
  void OnPrepareBossCamera(const Hashtable& message);
  void OnEnemyKilled(const Hashtable& message);
  void OnCameraActivated(Ref<VirtualCamera> next, Ref<VirtualCamera> before);
  Routine MeasureViewAfterBlend();
  void FreezeBossCamera(bool frozen);

  Ref<CameraBrain> brain;
  bool alreadyTriggered = false;
  Tween glide;
};
