#pragma once
#include "runtime/object/Component.h"

// Least form: it marks the spotlight among the tower's parts.
class SpotlightTower : public Component {
  FIELDS(SpotlightTower, Component)
};
