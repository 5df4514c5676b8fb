/*
 * Moves a real camera through a CameraBrain that takes its position and size from virtual cameras.
 * SetUp has one view follow a tank at x = 10 and steps once, so that every case starts with the
 * camera already there.
 */
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/follow/CameraBrain.h"
#include "runtime/graphics/follow/CameraExtension.h"
#include "runtime/graphics/follow/VirtualCamera.h"
#include "tests/physics/PhysicsTest.h"

namespace FollowCameraTests {
class Lift : public CameraExtension {
  FIELDS(Lift, CameraExtension)
  void AfterStage(VirtualCamera&, CameraStage stage, CameraState& state, float) override {
    // Adds to the position in place, so the height would grow with every step if the state were
    // not built afresh.
    if (stage == CameraStage::Body) state.position.y += 3;
  }
};

class FollowCameras : public PhysicsTest {
 protected:
  void SetUp() override {
    PhysicsTest::SetUp();
    camera = Make("Camera", {}).Add<Camera>();
    brain = camera->object.Add<CameraBrain>();
    view = Make("View", {}).Add<VirtualCamera>();
    view->follow = Make("Tank", {10, 0}).transform;
    Step();
  }
  float X() const { return camera->transform.Position().x; }
  Ref<Camera> camera;
  Ref<CameraBrain> brain;
  Ref<VirtualCamera> view;
};

TEST_F(FollowCameras, LagBehindTheTargetUnlessTheyJump) {
  EXPECT_EQ(X(), 10);
  view->object.Add<Lift>();
  view->follow->SetPosition({110, 0});
  Step(25);
  // Of the 100 units to go, 90 are covered after 25 steps.
  EXPECT_NEAR(X(), 100, 0.01f);
  EXPECT_EQ(camera->transform.Position().y, 3) << "what an extension adds doesn't add up";
  view->Jump();
  // With the brain off, a step must leave the camera alone; the jump shows only when Update is
  // called by hand.
  brain->SetEnabled(false);
  Step();
  EXPECT_NEAR(X(), 100, 0.01f);
  brain->Update();
  EXPECT_EQ(X(), 110);
}

TEST_F(FollowCameras, BlendToTheHighestPriorityAndBackWithoutAJolt) {
  VirtualCamera& boss = Make("Boss", {30, 0}).Add<VirtualCamera>();
  boss.priority = 100;
  boss.size = 15;
  Step(50);
  EXPECT_EQ(brain->ActiveCamera().Get(), &boss);
  EXPECT_NEAR(camera->size, 10, 0.01f);
  boss.priority = 1;
  Step();
  // The way back starts halfway between 10 and 30, where the interrupted blend stood, not at
  // either end.
  EXPECT_NEAR(X(), 20, 0.05f);
  Step(100);
  EXPECT_FALSE(brain->IsBlending());
  EXPECT_EQ(X(), 10);
}
}  // namespace FollowCameraTests
