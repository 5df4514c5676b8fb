/*
 * Binds a component to its scene object, switches it on and off and keeps the handles of its
 * routines. The two static pointers must be set before construction, since the constructor binds
 * its references from them.
 */
#include "runtime/object/Component.h"

#include "runtime/object/Lifecycle.h"
#include "runtime/object/SceneObject.h"

// A component learns whose it is before its own constructor runs; SceneObject::Attach sets these.
SceneObject* Component::builtFor = nullptr;
Transform* Component::builtBeside = nullptr;

// Without builtBeside, the component under construction has to be the Transform itself.
Component::Component() : object(*builtFor), transform(builtBeside ? *builtBeside : static_cast<Transform&>(*this)) {}
Component::~Component() = default;

const Type& Component::StaticType() {
  static const Type& type = [&]() -> const Type& {
    Type component;
    component.name = "Component";
    component.cast = [](Object* object) -> void* { return dynamic_cast<Component*>(object); };
    return Type::Register(std::move(component));
  }();
  return type;
}

const std::string& Component::Name() const { return object.Name(); }

void Component::SetEnabled(bool on) {
  if (enabled == on) return;
  enabled = on;
  Lifecycle::Switch(*this);
}

bool Component::MayRun() const { return created && enabled && !leaving && object.IsActive(); }

RoutineHandle Component::StartRoutine(Routine routine) {
  if (!object.IsActive() || leaving) return {};
  // Finished handles go at each start, so the list does not keep growing.
  std::erase_if(routines, [](const RoutineHandle& handle) { return !handle.IsRunning(); });
  return Routines::Start(std::move(routine), routines);
}

void Component::StopRoutines() {
  if (routines.empty()) return;
  // Moved out first, so that a routine's end cannot disturb the list during the loop.
  std::vector<RoutineHandle> running = std::move(routines);
  routines.clear();
  for (RoutineHandle& handle : running) handle.Stop();
}
