#include "runtime/physics/joints/WheelJoint.h"

#include "runtime/physics/joints/MakeJoint.h"

b2Joint* WheelJoint::Make(const Ends& ends) {
  float ownArm = Distance(ends.ownAnchor, FromSolver(ends.own->GetLocalCenter()));
  float otherArm = Distance(ends.connectedAnchor, FromSolver(ends.connected->GetLocalCenter()));
  onWheel = !ConnectedBody() || ownArm <= otherArm;

  b2WheelJointDef wheel;
  if (onWheel) {
    Vector2 direction = ConnectedDirection(axis);
    wheel.localAxisA = {direction.x, direction.y};
    return MakeJoint(wheel, *this, ends.connected, ends.connectedAnchor, ends.own, ends.ownAnchor);
  }
  Vector2 direction = OwnDirection(axis);
  wheel.localAxisA = {direction.x, direction.y};
  return MakeJoint(wheel, *this, ends.own, ends.ownAnchor, ends.connected, ends.connectedAnchor);
}

// To the right means turning to the right, which is a falling angle.
void WheelJoint::Tune() {
  auto* wheel = Solved<b2WheelJoint>();
  // One that is held still, as by frost, keeps its spring: reckoned by the other's mass alone, several of them would
  // throw a heavy hull into the air.
  bool isHeld = wheel->GetBodyA()->GetMass() == 0 || wheel->GetBodyB()->GetMass() == 0;
  if (!isHeld || wheel->GetStiffness() == 0) {
    float stiffness, resistance;
    b2LinearStiffness(stiffness, resistance, frequency, damping, wheel->GetBodyA(), wheel->GetBodyB());
    wheel->SetStiffness(stiffness);
    wheel->SetDamping(resistance);
  }
  wheel->SetMotorSpeed(motor.speed * DegreesToRadians * (onWheel ? -1 : 1));
  wheel->SetMaxMotorTorque(std::fabs(motor.strength) * torqueScale);
  wheel->EnableMotor(useMotor);
}

float WheelJoint::Speed() const {
  return Solved<b2WheelJoint>() ? Solved<b2WheelJoint>()->GetJointAngularSpeed() * RadiansToDegrees * (onWheel ? -1 : 1)
                                : 0;
}
