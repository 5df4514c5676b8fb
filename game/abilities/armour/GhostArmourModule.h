#pragma once
#include "game/abilities/armour/ArmourModuleBase.h"
#include "game/core/events/EventManager.h"

// Turns its wearer's weapon into a ghost when a shot comes near, or a laser hits.
class GhostArmourModule : public ArmourModuleBase {
  FIELDS(GhostArmourModule, ArmourModuleBase)

 public:
  float duration = 0;
  Ref<SceneObject> parentObject;

  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  void OnLaserHit(const Hashtable&) { Trigger(); }
  void Trigger();
  Routine Recharging();
  void EndGhost();

  bool isGhostEffectActiv = false;  // until it has recharged
  bool isHaunting = false;
};
