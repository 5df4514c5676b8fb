/*
 * Looks for a shield a short way ahead at each physics step, so the arrow reacts before contact.
 * An arrow that ignores shields skips both this search and the reaction.
 */
#include "game/projectiles/harpoons/ArrowPierceProjectile.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/core/Tags.h"
#include "runtime/object/Layers.h"

namespace Logic::Projectile {

void ArrowPierceProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  if (!isIgnoreShields) PassingHarpoon::ProjectileShieldReaction(shield);
}

void ArrowPierceProjectile::OnPhysicsStep() {
  PassingHarpoon::OnPhysicsStep();
  if (isIgnoreShields || !isLaunched || IsStuck) return;
  Ref<SceneObject> ahead =
      GetRaycastHit(hitPosition->Position(), body->Velocity().Normalized(), 1.7f, Layers::Mask({"Shield"}));
  Ref<Shield::ShieldBase> shield = ahead && ahead->HasTag(Tags::Shield) ? ahead->Get<Shield::ShieldBase>() : nullptr;
  if (!shield) return;
  shield->ProjectileReact(object);
  // The shield reacts first and may end the flight, so the launch flag is read again.
  if (isLaunched) ProjectileShieldReaction(*shield);
}

}  // namespace Logic::Projectile
