#pragma once
#include <deque>

#include "game/core/pools/InitializationSettings.h"
#include "runtime/object/Event.h"

namespace Pooling {
// The copies of one template: those in play, and those that rest until they are needed again.
class ObjectPool {
 public:
  enum class CollectionType {
    Stack,
    Queue
  };  // the last one returned is taken first, or the one that has rested longest

  struct PoolInitSettings {
    int initialCapacity = 0;
    std::string releacedInstancesParent{};  // the name of the object that those at rest hang below
    bool destroyPoolOnSceneLoaded = true;
    CollectionType collectionType = CollectionType::Stack;
    std::function<void(Ref<SceneObject>)> initializator{};  // for those of the initial capacity
  };

  Event<ObjectPool&, Ref<SceneObject>> Got;
  Event<ObjectPool&, Ref<SceneObject>> Returned;

  explicit ObjectPool(Ref<SceneObject> prefab, PoolInitSettings settings);
  ObjectPool(const ObjectPool&) = delete;
  ~ObjectPool();

  Ref<SceneObject> Prefab() const { return prefab; }
  bool DestroyOnLoad() const { return settings.destroyPoolOnSceneLoaded; }
  int ReleacedInstancesCount() const { return static_cast<int>(resting.size()); }
  int CreatedInstancesCount() const { return static_cast<int>(created.size()); }

  InitializationSettings WithInit() { return InitializationSettings(*this); }
  Ref<SceneObject> GetOrCreate(const InitializationSettings& how);

  // What this pool didn't make is left alone.
  void Return(Ref<SceneObject> instance);
  // The first request counts; a return before its time cancels it.
  void ReturnDelayed(Ref<SceneObject> instance, float scaledDelay);
  void ReturnDelayedUnscaled(Ref<SceneObject> instance, float unscaledDelay);
  void ForceReturnAllInstancesImmediate();

  // The pool that made it; null when it comes from none.
  static ObjectPool* Of(Ref<SceneObject> instance);
  static bool IsResting(Ref<SceneObject> instance);

 private:
  Ref<SceneObject> Make();
  Ref<SceneObject> TakeResting();
  bool IsInPlay(Ref<SceneObject> instance) const;
  Transform& Container();

  Ref<SceneObject> prefab;
  PoolInitSettings settings;
  Ref<Transform> container;  // those at rest hang below it
  std::vector<Ref<SceneObject>> created;
  std::deque<Ref<SceneObject>> resting;
};
}  // namespace Pooling
