/*
 * Puts one obstacle of the named kind into the running level. The kind is stocked in the
 * controller's pool and then spawned as a wave of one, and a frame passes before the script goes
 * on.
 */
#include "game/data/records/level/LevelWave.h"
#include "game/level/obstacles/ObstaclesController.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace ObstacleCommands {

void Raise(Line& line) {
  std::optional<ObstacleType> type = FromText<ObstacleType>(line.Take("the kind").text);
  auto controller = FindAny<Logic::Additional::Obstacle::ObstaclesController>();
  if (!type || !controller) throw Failure("there is no such obstacle, or no day is running");
  // Stocked before the wave below asks for the same kind.
  controller->poolOfObstacles.Stock(*type);
  controller->SpawnWaveObstacles({1, {*type}});
  Director::Frame();
}

const bool known =
    Commands::Add("The range", {{"obstacle", "KIND", "one appears at a free place, such as LObstacle", &Raise}});

}  // namespace ObstacleCommands
