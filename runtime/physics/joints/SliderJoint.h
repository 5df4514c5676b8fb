#pragma once
#include "runtime/physics/joints/Joint.h"

// Slides along a line without turning. A positive speed moves its own object along the axis, to the upper limit.
class SliderJoint : public Joint {
 public:
  float axis = 0;  // the direction of the line in degrees, as seen from the connected body
  bool useMotor = false;
  JointMotor motor;
  bool useLimits = false;
  JointLimits limits;
  FIELDS(SliderJoint, Joint, axis, useMotor, motor, useLimits, limits)

  float Travel() const;  // pressed on a limit it reads a little beyond it
  float Speed() const;
  LimitState AtLimit() const;

 protected:
  b2Joint* Make(const Ends& ends) override;
  void Tune() override;
  bool IsReversed() const override;
  void TakeZero() override;

 private:
  float Way() const;  // from the connected anchor to the own one, along the axis
  float zeroWay = 0;
};
