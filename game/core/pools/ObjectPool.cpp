/*
 * Hands out copies of one prefab and takes them back for reuse. Take prefers a resting instance
 * and copies the prefab only when none is left; Return switches the instance off, hangs it below
 * the container and lets it rest. A registry shared by all pools maps object ids to the owning
 * pool, the resting flag and the pending delayed return, so the pool can be found from the
 * instance alone. The flag and the deque of resting instances have to change together.
 */
#include "game/core/pools/ObjectPool.h"

#include <unordered_map>

#include "game/core/pools/IPoolable.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/Log.h"
#include "runtime/object/Scene.h"

namespace Pooling {

namespace {
// The registry's record of one object: Make enters it, and Dispose erases it, as does a forced
// return that finds the object destroyed.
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

// The pointer leads into the shared map. Later insertions leave it valid, but erasing that entry
// doesn't.
Instance* Find(Ref<SceneObject> object) {
  auto found = Instances().find(object.Id());
  return found == Instances().end() ? nullptr : &found->second;
}

// To ask each component anew takes longer than all the rest, so each class is asked once: in all objects of a class the
// interface lies at the same distance.
IPoolable* AsPoolable(Component& component) {
  static auto& distances = *new std::unordered_map<const std::type_info*, std::optional<std::ptrdiff_t>>();
  char* start = reinterpret_cast<char*>(&component);
  // The key is the object's runtime class. An empty value means that the class was asked and isn't
  // poolable. If the interface lies 48 bytes past the component, 48 is stored, and later objects
  // of that class just add 48 to their own address.
  auto [known, isNew] = distances.try_emplace(&typeid(component));
  if (isNew)
    if (auto* poolable = dynamic_cast<IPoolable*>(&component))
      known->second = reinterpret_cast<char*>(poolable) - start;
  return known->second ? reinterpret_cast<IPoolable*>(start + *known->second) : nullptr;
}

// By place, not by a list made for it: this runs for every shot and every spark. A hook may add components.
void TellPoolables(SceneObject& instance, void (IPoolable::*hook)()) {
  // The count is read once, so components that a hook adds aren't told in this round; the list
  // itself is fetched anew at each step, as it may have moved by growing.
  for (size_t i = 0, count = instance.Components().size(); i < count; i++)
    if (IPoolable* poolable = AsPoolable(*instance.Components()[i])) Guarded("pool", [&] { (poolable->*hook)(); });
}
}  // namespace

ObjectPool::ObjectPool(Ref<SceneObject> prefab) : ObjectPool(prefab, {}) {}

ObjectPool::ObjectPool(Ref<SceneObject> prefab, PoolInitSettings newSettings)
    : prefab(prefab), settings(std::move(newSettings)) {
  if (!prefab) throw std::invalid_argument("a pool needs a prefab");
  // An enum can hold a number that was cast into it: a 7, say, is logged and treated as Stack.
  if (settings.collectionType != CollectionType::Stack && settings.collectionType != CollectionType::Queue) {
    Log::Error(std::to_string(static_cast<int>(settings.collectionType)) + ". Using Stack instead.");
    settings.collectionType = CollectionType::Stack;
  }
  MakeContainer();
  initialLocalPosition = prefab->transform.LocalPosition();
  initialLocalRotation = prefab->transform.LocalRotation();
  initialLocalScale = prefab->transform.LocalScale();
  // Has to come last, since the warm-up already takes and returns instances and so needs the
  // container and the initial pose.
  WarmUp();
}

void ObjectPool::MakeContainer() {
  std::string name = settings.releacedInstancesParent;
  // Without a given name, a prefab called Stone gets pool-t-Stone if the pool goes with the scene
  // and pool-f-Stone if it stays.
  if (name.empty()) name = (DestroyOnLoad() ? "pool-t-" : "pool-f-") + prefab->Name();
  container = SceneObject::Create(name).transform;
  if (!DestroyOnLoad()) Scenes::Keep(container->object);
}

void ObjectPool::WarmUp() {
  InitializationSettings how = WithInit(settings.initializator);
  // All are taken before any is returned. Returned one by one, the same instance would be handed
  // out again each time, and a capacity of 3 would end with a single copy.
  for (int i = 0; i < settings.initialCapacity; i++) how.GetOrCreate();
  ForceReturnAllInstancesImmediate();
}

// A second call finds empty lists and no container and changes nothing, so the destructor may
// follow an explicit call.
void ObjectPool::Dispose() {
  for (const Ref<SceneObject>& instance : std::exchange(created, {})) {
    Instances().erase(instance.Id());
    Destroy(instance);
  }
  resting.clear();
  prefab = nullptr;
  if (!container) return;
  // The delayed returns run on the container and hold a pointer to this pool, so they are stopped
  // before either goes.
  container->StopRoutines();
  Destroy(std::exchange(container, nullptr)->object);
}

ObjectPool* ObjectPool::Of(Ref<SceneObject> object) {
  Instance* instance = Find(object);
  return instance ? instance->pool : nullptr;
}

bool ObjectPool::IsResting(Ref<SceneObject> object) {
  Instance* instance = Find(object);
  return instance && instance->resting;
}

InitializationSettings ObjectPool::WithInit(std::function<void(Ref<SceneObject>)> preInitializator) {
  InitializationSettings how(*this);
  how.prePreInitializator = std::move(preInitializator);
  return how;
}

// With null settings the instance keeps the pose and parent it has. Got is raised last, when
// settings, activation and hooks are done.
Ref<SceneObject> ObjectPool::Take(const InitializationSettings* how) {
  Ref<SceneObject> instance = TakeResting();
  bool isNew = !instance;
  if (isNew) instance = Make();
  if (how) how->ApplyTo(instance, isNew);
  instance->SetActive(true);
  TellPoolables(*instance, &IPoolable::InitOnGotFromPool);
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
    // After A, B and C were returned in this order, Stack takes C from the back and Queue takes A
    // from the front.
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

// True only for an instance of this pool that is in play. Null and the prefab are refused
// untouched, and a resting instance is refused so that it can't enter the deque twice. Anything
// else is destroyed, even if another pool made it.
bool ObjectPool::Accepts(Ref<SceneObject> instance) const {
  if (!instance || instance == prefab) return false;
  if (Instance* known = Find(instance); known && known->pool == this) return !known->resting;
  Destroy(instance);
  return false;
}

void ObjectPool::Return(Ref<SceneObject> instance) {
  if (!Accepts(instance)) return;
  Instance& known = *Find(instance);
  // A delayed return left running could pull the instance back after somebody else had taken it.
  known.delayedReturn.Stop();
  // Set before the hooks run, so that a hook returning the same instance again is turned away by
  // Accepts.
  known.resting = true;
  resting.push_back(instance);
  TellPoolables(*instance, &IPoolable::DisposeOnReturnedToPool);
  instance->SetActive(false);
  instance->transform.SetParent(container);
  Guarded("pool", [&] { Returned(*this, instance); });
}

void ObjectPool::ReturnDelayed(Ref<SceneObject> instance, float scaledDelay) {
  if (!Accepts(instance) || Find(instance)->delayedReturn) return;
  Find(instance)->delayedReturn = InvokeDelayed(container, scaledDelay, [this, instance] { Return(instance); });
}

void ObjectPool::ReturnDelayedUnscaled(Ref<SceneObject> instance, float unscaledDelay) {
  if (!Accepts(instance) || Find(instance)->delayedReturn) return;
  Find(instance)->delayedReturn =
      InvokeDelayedUnscaled(container, unscaledDelay, [this, instance] { Return(instance); });
}

void ObjectPool::ForceReturnAllInstancesImmediate() {
  // The list is moved out and rebuilt on the way, which drops destroyed instances along with their
  // records: of five with one destroyed, four are entered again. Copies made by a hook meanwhile
  // join the new list without disturbing this loop. Return passes over those already at rest.
  for (const Ref<SceneObject>& instance : std::exchange(created, {})) {
    if (!instance) {  // somebody destroyed it
      Instances().erase(instance.Id());
      continue;
    }
    created.push_back(instance);
    Return(instance);
  }
}

}  // namespace Pooling
