#pragma once
#include "runtime/object/Component.h"

namespace Logic::Additional {

// Least form: marks an object as a path that a unit can be given.
class PhysicsPath : public Component {
  FIELDS(PhysicsPath, Component)
};

}  // namespace Logic::Additional
