#pragma once
#include "runtime/physics/joints/Joint.h"

// A wheel on a spring. It may sit on the wheel, where a positive speed rolls to the right, or on the vehicle, where it rolls to the left.
class WheelJoint : public Joint {
 public:
  FIELDS(WheelJoint, Joint, axis, frequency, damping, useMotor, motor)

  // The direction of the spring in degrees, as seen from the vehicle.
  float Axis() const { return axis; }
  void SetAxis(float degrees);
  float Frequency() const { return frequency; }  // of the spring, in swings a second
  void SetFrequency(float newFrequency);
  float Damping() const { return damping; }  // 1 swings no more
  void SetDamping(float newDamping);
  bool UseMotor() const { return useMotor; }
  void SetUseMotor(bool on);
  JointMotor Motor() const { return motor; }
  void SetMotor(JointMotor newMotor);  // switches it on

  float Speed() const;

 private:
  float axis = 90;
  float frequency = 2, damping = 0.7f;
  bool useMotor = false;
  JointMotor motor;
};
