/*
 * Lays grids of cells over the view for enemies and for pets, and marks the cells that obstacles
 * cover. Initialize derives a grid's cells from its size and two corners. After that, spawn and
 * removal events go through SetObstacle, which keeps a list of colliders for each grid type and
 * has ResetObstacles rebuild the tiles from it. Fliers read the outcome through GetGrid and
 * FindNearestCellPoint. Listening for events begins with the first grid.
 */
#include "game/enemies/modules/pathfind/PathFindFlyGrid.h"
#include "game/level/LevelView.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/CapsuleCollider.h"

namespace Logic::Pathfind {
namespace {

bool IsScreenNarrow() { return Camera::Main()->Aspect() < 1.5f; }

// Its place and its size, as roughly as the grid needs them.
std::pair<Vector2, Vector2> RoomTakenBy(const Collider& collider) {
  Vector2 place = collider.transform.Position();
  if (auto* box = dynamic_cast<const BoxCollider*>(&collider)) return {place, box->Size()};
  auto* capsule = dynamic_cast<const CapsuleCollider*>(&collider);
  // A collider that is neither box nor capsule counts as a square of one unit.
  if (!capsule) return {place, {1, 1}};
  // A capsule is never shorter than it is wide: an upright one of 3 by 2 takes up 3 by 3.
  Vector2 size = capsule->Size();
  (capsule->Lying() ? size.x : size.y) = std::max(size.x, size.y);
  return {place + capsule->Offset(), size};
}

Ref<Collider> RoomOfEnemyIn(const Hashtable& param) {
  auto enemy = param.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  // Without an enemy this is null, which SetObstacle ignores.
  return enemy ? enemy->colliderForSpawnCheck : nullptr;
}

}  // namespace

void PathFindFlyGrid::PathGrid::PlaceCells(Vector2 shift) {
  cellsPosition.Each([&](int i, int j) {
    // Rows count downwards from the top. With cells of 2 by 1 and a corner at (0, 5), cell (3, 2)
    // lies at (6, 3) before the shift.
    cellsPosition(i, j) = topLeftPosition + Vector2{static_cast<float>(i), static_cast<float>(-j)} * cellSize + shift;
  });
}

void PathFindFlyGrid::OnCreated() {
  // The first one stays; a later one destroys its own object and leaves the instance alone.
  if (instance)
    Destroy(object);
  else
    instance = this;
}

void PathFindFlyGrid::Initialize(GridType type) {
  // Has to be asked before the new grid is added, so that the listeners are registered once and
  // not for each grid.
  if (grids.empty()) Listen();
  gridObstacles.try_emplace(type);
  PathGrid& grid = grids.emplace_back();
  grid.type = type;
  type == GridType::Enemy ? LayOutForEnemies(grid) : LayOutForPets(grid);
  auto [columns, rows] = grid.size;
  Vector2 span = grid.topLeftPosition - grid.downRightPosition;
  // A span of 10 over 20 columns makes cells 0.5 wide. Positions start on the top left corner
  // itself, so the last column lies one cell short of the right one.
  grid.cellSize = {std::fabs(span.x) / static_cast<float>(columns), std::fabs(span.y) / static_cast<float>(rows)};
  grid.cellsPosition = {columns, rows};
  grid.PlaceCells({});
  CreateIndexesGrid(type);
}

// Its corners are kept as the camera sees them, so that it can travel with that.
void PathFindFlyGrid::LayOutForEnemies(PathGrid& grid) {
  grid.size = {IsScreenNarrow() ? 18 : 20, 10};
  // Has to change before the corner below is worked out from it.
  if (IsScreenNarrow()) maxEvasionPosViewport = {0.35f, 0.92f};
  Vector2 camera = Camera::Main()->transform.Position();
  grid.topLeftPosition = LevelView::ToWorld(maxEvasionPosViewport) - camera;
  grid.downRightPosition = LevelView::ToWorld(minEvasionPosViewport) - camera;
}

void PathFindFlyGrid::LayOutForPets(PathGrid& grid) {
  InfoGameplayController& level = *InfoGameplayController::instance;
  grid.size = {4, 10};
  // These corners are world positions, not offsets from the camera. The level and its tower must
  // exist by now.
  grid.topLeftPosition = {level.towerPosition->Position().x + 8, level.VerticalExtend() - 3};
  grid.downRightPosition = LevelView::ToWorld(IsScreenNarrow() ? Vector2{0.335f, 0.18f} : Vector2{0.29f, 0.15f});
}

int PathFindFlyGrid::GetIndexByType(GridType type) const {
  auto found = std::ranges::find(grids, type, &PathGrid::type);
  return found == grids.end() ? -1 : static_cast<int>(found - grids.begin());
}

PathFindFlyGrid::PathGrid* PathFindFlyGrid::GetGrid(GridType type) {
  int index = GetIndexByType(type);
  return index < 0 ? nullptr : &grids[static_cast<size_t>(index)];
}

void PathFindFlyGrid::CreateIndexesGrid(GridType type) {
  if (PathGrid* grid = GetGrid(type)) grid->indexesGrid = SquareGrid(0, 0, grid->size[0], grid->size[1]);
}

void PathFindFlyGrid::ResetObstacles(GridType type, const std::vector<Ref<Collider>>& obstacleColliders) {
  PathGrid* grid = GetGrid(type);
  if (!grid) return;
  // All tiles are cleared and marked anew, because obstacles may overlap: taking one away must not
  // free a cell that another still covers.
  grid->indexesGrid.ResetTiles();
  for (const Ref<Collider>& collider : obstacleColliders) {
    if (!collider || !collider->object.IsActive()) continue;
    std::pair room = RoomTakenBy(*collider);
    grid->Mark(TileType::Wall, [&](int i, int j) { return IsObstacleInCell(*grid, room.first, room.second, i, j); });
  }
}

bool PathFindFlyGrid::IsObstacleInCell(const PathGrid& grid, Vector2 obstaclePos, Vector2 obstacleSize, int cellIndX,
                                       int cellIndY) {
  // The two overlap when their centres are no farther apart than half of both sizes together. An
  // obstacle 2 wide and a cell 1 wide meet up to 1.5 apart, touching edges included.
  Vector2 apart = obstaclePos - grid.cellsPosition(cellIndX, cellIndY), reach = (obstacleSize + grid.cellSize) / 2;
  return std::fabs(apart.x) <= reach.x && std::fabs(apart.y) <= reach.y;
}

std::optional<Location> PathFindFlyGrid::FindNearestCellPoint(GridType type, Vector2 position) {
  const PathGrid* grid = GetGrid(type);
  if (!grid) return std::nullopt;
  Location nearest;
  // Cells 999 or more away are not considered. When no cell qualifies the answer is (0, 0);
  // nullopt means only that there is no such grid.
  float best = 999;
  grid->cellsPosition.Each([&](int i, int j) {
    float distance = Distance(grid->cellsPosition(i, j), position);
    // Of two cells equally near, the one visited first stays.
    if (distance >= best || !grid->indexesGrid.Passable({i, j})) return;
    best = distance;
    nearest = {i, j};
  });
  return nearest;
}

void PathFindFlyGrid::Listen() {
  EventManager::obstacleSpawned.Add(this, &PathFindFlyGrid::OnObstacleSpawned);
  EventManager::obstacleDestroyed.Add(this, &PathFindFlyGrid::OnObstacleDestroyed);
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &PathFindFlyGrid::OnEventEnemyKilled);
  EventManager::AddListener(GameEventType::ON_ENEMY_SPAWNED, this, &PathFindFlyGrid::OnEventEnemySpawned);
}

void PathFindFlyGrid::OnDestroyed() {
  // Undoes Listen one for one, so a listener added there needs its removal here.
  EventManager::obstacleSpawned.Remove(this, &PathFindFlyGrid::OnObstacleSpawned);
  EventManager::obstacleDestroyed.Remove(this, &PathFindFlyGrid::OnObstacleDestroyed);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &PathFindFlyGrid::OnEventEnemyKilled);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_SPAWNED, this, &PathFindFlyGrid::OnEventEnemySpawned);
}

void PathFindFlyGrid::SetObstacle(GridType type, Ref<Collider> collider, bool isThere) {
  // The type has an entry only once its grid has been initialized; events before that are dropped.
  if (!collider || !gridObstacles.contains(type)) return;
  std::vector<Ref<Collider>>& obstacles = gridObstacles[type];
  // Erased even when adding, so that a collider announced twice is listed once.
  std::erase(obstacles, collider);
  if (isThere) obstacles.push_back(collider);
  ResetObstacles(type, obstacles);
}

// Enemies fly around the level's obstacles, and pets around the enemies.
void PathFindFlyGrid::OnObstacleSpawned(Ref<SceneObject> obstacleObj) {
  // An obstacle without a box collider leaves the grid as it is.
  SetObstacle(GridType::Enemy, obstacleObj->Get<BoxCollider>(), true);
}

void PathFindFlyGrid::OnObstacleDestroyed(Ref<SceneObject> obstacleObj) {
  SetObstacle(GridType::Enemy, obstacleObj->Get<BoxCollider>(), false);
}

void PathFindFlyGrid::OnEventEnemySpawned(const Hashtable& param) {
  SetObstacle(GridType::PlayerPets, RoomOfEnemyIn(param), true);
}

void PathFindFlyGrid::OnEventEnemyKilled(const Hashtable& param) {
  SetObstacle(GridType::PlayerPets, RoomOfEnemyIn(param), false);
}

}  // namespace Logic::Pathfind
