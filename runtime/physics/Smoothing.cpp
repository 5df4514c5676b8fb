#include "runtime/physics/Smoothing.h"

#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/World.h"
#include "runtime/time/Time.h"

// From the children up, so that a body that moves by itself is not carried by the one above it.
Smoothing::Smoothing() {
  float share = Clamp01(1 - Time::sinceStep / Time::step);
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
