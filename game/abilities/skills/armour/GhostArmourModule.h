#pragma once
#include "game/abilities/skills/armour/ArmourModuleBase.h"

// Turns its wearer's weapon into a ghost when a shot comes near.
// Least form: it keeps what the suit tells it.
class GhostArmourModule : public ArmourModuleBase {
  FIELDS(GhostArmourModule, ArmourModuleBase)

 public:
  float duration = 0;
  Ref<SceneObject> parentObject;
};
