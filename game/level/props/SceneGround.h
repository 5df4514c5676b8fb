#pragma once
#include "runtime/object/Component.h"

namespace Logic::Additional {

// The ground of a level.
// Least form: it only marks the ground.
class SceneGround : public Component {
  FIELDS(SceneGround, Component)
};

}  // namespace Logic::Additional
