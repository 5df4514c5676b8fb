#pragma once
#include "runtime/physics/joints/Joint.h"

// Turns about its anchor. While its angle rises, the z angle of its own object falls: a positive speed turns that to
// the right, to the upper limit.
class HingeJoint : public Joint {
 public:
  bool useMotor = false;
  JointMotor motor;
  bool useLimits = false;
  JointLimits limits;
  FIELDS(HingeJoint, Joint, useMotor, motor, useLimits, limits)

  float Angle() const;  // pressed on a limit it reads a little beyond it
  float Speed() const;
  LimitState AtLimit() const;

 protected:
  b2Joint* Make(const Ends& ends) override;
  void Tune() override;
  bool IsReversed() const override;
};
