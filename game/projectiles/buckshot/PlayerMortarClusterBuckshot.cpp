/*
 * Checks in each physics step whether a mortar shell has passed its top or come back into view,
 * then tilts it downwards and bursts it. The base does the rest, from the pellets to the return.
 */
#include "game/core/scenes/InfoGameplayController.h"
#include "game/projectiles/buckshot/ClusterBuckshotProjectile.h"
#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

// Bursts at the top of its arc, or where it falls back into view, and sends its pellets down and forward.
class PlayerMortarClusterBuckshot : public ClusterBuckshotProjectile {
  FIELDS(PlayerMortarClusterBuckshot, ClusterBuckshotProjectile)

 public:
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void OnPhysicsStep() override;

 protected:
  void CheckRaycastHit() override;
  // Ends at once and never marks the delay as over, so the burst by distance from the crew stays
  // off for this shell.
  Routine DelayShootBackshot() override { co_return; }

 private:
  bool isOutsideOfScreen = false;
};

void PlayerMortarClusterBuckshot::OnPhysicsStep() {
  ClusterBuckshotProjectile::OnPhysicsStep();
  if (body && followTrajectory) FaceAlongFlight(*body);
}

void PlayerMortarClusterBuckshot::CheckRaycastHit() {
  if (!isLaunched || isDetonated) return;
  if (transform.Position().y > InfoGameplayController::instance->VerticalExtend()) {
    isOutsideOfScreen = true;
    return;
  }
  // Back in view it bursts at once. If it never left, it waits until its vertical speed is below
  // zero.
  if (!std::exchange(isOutsideOfScreen, false) && body->Velocity().y >= 0) return;
  float angle = std::fmod(transform.Angle() + 360, 360.0f);
  // An angle of -30 becomes 330, then 290. The limits keep the result between 280 and 320.
  transform.SetAngle(std::clamp(angle - 40, 280.0f, 320.0f));
  DetonateBomb();
}

void PlayerMortarClusterBuckshot::ReturnToPool() {
  ClusterBuckshotProjectile::ReturnToPool();
  isOutsideOfScreen = false;
}

}  // namespace Logic::Projectile
