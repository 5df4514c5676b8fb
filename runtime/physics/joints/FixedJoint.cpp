/*
 * Welds two bodies, stiffly or by a spring, in the pose they have when the joint is enabled.
 */
#include "runtime/physics/joints/FixedJoint.h"

#include "runtime/physics/joints/MakeJoint.h"

void FixedJoint::OnEnabled() {
  TakeZero();
  Joint::OnEnabled();
}

b2Joint* FixedJoint::Make(const Ends& ends) {
  b2WeldJointDef weld;
  // Adding the turn since the zero pose gives back the angle of that pose, so tying anew does not
  // weld in a later one.
  weld.referenceAngle = ends.connected->GetAngle() - ends.own->GetAngle() + ends.turn * DegreesToRadians;
  return MakeJoint(weld, *this, ends.own, ends.ownAnchor, ends.connected, ends.connectedAnchor);
}

void FixedJoint::Tune() {
  auto* weld = Solved<b2WeldJoint>();
  float stiffness = 0, resistance = 0;
  if (frequency > 0) b2AngularStiffness(stiffness, resistance, frequency, damping, weld->GetBodyA(), weld->GetBodyB());
  weld->SetStiffness(stiffness);
  weld->SetDamping(resistance);
}
