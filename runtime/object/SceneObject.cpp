/*
 * Builds, places, finds and tears down objects with their components. The constructor and Attach
 * only build; Create and Add go on to Lifecycle::Awaken, which runs the callbacks. Create puts the
 * object into its scene before that, so OnCreated finds it in place. Destroy passes the object to
 * Lifecycle, which deletes it later, and the destructor then takes everything below along.
 */
#include "runtime/object/SceneObject.h"

#include "runtime/object/Lifecycle.h"
#include "runtime/object/Poses.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Tags.h"
#include "runtime/time/Time.h"

SceneObject::SceneObject(std::string name, const Type& transformType)
    : transform(MakeTransform(*this, transformType)), name(std::move(name)) {
  // The transform stands first in the row and the destructor deletes from the back, so it outlives
  // the components beside it.
  components.push_back(&transform);
  transform.answered = transformType.callbacks;
}

SceneObject::~SceneObject() {
  std::vector<Transform*> below;
  // The children are taken out and lose their parent before they are deleted, because each child's
  // destructor erases itself from the row of its siblings.
  below.swap(transform.children);
  for (Transform* child : below) {
    child->parent = nullptr;
    delete &child->object;
  }
  std::erase(transform.Siblings(), &transform);
  while (!components.empty()) {
    Component* last = components.back();
    components.pop_back();
    delete last;
  }
  // Moves the count on by 17, past the 16 that are remembered: a reader that last saw 40 now finds
  // 57 and can't rely on the row, which may still point here.
  Poses::Forget();
}

const Type& SceneObject::StaticType() {
  static const Type& type = [&]() -> const Type& {
    Type object;
    object.name = "SceneObject";
    object.cast = [](Object* object) -> void* { return dynamic_cast<SceneObject*>(object); };
    return Type::Register(std::move(object));
  }();
  return type;
}

Transform& SceneObject::MakeTransform(SceneObject& owner, const Type& type) {
  // make takes no arguments, so the owner is left in these statics. Set them right before the
  // call, as each construction overwrites them.
  Component::builtFor = &owner;
  Component::builtBeside = nullptr;
  return *static_cast<Transform*>(static_cast<Component*>(type.make()));
}

Component& SceneObject::Attach(const Type& type) {
  // A type without make can't be built, so it is refused before the statics are touched.
  if (!type.make) throw std::invalid_argument(type.name + " is abstract");
  Component::builtFor = this;
  Component::builtBeside = &transform;
  auto* component = static_cast<Component*>(type.make());
  component->answered = type.callbacks;
  components.push_back(component);
  return *component;
}

Scene& SceneObject::SceneOf(Ref<Transform> parent) {
  if (!parent) return Scenes::Active();
  if (parent->object.IsTemplate())
    throw std::invalid_argument(parent->Name() + " is a template: nothing can be put below it");
  return *parent->object.scene;
}

SceneObject& SceneObject::Create(const std::string& name, Ref<Transform> parent, const Type& transformType) {
  auto* object = new SceneObject(name, transformType);
  object->Place(parent);
  Lifecycle::Awaken({object});
  return *object;
}

Component& SceneObject::Add(const Type& type) {
  Component& component = Attach(type);
  if (!IsTemplate()) Lifecycle::Awaken(component);
  return component;
}

void SceneObject::Place(Ref<Transform> parent) {
  // SceneOf throws for a template parent before the object is entered anywhere. Otherwise it first
  // becomes a top object of the parent's scene, and SetParent then puts it below.
  Enter(SceneOf(parent));
  if (parent) transform.SetParent(parent, false);
}

// For an object that has no scene yet: MoveTo then only sets the scene of the tree and adds no
// second entry to the roots.
void SceneObject::Enter(Scene& target) {
  target.roots.push_back(&transform);
  MoveTo(target);
}

void SceneObject::MoveTo(Scene& target) {
  // Only a top object has an entry in the roots; those below just get the new scene pointer.
  if (!transform.parent && scene && scene != &target) {
    std::erase(scene->roots, &transform);
    target.roots.push_back(&transform);
  }
  scene = &target;
  for (Transform* child : transform.children) child->object.MoveTo(target);
}

void SceneObject::SetTag(const std::string& newTag) {
  TagNames().Check(newTag);
  tag = newTag;
}

bool SceneObject::HasTag(std::string_view other) const {
  // An empty tag counts as "Untagged". The name asked for is checked only when it doesn't match.
  if (tag == other || (tag.empty() && other == "Untagged")) return true;
  TagNames().Check(other);
  return false;
}

void SceneObject::SetActive(bool on) {
  // This is only the object's own wish. Below an inactive parent, switching it on leaves active
  // false and calls nothing.
  activeSelf = on;
  Lifecycle::Refresh(*this);
}

void SceneObject::SetLayerBelow(int newLayer) {
  layer = newLayer;
  for (Transform* child : transform.children) child->object.SetLayerBelow(newLayer);
}

namespace {
template <class Test>
std::vector<Ref<SceneObject>> FindObjects(const Test& test, bool onlyFirst) {
  std::vector<Ref<SceneObject>> found;
  auto visit = [&](auto& self, SceneObject& object) -> bool {
    // Skips the object with all below it, but goes on with the others; only false ends the search.
    if (!object.IsActive()) return true;
    if (test(object)) found.push_back(object);
    if (onlyFirst && !found.empty()) return false;
    for (int i = 0; i < object.transform.ChildCount(); i++)
      if (!self(self, object.transform.Child(i)->object)) return false;
    return true;
  };
  detail::VisitActiveRoots([&](SceneObject& root) { return visit(visit, root); });
  return found;
}
Ref<SceneObject> FirstOf(const std::vector<Ref<SceneObject>>& found) { return found.empty() ? nullptr : found.front(); }
}  // namespace

Ref<SceneObject> SceneObject::FindInScenes(std::string_view name) {
  return FirstOf(FindObjects([&](const SceneObject& object) { return object.Name() == name; }, true));
}
Ref<SceneObject> SceneObject::FindWithTag(std::string_view tag) {
  return FirstOf(FindObjects([&](const SceneObject& object) { return object.HasTag(tag); }, true));
}
std::vector<Ref<SceneObject>> SceneObject::FindAllWithTag(std::string_view tag) {
  return FindObjects([&](const SceneObject& object) { return object.HasTag(tag); }, false);
}

void Destroy(Ref<SceneObject> object) { Lifecycle::Doom(object); }
void Destroy(Ref<Component> component) { Lifecycle::Doom(component); }

namespace {
Routine DestroyLater(Ref<SceneObject> object, float delay) {
  co_await Seconds(delay);
  // If the object has gone in the meantime, the reference is empty and Doom ignores it.
  Destroy(object);
}
}  // namespace

void Destroy(Ref<SceneObject> object, float delay) {
  // Its deactivation must not stop the clock, so no component of its own runs this.
  static std::vector<RoutineHandle> waiting;
  // Finished clocks are cleared out at the next call, so the row does not keep growing with old
  // handles.
  std::erase_if(waiting, [](const RoutineHandle& handle) { return !handle.IsRunning(); });
  if (object) Routines::Start(DestroyLater(object, delay), waiting);
}
