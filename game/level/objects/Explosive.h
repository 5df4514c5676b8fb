#pragma once
#include "runtime/object/Component.h"

namespace Logic::Additional {

// A charge that a unit carries.
// Least form: only its name.
class Explosive : public Component {
  FIELDS(Explosive, Component)
};

}  // namespace Logic::Additional
