#pragma once
#include "game/abilities/shields/ShieldBase.h"

namespace Logic::Additional {

// Before the mouth of a vacuum cleaner. A shot that enters hangs there, light and harmless, until it leaves.
class VacuumZone : public Component {
 public:
  struct DisabledByVacuumTag : Shield::ShieldBase::ReactWithShieldEvenIfProjectileIsStuck {
    explicit DisabledByVacuumTag(int id) : Id(id) {}
    int Id;  // of the zone
  };

  Ref<Collider> vacuumCollider;  // its owner switches it
  Ref<Transform> inputPoint;
  FIELDS(VacuumZone, Component, vacuumCollider, inputPoint)

  static Ref<Projectile::BaseProjectile> ProjectileOf(const Collider& collider);  // a saw is caught by its teeth
  void DeactivateProjectile(Projectile::BaseProjectile& projectile);
  void ActivateProjectile(Projectile::BaseProjectile& projectile);

  void OnEnabled() override { catchedProjectile.clear(); }
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerStay(Collider& other) override;
  void OnTriggerExit(Collider& other) override;

 private:
  struct Capture {
    int use;  // a pool hands the same projectile out again
    double time;
  };
  void Untag(Projectile::BaseProjectile& projectile) const;

  std::map<int, Capture> catchedProjectile;
};

}  // namespace Logic::Additional
