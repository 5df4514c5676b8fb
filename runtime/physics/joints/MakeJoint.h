#pragma once
#include "runtime/physics/World.h"
#include "runtime/physics/joints/Joint.h"

// What all kinds of joints tell the solver in the same way.
template <class Definition>
b2Joint* MakeJoint(Definition& definition, Joint& owner, b2Body* a, Vector2 anchorA, b2Body* b, Vector2 anchorB) {
  definition.bodyA = a;
  definition.bodyB = b;
  definition.localAnchorA = ToSolver(anchorA);
  definition.localAnchorB = ToSolver(anchorB);
  definition.collideConnected = owner.collideConnected;
  definition.userData.pointer = reinterpret_cast<uintptr_t>(&owner);
  return World::The().solver.CreateJoint(&definition);
}
