#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

// Components on an object, and switches for whole lists. Empty references in a list are passed over.

template <class T>
T& GetOrAddComponent(SceneObject& object) {
  Ref<T> present = object.Get<T>();
  return present ? *present : object.Add<T>();
}

inline Component& GetOrAddComponent(SceneObject& object, const Type& type) {
  for (Component* component : object.Components())
    if (component->GetType().Is(type)) return *component;
  return object.Add(type);
}

// True when it had none.
template <class T>
bool AddComponentIfNot(SceneObject& object) {
  if (object.Get<T>()) return false;
  object.Add<T>();
  return true;
}

// How many there were.
template <class T>
int RemoveAllComponents(SceneObject& object) {
  std::vector<Ref<T>> all = object.GetAll<T>();
  for (const Ref<T>& component : all) Destroy(Ref<Component>(component));
  return static_cast<int>(all.size());
}

inline void SetActiveAll(const std::vector<Ref<SceneObject>>& objects, bool active) {
  for (const Ref<SceneObject>& object : objects)
    if (object) object->SetActive(active);
}

template <class T>
void SetActiveAll(const std::vector<Ref<T>>& components, bool active) {
  for (const Ref<T>& component : components)
    if (component) component->object.SetActive(active);
}

// Renderers too.
template <class T>
void SetEnabledAll(const std::vector<Ref<T>>& components, bool enabled) {
  for (const Ref<T>& component : components)
    if (component) component->SetEnabled(enabled);
}

// On the body that the collider belongs to; without one, beside the collider.
template <class T>
bool TryGetComponentAtBody(Ref<Collider> collider, Ref<T>& component) {
  component = nullptr;
  if (!collider) return false;
  Ref<Body> body = collider->GetBody();
  component = body ? body->Get<T>() : collider->Get<T>();
  return static_cast<bool>(component);
}
