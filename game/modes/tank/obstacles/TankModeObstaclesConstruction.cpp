/*
 * Collects the blocks below its object on creation, inactive ones too, and listens to each; the
 * first to break makes the whole construction report its destruction.
 */
#include "game/modes/tank/obstacles/TankModeObstaclesConstruction.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"
#include "runtime/object/Search.h"

void TankModeObstaclesConstruction::OnCreated() {
  parts = GetAllBelow<TankModeObstaclePart>(Inactive::Include);
  for (const auto& part : parts) part->OnDestroyedAction.Add(this, &Self::OnPartDestroyed);
}

void TankModeObstaclesConstruction::OnPartDestroyed() {
  // Blocks that break later raise no second report.
  if (std::exchange(isDestroyed, true)) return;
  Destroyed(*this);
  EventManager::TriggerEvent(GameEventType::ON_TANK_CONSTRUCTION_DESTROYED, {{"construction", this}});
}
