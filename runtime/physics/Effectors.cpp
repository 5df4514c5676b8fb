/*
 * For a physics step, finds the bodies that overlap the object's colliders used by effectors and
 * gives each of them one force, in the direction that the derived class returns from DirectionTo.
 */
#include "runtime/physics/Effectors.h"

#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

void Effector::OnPhysicsStep() {
  std::vector<Ref<Body>> pushed;
  for (const Ref<Collider>& collider : GetAll<Collider>()) {
    if (!collider->Enabled() || !collider->UsedByEffector()) continue;
    for (const Ref<Collider>& found : Physics::Overlap(*collider, {.layers = layers})) {
      Ref<Body> body = found->GetBody();
      if (!body || body == collider->GetBody() || !Layers::Meet(object.Layer(), found->object.Layer())) continue;
      // A body can be found through several of its colliders, or by several of this object's;
      // three finds would otherwise push it three times as hard.
      if (std::find(pushed.begin(), pushed.end(), body) != pushed.end()) continue;
      pushed.push_back(body);
      body->ApplyForce(DirectionTo(*body) * (force + Random::Shared().Range(0.0f, forceVariation)));
    }
  }
}

Vector2 PointEffector::DirectionTo(const Body& body) const {
  return (body.WorldCenterOfMass() - transform.Position()).Normalized();
}
Vector2 AreaEffector::DirectionTo(const Body&) const { return Direction(angle); }
