#pragma once
#include "game/enemies/modules/pathfind/PathFindFlyGrid.h"
#include "runtime/physics/colliders/PolygonCollider.h"

// The two areas around the tank that keep fliers off it: one that they must not enter, and one that they avoid.
class TankModeFlyRestrictZones : public Component {
 public:
  Ref<PolygonCollider> noFly, notDesirableFly;
  FIELDS(TankModeFlyRestrictZones, Component, noFly, notDesirableFly)

  Ref<PolygonCollider> NoFly() const { return noFly; }
  Ref<PolygonCollider> NotDesirableFly() const { return notDesirableFly; }

  void OnCreated() override {
    if (auto grid = Logic::Pathfind::PathFindFlyGrid::instance) grid->AddNoFlyZone({noFly->transform, noFly->Path(0)});
  }
};
