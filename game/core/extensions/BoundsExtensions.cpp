/*
 * Measures how far things reach by growing one box around all that counts. Renderers are asked
 * first; where none counts, both GetLossyBounds fall back on the places of the transforms. The
 * growing box is optional, which tells "nothing found" from a real box at the origin.
 */
#include "game/core/extensions/BoundsExtensions.h"

#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace {
// Particles that have yet to rise have no place: their box of zeros lies at the world's origin.
bool ShowsSomething(const Renderer& renderer) {
  auto* sprite = dynamic_cast<const SpriteRenderer*>(&renderer);
  // A box that is flat in one direction still counts.
  return renderer.Enabled() && (!sprite || sprite->sprite) && renderer.Bounds().Size() != Vector2{};
}

// The first box is taken as it is. Growing from a default box would draw the origin in: 5 to 6 and
// 8 to 9 must give 5 to 9, not 0 to 9.
void GrowAround(std::optional<BoundingBox>& all, const BoundingBox& more) {
  if (all)
    all->Encapsulate(more);
  else
    all = more;
}

void CollectActivePlaces(Transform& parent, const BoundsFilter& predicate, std::vector<Ref<Transform>>& places) {
  for (const Ref<Transform>& child : parent.Children()) {
    // Leaves out the whole branch, whereas a child that merely fails the filter still has its own
    // children looked at.
    if (!child->object.IsActive()) continue;
    if (!predicate || predicate(*child)) places.push_back(child);
    CollectActivePlaces(*child, predicate, places);
  }
}
}  // namespace

bool TryGetBounds(const std::vector<Ref<Renderer>>& renderers, BoundingBox& box, const BoundsFilter& predicate,
                  bool checkVisibility) {
  std::optional<BoundingBox> all;
  for (const Ref<Renderer>& renderer : renderers) {
    // The test for an empty entry comes first, because the others use the renderer.
    if (!renderer || !ShowsSomething(*renderer) || (checkVisibility && !renderer->IsSeen())) continue;
    if (!predicate || predicate(*renderer)) GrowAround(all, renderer->Bounds());
  }
  // Written on failure too, so the caller's old box does not survive.
  box = all.value_or(BoundingBox());
  return all.has_value();
}

bool TryGetVisibleBounds(const SceneObject& object, BoundingBox& box, const BoundsFilter& predicate,
                         bool checkVisibility) {
  return TryGetBounds(object.GetAllBelow<Renderer>(), box, predicate, checkVisibility);
}

BoundingBox GetBounds(const std::vector<Ref<Transform>>& placements) {
  std::optional<BoundingBox> all;
  for (const Ref<Transform>& placement : placements)
    if (placement) GrowAround(all, {placement->Position(), Vector3()});
  return all.value_or(BoundingBox());
}

BoundingBox GetTransformBounds(const SceneObject& object, const BoundsFilter& predicate) {
  // The object itself goes in without being asked for its state or the filter, so there is a place
  // even when it has no children.
  std::vector<Ref<Transform>> places{object.transform};
  CollectActivePlaces(object.transform, predicate, places);
  return GetBounds(places);
}

BoundingBox GetLossyBounds(const SceneObject& object, const BoundsFilter& predicate, bool checkVisibility) {
  BoundingBox box;
  // The fallback does not heed checkVisibility, and its filter is given transforms, not renderers:
  // one that accepts only renderers leaves just the object's own place.
  return TryGetVisibleBounds(object, box, predicate, checkVisibility) ? box : GetTransformBounds(object, predicate);
}

BoundingBox GetLossyBounds(const std::vector<Ref<SceneObject>>& objects, const BoundsFilter& predicate,
                           bool checkVisibility) {
  std::vector<Ref<Renderer>> renderers;
  std::vector<Ref<Transform>> places;
  for (const Ref<SceneObject>& object : objects) {
    if (!object) continue;
    // Only the object's own renderer, not those below it; an empty entry is passed over later,
    // while its place still serves the fallback.
    renderers.push_back(object->Get<Renderer>());
    places.push_back(object->transform);
  }
  BoundingBox box;
  return TryGetBounds(renderers, box, predicate, checkVisibility) ? box : GetBounds(places);
}
