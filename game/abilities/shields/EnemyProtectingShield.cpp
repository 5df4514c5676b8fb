/*
 * Decides whether a projectile passes through an enemy's dome, is detonated against it or counts
 * as an ordinary hit. The protected unit hears of both outcomes: maxHit is true for a shot that
 * pierces and false for one that the dome takes. A dome that is not active lets everything by
 * without a reaction.
 */
#include "game/abilities/shields/EnemyProtectingShield.h"

#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/physics/colliders/Collider.h"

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
    if (isDetonateProjectiles && collision.ActiveSelf()) {
      if (auto bomb = projectile->Get<Projectile::IDetonatingProjectile>()) bomb->DetonateProjectile();
      // A blast finds only solid things, so the shots that harm by nothing else would never wear the dome down.
      if (projectile->GetProjectileDefaultDamage() <= 0)
        projectile->ContactsDetector->DetectObject(ContactSource::Splash, *Get<Collider>(), 0);
    }
  }
  // Objects that are no projectile, or have no contacts detector, come straight here.
  CircleShield::ProjectileReact(collision);
}

bool EnemyProtectingShield::IsPiercedBy(Projectile::BaseProjectile& projectile) {
  // A shot that has already paid goes on without striking the unit's shield again.
  if (passes.HasPaid(projectile)) return true;
  // Admit gets the unit's remaining charges, or 1 without a unit. If it refuses, the shot is an
  // ordinary hit.
  if (!AllowShieldIgnoring() || !passes.Admit(projectile, Unit() ? Unit()->ChargesLeft() : 1)) return false;
  TellUnit(true);
  ShieldHit(projectile.GetProjectileDefaultDamage());
  return true;
}

void EnemyProtectingShield::ShieldReact() {
  CircleShield::ShieldReact();
  // Told last, since the unit may drop the dome in answer, and that has to stop the pulse just
  // begun.
  TellUnit(false);
}

Ref<IShieldedEnemyWeapon> EnemyProtectingShield::Unit() const {
  return protectingWeapon ? protectingWeapon->Get<IShieldedEnemyWeapon>() : nullptr;
}

void EnemyProtectingShield::TellUnit(bool maxHit) {
  if (Ref<IShieldedEnemyWeapon> unit = Unit()) unit->ShieldDefenceHitted(maxHit);
}

}  // namespace Logic::Shield
