#pragma once
#include "game/data/records/level/LevelWave.h"

namespace Logic::Global {
class LevelLogic;
}

namespace Logic::Additional::Obstacle {

class ObstacleGeneric;
class ObstaclesController;

// A few obstacles of each kind that a level's waves name.
class ObstaclesLevelPool {
 public:
  static constexpr int CountObstaclesOfOneType = 3;

  explicit ObstaclesLevelPool(Ref<ObstaclesController> controller) : controller(controller) {}
  void Initialize(Ref<Logic::Global::LevelLogic> levelLogic);
  void Stock(ObstacleType type);
  // When all are in use, one of them has to move.
  Ref<ObstacleGeneric> GetObstacleFromPool(ObstacleType type);

 private:
  Ref<ObstaclesController> controller;
  std::map<ObstacleType, std::vector<Ref<ObstacleGeneric>>> obstaclesPool;
};

}  // namespace Logic::Additional::Obstacle
