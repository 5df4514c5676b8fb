#pragma once
#include "game/core/math/Poly.h"
#include "runtime/object/Transform.h"

namespace Logic::Pathfind {

// An outline that travels with an object. A flier whose next waypoint lies in it plans anew.
struct NoFlyZone {
  Ref<Transform> ZoneTransform;
  std::vector<Vector2> Points;  // from the object's place

  NoFlyZone(Ref<Transform> zonetrs, std::vector<Vector2> points) : ZoneTransform(zonetrs), Points(std::move(points)) {}

  // It ends with its object.
  bool Contains(Vector2 place) const {
    return ZoneTransform && Poly::ContainsPoint(Points, place - Vector2(ZoneTransform->Position()));
  }
};

}  // namespace Logic::Pathfind
