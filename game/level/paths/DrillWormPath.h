#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Additional {

// The tip of the worm's tail, which bounces off a shield.
// Least form: this marker only, without the worm's paths.
class DrillWormEndOfTail : public Component {
 public:
  Vector2 ShieldReactVelocity{30, 30};
  FIELDS(DrillWormEndOfTail, Component, ShieldReactVelocity)
};

}  // namespace Logic::Additional
