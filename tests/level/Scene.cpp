/*
 * Loads the real level scene on a very wide screen and checks that the backdrop spans the view and
 * that there is ground below both of its edges.
 */
#include <gtest/gtest.h>

#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

TEST(LevelScene, ReachesOverTheWidestPhone) {
  // The width is 2.4 times the height, 2400 for 1000, and is set before loading so that the scene
  // comes up with it.
  int usual = std::exchange(Screen::width, Screen::height * 24 / 10);
  Scenes::LoadNow("LevelScene");
  Rect view = Camera::Main()->View();
  EXPECT_FLOAT_EQ(view.height, 45);
  for (const char* name : {"Sky", "HillsFar", "HillsMiddle", "HillsNear", "Ground"}) {
    Rect drawn = SceneObject::FindInScenes(name)->Get<SpriteRenderer>()->Bounds();
    EXPECT_LE(drawn.Min().x, view.Min().x) << name;
    EXPECT_GE(drawn.Max().x, view.Max().x) << name;
  }
  for (float x : {view.Min().x, view.Max().x}) {
    RayHit below = Physics::Ray({x, 0}, {0, -1});
    ASSERT_TRUE(below);
    EXPECT_TRUE(below.collider->object.HasTag("Ground"));
  }
  Screen::width = usual;
}
