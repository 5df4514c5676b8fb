#pragma once
#include "runtime/physics/joints/Joint.h"

// A rod between its two anchors; as a rope it only keeps them from going further apart.
class DistanceJoint : public Joint {
 public:
  FIELDS(DistanceJoint, Joint, distance, rope)

  float Distance() const { return distance; }
  void SetDistance(float newDistance);
  bool Rope() const { return rope; }
  void SetRope(bool on);

 private:
  float distance = 1;
  bool rope = false;
};
