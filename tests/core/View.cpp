/*
 * Checks the edges of the view that InfoGameplayController reports, in an ordinary level and in
 * tank mode. The scene's name decides between the two, so In makes a scene of that name before it
 * adds the camera and the controller.
 */
#include <gtest/gtest.h>

#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Scene.h"

namespace {
// What the objects of a level hear of the edges of the view, with the camera at (7, 3).
class View : public testing::Test {
 protected:
  InfoGameplayController& In(const std::string& scene) {
    Scenes::MakeEmpty(scene);
    SceneObject& camera = SceneObject::Create("Camera");
    camera.SetTag("MainCamera");
    camera.Add<Camera>().size = 9;
    camera.transform.SetPosition({7, 3, -10});
    return SceneObject::Create("Gameplay").Add<InfoGameplayController>();
  }
  void TearDown() override { Scenes::MakeEmpty("Test"); }
};

TEST_F(View, StaysInPlaceButForItsLowerEdge) {
  InfoGameplayController& info = In("LevelScene");
  EXPECT_EQ(info.VerticalExtendBottom(), -6) << "the first who asks has it measured";
  // The camera's size 9 is half the height, and 16 half the width. Just the lower edge counts the
  // camera's place: 3 - 9 = -6.
  EXPECT_EQ(info.VerticalExtend(), 9);
  EXPECT_EQ(info.HorizontalExtendLeft(), -16);
  EXPECT_EQ(info.HorizontalExtendRight(), 16);
}

TEST_F(View, GoesWithTheCameraInTankMode) {
  InfoGameplayController& info = In("TankMode");
  EXPECT_EQ(info.VerticalExtendBottom(), -6);
  // Here each edge moves with the camera: 3 + 9 = 12 above, 7 - 16 = -9 to the left and 7 + 16 =
  // 23 to the right.
  EXPECT_EQ(info.VerticalExtend(), 12);
  EXPECT_EQ(info.HorizontalExtendLeft(), -9);
  EXPECT_EQ(info.HorizontalExtendRight(), 23);
}
}  // namespace
