#pragma once
#include "runtime/object/SceneObject.h"

class Image;
class Raycaster;

// The gear that turns while the store is at work, and keeps all touches from the game for 10 s at most.
class GearPurchasingConnect : public Component {
 public:
  Ref<SceneObject> Body;
  std::vector<Ref<Image>> GearCell;  // twelve, in the order in which the dark one runs
  FIELDS(GearPurchasingConnect, Component, Body, GearCell)

  void ShowGear();
  void HideGear();

  void OnCreated() override;
  void OnStart() override;
  void OnDisabled() override { StopRoutines(); }
  void OnDestroyed() override;

 private:
  Routine Turn();
  Routine GiveUpWaiting();

  Ref<Raycaster> raycaster;
};
