#pragma once
#include <deque>

#include "game/core/pools/InitializationSettings.h"
#include "runtime/object/Event.h"

namespace Pooling {
// The copies of one template: those in play, and those that rest until they are needed again.
class ObjectPool {
 public:
  // The last one returned is taken first, or the one that has rested longest.
  enum class CollectionType { Stack, Queue };

  struct PoolInitSettings {
    int initialCapacity = 0;
    std::string releacedInstancesParent{};  // the name of the object that those at rest hang below
    bool destroyPoolOnSceneLoaded = true;
    CollectionType collectionType = CollectionType::Stack;
    std::function<void(Ref<SceneObject>)> initializator{};  // for those of the initial capacity
  };

  Event<ObjectPool&, Ref<SceneObject>> Got;
  Event<ObjectPool&, Ref<SceneObject>> Returned;

  explicit ObjectPool(Ref<SceneObject> prefab);
  ObjectPool(Ref<SceneObject> prefab, PoolInitSettings settings);
  ObjectPool(const ObjectPool&) = delete;
  ~ObjectPool() { Dispose(); }

  Ref<SceneObject> Prefab() const { return prefab; }
  Ref<Transform> ReleacedInstancesParent() const { return container; }
  bool DestroyOnLoad() const { return settings.destroyPoolOnSceneLoaded; }
  int ReleacedInstancesCount() const { return static_cast<int>(resting.size()); }
  int CreatedInstancesCount() const { return static_cast<int>(created.size()); }

  InitializationSettings WithInit(std::function<void(Ref<SceneObject>)> preInitializator = {});
  // As it lies: neither placed nor taken from below the pool's object.
  Ref<SceneObject> GetOrCreate() { return Take(nullptr); }

  // What this pool didn't make is destroyed.
  void Return(Ref<SceneObject> instance);
  // The first request counts; a return before its time cancels it.
  void ReturnDelayed(Ref<SceneObject> instance, float scaledDelay);
  void ReturnDelayedUnscaled(Ref<SceneObject> instance, float unscaledDelay);
  void ForceReturnAllInstancesImmediate();
  // Destroys all that it made, at rest or in play.
  void Dispose();

  bool Contains(Ref<SceneObject> instance) const { return IsFromPool(instance) && IsResting(instance); }
  bool IsFromPool(Ref<SceneObject> instance) const { return Of(instance) == this; }

  // The pool that made it; null when it comes from none.
  static ObjectPool* Of(Ref<SceneObject> instance);
  static bool IsResting(Ref<SceneObject> instance);

 private:
  friend class InitializationSettings;
  void MakeContainer();
  void WarmUp();
  Ref<SceneObject> Take(const InitializationSettings* how);
  Ref<SceneObject> Make();
  Ref<SceneObject> TakeResting();
  bool Accepts(Ref<SceneObject> instance) const;

  Ref<SceneObject> prefab;
  PoolInitSettings settings;
  Ref<Transform> container;  // those at rest hang below it, and it runs the delayed returns
  Vector3 initialLocalPosition, initialLocalScale;
  Quaternion initialLocalRotation;
  std::vector<Ref<SceneObject>> created;
  std::deque<Ref<SceneObject>> resting;
};
}  // namespace Pooling
