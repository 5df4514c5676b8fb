#pragma once
#include "game/core/math/BoundingBox.h"
#include "runtime/object/SceneObject.h"

class Renderer;

// How far things reach in the world. Only renderers count that show something and that pass the filter, if there is
// one; with checkVisibility only those that a camera sees.
using BoundsFilter = std::function<bool(const Component&)>;

// False, and a box of zeros, when none counts.
bool TryGetBounds(const std::vector<Ref<Renderer>>& renderers, BoundingBox& box, const BoundsFilter& predicate = {},
                  bool checkVisibility = false);
// Of the object and all that is active below it.
bool TryGetVisibleBounds(const SceneObject& object, BoundingBox& box, const BoundsFilter& predicate = {},
                         bool checkVisibility = true);

// Around places, whatever is drawn there.
BoundingBox GetBounds(const std::vector<Ref<Transform>>& placements);
BoundingBox GetTransformBounds(const SceneObject& object, const BoundsFilter& predicate = {});

// Around what is drawn, or else around the places: of an object and all below it, or of just these objects.
BoundingBox GetLossyBounds(const SceneObject& object, const BoundsFilter& predicate = {}, bool checkVisibility = false);
BoundingBox GetLossyBounds(const std::vector<Ref<SceneObject>>& objects, const BoundsFilter& predicate = {},
                           bool checkVisibility = false);

template <class T>
std::vector<Ref<SceneObject>> ObjectsOf(const std::vector<Ref<T>>& components) {
  std::vector<Ref<SceneObject>> objects;
  for (const Ref<T>& component : components)
    if (component) objects.push_back(component->object);
  return objects;
}

template <class T>
BoundingBox GetLossyBounds(const std::vector<Ref<T>>& components, const BoundsFilter& predicate = {},
                           bool checkVisibility = false) {
  return GetLossyBounds(ObjectsOf(components), predicate, checkVisibility);
}
