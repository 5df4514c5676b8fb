#pragma once
#include "runtime/physics/joints/Joint.h"

// A wheel on a spring. It may sit on the wheel, where a positive speed rolls to the right, or on the vehicle, where it
// rolls to the left: the wheel is the one that the joint holds nearer to its middle.
class WheelJoint : public Joint {
 public:
  float axis = 90;       // the direction of the spring in degrees, as seen from the vehicle
  float frequency = 2;   // of the spring, in swings a second
  float damping = 0.7f;  // 1 swings no more
  bool useMotor = false;
  JointMotor motor;
  FIELDS(WheelJoint, Joint, axis, frequency, damping, useMotor, motor)

  float Speed() const;

 protected:
  b2Joint* Make(const Ends& ends) override;
  void Tune() override;

 private:
  bool onWheel = true;
};
