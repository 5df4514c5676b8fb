#pragma once
#include "runtime/physics/joints/Joint.h"

// Holds two bodies together at the angle they have when it is switched on.
class FixedJoint : public Joint {
 public:
  FIELDS(FixedJoint, Joint, frequency, damping)

  // Of the spring that gives way a little; 0 is stiff.
  float Frequency() const { return frequency; }
  void SetFrequency(float newFrequency);
  float Damping() const { return damping; }
  void SetDamping(float newDamping);

 private:
  float frequency = 0, damping = 0;
};
