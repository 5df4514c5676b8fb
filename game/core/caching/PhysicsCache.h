#pragma once
#include "game/core/caching/PooledList.h"
#include "runtime/object/Ref.h"

class Collider;

// Lends out the lists that area queries write into, so that a blast needs no new memory:
//   PooledList found = PhysicsCache::GetOrCreateCollidersList();
//   Physics::OverlapCircle(center, radius, filter, found.List());
class PhysicsCache {
 public:
  // It still holds what its last user left in it.
  static PooledList<Ref<Collider>> GetOrCreateCollidersList();
};
