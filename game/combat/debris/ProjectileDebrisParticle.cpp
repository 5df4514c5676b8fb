/*
 * Throws a single crumb with its flames, and puts it back or destroys it when it is cleared away.
 */
#include "game/combat/debris/ProjectileDebrisParticle.h"

#include "game/combat/debris/FireDebris.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Projectile {

void ProjectileDebrisParticle::InitParticle() {
  DebrisParticle::InitParticle();
  if (Ref<FireDebris> fire = Get<FireDebris>()) fire->Initialize();
}

void ProjectileDebrisParticle::ActivateParticle(Vector2 velocity, bool fasterDestroy) {
  // A crumb still in flight keeps its course and its time.
  if (IsShown()) return;
  Random& chance = Random::Shared();
  if (Ref<SpriteRenderer> renderer = Get<SpriteRenderer>()) renderer->order = -32500;
  // Stone rain gets the harmless layer each time, other crumbs in about one case of four.
  Show(isThisStoneRain || chance.Chance(0.25f) ? harmlessLayer : harmfulLayer);
  // Has to follow Show, which turns clearing off.
  relatedDisabler->EnableClearing(fasterDestroy ? 1.5f : chance.Range(1.0f, 2.0f));
  // A projectile's upward speed of 3 becomes anything from -7 to 13.
  Get<Body>()->SetVelocity({velocity.x, velocity.y + chance.Range(-10.0f, 10.0f)});
  if (Ref<FireDebris> fire = Get<FireDebris>()) fire->ActivateFirePart();
}

void ProjectileDebrisParticle::DebrisRopel() {
  Ref<Body> body = Get<Body>();
  if (body && body->Kind() == BodyKind::Dynamic) body->ApplyImpulse({Random::Shared().Chance(0.5f) ? -200.0f : 0, 200});
}

void ProjectileDebrisParticle::ForceDeactivate() {
  // The flames must leave the crumb before the base class switches it off.
  if (Ref<FireDebris> fire = Get<FireDebris>()) fire->DeactivateProjectilePart();
  DebrisParticle::ForceDeactivate();
}

void ProjectileDebrisParticle::OnDisabled() {
  if (markedForDestruction) Destroy(object);
}

}  // namespace Logic::Projectile
