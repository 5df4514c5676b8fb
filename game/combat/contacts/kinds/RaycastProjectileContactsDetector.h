#pragma once
#include "game/combat/contacts/ProjectileContactsDetector.h"

namespace Logic::Projectile {

// For projectiles that pass through things: in each step it also hits what its middle lies in, each thing once a
// flight.
class RaycastProjectileContactsDetector : public ProjectileContactsDetector {
  FIELDS(RaycastProjectileContactsDetector, ProjectileContactsDetector)

 public:
  int GetLayers() const;

  void Initialize(BaseProjectile& projectile) override;
  void ResetData() override;
  void OnPhysicsStep() override;

 protected:
  void OnColliderDetected(ContactSource source, Collider& collider, float distance) override;

 private:
  std::vector<int> detectedObjectsId;
};

}  // namespace Logic::Projectile
