#pragma once
#include "runtime/object/Component.h"

// Holds a unit captive.
// Least form: what pops it, still abstract.
class Bubble : public Component {
  FIELDS(Bubble, Component)

 public:
  virtual void BubbleCollision() = 0;
};
