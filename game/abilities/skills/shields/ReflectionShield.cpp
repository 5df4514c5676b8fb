/*
 * Meets enemy shots on contact, and has them react to the shield unless a repeller takes them
 * over. A trigger contact passes through ProjectileReact, which filters by activity, layer and
 * side, to ProjectileInteraction, which ends by raising Interacted.
 */
#include "game/abilities/skills/shields/ReflectionShield.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/repel/ProjectileRepeller.h"
#include "game/core/Tags.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Shield {

Ref<Projectile::ProjectileRepeller> ReflectionShield::Repeller() const { return Get<Projectile::ProjectileRepeller>(); }

void ReflectionShield::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag(Tags::Projectile) && !other.UsedByEffector()) ProjectileReact(other.object);
}

// A shot has two colliders, and may have left for another layer when the second one is reported.
void ReflectionShield::ProjectileReact(SceneObject& collision) {
  if (!collision.ActiveSelf() || !Layers::Meet(object.Layer(), collision.Layer())) return;
  auto shot = collision.Get<Projectile::BaseProjectile>();
  if (shot && shot->Side() != gameSide) ProjectileInteraction(*shot);
}

void ReflectionShield::ProjectileInteraction(Projectile::BaseProjectile& projectile) {
  // Without a repeller, or while it forbids repelling, the shot reacts to this shield. Otherwise
  // nothing is done to it here, yet Interacted is still raised below.
  if (!Repeller() || !Repeller()->IsRepellingAllowed()) projectile.ProjectileShieldReaction(*this);
  Interacted(projectile);
}

}  // namespace Logic::Shield
