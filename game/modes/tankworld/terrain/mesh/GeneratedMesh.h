#pragma once
#include "runtime/object/SceneObject.h"

class Collider;
class MeshRenderer;

namespace QuickTerrain2D {

// How the ground feels to what touches it.
struct ColliderMaterial {
  float friction = 0.4f, bounce = 0;
  RECORD(friction, bounce)
};

// One strip of a block. Its corners go round it: the upper edge from left to right, then the lower one back.
class GeneratedMesh : public Component {
 public:
  INNER_ENUM(ColliderType, none = 0, edge_top = 1, edge_center = 2, edge_bottom = 3, edge_perimeter = 4, polygon = 5)

  std::optional<ColliderMaterial> collider_material;
  ColliderType collider_type = ColliderType::none;
  float left_seam = 0, right_seam = 0;  // how far across its drawing it begins and ends
  FIELDS(GeneratedMesh, Component, collider_material, collider_type, left_seam, right_seam)

  // What holds its corners.
  Ref<MeshRenderer> MeshFilter();
  void build_collider();

 private:
  std::vector<Vector2> ColliderPoints();
  template <class Kind>
  Kind& ColliderOfKind();

  Ref<Collider> collider;
  Ref<MeshRenderer> meshFilter;
};

}  // namespace QuickTerrain2D
