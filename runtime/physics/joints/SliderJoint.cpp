/*
 * Puts a slide along an axis into a Box2D prismatic joint and measures its travel from the
 * transforms. TakeZero stores the way between the anchors in the zero pose. Travel and AtLimit
 * take it off, and Tune adds it to the limits, so that all count from the same pose.
 */
#include "runtime/physics/joints/SliderJoint.h"

#include "runtime/physics/Body.h"
#include "runtime/physics/joints/MakeJoint.h"
#include "runtime/physics/joints/SortedLimits.h"

namespace {
constexpr float nearEnd = 0.025f;
// Nearer to each other, the solver takes both limits for 0, wherever they are.
constexpr float nearestLimits = 2.02f * b2_linearSlop;
}  // namespace

void SliderJoint::TakeZero() {
  Joint::TakeZero();
  // Must follow the base, which may move the connected anchor that Way measures from.
  zeroWay = Way();
}

float SliderJoint::Way() const {
  Vector2 direction = ConnectedDirection(axis);
  if (ConnectedBody()) direction = direction.Rotated(ConnectedBody()->Angle());
  return Dot(WorldAnchor() - WorldConnectedAnchor(), direction);
}

b2Joint* SliderJoint::Make(const Ends& ends) {
  b2PrismaticJointDef slider;
  Vector2 direction = ConnectedDirection(axis);
  slider.localAxisA = {direction.x, direction.y};
  slider.referenceAngle = ends.own->GetAngle() - ends.connected->GetAngle() - ends.turn * DegreesToRadians;
  // The connected body goes first, because Box2D fixes the axis to body A; a positive speed then
  // moves the own one along it.
  return MakeJoint(slider, *this, ends.connected, ends.connectedAnchor, ends.own, ends.ownAnchor);
}

void SliderJoint::Tune() {
  auto* slider = Solved<b2PrismaticJoint>();
  SortedLimits sorted(limits);
  // The solver counts from where the anchors meet: limits of 1 and 3 with a zeroWay of 2 have
  // their middle at 4 and reach from 3 to 5, before scaling.
  float middle = (sorted.lower + sorted.upper + 2 * zeroWay) * solverScale / 2;
  float half = std::max((sorted.upper - sorted.lower) * solverScale, nearestLimits) / 2;
  slider->SetLimits(middle - half, middle + half);
  slider->EnableLimit(useLimits);
  slider->SetMotorSpeed(motor.speed * solverScale);
  slider->SetMaxMotorForce(std::fabs(motor.strength) * solverScale);
  slider->EnableMotor(useMotor);
}

bool SliderJoint::IsReversed() const { return Solved<b2PrismaticJoint>()->GetMotorSpeed() * motor.speed < 0; }

float SliderJoint::Travel() const {
  float travel = Way() - zeroWay;
  return useLimits ? SortedLimits(limits).Read(travel, nearEnd) : travel;
}
float SliderJoint::Speed() const {
  return Solved<b2PrismaticJoint>() ? Solved<b2PrismaticJoint>()->GetJointSpeed() / solverScale : 0;
}
LimitState SliderJoint::AtLimit() const {
  return useLimits ? SortedLimits(limits).At(Way() - zeroWay, nearEnd) : LimitState::Free;
}
