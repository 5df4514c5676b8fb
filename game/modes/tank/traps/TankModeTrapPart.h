#pragma once
#include "runtime/object/Component.h"

// One piece of a trap.
// Least form: only its name.
class TankModeTrapPart : public Component {
  FIELDS(TankModeTrapPart, Component)
};
