#pragma once
#include "runtime/physics/colliders/Collider.h"

// Any number of outlines, each of any shape, such as those of a sprite. One that encloses nothing is kept in the list,
// but nothing touches it.
class PolygonCollider : public Collider {
 public:
  FIELDS(PolygonCollider, Collider, paths, land)

  int PathCount() const { return static_cast<int>(paths.size()); }
  void SetPathCount(int count);  // new ones are empty
  const std::vector<Vector2>& Path(int index) const { return paths.at(static_cast<size_t>(index)); }
  void SetPath(int index, std::vector<Vector2> points);
  void SetPaths(std::vector<std::vector<Vector2>> newPaths);
  // Land is cut so that the solver has little to do with what lies on it.
  void SetLand(bool on) {
    land = on;
    PathsChanged();
  }
  // Does now what its first use would have to.
  void CutPieces() const;

  void OnFieldsWritten() override;

 protected:
  void Build(Shapes& shapes) const override;

 private:
  void PathsChanged();

  std::vector<std::vector<Vector2>> paths;
  bool land = false;
  // The paths as convex pieces, cut when they are first needed.
  mutable std::vector<std::vector<Vector2>> pieces;
  mutable bool piecesStale = true;
};
