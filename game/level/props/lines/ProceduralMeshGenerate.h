#pragma once
#include "runtime/object/SceneObject.h"

class MeshRenderer;

ENUM(CapsuleDirection, Vertical = 0, Horizontal = 1)

// Shapes the MeshRenderer beside it into the capsule of a frozen shield.
class ProceduralMeshGenerate : public Component {
 public:
  float height = 2;
  float radius = 0.5f;
  int segments = 24;
  FIELDS(ProceduralMeshGenerate, Component, height, radius, segments)

  void GenerateCapsuleMesh(Vector2 size, CapsuleDirection direction);

 private:
  void AddRing(int row, float lift);
  void JoinRings();

  Ref<MeshRenderer> meshRenderer;
};
