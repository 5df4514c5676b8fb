/*
 * Takes an obstacle through its rounds: Initialize binds the parts and hides the object, Spawn
 * places it with its parts restored, and the loss of the last part hides it until the next Spawn.
 */
#include "game/level/obstacles/ObstacleGeneric.h"

#include "game/core/events/EventManager.h"
#include "game/level/obstacles/ObstaclePart.h"

namespace Logic::Additional::Obstacle {

void ObstacleGeneric::Initialize() {
  for (const auto& part : obstacleParts) part->InitializePart(this);
  object.SetActive(false);
}

void ObstacleGeneric::Spawn(Vector3 position) {
  object.SetActive(true);
  transform.SetPosition(position);
  for (const auto& part : obstacleParts)
    if (part) part->ResetPart();
  isActive = true;
  EventManager::obstacleSpawned(object);
}

void ObstacleGeneric::FillPartsList() { obstacleParts = GetAllBelow<ObstaclePart>(); }

void ObstacleGeneric::OnPartDestroyed(Ref<ObstaclePart>) {
  if (!IsAllPartsDestroyed()) return;
  EventManager::obstacleDestroyed(object);
  object.SetActive(false);
  isActive = false;
}

// An empty list counts as not destroyed; all_of alone would be true for it.
bool ObstacleGeneric::IsAllPartsDestroyed() const {
  return !obstacleParts.empty() && std::ranges::all_of(obstacleParts, [](auto part) { return part->IsDestroyed(); });
}

}  // namespace Logic::Additional::Obstacle
