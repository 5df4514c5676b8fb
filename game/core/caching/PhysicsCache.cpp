/*
 * Lends the list that came back longest ago, and makes one with the next id only when none is
 * waiting.
 */
#include "game/core/caching/PhysicsCache.h"

PooledList<Ref<Collider>> PhysicsCache::GetOrCreateCollidersList() {
  using List = PooledList<Ref<Collider>>;
  static int lastId = 0;
  static List::Pool& colliders = *new List::Pool;  // outlives every routine that holds a list

  if (colliders.empty()) return List({++lastId, {}}, colliders);
  List list(std::move(colliders.front()), colliders);
  colliders.pop_front();
  return list;
}
