/*
 * Lists the poolable components once, at creation, and calls those still alive at each take and
 * return, before its own event.
 */
#include "game/core/pools/PoolableParent.h"

void PoolableParent::OnCreated() {
  children = GetAllBelow<IPoolable>();
  // Left in the list, it would call itself without end.
  std::erase(children, Ref<IPoolable>(this));
}

void PoolableParent::InitOnGotFromPool() {
  for (const Ref<IPoolable>& child : children)
    if (child) child->InitOnGotFromPool();
  Got();
}

void PoolableParent::DisposeOnReturnedToPool() {
  for (const Ref<IPoolable>& child : children)
    if (child) child->DisposeOnReturnedToPool();
  Returned();
}
