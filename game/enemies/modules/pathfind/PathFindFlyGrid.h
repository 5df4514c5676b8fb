#pragma once
#include <deque>
#include <map>
#include <optional>

#include "game/enemies/modules/pathfind/NoFlyZone.h"
#include "game/enemies/modules/pathfind/SquareGrid.h"

class Hashtable;

namespace Logic::Pathfind {

// The coarse grids over the sky on which enemies and pets find their way. A scene has one; the first flier of each
// kind asks for its grid.
class PathFindFlyGrid : public Component {
 public:
  INNER_ENUM(GridType, Enemy = 0, PlayerPets = 1)

  // Cell (0, 0) lies on the top left corner; columns go right and rows go down.
  struct PathGrid {
    GridType type = GridType::Enemy;
    Cells<Vector2> cellsPosition;
    SquareGrid indexesGrid;
    Vector2 cellSize;
    std::array<int, 2> size{};
    Vector2 topLeftPosition, downRightPosition;

    void PlaceCells(Vector2 shift);

    // Gives its type to each cell that is no wall yet and whose point passes the test.
    template <class Test>
    void Mark(TileType tile, Test test) {
      cellsPosition.Each([&](int i, int j) {
        if (indexesGrid.Passable({i, j}) && test(i, j)) indexesGrid.SetTile(i, j, tile);
      });
    }
  };

  static inline Ref<PathFindFlyGrid> instance;

  // The corners of the enemies' grid.
  Vector3 maxEvasionPosViewport{0.3f, 0.92f}, minEvasionPosViewport{0.9f, 0.45f};
  FIELDS(PathFindFlyGrid, Component, maxEvasionPosViewport, minEvasionPosViewport)

  std::deque<PathGrid> grids;  // each stays where it is when another is added

  virtual void Initialize(GridType type);   // once for each type
  int GetIndexByType(GridType type) const;  // -1 when there is none
  PathGrid* GetGrid(GridType type);
  PathGrid* GetGridForEnemy() { return GetGrid(GridType::Enemy); }
  void CreateIndexesGrid(GridType type);

  void ResetObstacles(GridType type, const std::vector<Ref<Collider>>& obstacleColliders);
  static bool IsObstacleInCell(const PathGrid& grid, Vector2 obstaclePos, Vector2 obstacleSize, int cellIndX,
                               int cellIndY);
  // The nearest that is no wall, or else (0, 0). None without that grid.
  std::optional<Location> FindNearestCellPoint(GridType type, Vector2 position);

  void AddNoFlyZone(NoFlyZone zone) { noFlyZonePolygonColldierPoins.push_back(std::move(zone)); }
  const std::vector<NoFlyZone>& NoFlyZonePolygonColldierPoins() const { return noFlyZonePolygonColldierPoins; }

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  void LayOutForEnemies(PathGrid& grid);
  static void LayOutForPets(PathGrid& grid);
  void Listen();
  void SetObstacle(GridType type, Ref<Collider> collider, bool isThere);
  void OnObstacleSpawned(Ref<SceneObject> obstacleObj);
  void OnObstacleDestroyed(Ref<SceneObject> obstacleObj);
  void OnEventEnemySpawned(const Hashtable& param);
  void OnEventEnemyKilled(const Hashtable& param);

  std::vector<NoFlyZone> noFlyZonePolygonColldierPoins;
  std::map<GridType, std::vector<Ref<Collider>>> gridObstacles;
};

}  // namespace Logic::Pathfind
