#include "game/core/pools/ObjectPool.h"

#include <unordered_map>

#include "game/core/pools/IPoolable.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/Log.h"
#include "runtime/object/Scene.h"

namespace Pooling {

namespace {
struct Instance {
  ObjectPool* pool;
  bool resting = false;
  RoutineHandle delayedReturn;
};

// By the ids of the objects. It is never freed, for pools may outlast the end of the program.
std::unordered_map<int, Instance>& Instances() {
  static auto& instances = *new std::unordered_map<int, Instance>();
  return instances;
}

Instance* Find(Ref<SceneObject> object) {
  auto found = Instances().find(object.Id());
  return found == Instances().end() ? nullptr : &found->second;
}
}  // namespace

ObjectPool::ObjectPool(Ref<SceneObject> prefab, PoolInitSettings newSettings)
    : prefab(prefab), settings(std::move(newSettings)) {
  if (!prefab) throw std::invalid_argument("a pool needs a prefab");
  InitializationSettings first(*this);
  if (settings.initializator)
    first.WithPreInitialization([this](const PreInitializationArgs& args) { settings.initializator(args.instance); });
  for (int i = 0; i < settings.initialCapacity; i++) GetOrCreate(first);
  for (const Ref<SceneObject>& instance : created) Return(instance);
}

ObjectPool::~ObjectPool() {
  for (const Ref<SceneObject>& instance : created) {
    Instances().erase(instance.Id());
    Destroy(instance);
  }
  if (!container) return;
  container->StopRoutines();
  Destroy(container->object);
}

ObjectPool* ObjectPool::Of(Ref<SceneObject> object) {
  Instance* instance = Find(object);
  return instance ? instance->pool : nullptr;
}

bool ObjectPool::IsResting(Ref<SceneObject> object) {
  Instance* instance = Find(object);
  return instance && instance->resting;
}

Ref<SceneObject> ObjectPool::GetOrCreate(const InitializationSettings& how) {
  Ref<SceneObject> instance = TakeResting();
  bool isNew = !instance;
  if (isNew) instance = Make();
  how.ApplyTo(instance, isNew);
  instance->SetActive(true);
  for (const Ref<IPoolable>& poolable : instance->GetAll<IPoolable>()) Guarded("pool", [&] { poolable->TellGot(); });
  Guarded("pool", [&] { Got(*this, instance); });
  return instance;
}

Ref<SceneObject> ObjectPool::Make() {
  Ref<SceneObject> instance = Copy(prefab);
  Instances()[instance.Id()].pool = this;
  created.push_back(instance);
  return instance;
}

Ref<SceneObject> ObjectPool::TakeResting() {
  while (!resting.empty()) {
    bool lastFirst = settings.collectionType == CollectionType::Stack;
    Ref<SceneObject> instance = lastFirst ? resting.back() : resting.front();
    if (lastFirst)
      resting.pop_back();
    else
      resting.pop_front();
    if (!instance) continue;  // somebody destroyed it
    Find(instance)->resting = false;
    return instance;
  }
  return nullptr;
}

bool ObjectPool::IsInPlay(Ref<SceneObject> instance) const {
  return instance && Of(instance) == this && !IsResting(instance);
}

void ObjectPool::Return(Ref<SceneObject> instance) {
  if (!IsInPlay(instance)) return;
  Find(instance)->delayedReturn.Stop();
  Find(instance)->resting = true;
  resting.push_back(instance);
  for (const Ref<IPoolable>& poolable : instance->GetAll<IPoolable>())
    Guarded("pool", [&] { poolable->TellReturned(); });
  instance->SetActive(false);
  instance->transform.SetParent(Container());
  Guarded("pool", [&] { Returned(*this, instance); });
}

void ObjectPool::ReturnDelayed(Ref<SceneObject> instance, float scaledDelay) {
  if (!IsInPlay(instance) || Find(instance)->delayedReturn) return;
  Find(instance)->delayedReturn = InvokeDelayed(Container(), scaledDelay, [this, instance] { Return(instance); });
}

void ObjectPool::ReturnDelayedUnscaled(Ref<SceneObject> instance, float unscaledDelay) {
  if (!IsInPlay(instance) || Find(instance)->delayedReturn) return;
  Find(instance)->delayedReturn =
      InvokeDelayedUnscaled(Container(), unscaledDelay, [this, instance] { Return(instance); });
}

void ObjectPool::ForceReturnAllInstancesImmediate() {
  for (const Ref<SceneObject>& instance : std::exchange(created, {})) {
    if (!instance) {  // somebody destroyed it
      Instances().erase(instance.Id());
      continue;
    }
    created.push_back(instance);
    Return(instance);
  }
}

Transform& ObjectPool::Container() {
  if (container) return *container;
  std::string name = settings.releacedInstancesParent;
  if (name.empty()) name = (settings.destroyPoolOnSceneLoaded ? "pool-t-" : "pool-f-") + prefab->Name();
  container = SceneObject::Create(name).transform;
  if (!settings.destroyPoolOnSceneLoaded) Scenes::Keep(container->object);
  return *container;
}

}  // namespace Pooling
