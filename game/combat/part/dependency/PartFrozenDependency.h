#pragma once
#include "runtime/object/Component.h"

// What freezes and thaws together with its object.
// Least form: what a projectile calls, still abstract.
class PartFrozenDependency : public Component {
  FIELDS(PartFrozenDependency, Component)

 public:
  virtual void FreezeDependencies(float duration) = 0;
  virtual void UnfreezeDependency() = 0;
};
