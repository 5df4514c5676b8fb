#pragma once
#include "game/level/obstacles/ObstacleGeneric.h"

namespace Logic::Additional::Obstacle {

class ObstaclePart;

// An obstacle that only stands there and takes its hits.
class SimpleObstacle : public ObstacleGeneric {
  FIELDS(SimpleObstacle, ObstacleGeneric)

 public:
  void OnPartHit(Ref<ObstaclePart>) override {}
};

}  // namespace Logic::Additional::Obstacle
