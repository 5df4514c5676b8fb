#pragma once
#include "runtime/object/Type.h"

// Whatever frost can stop.
class IFreezable {
 public:
  virtual ~IFreezable() = default;
  virtual bool IsFrozen() const = 0;
  virtual void SetIsFrozen(bool frozen) = 0;
  virtual void Freeze(float duration) = 0;
  virtual void Unfreeze() = 0;
};
INTERFACE(IFreezable)

// One that shows its frost itself, and needs no tint from what it hangs on.
class IFreezablePart : public IFreezable {};
INTERFACE(IFreezablePart)
