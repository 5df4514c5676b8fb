#include "game/projectiles/common/ScreenSpot.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/helper/Helper.h"

namespace Logic::Projectile {

std::optional<Vector2> ScreenSpot::TakeNearest(Vector2 wish) {
  Helper::CreateScreenGrid();
  InfoGameplayController& level = *InfoGameplayController::instance;
  std::vector<Vector2> free = level.gridPositionDirtEffect;
  std::erase_if(free, [&](Vector2 point) { return std::ranges::count(level.positionDirtEffect, point) > 0; });
  if (free.empty()) return std::nullopt;
  taken = std::ranges::min(free, {}, [&](Vector2 point) { return (point - wish).SquaredLength(); });
  level.positionDirtEffect.push_back(*taken);
  return taken;
}

void ScreenSpot::Free() {
  if (taken && InfoGameplayController::instance)
    std::erase(InfoGameplayController::instance->positionDirtEffect, *taken);
  taken.reset();
}

}  // namespace Logic::Projectile
