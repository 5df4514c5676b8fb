/*
 * Checks a rope's sag and its reset for reuse, and the size of a generated capsule mesh.
 */
#include <gtest/gtest.h>

#include "game/level/props/lines/ProceduralMeshGenerate.h"
#include "game/level/props/lines/RopeLineRenderer.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/MeshRenderer.h"
#include "runtime/time/Loop.h"

TEST(Lines, ARopeSagsBetweenNearAnchorsAndIsAsNewAfterItsUse) {
  Ref<RopeLineRenderer> rope = Copy(Content::LoadTemplate("Effects/RopeLineRenderer"))->Get<RopeLineRenderer>();
  rope->Initialize({0, 0}, 11, 1);
  // Eleven points one unit apart have ten gaps, so the rope hangs 10 down.
  EXPECT_FLOAT_EQ(rope->EndPointProp()->Position().y, -10);
  rope->EndPointProp()->SetPosition({6, 0});
  for (int frame = 0; frame < 300; frame++) Loop::Frame(1 / 60.0f);
  // Point 5 is the middle one. Pulled into a sharp V, halves of 5 over a half span of 3 would
  // reach 4 deep; a curve hangs a little less.
  EXPECT_NEAR(rope->Get<LineRenderer>()->points.at(5).y, -3.6f, 1);
  rope->DisposeOnReturnedToPool();
  EXPECT_EQ(rope->segmentLength, 35);
}

TEST(Lines, ACapsuleHasAnEvenNumberOfSegments) {
  SceneObject& shield = SceneObject::Create("Shield");
  auto& mesh = shield.Add<MeshRenderer>();
  auto& capsule = shield.Add<ProceduralMeshGenerate>();
  capsule.segments = 23;
  capsule.GenerateCapsuleMesh({1, 3}, CapsuleDirection::Vertical);
  // The counts fit 24 segments, not 23: 25 by 26 corners, and 24 by 25 squares of six indices
  // each.
  EXPECT_EQ(mesh.Corners().size(), 650u);
  EXPECT_EQ(mesh.triangles.size(), 3600u);
  EXPECT_NEAR(mesh.Corners().front().place.y, 1.5f, 1e-4f);
}
