#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

// A component that prepares itself whenever its object is taken from its pool, and cleans up when it goes back.
// Only those on the pooled object itself are told; PoolableParent passes it on to those below.
// The pool calls the two hooks; it is they that raise the two events.
class IPoolable {
 public:
  Event<> Got;
  Event<> Returned;

  virtual ~IPoolable() = default;
  virtual void InitOnGotFromPool() { Got(); }             // the object is active again
  virtual void DisposeOnReturnedToPool() { Returned(); }  // the object is still active
};
INTERFACE(IPoolable)
