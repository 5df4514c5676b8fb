#pragma once
#include "runtime/object/Component.h"

// Least form: only its class, by which a ram's kill is known.
class RamDamageHandler : public Component {
  FIELDS(RamDamageHandler, Component)
};
