#pragma once
#include "runtime/physics/joints/Joint.h"

// Slides along a line without turning. A positive speed moves its own object along the axis, to the upper limit.
class SliderJoint : public Joint {
 public:
  FIELDS(SliderJoint, Joint, axis, useMotor, motor, useLimits, limits)

  // The direction of the line in degrees, as seen from the connected body.
  float Axis() const { return axis; }
  void SetAxis(float degrees);
  bool UseMotor() const { return useMotor; }
  void SetUseMotor(bool on);
  JointMotor Motor() const { return motor; }
  void SetMotor(JointMotor newMotor);  // switches it on
  bool UseLimits() const { return useLimits; }
  void SetUseLimits(bool on);
  JointLimits Limits() const { return limits; }
  void SetLimits(JointLimits newLimits);  // switches them on

  float Travel() const;  // pressed on a limit it reads a little beyond it
  float Speed() const;
  LimitState AtLimit() const;

 private:
  float axis = 0;
  bool useMotor = false, useLimits = false;
  JointMotor motor;
  JointLimits limits;
};
