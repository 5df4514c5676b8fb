#pragma once
#include "runtime/physics/joints/Joint.h"

// Holds two bodies together at the angle they have when it is switched on.
class FixedJoint : public Joint {
 public:
  float frequency = 0;  // of the spring by which it gives way, in swings a second; 0 is stiff
  float damping = 0;
  FIELDS(FixedJoint, Joint, frequency, damping)

  void OnEnabled() override;

 protected:
  b2Joint* Make(const Ends& ends) override;
  void Tune() override;
};
