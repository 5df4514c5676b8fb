#include "game/projectiles/buckshot/PlayerMortarClusterBuckshot.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

void PlayerMortarClusterBuckshot::OnPhysicsStep() {
  ClusterBuckshotProjectile::OnPhysicsStep();
  if (body && followTrajectory && body->Velocity().Length() > 5) FaceAlongFlight(*body);
}

void PlayerMortarClusterBuckshot::CheckRaycastHit() {
  if (!isLaunched || isDetonated) return;
  if (transform.Position().y > InfoGameplayController::instance->VerticalExtend()) {
    isOutsideOfScreen = true;
    return;
  }
  if (!std::exchange(isOutsideOfScreen, false) && body->Velocity().y >= 0) return;
  float angle = std::fmod(transform.Angle() + 360, 360.0f);
  transform.SetAngle(std::clamp(angle - 40, 280.0f, 320.0f));
  DetonateBomb();
}

void PlayerMortarClusterBuckshot::ReturnToPool() {
  ClusterBuckshotProjectile::ReturnToPool();
  isOutsideOfScreen = false;
}

}  // namespace Logic::Projectile
