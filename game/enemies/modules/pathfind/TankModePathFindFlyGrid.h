#pragma once
#include "game/enemies/modules/pathfind/PathFindFlyGrid.h"
#include "runtime/object/Event.h"

class PolygonCollider;

namespace Logic::Pathfind {

// The enemies' grid travels with the camera, and is laid anew four times a second around the hills and the tank.
class TankModePathFindFlyGrid : public PathFindFlyGrid {
  FIELDS(TankModePathFindFlyGrid, PathFindFlyGrid)

 public:
  static inline Event<> GridUpdated;

  void Initialize(GridType type) override;

  // Both are ignored while no flier has asked for the grid.
  void AddNoFlyZone(Ref<PolygonCollider> polygonCollider);
  void AddNotDesirableFlyZone(Ref<PolygonCollider> polygonCollider);
  using PathFindFlyGrid::AddNoFlyZone;

  void UpdateGrid(GridType type);
  void UpdateLandscapeObstacle();

 private:
  Routine UpdateFlyingGrid();
  void MarkGround();
  void MarkZones(const std::vector<Ref<PolygonCollider>>& zones, TileType tile);
  void MarkRim();

  std::vector<Ref<PolygonCollider>> noFlyZones, notDesirableFlyZone;
  PathGrid* gridForEnemy = nullptr;
};

}  // namespace Logic::Pathfind
