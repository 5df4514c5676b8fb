#pragma once
#include "runtime/object/Component.h"

namespace Logic::Additional::Obstacle {

// Something built in the way of both sides, of the parts below it.
// Least form: only the root by which its parts are found.
class ObstacleGeneric : public Component {
  FIELDS(ObstacleGeneric, Component)
};

}  // namespace Logic::Additional::Obstacle
