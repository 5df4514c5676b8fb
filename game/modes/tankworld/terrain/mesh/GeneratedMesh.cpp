/*
 * Derives the collider of a strip from the corners of its mesh, so it has to be built again
 * whenever those corners move. ColliderPoints picks the wanted edge, the points are thinned out,
 * and ColliderOfKind supplies a collider to put them in.
 */
#include "game/modes/tankworld/terrain/mesh/GeneratedMesh.h"

#include "runtime/graphics/renderers/MeshRenderer.h"
#include "runtime/math/Polyline.h"
#include "runtime/physics/colliders/EdgeCollider.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace QuickTerrain2D {

Ref<MeshRenderer> GeneratedMesh::MeshFilter() {
  if (!meshFilter) meshFilter = Get<MeshRenderer>();
  return meshFilter;
}

// One of the right kind is given its new shape in place: a destroyed one would stay until the frame ends.
template <class Kind>
Kind& GeneratedMesh::ColliderOfKind() {
  if (Kind* same = dynamic_cast<Kind*>(collider.Get())) return *same;
  if (collider) {
    // Switched off at once, or the old shape would still collide beside the new one until it is
    // gone.
    collider->SetEnabled(false);
    Destroy(collider);
  }
  Kind& made = object.Add<Kind>();
  collider = made;
  return made;
}

void GeneratedMesh::build_collider() {
  if (collider_type == ColliderType::none) return;
  // Each piece under a track costs the solver time, and nobody sees half a pixel.
  constexpr float unseen = 0.02f;
  std::vector<Vector2> points = Simplified(ColliderPoints(), unseen);
  if (collider_type == ColliderType::polygon) {
    auto& land = ColliderOfKind<PolygonCollider>();
    land.SetLand(true);
    land.SetPaths({points});
  } else {
    ColliderOfKind<EdgeCollider>().SetPoints(points);
  }
  // The cast holds because every type but polygon has just been given an EdgeCollider.
  if (collider_type == ColliderType::edge_top) static_cast<EdgeCollider&>(*collider).SetOneSided(true);
  if (!collider_material) return;
  collider->SetFriction(collider_material->friction);
  collider->SetBounce(collider_material->bounce);
}

std::vector<Vector2> GeneratedMesh::ColliderPoints() {
  std::vector<Vector2> points;
  for (const MeshRenderer::Corner& corner : MeshFilter()->Corners()) points.push_back(corner.place);
  // Six corners are 0, 1, 2 along the top and 3, 4, 5 back along the bottom, so corner i lies over
  // corner 5 - i.
  size_t half = points.size() / 2;
  switch (collider_type) {
    case ColliderType::edge_center:
      // Only the first half is overwritten, so the lower corners are still unchanged when they are
      // read.
      for (size_t i = 0; i < half; i++) points[i] = (points[i] + points[points.size() - 1 - i]) / 2;
      [[fallthrough]];
    case ColliderType::edge_top: points.resize(half); break;
    // What remains runs from right to left.
    case ColliderType::edge_bottom: points.erase(points.begin(), points.begin() + std::ssize(points) / 2); break;
    // The first point is repeated to close the ring; at throws if there are no corners.
    case ColliderType::edge_perimeter: points.push_back(points.at(0)); break;
    default: break;
  }
  return points;
}

}  // namespace QuickTerrain2D
