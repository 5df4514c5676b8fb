#pragma once
#include "runtime/object/Component.h"

// What a whole set of armour does for its wearer.
// Least form: only its name.
class ArmourModuleBase : public Component {
  FIELDS(ArmourModuleBase, Component)
};
