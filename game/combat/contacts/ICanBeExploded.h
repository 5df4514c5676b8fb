#pragma once
#include "runtime/object/Type.h"

// What goes off when a blast reaches it.
class ICanBeExploded {
 public:
  virtual ~ICanBeExploded() = default;
  virtual void Explode() = 0;
};
INTERFACE(ICanBeExploded)
