/*
 * Runs the Build of each part that still exists, with the space switched for its duration to lead
 * through the composite's own.
 */
#include "runtime/physics/colliders/CompositeCollider.h"

#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/Shapes.h"

void CompositeCollider::Add(Collider& part) {
  parts.push_back(part);
  Regenerate();
}

void CompositeCollider::Remove(Collider& part) {
  std::erase(parts, Ref<Collider>(part));
  Regenerate();
}

void CompositeCollider::Build(Shapes& shapes) const {
  for (const Ref<Collider>& part : parts) {
    if (!part) continue;
    auto toOwn = [&](Vector2 point) -> Vector2 { return transform.ToLocal(part->transform.ToWorld(point)); };
    Vector2 place = toOwn({0, 0});
    FlatMatrix whole = shapes.Space();
    // Where the part's origin and unit axes land gives the matrix: an unturned part 2 to the right
    // has place {2, 0}.
    shapes.SetSpace(whole * FlatMatrix{toOwn({1, 0}) - place, toOwn({0, 1}) - place, place});
    BuildOf(*part, shapes);
    shapes.SetSpace(whole);
  }
}
