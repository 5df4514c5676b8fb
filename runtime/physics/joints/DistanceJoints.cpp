#include "runtime/physics/joints/DistanceJoint.h"
#include "runtime/physics/joints/MakeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace {
// The solver divides by the length.
float SolverLength(float distance) { return std::max(distance * solverScale, b2_linearSlop); }
constexpr float farthest = 1e5f;
}  // namespace

b2Joint* SpringJoint::Make(const Ends& ends) {
  b2DistanceJointDef spring;
  spring.minLength = 0;
  spring.maxLength = farthest;
  return MakeJoint(spring, *this, ends.own, ends.ownAnchor, ends.connected, ends.connectedAnchor);
}

void SpringJoint::Tune() {
  auto* spring = Solved<b2DistanceJoint>();
  float stiffness, resistance;
  b2LinearStiffness(stiffness, resistance, frequency, damping, spring->GetBodyA(), spring->GetBodyB());
  spring->SetLength(SolverLength(distance));
  spring->SetStiffness(stiffness);
  spring->SetDamping(resistance);
}

b2Joint* DistanceJoint::Make(const Ends& ends) {
  b2DistanceJointDef rod;
  return MakeJoint(rod, *this, ends.own, ends.ownAnchor, ends.connected, ends.connectedAnchor);
}

void DistanceJoint::Tune() {
  auto* rod = Solved<b2DistanceJoint>();
  float length = SolverLength(distance);
  // Neither goes past the other, so the upper one moves before the lower one when it grows, and after it when it
  // shrinks.
  rod->SetMaxLength(length);
  rod->SetMinLength(rope ? 0 : length);
  rod->SetMaxLength(length);
}
