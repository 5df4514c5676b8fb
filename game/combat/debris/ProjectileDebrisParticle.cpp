#include "game/combat/debris/ProjectileDebrisParticle.h"

#include "game/level/props/ObjectDisabler.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Projectile {

void ProjectileDebrisParticle::InitParticle() {
  if (Ref<SpriteRenderer> renderer = Get<SpriteRenderer>()) renderer->order = -32500;
  DebrisParticle::InitParticle();
}

void ProjectileDebrisParticle::ActivateParticle(Vector2 velocity, bool fasterDestroy) {
  if (!Show(Random::Shared().Chance(0.25f) ? "PartLayer 2" : "PartLayer 1")) return;
  relatedDisabler->EnableClearing(fasterDestroy ? 1.5f : Random::Shared().Range(1.0f, 2.0f));
  Get<Body>()->SetVelocity({velocity.x, velocity.y + Random::Shared().Range(-10.0f, 10.0f)});
}

}  // namespace Logic::Projectile
