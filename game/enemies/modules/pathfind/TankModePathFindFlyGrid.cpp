/*
 * Moves the enemies' grid along with the main camera and rebuilds its tile costs from nothing,
 * pass after pass, in one endless routine. Each pass places the cells first, since all the marks
 * are tested against their positions, then clears the tiles, marks them, and at last raises
 * GridUpdated, so that listeners find a finished grid. Mark leaves walls alone, so a wall wins
 * over a merely costly cell in whichever order the two are marked.
 */
#include "game/enemies/modules/pathfind/TankModePathFindFlyGrid.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "runtime/graphics/Camera.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace Logic::Pathfind {

void TankModePathFindFlyGrid::Initialize(GridType type) {
  PathFindFlyGrid::Initialize(type);
  if (type != GridType::Enemy) return;
  // The pointer can be kept because the deque leaves its grids in place when another is added. The
  // routine uses it from its first pass, so it must be set before the start.
  gridForEnemy = GetGridForEnemy();
  StartRoutine(UpdateFlyingGrid());
}

void TankModePathFindFlyGrid::AddNoFlyZone(Ref<PolygonCollider> polygonCollider) {
  if (gridForEnemy) noFlyZones.push_back(polygonCollider);
}

void TankModePathFindFlyGrid::AddNotDesirableFlyZone(Ref<PolygonCollider> polygonCollider) {
  if (gridForEnemy) notDesirableFlyZone.push_back(polygonCollider);
}

Routine TankModePathFindFlyGrid::UpdateFlyingGrid() {
  while (true) {
    UpdateGrid(GridType::Enemy);
    UpdateLandscapeObstacle();
    GridUpdated();
    co_await Seconds(0.25f);
  }
}

void TankModePathFindFlyGrid::UpdateGrid(GridType) { gridForEnemy->PlaceCells(Camera::Main()->transform.Position()); }

void TankModePathFindFlyGrid::UpdateLandscapeObstacle() {
  // Without this the walls of the last pass would stay for good, as Mark never changes a wall.
  gridForEnemy->indexesGrid.ResetTiles();
  MarkGround();
  MarkZones(noFlyZones, TileType::Wall);
  MarkZones(notDesirableFlyZone, TileType::NotPriority);
  MarkRim();
}

void TankModePathFindFlyGrid::MarkGround() {
  Ref<TankModeRuntimeLevel> level =
      TankModeLevelLogic::Instance ? TankModeLevelLogic::Instance->SpawnedLevel() : nullptr;
  if (!level || !level->Terrain) return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  auto blockSize = static_cast<float>(level->Terrain->block_size);
  for (const Ref<QuickTerrain2D::Block>& block : level->Terrain->VisibleBlocks()) {
    if (!block) continue;
    float x = block->transform.Position().x;
    // A block reaches from x to x + blockSize. With a size of 20 and a view that begins at 0, a
    // block at -25 ends at -5 and is skipped, while one at -15 ends at 5 and is marked.
    if (x > view.HorizontalExtendRight() || x + blockSize < view.HorizontalExtendLeft()) continue;
    std::vector<Vector2> outline = block->PolygonColliderWorldPoints();
    gridForEnemy->Mark(TileType::Wall, [&](int i, int j) {
      Vector2 point = gridForEnemy->cellsPosition(i, j);
      return block->ObstacleBounds.Contains(point) || Poly::ContainsPoint(outline, point);
    });
  }
}

void TankModePathFindFlyGrid::MarkZones(const std::vector<Ref<PolygonCollider>>& zones, TileType tile) {
  for (const Ref<PolygonCollider>& polygon : zones) {
    if (!polygon || polygon->PathCount() == 0) continue;
    // Built anew on each pass from the collider's present transform; only the first path of the
    // polygon counts.
    NoFlyZone zone(polygon->transform, polygon->Path(0));
    gridForEnemy->Mark(tile, [&](int i, int j) { return zone.Contains(gridForEnemy->cellsPosition(i, j)); });
  }
}

// Fliers are to stay where the player sees them whole.
void TankModePathFindFlyGrid::MarkRim() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float top = view.VerticalExtendTop(), right = view.HorizontalExtendRight();
  const PathGrid& grid = *gridForEnemy;
  gridForEnemy->Mark(TileType::NotPriority, [&](int i, int j) {
    Vector2 point = grid.cellsPosition(i, j);
    // These cells stay passable, only dear: a path may still cross them when every other way costs
    // more or is walled off.
    return i == 0 || j == 0 || i == grid.size[0] - 1 || j == grid.size[1] - 1 || point.y > top || point.x > right;
  });
}

}  // namespace Logic::Pathfind
