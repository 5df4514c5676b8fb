/*
 * Turns the settings into a Box2D revolute joint, but reads angle and limits from the transforms,
 * so those two work while it is untied as well.
 */
#include "runtime/physics/joints/HingeJoint.h"

#include "runtime/physics/joints/MakeJoint.h"
#include "runtime/physics/joints/SortedLimits.h"

namespace {
constexpr float nearLimit = 0.05f;
}

b2Joint* HingeJoint::Make(const Ends& ends) {
  b2RevoluteJointDef hinge;
  // The connected angle less the own one in the zero pose: with own at 30, connected at 0 and a
  // turn of 10 it is -20, since own then stood at 20.
  hinge.referenceAngle = ends.connected->GetAngle() - ends.own->GetAngle() + ends.turn * DegreesToRadians;
  return MakeJoint(hinge, *this, ends.own, ends.ownAnchor, ends.connected, ends.connectedAnchor);
}

void HingeJoint::Tune() {
  auto* hinge = Solved<b2RevoluteJoint>();
  SortedLimits sorted(limits);
  hinge->SetLimits(sorted.lower * DegreesToRadians, sorted.upper * DegreesToRadians);
  hinge->EnableLimit(useLimits);
  hinge->SetMotorSpeed(motor.speed * DegreesToRadians);
  hinge->SetMaxMotorTorque(std::fabs(motor.strength) * torqueScale);
  hinge->EnableMotor(useMotor);
}

// The solver still has the speed of the last Tune. Only opposite signs bring the product below 0,
// so a mere stop does not tie anew.
bool HingeJoint::IsReversed() const { return Solved<b2RevoluteJoint>()->GetMotorSpeed() * motor.speed < 0; }

float HingeJoint::Angle() const {
  float angle = -TurnNow();
  return useLimits ? SortedLimits(limits).Read(angle, nearLimit) : angle;
}
float HingeJoint::Speed() const {
  return Solved<b2RevoluteJoint>() ? Solved<b2RevoluteJoint>()->GetJointSpeed() * RadiansToDegrees : 0;
}
LimitState HingeJoint::AtLimit() const {
  return useLimits ? SortedLimits(limits).At(-TurnNow(), nearLimit) : LimitState::Free;
}
