/*
 * Finds components by walking an object's own list, the branch below it or the chain of parents
 * above it, and testing them with As. The walkers hand a match to a callback that answers whether
 * to go on: look-ups for one thing answer false, those for a list answer true. The Component
 * versions pass the call on to their object, while FindAll and FindAny start the downward walk at
 * the roots that VisitActiveRoots gives them. SceneObject.h includes this at its end, so either of
 * the two headers may come first.
 */
#pragma once
// The look-ups of components by class. Included by SceneObject.h.
#include "runtime/object/SceneObject.h"

namespace detail {
template <class T>
T* As(Component* component) {
  static_assert(sizeof(T) > 0, "include the header of the class that is searched for");
  // A class with a StaticType is matched along the chain of Type bases; an interface has none, so
  // the language's own cast must decide.
  if constexpr (requires { T::StaticType(); }) {
    // Without FIELDS a derived class inherits its base's StaticType, and the test below would let
    // plain objects of the base through to a wrong static_cast.
    static_assert(std::is_same_v<typename T::Self, T>, "a class that is searched for names itself with FIELDS");
    return component->GetType().Is(T::StaticType()) ? static_cast<T*>(component) : nullptr;
  } else {
    return dynamic_cast<T*>(component);
  }
}

// Calls visit for each match in hierarchy order; it returns whether to go on.
template <class T, class Visit>
bool VisitBelow(const SceneObject& top, Inactive inactive, const Visit& visit) {
  // An inactive object hides its whole branch, yet the answer is true so that the walk goes on
  // with its siblings. A template counts by its own switch instead.
  if (inactive == Inactive::Skip && !top.IsActive() && !(top.IsTemplate() && top.ActiveSelf())) return true;
  for (Component* component : top.Components())
    if (T* match = As<T>(component); match && !visit(match)) return false;
  // One child's whole branch comes before the next child: A with children B and D, and C below B,
  // gives A, B, C, D.
  for (const Transform* child : top.transform.Below())
    if (!VisitBelow<T>(child->object, inactive, visit)) return false;
  return true;
}
template <class T, class Visit>
void VisitAbove(const SceneObject& bottom, Inactive inactive, const Visit& visit) {
  for (const Transform* at = &bottom.transform; at; at = at->Above()) {
    // Passed over, not ended here: a parent above an inactive object may itself be active.
    if (inactive == Inactive::Skip && !at->object.IsActive()) continue;
    for (Component* component : at->object.Components())
      if (T* match = As<T>(component); match && !visit(match)) return;
  }
}
void VisitActiveRoots(const std::function<bool(SceneObject&)>& visit);
}  // namespace detail

template <class T>
T& SceneObject::Add() {
  return static_cast<T&>(Add(T::StaticType()));
}

template <class T>
Ref<T> SceneObject::Get() const {
  for (Component* component : components)
    if (T* match = detail::As<T>(component)) return match;
  return nullptr;
}
template <class T>
Ref<T> SceneObject::GetAbove(Inactive inactive) const {
  Ref<T> found;
  detail::VisitAbove<T>(*this, inactive, [&](T* match) {
    found = match;
    return false;
  });
  return found;
}
template <class T>
Ref<T> SceneObject::GetBelow(Inactive inactive) const {
  Ref<T> found;
  detail::VisitBelow<T>(*this, inactive, [&](T* match) {
    found = match;
    return false;
  });
  return found;
}
template <class T>
std::vector<Ref<T>> SceneObject::GetAll() const {
  std::vector<Ref<T>> all;
  for (Component* component : components)
    if (T* match = detail::As<T>(component)) all.push_back(match);
  return all;
}
template <class T>
std::vector<Ref<T>> SceneObject::GetAllAbove(Inactive inactive) const {
  std::vector<Ref<T>> all;
  detail::VisitAbove<T>(*this, inactive, [&](T* match) {
    all.push_back(match);
    return true;
  });
  return all;
}
template <class T>
std::vector<Ref<T>> SceneObject::GetAllBelow(Inactive inactive) const {
  std::vector<Ref<T>> all;
  detail::VisitBelow<T>(*this, inactive, [&](T* match) {
    all.push_back(match);
    return true;
  });
  return all;
}

template <class T>
Ref<T> Component::Get() const {
  return object.Get<T>();
}
template <class T>
Ref<T> Component::GetAbove(Inactive inactive) const {
  return object.GetAbove<T>(inactive);
}
template <class T>
Ref<T> Component::GetBelow(Inactive inactive) const {
  return object.GetBelow<T>(inactive);
}
template <class T>
std::vector<Ref<T>> Component::GetAll() const {
  return object.GetAll<T>();
}
template <class T>
std::vector<Ref<T>> Component::GetAllAbove(Inactive inactive) const {
  return object.GetAllAbove<T>(inactive);
}
template <class T>
std::vector<Ref<T>> Component::GetAllBelow(Inactive inactive) const {
  return object.GetAllBelow<T>(inactive);
}

template <class T>
Ref<T> Copy(Ref<T> source, Ref<Transform> parent) {
  // The whole object is copied, and the first T on the copy's top object is the result.
  return Copy(Ref<SceneObject>(source->object), parent)->template Get<T>();
}

template <class T>
std::vector<Ref<T>> FindAll() {
  std::vector<Ref<T>> all;
  detail::VisitActiveRoots([&](SceneObject& root) {
    return detail::VisitBelow<T>(root, Inactive::Skip, [&](T* match) {
      all.push_back(match);
      return true;
    });
  });
  return all;
}
template <class T>
Ref<T> FindAny() {
  Ref<T> found;
  // The false after a match ends VisitBelow and is handed on to VisitActiveRoots too.
  detail::VisitActiveRoots([&](SceneObject& root) {
    return detail::VisitBelow<T>(root, Inactive::Skip, [&](T* match) {
      found = match;
      return false;
    });
  });
  return found;
}
