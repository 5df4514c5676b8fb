/*
 * Searches the tree below a transform, sets its world scale and spells out an object's path in the
 * hierarchy.
 */
#include "game/core/extensions/TransformExtensions.h"

#include "game/core/extensions/VectorExtensions.h"
#include "runtime/physics/Body.h"

void SetLossyScale(Transform& transform, Vector3 lossyScale) {
  // Multiplies the local scale by wanted over present: local 2 under a parent of 3 gives 6 in the
  // world, so for 12 it becomes 12 * 2 / 6 = 4.
  transform.SetLocalScale(InverseScale(lossyScale * transform.LocalScale(), transform.WorldScale()));
}

// Nearer levels come first, starting with the parent itself, which the D form does not test.
Ref<Transform> FindDeepChildB(Transform& parent, const std::function<bool(Transform&)>& predicate) {
  std::vector<Ref<Transform>> queue{parent};
  // Goes by index, because push_back may move the elements and would invalidate iterators.
  for (size_t next = 0; next < queue.size(); next++) {
    if (predicate(*queue[next])) return queue[next];
    for (const Ref<Transform>& child : queue[next]->Children()) queue.push_back(child);
  }
  return nullptr;
}

Ref<Transform> FindDeepChildB(Transform& parent, std::string_view name) {
  return FindDeepChildB(parent, [name](Transform& child) { return child.Name() == name; });
}

Ref<Transform> FindDeepChildD(Transform& parent, const std::function<bool(Transform&)>& predicate) {
  // Each branch is searched to its bottom before the next sibling is looked at.
  for (const Ref<Transform>& child : parent.Children()) {
    if (predicate(*child)) return child;
    if (Ref<Transform> found = FindDeepChildD(*child, predicate)) return found;
  }
  return nullptr;
}

Ref<Transform> FindDeepChildD(Transform& parent, std::string_view name) {
  return FindDeepChildD(parent, [name](Transform& child) { return child.Name() == name; });
}

// Recurses up to the root: Hand under Arm under Body gives Body/Arm/Hand.
std::string GetHierarchyPath(const SceneObject& object) {
  Ref<Transform> parent = object.transform.Parent();
  return parent ? GetHierarchyPath(*parent) + "/" + object.Name() : object.Name();
}

void SetWorld2DRotation(Body& body, float angle) { body.transform.SetAngle(angle); }
