/*
 * Shares out spots on the screen for splatters and measures how strongly a burst reaches the view.
 * Taken spots are listed in the level, so all holders see them, and each must free its own.
 */
#include "game/projectiles/common/ScreenSpot.h"
#include "game/level/LevelView.h"

#include "game/characters/CharacterBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/helper/Helper.h"
#include "runtime/graphics/Camera.h"

namespace Logic::Projectile {

std::optional<Vector2> ScreenSpot::TakeNearest(Vector2 wish) {
  Helper::CreateScreenGrid();
  InfoGameplayController& level = *InfoGameplayController::instance;
  std::vector<Vector2> free = level.gridPositionDirtEffect;
  // Spots are compared by value, which works because the list holds exact copies of grid points.
  std::erase_if(free, [&](Vector2 point) { return std::ranges::count(level.positionDirtEffect, point) > 0; });
  if (free.empty()) return std::nullopt;
  // Squared lengths give the same order as lengths and spare the root.
  taken = std::ranges::min(free, {}, [&](Vector2 point) { return (point - wish).SquaredLength(); });
  level.positionDirtEffect.push_back(*taken);
  return taken;
}

void ScreenSpot::Free() {
  if (taken && InfoGameplayController::instance)
    std::erase(InfoGameplayController::instance->positionDirtEffect, *taken);
  taken.reset();
}

std::optional<SplashOnView> SplashOnView::Of(Vector2 burst) {
  const auto& crew = InfoGameplayController::instance->playerCharacters;
  if (crew.empty() || !crew.front() || !Camera::Main()) return std::nullopt;
  Vector2 player = crew.front()->transform.Position(), corner = LevelView::ToWorld({0.2f, 0.1f});
  float reach = Distance(player, corner), distance = Distance(player, burst);
  if (distance > reach) return std::nullopt;
  // With the corner 10 from the crew and 5 from the burst, the strength is 0.5. It can reach 2,
  // for a burst just as far out on the opposite side.
  return SplashOnView{distance, Distance(corner, burst) / reach};
}

}  // namespace Logic::Projectile
