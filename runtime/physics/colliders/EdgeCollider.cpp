/*
 * Hands its points, moved by the offset, to the shapes as one line, in the space of the collider.
 */
#include "runtime/physics/colliders/EdgeCollider.h"

#include "runtime/physics/colliders/Shapes.h"

void EdgeCollider::SetPoints(std::vector<Vector2> newPoints) {
  points = std::move(newPoints);
  ShapeChanged();
}

void EdgeCollider::Build(Shapes& shapes) const {
  std::vector<Vector2> line = points;
  for (Vector2& point : line) point += Offset();
  shapes.AddLine(line, oneSided);
}
