/*
 * Cuts its paths into convex pieces and keeps these until the paths or the way of cutting change.
 * A new offset or friction only builds again from the kept pieces, since Build moves copies of
 * them.
 */
#include "runtime/physics/colliders/PolygonCollider.h"

#include "runtime/physics/colliders/ConvexPieces.h"
#include "runtime/physics/colliders/Shapes.h"

void PolygonCollider::SetPathCount(int count) {
  paths.resize(static_cast<size_t>(std::max(count, 0)));
  PathsChanged();
}

void PolygonCollider::SetPath(int index, std::vector<Vector2> points) {
  paths.at(static_cast<size_t>(index)) = std::move(points);
  PathsChanged();
}

void PolygonCollider::SetPaths(std::vector<std::vector<Vector2>> newPaths) {
  // Equal paths keep the pieces already cut, though the shape still counts as changed.
  if (newPaths == paths) return ShapeChanged();
  paths = std::move(newPaths);
  PathsChanged();
}

void PolygonCollider::OnFieldsWritten() { PathsChanged(); }

void PolygonCollider::PathsChanged() {
  piecesStale = true;
  ShapeChanged();
}

void PolygonCollider::CutPieces() const {
  // Reading the flag also clears it, so a second call cuts nothing.
  if (!std::exchange(piecesStale, false)) return;
  pieces.clear();
  for (const std::vector<Vector2>& path : paths)
    for (std::vector<Vector2>& piece : land ? CutIntoColumns(path) : CutIntoConvexPieces(path)) pieces.push_back(std::move(piece));
}

void PolygonCollider::Build(Shapes& shapes) const {
  CutPieces();
  for (std::vector<Vector2> piece : pieces) {
    for (Vector2& corner : piece) corner += Offset();
    shapes.AddConvex(piece);
  }
}
