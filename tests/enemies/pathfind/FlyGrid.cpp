/*
 * Checks how the flight grid turns obstacles and zones into tiles. The first test drives it
 * through the global obstacle events, the second through zones while the camera moves. In both,
 * Initialize must come first, as a search before it finds no cell.
 */
#include "game/enemies/modules/pathfind/TankModePathFindFlyGrid.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/PolygonCollider.h"
#include "tests/enemies/EnemyTest.h"

namespace Logic::Pathfind {

class FlyGrid : public EnemyTest {
 protected:
  static constexpr auto enemies = PathFindFlyGrid::GridType::Enemy;
};

TEST_F(FlyGrid, WallsAnObstacleInUntilItIsGone) {
  auto& sky = SceneObject::Create("Sky").Add<PathFindFlyGrid>();
  EXPECT_FALSE(sky.FindNearestCellPoint(enemies, {}));
  sky.Initialize(enemies);
  Vector2 place = sky.GetGridForEnemy()->cellsPosition(5, 5);
  Ref<SceneObject> rock = SceneObject::Create("Rock");
  rock->Add<BoxCollider>();
  rock->transform.SetPosition(place);
  // The same rock is announced twice, yet a single removal must free its cell again.
  EventManager::obstacleSpawned(rock);
  EventManager::obstacleSpawned(rock);
  EXPECT_NE(sky.FindNearestCellPoint(enemies, place), Location(5, 5));
  EventManager::obstacleDestroyed(rock);
  EXPECT_EQ(sky.FindNearestCellPoint(enemies, place), Location(5, 5));
}

TEST_F(FlyGrid, OfTheTankTravelsWithTheCameraAndKeepsItsZones) {
  auto& sky = SceneObject::Create("Sky").Add<TankModePathFindFlyGrid>();
  sky.Initialize(enemies);
  const auto& grid = *sky.GetGridForEnemy();
  Vector2 shift{0, -30};
  auto zone = [&](float reach) -> PolygonCollider& {
    auto& polygon = SceneObject::Create("Zone").Add<PolygonCollider>();
    polygon.SetPaths({{{-reach, -1}, {reach, -1}, {reach, 1}, {-reach, 1}}});
    // The zones are placed where cell (5, 8) will be once the camera has moved by the same shift.
    polygon.transform.SetPosition(grid.cellsPosition(5, 8) + shift);
    return polygon;
  };
  sky.AddNoFlyZone(zone(1));
  sky.AddNotDesirableFlyZone(zone(3));
  Camera::Main()->transform.SetPosition(shift);
  Wait(0.3f);
  using enum TileType;
  // Column 5 lies in both zones and Wall wins; column 6 is reached only by the wider one.
  for (auto [column, tile] : {std::pair(0, NotPriority), {5, Wall}, {6, NotPriority}, {7, Empty}})
    EXPECT_EQ(grid.indexesGrid.tiles(column, 8), tile) << column;
}

}  // namespace Logic::Pathfind
