#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/modes/tankworld/levels/EnemySpawnPoint.h"
#include "game/modes/tankworld/models/framework/SpawnPoints.h"
#include "runtime/object/Search.h"

int TankModeRuntimeLevel::AmountEnemies() const { return static_cast<int>(GetAllBelow<EnemySpawnPoint>().size()); }

std::optional<Vector2> TankModeRuntimeLevel::GetNearestRespawnPoint(float x, float, float maxDistance) const try {
  auto distance = [x](const auto& point) { return std::fabs(point->transform.Position().x - x); };
  auto nearest = std::ranges::min_element(PlayerRespawnPoints, {}, distance);
  if (nearest == PlayerRespawnPoints.end() || distance(*nearest) > maxDistance) return std::nullopt;
  return Vector2((*nearest)->transform.Position());
} catch (const std::exception& fault) {
  Dev::Logger::LogException(fault, object);
  return std::nullopt;
}

float TankModeRuntimeLevel::GetCameraBound(bool isRight) const {
  float outwards = isRight ? 1 : -1;
  for (const Ref<CameraBound>& bound : GetAllBelow<CameraBound>(Inactive::Include))
    if (bound->IsRight == isRight)
      return bound->transform.Position().x - outwards * InfoGameplayController::instance->RawHorizontalExtend();
  return outwards * INFINITY;
}
