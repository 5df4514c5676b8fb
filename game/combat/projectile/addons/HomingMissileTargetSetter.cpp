#include "game/combat/projectile/addons/HomingMissileTargetSetter.h"

#include "game/projectiles/rockets/TrajectoryByPointsFly.h"

namespace Logic::Projectile {

void HomingMissileTargetSetter::SetTarget() {
  Ref<Transform> target = RandomPlayerCharacter();
  if (!target) return;
  flyByPointsController->GenerateRandomPath();
  flyByPointsController->SetFinalTarget(*target);
}

void HomingMissileTargetSetter::SetManualTarget(Vector2 target) {
  ProjectileTargetSetter::SetManualTarget(target);
  flyByPointsController->AddPoint(target + Vector2{15, 25});
}

}  // namespace Logic::Projectile
