/*
 * Gives a missile a random path that ends at one of the player's characters or at a point handed
 * over, while the base class decides when SetTarget runs.
 */
#include "game/combat/projectile/addons/ProjectileTargetSetter.h"
#include "game/projectiles/rockets/TrajectoryByPointsFly.h"

namespace Logic::Projectile {

// Sends a missile to its target on a way of chance.
class HomingMissileTargetSetter : public ProjectileTargetSetter {
  FIELDS(HomingMissileTargetSetter, ProjectileTargetSetter)

 public:
  void SetTarget() override;
  void SetManualTarget(Vector2 target) override;
};

void HomingMissileTargetSetter::SetTarget() {
  Ref<Transform> target = RandomPlayerCharacter();
  if (!target) return;
  flyByPointsController->GenerateRandomPath();
  flyByPointsController->SetFinalTarget(*target);
}

void HomingMissileTargetSetter::SetManualTarget(Vector2 target) {
  ProjectileTargetSetter::SetManualTarget(target);
  // Comes after the base has set the end: for a target at (10, 0) this adds (25, 25).
  flyByPointsController->AddPoint(target + Vector2{15, 25});
}

}  // namespace Logic::Projectile
