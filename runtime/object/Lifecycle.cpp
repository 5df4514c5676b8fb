/*
 * Runs the callbacks of components through their whole life, each behind a guard that logs a
 * standard exception and goes on. The flags created, running, started and leaving are set before
 * the callback that belongs to them, so that nested calls find the new state. A change of activity
 * first settles the flags of a tree, then switches its components, which puts them into or out of
 * the frame lists and queues them for OnStart. Doom only queues what is to go; RemoveDestroyed
 * says the goodbyes and frees the memory.
 */
#include "runtime/object/Lifecycle.h"

#include "runtime/Log.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"

namespace {
template <class Work>
void GuardedCall(Component& component, const char* callback, Work&& work) {
  try {
    work();
  } catch (const std::exception& exception) {
    Log::Exception(exception, component.GetType().name + "::" + callback);
  }
}

}  // namespace

// The components that want one kind of frame callback, in the order of their ids. One that leaves is blanked, so that a
// pass that is under way keeps its place.
class CallbackList {
 public:
  CallbackList(int index, Component::Callback callback, void (Component::*call)(), const char* name)
      : callback(callback), call(call), index(index), name(name) {}

  // Ids that arrive in rising order keep the list sorted at no cost. After 4 and 9, adding 6
  // clears the flag, since 9 < 6 fails, and the next Tidy sorts. The place noted in the component
  // spares Remove a search.
  void Add(Component& component) {
    sorted = sorted && (components.empty() || lastId < component.Id());
    lastId = std::max(lastId, component.Id());
    component.places[index] = static_cast<int>(components.size());
    components.push_back(&component);
  }
  // The component must be in the list, as its place is used unchecked. Switch sees to that: it
  // disables only what is running, and so was added by Enable.
  void Remove(Component& component) {
    components[component.places[index]] = nullptr;
    component.places[index] = -1;
    holes = true;
  }
  void Call() {
    Tidy();
    size_t count = components.size();  // those enabled meanwhile wait for the next pass
    for (size_t i = 0; i < count; i++) {
      Component* component = components[i];
      // One that is enabled but still waits for its OnStart gets no frame yet.
      if (component && component->started) GuardedCall(*component, name, [&] { (component->*call)(); });
    }
  }
  const Component::Callback callback;

 private:
  void Tidy() {
    if (!holes && sorted) return;
    // Blanks go first, since the sort reads the id of each entry.
    if (holes) std::erase(components, nullptr);
    if (!sorted)
      std::sort(components.begin(), components.end(), [](Component* a, Component* b) { return a->Id() < b->Id(); });
    // Both steps move entries, so the noted places are written anew; with an old one, Remove would
    // blank another component.
    for (size_t i = 0; i < components.size(); i++) components[i]->places[index] = static_cast<int>(i);
    lastId = components.empty() ? 0 : components.back()->Id();
    holes = false;
    sorted = true;
  }

  void (Component::*call)();
  int index;
  const char* name;
  std::vector<Component*> components;
  int lastId = 0;
  bool sorted = true;
  bool holes = false;
};

namespace {
// The first number is the list's own slot in Component::places, so no two lists may share one.
CallbackList lists[] = {{0, Component::PhysicsStep, &Component::OnPhysicsStep, "OnPhysicsStep"},
                        {1, Component::Frame, &Component::OnFrame, "OnFrame"},
                        {2, Component::LateFrame, &Component::OnLateFrame, "OnLateFrame"}};
// These are plain pointers, so RemoveDestroyed takes out what is leaving before it frees anything.
std::vector<Component*> toStart;
std::vector<Ref<SceneObject>> doomedObjects;  // one may go earlier, with its parent
std::vector<Ref<Component>> doomedComponents;
std::vector<Ref<Component>> watchers;

// Callbacks may add components and children, so this goes by index and sees them.
template <class Visit>
void Each(SceneObject& top, const Visit& visit) {
  visit(top);
  for (int i = 0; i < top.transform.ChildCount(); i++) Each(top.transform.Child(i)->object, visit);
}

void Collect(SceneObject& top, std::vector<Component*>& all) {
  Each(top,
       [&](SceneObject& object) { all.insert(all.end(), object.Components().begin(), object.Components().end()); });
}
}  // namespace

void Lifecycle::Awaken(const std::vector<SceneObject*>& tops) {
  std::vector<Component*> all;
  for (SceneObject* top : tops) {
    SpreadActive(*top);  // first, so that OnCreated finds what is active around it, and can start routines
    Collect(*top, all);
  }
  // All are created before any is enabled, so an OnEnabled can count on every OnCreated of these
  // trees having had its turn.
  for (Component* component : all)
    if (!component->created) Create(*component);
  Switch(all);
}

void Lifecycle::Awaken(Component& added) {
  Create(added);
  Switch(added);
}

void Lifecycle::Create(Component& component) {
  // Set first, so that an awakening of the tree from inside OnCreated passes this one over.
  component.created = true;
  if (component.Answers(Component::Seen | Component::Unseen)) watchers.push_back(component);
  if (component.Answers(Component::Created)) GuardedCall(component, "OnCreated", [&] { component.OnCreated(); });
}

void Lifecycle::Refresh(SceneObject& top) {
  if (top.leaving) Doom(top);  // it was told goodbye: wherever it is moved now, it goes
  Switch(SpreadActive(top));
}

// Goes down from the top and stops where a flag is already right, since what lies below depends on
// that flag. When a parent is switched on, a child with activeSelf off stays off, and nothing
// under it is visited or reported.
std::vector<Component*> Lifecycle::SpreadActive(SceneObject& top) {
  std::vector<Component*> changed;
  if (top.IsTemplate()) return changed;
  auto spread = [&](auto& self, SceneObject& object, bool parentActive) -> void {
    bool now = parentActive && object.activeSelf && !object.leaving;
    if (object.active == now) return;
    object.active = now;
    if (!now) object.deactivations++;
    changed.insert(changed.end(), object.components.begin(), object.components.end());
    for (Transform* child : object.transform.children) self(self, child->object, now);
  };
  spread(spread, top, top.transform.parent ? top.transform.parent->object.active : true);
  return changed;
}

void Lifecycle::Switch(const std::vector<Component*>& components) {
  for (Component* component : components) {
    Switch(*component);
    // Routines stop when the object is inactive; switching off the component alone leaves them
    // running here.
    if (!component->object.active) component->StopRoutines();
  }
}

// Does nothing when the component is already as it should be, so repeated calls do no harm. MayRun
// is asked again after Enable, because OnEnabled may have changed the answer.
void Lifecycle::Switch(Component& component) {
  if (component.MayRun() && !component.running) Enable(component);
  if (!component.MayRun() && component.running) Disable(component);
}

void Lifecycle::Enable(Component& component) {
  component.running = true;
  for (CallbackList& list : lists)
    if (component.Answers(list.callback)) list.Add(component);
  // Without an OnStart to wait for, it counts as started at once and gets the coming frames.
  if (!component.started) {
    if (component.Answers(Component::Start))
      toStart.push_back(&component);
    else
      component.started = true;
  }
  if (component.Answers(Component::EnabledCall)) GuardedCall(component, "OnEnabled", [&] { component.OnEnabled(); });
}

void Lifecycle::Disable(Component& component) {
  component.running = false;
  for (CallbackList& list : lists)
    if (component.Answers(list.callback)) list.Remove(component);
  if (component.Answers(Component::Disabled)) GuardedCall(component, "OnDisabled", [&] { component.OnDisabled(); });
}

void Lifecycle::StartNew() {
  // A start may bring up others that must start before the same frame.
  while (!toStart.empty()) {
    std::vector<Component*> now;
    // The queue is emptied before the calls, since an OnStart may enable others and so add to it
    // while this row is being walked.
    now.swap(toStart);
    std::stable_sort(now.begin(), now.end(), [](Component* a, Component* b) { return a->Id() < b->Id(); });
    for (Component* component : now) {
      // One that was hidden and shown again before its start is queued twice; the first entry sets
      // started, and the second is skipped here.
      if (!component->running || component->started) continue;  // hidden meanwhile: it waits for its next activation
      component->started = true;
      GuardedCall(*component, "OnStart", [&] { component->OnStart(); });
    }
  }
}

void Lifecycle::Call(Component::Callback callback) {
  for (CallbackList& list : lists)
    if (list.callback == callback) list.Call();
}

// The object lives on until RemoveDestroyed. The mark keeps a second call from queueing it again.
void Lifecycle::Doom(Ref<SceneObject> object) {
  if (!object || object->doomed) return;
  object->doomed = true;
  doomedObjects.push_back(object);
}

void Lifecycle::Doom(Ref<Component> component) {
  if (!component || component->doomed) return;
  if (component.Get() == &component->transform) throw std::invalid_argument("a transform goes only with its object");
  component->doomed = true;
  doomedComponents.push_back(component);
}

void Lifecycle::SayGoodbye(Component& component) {
  // Marked even if it was never created; in that case it goes without OnDestroyed.
  component.leaving = true;
  if (component.created && component.Answers(Component::Destroyed))
    GuardedCall(component, "OnDestroyed", [&] { component.OnDestroyed(); });
}

bool Lifecycle::SayGoodbye(SceneObject& top) {
  std::vector<Component*> all;
  Collect(top, all);
  std::erase_if(all, [](Component* component) { return component->leaving; });
  for (Component* component : all) {
    if (!component->transform.IsBelow(top.transform)) continue;  // taken out of the tree in time, it lives on
    component->object.leaving = true;
    SayGoodbye(*component);
  }
  return !all.empty();
}

void Lifecycle::RemoveDestroyed() {
  // What OnDisabled and OnDestroyed destroy in turn goes in the same frame.
  while (!doomedObjects.empty() || !doomedComponents.empty()) {
    // The queues are emptied before any callback runs, so what the callbacks doom gets a round of
    // its own. References to what has gone already, such as a child deleted with its parent, equal
    // null and are dropped.
    std::vector<Ref<SceneObject>> objects = std::exchange(doomedObjects, {});
    std::vector<Ref<Component>> components = std::exchange(doomedComponents, {});
    std::erase(objects, nullptr);
    std::erase(components, nullptr);

    // None of these callbacks can bring back what is leaving.
    for (const Ref<SceneObject>& object : objects) {
      object->leaving = true;
      // Everything doomed in this round is switched off before the first OnDestroyed is called.
      Switch(SpreadActive(*object));
    }
    for (const Ref<Component>& component : components) {
      component->leaving = true;
      Switch(*component);
      component->StopRoutines();
    }
    for (const Ref<Component>& component : components) SayGoodbye(*component);
    // These callbacks may bring others into a tree that was told already.
    for (bool someone = true; someone;) {
      someone = false;
      // The |= always evaluates its right side, so each object is visited in each pass. The loop
      // ends after a pass that found nobody left to tell.
      for (const Ref<SceneObject>& object : objects) someone |= SayGoodbye(*object);
    }

    std::erase_if(toStart, [](Component* component) { return component->leaving; });
    for (const Ref<Component>& component : components) {
      // It leaves its object's row first, because the object's destructor deletes whatever that
      // row still holds.
      std::erase(component->object.components, component.Get());
      delete component.Get();
    }
    // A doomed child may have gone with its doomed parent earlier in this loop; Get then gives
    // null, and deleting null does nothing.
    for (const Ref<SceneObject>& object : objects) delete object.Get();
  }
}

// This is the list itself, to which Create appends, so don't walk it across code that may create
// components.
const std::vector<Ref<Component>>& Lifecycle::Watchers() {
  std::erase(watchers, nullptr);
  return watchers;
}

namespace {
template <class Tell>
void TellAll(Component::Callback callback, const Tell& tell) {
  // The list holds references, and each is asked again before its call, as an earlier callback may
  // have removed the component.
  std::vector<Ref<Component>> all = FindAll<Component>();
  for (const Ref<Component>& component : all)
    if (component && component->Answers(callback))
      GuardedCall(*component, "application callback", [&] { tell(*component); });
}
}  // namespace

void Lifecycle::TellPause(bool paused) {
  TellAll(Component::Pause, [&](Component& component) { component.OnPause(paused); });
  Saved::Rest();  // no frame may follow
}
void Lifecycle::TellFocus(bool focused) {
  // Set before the callbacks, so that whoever reads it in OnFocus sees the new state.
  hasFocus = focused;
  TellAll(Component::Focus, [&](Component& component) { component.OnFocus(focused); });
}
void Lifecycle::TellQuit() {
  TellAll(Component::Quit, [](Component& component) { component.OnQuit(); });
}
