#include "runtime/physics/Smoothing.h"

#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/World.h"
#include "runtime/time/Time.h"

namespace {
// Of the way back to the last step but one.
float Share() { return Clamp01(1 - Time::sinceStep / Time::step); }
}  // namespace

Vector3 Smoothing::PlaceOf(const Transform& transform) {
  for (const Transform* at = &transform; at && transform.object.IsActive(); at = at->parent)
    if (Ref<Body> body = at->Get<Body>())
      if (std::optional<Matrix> way = body->WayBack(Share())) return *way * transform.Position();
  return transform.Position();
}

// From the children up, so that a body that moves by itself is not carried by the one above it.
Smoothing::Smoothing() {
  float share = Share();
  const std::vector<Body*>& bodies = World::The().bodies;
  for (auto body = bodies.rbegin(); body != bodies.rend(); ++body)
    if (std::optional<Matrix> way = (*body)->WayBack(share)) Shift((*body)->transform, *way);
}

void Smoothing::Shift(Transform& transform, const Matrix& way) {
  if (transform.shifted || !transform.object.IsActive()) return;
  for (Transform* child : transform.children) Shift(*child, way);
  all.push_back({&transform, transform.ToWorld(), transform.changes});
  transform.world = way * transform.world;
  transform.shifted = true;
}

Smoothing::~Smoothing() {
  for (const Shifted& each : all) {
    each.transform->shifted = false;
    each.transform->world = each.stood;
    if (each.transform->changes == each.changes) continue;
    // A layout has moved it meanwhile.
    each.transform->outOfDate = false;
    each.transform->Changed();
  }
  all.clear();
}
