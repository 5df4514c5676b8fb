/*
 * Casts a ray down from the hull at each physics step and pushes the body along it when ground is
 * within reach. Beyond detectDistance there is no pull, so a tank high in the air falls freely.
 */
#pragma once
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"

// Pulls a body back when it lifts off the ground, the harder the wider the gap.
class TankModePushHullToGround : public Component {
 public:
  Ref<Body> pushBody;
  Ref<Transform> detectGroundOrigin;
  LayerMask groundLayer;
  float detectDistance = 2;
  float pushForce = 100;
  FIELDS(TankModePushHullToGround, Component, pushBody, detectGroundOrigin, groundLayer, detectDistance, pushForce)

  void OnPhysicsStep() override {
    // Keeps the ray from reporting a collider that it starts inside, which would give a distance
    // of 0 and no pull.
    Physics::Setting outsideOnly(Physics::findsStart, false);
    Vector2 down = -Vector2(detectGroundOrigin->Up());
    RayHit hit = Physics::Ray(detectGroundOrigin->Position(), down, detectDistance,
                              {.layers = groundLayer.bits, .triggers = false});
    // The mass factor gives light and heavy bodies the same acceleration. With a pushForce of 100,
    // a distance of 0.5 gives 25 times the mass, and 2 gives 400 times.
    if (hit) pushBody->ApplyForce(down * (pushForce * pushBody->Mass() * hit.distance * hit.distance));
  }
};
