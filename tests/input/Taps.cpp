/*
 * Checks when a collider in the world hears of a tap. A marker writes down what it is told, and
 * each touch is played through physics steps before the notes are compared. A tap needs both its
 * press and its release on the marker.
 */
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/input/WorldTaps.h"
#include "tests/physics/PhysicsTest.h"

namespace TapTests {
class Marker : public Component, public ITappable {
 public:
  FIELDS(Marker, Component)
  void OnTapDown() override { heard += "down "; }
  void OnTap() override { heard += "tap "; }
  void OnTapUp() override { heard += "up "; }
  std::string heard;
};

using Taps = PhysicsTest;

TEST_F(Taps, ReachAColliderUnlessTheInterfaceCoversIt) {
  Camera& camera = Make("Camera", {}).Add<Camera>();
  camera.object.SetTag("MainCamera");
  Marker& marker = MakeWall("Marker", {2, 1}, {1, 1}).object.Add<Marker>();
  // Press, move and release are queued together, and the steps after them leave time for each
  // phase. The notes are emptied on return, so each touch is judged alone.
  auto touch = [&](Vector2 from, Vector2 to) {
    Input::Press(0, camera.WorldToScreen(from));
    Input::Move(0, camera.WorldToScreen(to));
    Input::Release(0);
    Step(4);
    return std::exchange(marker.heard, "");
  };
  EXPECT_EQ(touch({2, 1}, {2.2f, 1}), "down tap up ");
  EXPECT_EQ(touch({2, 1}, {0, 0}), "down up ");
  EXPECT_EQ(touch({0, 0}, {2, 1}), "");
  Input::Press(1, camera.WorldToScreen({-2, 0}));  // a thumb that holds the phone
  Step(1);
  EXPECT_EQ(touch({2, 1}, {2.2f, 1}), "down tap up ");
  Input::Release(1);
  Step(2);
  SceneObject& cover = RectTransform::Create("Cover").object;
  cover.Add<Canvas>();
  cover.Add<Raycaster>();
  cover.Add<Graphic>();
  EXPECT_EQ(touch({2, 1}, {2, 1}), "");
}

TEST_F(Taps, AreOnAgainInTheNextScene) {
  // The switch is static and would otherwise stay off for whatever scene follows.
  Touchables::enabled = false;
  Scenes::MakeEmpty("Next");
  EXPECT_TRUE(Touchables::enabled);
}
}  // namespace TapTests
