#pragma once
#include "runtime/physics/joints/Joint.h"

// A rod between its two anchors; as a rope it only keeps them from going further apart.
class DistanceJoint : public Joint {
 public:
  float distance = 1;
  bool rope = false;
  FIELDS(DistanceJoint, Joint, distance, rope)

 protected:
  b2Joint* Make(const Ends& ends) override;
  void Tune() override;
};
