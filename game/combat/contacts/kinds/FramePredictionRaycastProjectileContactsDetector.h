#pragma once
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "runtime/object/Layers.h"

namespace Logic::Projectile {

// For projectiles so fast that they would skip thin things: a ray finds what the next steps will reach. In one flight
// each thing is touched once, and splashed once.
class FramePredictionRaycastProjectileContactsDetector : public ProjectileContactsDetector {
 public:
  int predictionFrames = 1;
  Vector2 originShift;     // in its own space
  LayerMask playerLayers;  // what an enemy's shot looks for
  LayerMask enemyLayers;   // what all others look for
  FIELDS(FramePredictionRaycastProjectileContactsDetector, ProjectileContactsDetector, predictionFrames, originShift,
         playerLayers, enemyLayers)

  LayerMask CurentLayerMask() const { return relatedProjectile->Side() == GameSide::AI ? playerLayers : enemyLayers; }
  Vector2 GetRaycastOrigin() const { return transform.ToWorld(originShift); }

  void ResetData() override;
  void OnPhysicsStep() override;

 protected:
  void OnColliderDetected(ContactSource source, Collider& collider, float distance) override;

 private:
  std::vector<int> detectedObjectsId, detectedObjectsIdSplash;
};

}  // namespace Logic::Projectile
