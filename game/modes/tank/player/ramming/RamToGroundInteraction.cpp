#include "game/modes/tank/player/ramming/RamToGroundInteraction.h"

#include "game/core/Tags.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

void RamToGroundInteraction::OnCreated() {
  shape = Get<Collider>();
  groundLayer = Layers::Number("Ground");
}

void RamToGroundInteraction::OnContactEnter(const Contact& contact) {
  if (contact.other && contact.other->object.Layer() == groundLayer) contact.own->Ignore(*contact.other);
}

void RamToGroundInteraction::OnPhysicsStep() {
  bool scrapes = IsScraping();
  if (scrapes != fx->IsPlaying()) scrapes ? fx->Play() : fx->Stop();
}

bool RamToGroundInteraction::IsScraping() const {
  Ref<Body> body = shape->GetBody();
  if (!body || body->Velocity().SquaredLength() < SqrVelocityTreshold) return false;
  auto found = Physics::Overlap(*shape, {.layers = 1 << groundLayer, .triggers = false, .most = 1});
  return !found.empty() && found.front()->object.HasTag(Tags::Ground);
}
