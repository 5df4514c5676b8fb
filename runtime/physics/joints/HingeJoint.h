#pragma once
#include "runtime/physics/joints/Joint.h"

// Turns about its anchor. While the angle rises, the z angle of its own object falls: a positive speed turns that to the right.
class HingeJoint : public Joint {
 public:
  FIELDS(HingeJoint, Joint, useMotor, motor, useLimits, limits)

  bool UseMotor() const { return useMotor; }
  void SetUseMotor(bool on);
  JointMotor Motor() const { return motor; }
  void SetMotor(JointMotor newMotor);  // switches it on
  bool UseLimits() const { return useLimits; }
  void SetUseLimits(bool on);
  JointLimits Limits() const { return limits; }
  void SetLimits(JointLimits newLimits);  // switches them on

  float Angle() const;  // pressed on a limit it reads a little beyond it
  float Speed() const;
  LimitState AtLimit() const;

 private:
  bool useMotor = false, useLimits = false;
  JointMotor motor;
  JointLimits limits;
};
