#include "game/abilities/shields/EnemyProtectingShield.h"

#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Shield {

void EnemyProtectingShield::OnEnabled() {
  if (Ref<Body> body = Get<Body>()) body->SetSimulated(true);
}

void EnemyProtectingShield::InitShield(WeaponController& weapon) {
  shieldCallEvent = false;
  CircleShield::InitShield(weapon);
}

void EnemyProtectingShield::ProjectileReact(SceneObject& collision) {
  if (!isActive) return;
  if (auto projectile = collision.Get<Projectile::BaseProjectile>(); projectile && projectile->ContactsDetector) {
    if (IsPiercedBy(*projectile)) return;
    auto bomb = projectile->Get<Projectile::IDetonatingProjectile>();
    if (isDetonateProjectiles && bomb) bomb->DetonateProjectile();
  }
  CircleShield::ProjectileReact(collision);
}

bool EnemyProtectingShield::IsPiercedBy(Projectile::BaseProjectile& projectile) {
  if (passes.HasPaid(projectile)) return true;
  if (!AllowShieldIgnoring() || !passes.Admit(projectile, Unit() ? Unit()->ChargesLeft() : 1)) return false;
  TellUnit(true);
  ShieldHit(projectile.GetProjectileDefaultDamage());
  return true;
}

void EnemyProtectingShield::ShieldReact() {
  CircleShield::ShieldReact();
  TellUnit(false);
}

Ref<IShieldedEnemyWeapon> EnemyProtectingShield::Unit() const {
  return protectingWeapon ? protectingWeapon->Get<IShieldedEnemyWeapon>() : nullptr;
}

void EnemyProtectingShield::TellUnit(bool maxHit) {
  if (Ref<IShieldedEnemyWeapon> unit = Unit()) unit->ShieldDefenceHitted(maxHit);
}

}  // namespace Logic::Shield
