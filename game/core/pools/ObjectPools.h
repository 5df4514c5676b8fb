#pragma once
#include "game/core/pools/ObjectPool.h"

// Whatever appears in play again and again is taken from here and given back:
//   Ref<SceneObject> stone = ObjectPools::WithInit(stoneTemplate).WithPosition(place).GetOrCreate();
//   ObjectPools::Return(stone);
// With every scene that is loaded, the pools go or, if made to last, take back all that is theirs.
class ObjectPools {
 public:
  static inline Event<Pooling::ObjectPool&> Created;
  // With the pools that stay on after a scene was loaded.
  static inline Event<const std::vector<Pooling::ObjectPool*>&> Clean;

  // Only for a template that has no pool yet: the first use of any other makes a plain one.
  static void InitializePool(Ref<SceneObject> prefab, Pooling::ObjectPool::PoolInitSettings settings);
  static bool HasPoolFor(Ref<SceneObject> prefab);

  // An instance counts as its template.
  static Pooling::InitializationSettings WithInit(Ref<SceneObject> prefab);
  // Below a parent; place and rotation are those of the world.
  static Pooling::InitializationSettings WithInit(Ref<SceneObject> prefab, Ref<Transform> parent,
                                                  std::optional<Vector3> position = {},
                                                  std::optional<Quaternion> rotation = {});
  static Ref<SceneObject> GetOrCreate(Ref<SceneObject> prefab) { return WithInit(prefab).GetOrCreate(); }
  template <class T>
  static Ref<T> GetOrCreate(Ref<T> prefab) {
    return GetOrCreate(Ref<SceneObject>(prefab->object))->template Get<T>();
  }

  // What came from no pool is left alone.
  static void Return(Ref<SceneObject> instance);
  static void ReturnDelayed(Ref<SceneObject> instance, float scaledDelay);
  static void ReturnDelayedUnscaled(Ref<SceneObject> instance, float unscaledDelay);

  static bool IsInPool(Ref<SceneObject> instance);    // at rest
  static bool IsFromPool(Ref<SceneObject> instance);  // at rest or in play

  // A component stands for its object.
  static void Return(Ref<Component> instance) { Return(ObjectOf(instance)); }
  static void ReturnDelayed(Ref<Component> instance, float delay) { ReturnDelayed(ObjectOf(instance), delay); }
  static void ReturnDelayedUnscaled(Ref<Component> instance, float delay) {
    ReturnDelayedUnscaled(ObjectOf(instance), delay);
  }
  static bool IsInPool(Ref<Component> instance) { return IsInPool(ObjectOf(instance)); }
  static bool IsFromPool(Ref<Component> instance) { return IsFromPool(ObjectOf(instance)); }

 private:
  static Ref<SceneObject> ObjectOf(Ref<Component> component) { return component ? &component->object : nullptr; }
};
