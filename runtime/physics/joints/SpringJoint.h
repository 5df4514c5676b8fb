#pragma once
#include "runtime/physics/joints/Joint.h"

// Pulls and pushes its two anchors to a distance, as a spring does.
class SpringJoint : public Joint {
 public:
  FIELDS(SpringJoint, Joint, distance, frequency, damping)

  float Distance() const { return distance; }
  void SetDistance(float newDistance);
  float Frequency() const { return frequency; }  // swings a second
  void SetFrequency(float newFrequency);
  float Damping() const { return damping; }  // 1 swings no more
  void SetDamping(float newDamping);

 private:
  float distance = 1;
  float frequency = 1, damping = 0;
};
