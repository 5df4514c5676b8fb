#pragma once
#include <deque>
#include <unordered_map>

#include "game/core/pools/InitializationSettings.h"
#include "runtime/object/Event.h"

namespace Pooling {
// The copies of one template: those in play, and those that rest until they are needed again.
class ObjectPool {
 public:
  enum class CollectionType { Stack, Queue };  // the last one returned is taken first, or the one that has rested longest

  struct PoolInitSettings {
    int initialCapacity = 0;
    std::string releacedInstancesParent;  // the name of the object that those at rest hang below
    bool destroyPoolOnSceneLoaded = true;
    CollectionType collectionType = CollectionType::Stack;
    std::function<void(Ref<SceneObject>)> initializator;  // for those of the initial capacity
  };

  Event<ObjectPool&, Ref<SceneObject>> Got;
  Event<ObjectPool&, Ref<SceneObject>> Returned;

  explicit ObjectPool(Ref<SceneObject> prefab, PoolInitSettings settings = {});
  ObjectPool(const ObjectPool&) = delete;
  ~ObjectPool();

  Ref<SceneObject> Prefab() const { return prefab; }
  bool DestroyOnLoad() const { return settings.destroyPoolOnSceneLoaded; }
  int ReleacedInstancesCount() const { return static_cast<int>(resting.size()); }
  int CreatedInstancesCount() const { return static_cast<int>(created.size()); }

  InitializationSettings WithInit() { return InitializationSettings(*this); }
  Ref<SceneObject> GetOrCreate(const InitializationSettings& how);

  // What this pool didn't make is destroyed.
  void Return(Ref<SceneObject> instance);
  // The first request counts; a return before its time cancels it.
  void ReturnDelayed(Ref<SceneObject> instance, float scaledDelay);
  void ReturnDelayedUnscaled(Ref<SceneObject> instance, float unscaledDelay);
  void ForceReturnAllInstancesImmediate();

  bool Contains(Ref<SceneObject> instance) const;  // at rest here
  bool IsFromPool(Ref<SceneObject> instance) const { return states.contains(instance.Id()); }

 private:
  struct State {
    bool resting = false;
    RoutineHandle delayedReturn;
  };

  Ref<SceneObject> TakeResting();
  bool MayReturn(Ref<SceneObject> instance);
  Transform& Container();

  Ref<SceneObject> prefab;
  PoolInitSettings settings;
  Ref<Transform> container;
  std::vector<Ref<SceneObject>> created;
  std::deque<Ref<SceneObject>> resting;
  std::unordered_map<int, State> states;  // by the id of the instance
};
}  // namespace Pooling
