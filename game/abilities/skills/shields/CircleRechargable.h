#pragma once
#include "game/abilities/skills/shields/ShieldBase.h"

namespace Logic::Shield {

// A dome that goes down after some hits and comes back.
// Least form: what a laser calls, still abstract.
class CircleRechargable : public ShieldBase {
  FIELDS(CircleRechargable, ShieldBase)

 public:
  Ref<SceneObject> shieldItself;  // active while it is up

  virtual void ForceDeactivateShield() = 0;
};

}  // namespace Logic::Shield
