#pragma once
#include "game/abilities/shields/CircleShield.h"

namespace Logic::Shield {

class IShieldedEnemyWeapon;

// An enemy's dome. It tells its unit of every hit, and the unit decides when it falls.
class EnemyProtectingShield : public CircleShield {
 public:
  bool isDetonateProjectiles = false;
  FIELDS(EnemyProtectingShield, CircleShield, isDetonateProjectiles)

  using CircleShield::InitShield;
  void InitShield(WeaponController& weapon) override;
  void ProjectileReact(SceneObject& collision) override;
  void ShieldReact() override;
  virtual void ForceDeactivate() { TellUnit(true); }

  void OnEnabled() override;

 private:
  Ref<IShieldedEnemyWeapon> Unit() const;
  void TellUnit(bool maxHit);
  bool IsPiercedBy(Projectile::BaseProjectile& projectile);
};

}  // namespace Logic::Shield
