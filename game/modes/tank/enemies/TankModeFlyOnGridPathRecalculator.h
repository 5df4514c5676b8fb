#pragma once
#include "runtime/object/Component.h"

// Least form: its flier keeps to the path that it has.
class TankModeFlyOnGridPathRecalculator : public Component {
  FIELDS(TankModeFlyOnGridPathRecalculator, Component)
};
