/*
 * Builds a rocket's path from corners: up, across at a set height, then down on the target.
 */
#include "game/combat/projectile/addons/NuclearRocketTargetSetter.h"

#include "game/projectiles/rockets/TrajectoryByPointsFly.h"

namespace Logic::Projectile {

constexpr float cruisingHeight = 30;

void NuclearRocketTargetSetter::SetTarget() {
  Ref<Transform> target = RandomPlayerCharacter();
  if (!target) return;
  Vector2 from = transform.Position(), to = target->Position();
  // An upright rocket at (0, 2) with its target at (40, 5) gets (0, 3), (0, 30), (40, 30) and (40,
  // 5).
  flyByPointsController->SetFollowPath(
      {{from.x, from.y + transform.Up().y}, {from.x, cruisingHeight}, {to.x, cruisingHeight}, to});
  flyByPointsController->SetFinalTarget(*target);
}

void NuclearRocketTargetSetter::SetManualTarget(Vector2 target) {
  ProjectileTargetSetter::SetManualTarget(target);
  Vector2 from = transform.Position();
  float height = target.y + cruisingHeight;
  // Here the height counts from the target, and a rocket already that high skips the climb.
  if (from.y < height) flyByPointsController->AddPoint({from.x, height});
  flyByPointsController->AddPoint({target.x + 5, height});
}

}  // namespace Logic::Projectile
