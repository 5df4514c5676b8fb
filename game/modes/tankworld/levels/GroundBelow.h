#pragma once
#include <optional>

#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"

// Where a ray straight down meets the ground.
inline std::optional<Vector2> GroundBelow(Vector2 from, float reach = 999) {
  RayHit hit = Physics::Ray(from, {0, -1}, reach, {.layers = Layers::Mask({"Ground"})});
  return hit ? std::optional(hit.place) : std::nullopt;
}
