#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

// A component that prepares itself whenever its object is taken from its pool, and cleans up when it goes back.
// Only those on the pooled object itself are told; PoolableParent passes it on to those below.
class IPoolable {
 public:
  Event<> Got;
  Event<> Returned;

  virtual ~IPoolable() = default;
  virtual void InitOnGotFromPool() {}        // the object is active again
  virtual void DisposeOnReturnedToPool() {}  // the object is still active

  void TellGot() {
    InitOnGotFromPool();
    Got();
  }
  void TellReturned() {
    DisposeOnReturnedToPool();
    Returned();
  }
};
INTERFACE(IPoolable)
