#include "game/combat/debris/WeaponDebrisParticle.h"

#include "game/level/props/ObjectDisabler.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"

void WeaponDebrisParticle::InitParticle(int orderInLayer, WeaponPartMaterial material) {
  partMaterial = material;
  if (Ref<SpriteRenderer> renderer = Get<SpriteRenderer>()) renderer->order = orderInLayer;
  Ref<Body> body = Get<Body>();
  body->SetGravityScale(3.5f);
  if (isOverrideMass) body->SetMass(partMass);
  DebrisParticle::InitParticle();
}

void WeaponDebrisParticle::ActivateParticle(bool allInactive, bool rotationAllowed) {
  if (!Show("PartLayer 2")) return;
  if (!allInactive && !isPartsCanCollisionIgnore) StartRoutine(MeetMore());
  if (rotationAllowed) Get<Body>()->ApplySpinImpulse(Random::Shared().Range(-20.0f, 20.0f));
  if (isAutoActivateDisabler) StartRoutine(ClearSoon());
}

// Pieces touch nearly nothing while they fly apart; some of them later hurt what they fall on.
Routine WeaponDebrisParticle::MeetMore() {
  co_await Seconds(0.3f);
  if (Random::Shared().Chance(0.25f)) object.SetLayer(Layers::Number("PartLayer 1"));
}

Routine WeaponDebrisParticle::ClearSoon() {
  co_await RealSeconds(Random::Shared().Range(0.3f, 1.0f));
  relatedDisabler->EnableClearing(-1);
}

void WeaponDebrisParticle::ForceDeactivate() {
  DebrisParticle::ForceDeactivate();
  tags.Reset();
}
