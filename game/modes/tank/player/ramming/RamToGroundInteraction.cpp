/*
 * Switches off collision between the ram's collider and ground colliders as it meets them, then
 * asks at each physics step whether the two still overlap. The particles follow that answer, so
 * the effect depends on position and speed and not on contact events.
 */
#include "game/core/Tags.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Component.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

// Lets a ram plough through the ground in place of stopping the tank, and shows the earth that it throws.
class RamToGroundInteraction : public Component {
 public:
  static constexpr float VelocityTreshold = 2, SqrVelocityTreshold = VelocityTreshold * VelocityTreshold;

  Ref<ParticleSystem> fx;
  FIELDS(RamToGroundInteraction, Component, fx)

  void OnCreated() override;
  void OnContactEnter(const Contact& contact) override;
  void OnPhysicsStep() override;

 private:
  bool IsScraping() const;

  Ref<Collider> shape;
  int groundLayer = 0;
};

void RamToGroundInteraction::OnCreated() {
  shape = Get<Collider>();
  groundLayer = Layers::Number("Ground");
}

void RamToGroundInteraction::OnContactEnter(const Contact& contact) {
  if (contact.other && contact.other->object.Layer() == groundLayer) contact.own->Ignore(*contact.other);
}

void RamToGroundInteraction::OnPhysicsStep() {
  bool scrapes = IsScraping();
  // Acts just when the answer changes, so a running effect is not started anew at each step.
  if (scrapes != fx->IsPlaying()) scrapes ? fx->Play() : fx->Stop();
}

bool RamToGroundInteraction::IsScraping() const {
  Ref<Body> body = shape->GetBody();
  // Compares squares to spare a root: the limit of 2 becomes 4, and a speed of exactly 2 still
  // scrapes.
  if (!body || body->Velocity().SquaredLength() < SqrVelocityTreshold) return false;
  // The query takes a mask, not a layer number: layer 8 would become 256. One hit is asked for,
  // and its tag decides.
  auto found = Physics::Overlap(*shape, {.layers = 1 << groundLayer, .triggers = false, .most = 1});
  return !found.empty() && found.front()->object.HasTag(Tags::Ground);
}
