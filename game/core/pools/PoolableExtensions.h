#pragma once
#include "game/core/pools/IPoolable.h"
#include "game/core/pools/ObjectPools.h"

// For whoever holds a pooled component by its interface.
inline void Releace(Ref<IPoolable> poolable) { ObjectPools::Return(dynamic_cast<Component*>(poolable.Get())); }
inline bool IsInPool(Ref<IPoolable> poolable) {
  return ObjectPools::IsInPool(dynamic_cast<Component*>(poolable.Get()));
}
