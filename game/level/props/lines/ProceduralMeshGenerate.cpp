/*
 * Builds a capsule from rings of vertices, top to bottom, and joins neighbouring rings with
 * triangles. AddRing and JoinRings both rely on segments + 1 vertices per ring.
 */
#include "game/level/props/lines/ProceduralMeshGenerate.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/graphics/renderers/MeshRenderer.h"

void ProceduralMeshGenerate::GenerateCapsuleMesh(Vector2 size, CapsuleDirection direction) {
  bool isLying = direction == CapsuleDirection::Horizontal;
  height = isLying ? size.x : size.y;
  radius = (isLying ? size.y : size.x) / 2;
  if (isLying) transform.SetAngle(90);
  // Made even, so that segments / 2 falls exactly on the equator.
  segments += segments % 2;

  meshRenderer = Get<MeshRenderer>();
  meshRenderer->Reshape().clear();
  // Two halves of a ball, drawn apart; each has the equator.
  float lift = std::max(0.0f, height / 2 - radius);
  // A size of 1 by 2 gives radius 0.5 and lift 0.5; a height below twice the radius gives lift 0,
  // a plain ball.
  for (int row = 0; row <= segments / 2; row++) AddRing(row, lift);
  for (int row = segments / 2; row <= segments; row++) AddRing(row, -lift);
  JoinRings();

  meshRenderer->sortingLayer = "Effects";
  meshRenderer->order = 10;
  if (auto level = InfoGameplayController::instance) meshRenderer->material = level->WizardFrizenShieldMaterial();
}

void ProceduralMeshGenerate::AddRing(int row, float lift) {
  Vector2 slope = Direction(row * 180.0f / segments) * radius;
  // The last column repeats the first one's place with the other end of the texture, which closes
  // the seam.
  for (int column = 0; column <= segments; column++) {
    Vector2 around = Direction(column * 360.0f / segments) * slope.y;
    Vector3 place{around.y, slope.x + lift, around.x};
    meshRenderer->Reshape().push_back({place, {1 - 1.0f * column / segments, place.y / height + 0.5f}, {}});
  }
}

void ProceduralMeshGenerate::JoinRings() {
  std::vector<int>& triangles = meshRenderer->triangles;
  triangles.clear();
  // The doubled equator makes segments + 2 rings, hence segments + 1 bands; the middle one is the
  // straight wall.
  for (int row = 0; row <= segments; row++) {
    for (int column = 0; column < segments; column++) {
      int above = row * (segments + 1) + column, below = above + segments + 1;
      triangles.insert(triangles.end(), {above, below, below + 1, above + 1, above, below + 1});
    }
  }
}
