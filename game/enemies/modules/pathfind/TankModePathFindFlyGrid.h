#pragma once
#include "runtime/physics/colliders/PolygonCollider.h"

// Least form: collects the zones that fliers are to avoid; it lays no grid yet.
class TankModePathFindFlyGrid : public Component {
 public:
  FIELDS(TankModePathFindFlyGrid, Component)

  void AddNoFlyZone(Ref<PolygonCollider> zone) { noFlyZones.push_back(zone); }
  void AddNotDesirableFlyZone(Ref<PolygonCollider> zone) { notDesirableFlyZone.push_back(zone); }

 private:
  std::vector<Ref<PolygonCollider>> noFlyZones, notDesirableFlyZone;
};
