#pragma once
#include "runtime/physics/colliders/PolygonCollider.h"

// Least form: names the two areas around the tank that fliers avoid.
class TankModeFlyRestrictZones : public Component {
 public:
  Ref<PolygonCollider> noFly, notDesirableFly;
  FIELDS(TankModeFlyRestrictZones, Component, noFly, notDesirableFly)

  Ref<PolygonCollider> NoFly() const { return noFly; }
  Ref<PolygonCollider> NotDesirableFly() const { return notDesirableFly; }
};
