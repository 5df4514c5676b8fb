/*
 * Spawns a wave's obstacles at random free places, each in a routine of its own, so that one
 * without room can wait without holding up the rest. A routine takes an obstacle from the pool,
 * draws places until IsFree accepts one, and calls Spawn there.
 */
#include "game/level/obstacles/ObstaclesController.h"
#include "game/level/LevelView.h"

#include "game/level/LevelLogic.h"
#include "game/level/obstacles/ObstacleGeneric.h"
#include "runtime/Log.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace Logic::Additional::Obstacle {

void ObstaclesController::SpawnWaveObstacles(const ObstacleSpawnSettings& settings) {
  int kinds = static_cast<int>(settings.obstacleType.size());
  for (int i = 0; kinds > 0 && i < settings.obstaclesCount; i++)
    StartRoutine(SpawnObstacle(settings.obstacleType[Random::Shared().Range(0, kinds)]));
}

Routine ObstaclesController::SpawnObstacle(ObstacleType type) {
  SpawnZone zone{LevelView::ToWorld({0.23f, 0.83f}), LevelView::ToWorld({0.56f, 0.25f})};
  Ref<ObstacleGeneric> obstacle = poolOfObstacles.GetObstacleFromPool(type);
  if (!obstacle) co_return Log::Note("Obstacle " + ToText(type) + " not found!");
  for (int draws = 1;; draws++) {
    Vector2 place{Random::Shared().Range(zone.leftUpPosition.x, zone.rightDownPosition.x),
                  Random::Shared().Range(zone.rightDownPosition.y, zone.leftUpPosition.y)};
    // A hundred places are tried at once; the next is tested only after a second, so that a
    // crowded level doesn't hold the game in this loop.
    if (draws > 100) {
      Log::Note("No spawn place for obstacle. Waiting 1 sec...");
      draws = 0;
      co_await Seconds(1);
    }
    if (IsFree(place, *obstacle->Get<BoxCollider>())) co_return obstacle->Spawn(place);
  }
}

// The box is shifted by the collider's offset: place (10, 2) with offset (0, 1) is tested around
// (10, 3). Only objects with a listed tag block it.
bool ObstaclesController::IsFree(Vector2 place, const BoxCollider& room) {
  for (const auto& other : Physics::OverlapBox(place + room.Offset(), room.Size()))
    for (const char* tag :
         {"CheckingCapsule", "ObstaclePart", "TowerPart", "CatapultPart", "CharacterPart", "GroundDefence"})
      if (other->object.HasTag(tag)) return false;
  return true;
}

}  // namespace Logic::Additional::Obstacle
