#pragma once
#include "runtime/object/Component.h"

// A trigger that harpoons stick in, though they fly through all others.
class IStuckSource {
 public:
  virtual ~IStuckSource() = default;
};
INTERFACE(IStuckSource)

// Makes the triggers of its object, or of its body, such ones.
class StuckSource : public Component, public IStuckSource {
  FIELDS(StuckSource, Component)
};
