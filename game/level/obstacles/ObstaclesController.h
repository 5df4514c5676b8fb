/*
 * Declares the component that spawns a wave's obstacles and holds the pool they come from. The
 * pool has to be stocked before SpawnWaveObstacles, or no obstacle is found.
 */
#pragma once
#include "game/data/records/level/LevelWave.h"
#include "game/level/obstacles/ObstaclesLevelPool.h"
#include "runtime/object/SceneObject.h"

class BoxCollider;
namespace Logic::Global {
class LevelLogic;
}

namespace Logic::Additional::Obstacle {

// Finds free places for a wave's obstacles.
class ObstaclesController : public Component {
  FIELDS(ObstaclesController, Component)

 public:
  // In world coordinates; y falls from the first corner to the second.
  struct SpawnZone {
    Vector2 leftUpPosition, rightDownPosition;
  };

  ObstaclesLevelPool poolOfObstacles{this};

  void Initialize(Ref<Logic::Global::LevelLogic>) {}
  void SpawnWaveObstacles(const ObstacleSpawnSettings& settings);

 private:
  Routine SpawnObstacle(ObstacleType type);
  static bool IsFree(Vector2 place, const BoxCollider& room);
};

}  // namespace Logic::Additional::Obstacle
