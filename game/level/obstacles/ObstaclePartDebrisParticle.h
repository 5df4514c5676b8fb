#pragma once
#include "runtime/object/Component.h"

namespace Logic::Additional::Obstacle {

// A piece of a broken obstacle. Its object has the tag "DestroyedObstaclePart".
// Least form: what clears it away, still abstract.
class ObstaclePartDebrisParticle : public Component {
  FIELDS(ObstaclePartDebrisParticle, Component)

 public:
  virtual void ReturnToParent() = 0;
};

}  // namespace Logic::Additional::Obstacle
