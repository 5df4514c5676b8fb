#pragma once
#include "runtime/physics/joints/Joint.h"

// Pulls and pushes its two anchors to a distance, as a spring does.
class SpringJoint : public Joint {
 public:
  float distance = 1;
  float frequency = 1;  // swings a second
  float damping = 0;    // 1 swings no more
  FIELDS(SpringJoint, Joint, distance, frequency, damping)

 protected:
  b2Joint* Make(const Ends& ends) override;
  void Tune() override;
};
