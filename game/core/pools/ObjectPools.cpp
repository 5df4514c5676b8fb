/*
 * Keeps one pool per prefab for the whole game and forwards takes and returns to the right one.
 * Taking makes a pool on first use, while returning goes by the registry of instances and needs no
 * prefab. After a scene is loaded, CleanUp drops the pools bound to scenes, calls back the
 * instances of the others and then raises Clean.
 */
#include "game/core/pools/ObjectPools.h"

#include "runtime/Log.h"
#include "runtime/object/Scene.h"

using Pooling::ObjectPool;

namespace {
// By the id of the prefab. It is never freed, for the scenes are gone before it would be.
std::unordered_map<int, std::unique_ptr<ObjectPool>>& Pools() {
  static auto& pools = *new std::unordered_map<int, std::unique_ptr<ObjectPool>>();
  return pools;
}
bool cleaning = false;
Ref<SceneObject> poolsManager, destroyablePoolsParent;

// What the objects of the pools hang below, so that they don't crowd the top of the scene.
Transform& ShelfFor(const ObjectPool& pool) {
  if (pool.DestroyOnLoad()) {
    if (!destroyablePoolsParent) destroyablePoolsParent = SceneObject::Create("DestroyablePoolsParent");
    return destroyablePoolsParent->transform;
  }
  if (!poolsManager) Scenes::Keep(poolsManager = SceneObject::Create("PoolsManager"));
  return poolsManager->transform;
}

void CleanUp(const std::string& /*scene*/) {
  cleaning = true;
  // Erasing an entry destroys its pool, whose destructor disposes of its instances, those in play
  // included.
  std::erase_if(Pools(), [](const auto& entry) { return entry.second->DestroyOnLoad(); });
  // Gathered after the erasing, so it names no pool that is gone. The map owns the pools through
  // unique_ptr, so these addresses hold even if its entries move.
  std::vector<ObjectPool*> remaining;
  for (const auto& [id, pool] : Pools()) remaining.push_back(pool.get());
  for (ObjectPool* pool : remaining) pool->ForceReturnAllInstancesImmediate();
  Destroy(std::exchange(destroyablePoolsParent, nullptr));
  Guarded("pools", [&] { ObjectPools::Clean(remaining); });
  cleaning = false;
}
// Initializing this constant is what subscribes CleanUp; the comma expression yields true once Add
// has run.
const bool listening = (Scenes::loaded.Add(&CleanUp), true);

ObjectPool& Make(Ref<SceneObject> prefab, ObjectPool::PoolInitSettings settings) {
  // A pool made now would be missing from the list that Clean's listeners get, and inserting it
  // could upset a walk over the map.
  if (cleaning) throw std::logic_error("Do not create pools inside Clean event.");
  // An entry that is already there is replaced, and its old pool destroyed. InitializePool comes
  // to this when a pool has lost its container.
  ObjectPool& pool = *(Pools()[prefab.Id()] = std::make_unique<ObjectPool>(prefab, std::move(settings)));
  pool.ReleacedInstancesParent()->SetParent(ShelfFor(pool));
  Guarded("pools", [&] { ObjectPools::Created(pool); });
  return pool;
}
}  // namespace

void ObjectPools::InitializePool(Ref<SceneObject> prefab, ObjectPool::PoolInitSettings settings) {
  // Where a usable pool exists, the new settings are dropped silently.
  if (!HasPoolFor(prefab)) Make(prefab, std::move(settings));
}

bool ObjectPools::HasPoolFor(Ref<SceneObject> prefab) {
  if (!prefab) throw std::invalid_argument("prefab");
  auto known = Pools().find(prefab.Id());
  return known != Pools().end() && known->second->ReleacedInstancesParent();  // without that, nothing comes back to it
}

Pooling::InitializationSettings ObjectPools::WithInit(Ref<SceneObject> prefab) {
  // Asked first, so that an instance passed as a prefab doesn't get a pool of its own with copies
  // of a copy.
  if (ObjectPool* maker = ObjectPool::Of(prefab)) return maker->WithInit();
  auto known = Pools().find(prefab.Id());
  return known == Pools().end() ? Make(prefab, {}).WithInit() : known->second->WithInit();
}

Pooling::InitializationSettings ObjectPools::WithInit(Ref<SceneObject> prefab, Ref<Transform> parent,
                                                      std::optional<Vector3> position,
                                                      std::optional<Quaternion> rotation) {
  Pooling::InitializationSettings how = WithInit(prefab);
  // ApplyTo sets the parent before position and rotation, so these hold in world space wherever
  // the parent stands. Without them the prefab's local pose counts below the parent.
  how.WithParent(parent, false);
  if (position) how.WithPosition(*position);
  if (rotation) how.WithRotation(*rotation);
  return how;
}

void ObjectPools::Return(Ref<SceneObject> instance) {
  // An object without a pool stops here; the pool's own Return would destroy it.
  if (ObjectPool* pool = ObjectPool::Of(instance)) pool->Return(instance);
}
void ObjectPools::ReturnDelayed(Ref<SceneObject> instance, float scaledDelay) {
  if (ObjectPool* pool = ObjectPool::Of(instance)) pool->ReturnDelayed(instance, scaledDelay);
}
void ObjectPools::ReturnDelayedUnscaled(Ref<SceneObject> instance, float unscaledDelay) {
  if (ObjectPool* pool = ObjectPool::Of(instance)) pool->ReturnDelayedUnscaled(instance, unscaledDelay);
}

bool ObjectPools::IsInPool(Ref<SceneObject> instance) { return ObjectPool::IsResting(instance); }
bool ObjectPools::IsFromPool(Ref<SceneObject> instance) { return ObjectPool::Of(instance); }
