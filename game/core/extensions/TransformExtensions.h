#pragma once
#include "runtime/object/SceneObject.h"

class Body;

// Gives it this size in the world, whatever its parents' scales. An axis that is flat in the world stays so.
void SetLossyScale(Transform& transform, Vector3 lossyScale);

// Level by level, beginning with the parent itself.
Ref<Transform> FindDeepChildB(Transform& parent, const std::function<bool(Transform&)>& predicate);
Ref<Transform> FindDeepChildB(Transform& parent, std::string_view name);
// Branch by branch, without the parent.
Ref<Transform> FindDeepChildD(Transform& parent, const std::function<bool(Transform&)>& predicate);
Ref<Transform> FindDeepChildD(Transform& parent, std::string_view name);

// "Level/Tower/Gate"
std::string GetHierarchyPath(const SceneObject& object);
inline std::string GetHierarchyPath(const Component& component) { return GetHierarchyPath(component.object); }

template <class Point>
void TransformPositionsToWorld(const Transform& transform, std::vector<Point>& list) {
  for (Point& point : list) point = transform.ToWorld(point);
}
template <class Point>
void TransformPositionsToLocal(const Transform& transform, std::vector<Point>& list) {
  for (Point& point : list) point = transform.ToLocal(point);
}

inline void SetWorld2DRotation(Transform& transform, float angle) { transform.SetAngle(angle); }
inline void SetLocal2DRotation(Transform& transform, float angle) { transform.SetLocalAngle(angle); }
void SetWorld2DRotation(Body& body, float angle);

// A rotation of the object's own space as the world sees it, and back.
inline Quaternion TransformRotation(const Transform& transform, const Quaternion& q) {
  return transform.Rotation() * q;
}
inline Quaternion InverseTransformRotation(const Transform& transform, const Quaternion& q) {
  return transform.Rotation().Inverse() * q;
}

// The one nearest to the root. An inactive one counts only when it is the nearest to the object, and only if asked for.
template <class T>
Ref<T> GetTopmostComponentInParent(const SceneObject& object, bool includeSelf = true,
                                   Inactive inactive = Inactive::Skip) {
  std::vector<Ref<T>> active = object.GetAllAbove<T>(Inactive::Skip);
  Ref<T> topmost = active.empty() ? object.GetAbove<T>(inactive) : active.back();
  return includeSelf || topmost != object.Get<T>() ? topmost : nullptr;
}

// The first one on each branch, inactive ones too.
template <class T>
std::vector<Ref<T>> GetTopmostComponentsInChildren(const SceneObject& object, bool includeSelf = true) {
  if (Ref<T> own = object.Get<T>(); own && includeSelf) return {own};
  std::vector<Ref<T>> found;
  for (const Ref<Transform>& child : object.transform.Children())
    for (const Ref<T>& below : GetTopmostComponentsInChildren<T>(child->object)) found.push_back(below);
  return found;
}
