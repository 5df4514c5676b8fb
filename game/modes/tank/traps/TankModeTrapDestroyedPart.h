#pragma once
#include "runtime/object/Component.h"

// A piece of a broken trap.
// Least form: only its name; its base is to be TankModeTrapPart.
class TankModeTrapDestroyedPart : public Component {
  FIELDS(TankModeTrapDestroyedPart, Component)
};
