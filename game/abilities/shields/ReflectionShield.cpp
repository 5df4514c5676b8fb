/*
 * Gives a shot the usual shield reaction unless a repeller on the same object is allowed to repel
 * it, and raises Interacted in both cases.
 */
#include "game/abilities/shields/ReflectionShield.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/repel/ProjectileRepeller.h"

namespace Logic::Shield {

Ref<Projectile::ProjectileRepeller> ReflectionShield::Repeller() const { return Get<Projectile::ProjectileRepeller>(); }

void ReflectionShield::ProjectileInteraction(Projectile::BaseProjectile& projectile) {
  if (!Repeller() || !Repeller()->IsRepellingAllowed()) ShieldBase::ProjectileInteraction(projectile);
  Interacted(projectile);
}

}  // namespace Logic::Shield
