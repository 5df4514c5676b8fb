#pragma once
#include "game/projectiles/buckshot/ClusterBuckshotProjectile.h"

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
  Routine DelayShootBackshot() override { co_return; }

 private:
  bool isOutsideOfScreen = false;
};

}  // namespace Logic::Projectile
