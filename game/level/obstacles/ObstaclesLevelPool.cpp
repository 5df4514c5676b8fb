/*
 * Holds copies of the obstacles that a level's waves name and hands them out in turn. One counts
 * as free while its object is inactive, as it is after its Initialize and after the loss of its
 * last part, so nothing has to be handed back.
 */
#include "game/level/obstacles/ObstaclesLevelPool.h"

#include "game/data/records/level/LevelData.h"
#include "game/level/LevelLogic.h"
#include "game/level/obstacles/ObstacleGeneric.h"
#include "game/level/obstacles/ObstaclesController.h"
#include "runtime/content/Content.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Additional::Obstacle {

void ObstaclesLevelPool::Initialize(Ref<Logic::Global::LevelLogic> levelLogic) {
  if (!levelLogic || !levelLogic->currentLevelData) return;
  for (const auto& wave : levelLogic->currentLevelData->waves)
    for (ObstacleType type : wave.obstacleSettings.obstacleType) Stock(type);
}

void ObstaclesLevelPool::Stock(ObstacleType type) {
  if (obstaclesPool.contains(type)) return;
  // The entry is made before loading, so a kind without a template keeps an empty list and isn't
  // loaded again.
  auto& queue = obstaclesPool[type];
  Ref<SceneObject> model = Content::LoadTemplate("Obstacles/Full/" + ToText(type));
  for (int i = 0; model && i < CountObstaclesOfOneType; i++)
    queue.emplace_back(Copy(model, {}, {}, controller->transform)->Get<ObstacleGeneric>())->Initialize();
}

Ref<ObstacleGeneric> ObstaclesLevelPool::GetObstacleFromPool(ObstacleType type) {
  auto found = obstaclesPool.find(type);
  if (found == obstaclesPool.end() || found->second.empty()) return nullptr;
  auto& queue = found->second;
  // With A in use and B free, ABC turns to BCA, then to CAB, and B is given. If all are in use,
  // the full round restores the order and the last one is given.
  for (size_t turn = 0; turn < queue.size(); turn++) {
    std::ranges::rotate(queue, queue.begin() + 1);
    if (!queue.back()->object.IsActive()) break;
  }
  return queue.back();
}

}  // namespace Logic::Additional::Obstacle
