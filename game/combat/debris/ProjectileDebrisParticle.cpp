#include "game/combat/debris/ProjectileDebrisParticle.h"

#include "game/level/props/ObjectDisabler.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"

namespace Logic::Projectile {

void ProjectileDebrisParticle::InitParticle() {
  relatedDisabler = View::ObjectDisabler::Of(object);
  initialParent = transform.Parent();
  initialPosition = transform.LocalPosition();
  initialRotation = transform.LocalRotation();
  initialScale = transform.LocalScale();
  object.SetActive(false);
}

void ProjectileDebrisParticle::ActivateParticle(Vector2 velocity, bool fasterDestroy) {
  if (isShown) return;
  isShown = true;
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalRotation(initialRotation);
  transform.SetLocalScale(initialScale);
  transform.SetParent(nullptr);
  relatedDisabler->DisableClearing();
  if (Ref<SpriteRenderer> renderer = Get<SpriteRenderer>()) renderer->order = -32500;
  object.SetLayer(Layers::Number(Random::Shared().Chance(0.25f) ? "PartLayer 2" : "PartLayer 1"));
  object.SetActive(true);
  relatedDisabler->EnableClearing(fasterDestroy ? 1.5f : Random::Shared().Range(1.0f, 2.0f));
  Get<Body>()->SetVelocity({velocity.x, velocity.y + Random::Shared().Range(-10.0f, 10.0f)});
}

void ProjectileDebrisParticle::ForceDeactivate() {
  isShown = false;
  relatedDisabler->DisableClearing();
  transform.SetParent(initialParent);
  object.SetActive(false);
}

}  // namespace Logic::Projectile
