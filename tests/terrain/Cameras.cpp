#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/math/Spline.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/backdrop/ParallaxBackground.h"
#include "game/modes/tank/camera/CameraGround.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tankworld/levels/TankModeLevelCameraTrackSplineGenerator.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "runtime/graphics/Camera.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "tests/terrain/TerrainTest.h"

namespace {
// The cameras of tank mode over a long terrain, and a point that stands for the tank.
class TankCameras : public TerrainTest {
 protected:
  void SetUp() override {
    TerrainTest::SetUp();
    hub = SceneObject::Create("Hub").Add<EventManager>().object;
    Copy(Content::LoadTemplate("Landscapes/Cameras"));
    terrain->blocks_total = 30;
    terrain->ForceGeneration();
    LayTrack();
    tank = SceneObject::Create("Tank").transform;
    // The mover takes its position from the transform, so SetPosition is all it takes to drive the
    // tank.
    tank->object.Add<TankModeTankMover>().positionProvider = tank;
    EventManager::TriggerEvent(GameEventType::ON_PLAYER_SPAWNED,
                               {{"tankFacade", &tank->object.Add<TankModeTankFacade>()}});
  }
  void TearDown() override {
    Destroy(hub);
    Frames(1);
  }
  void LayTrack() {
    // The cached world positions belong to the previous track, so they have to be renewed after
    // each regeneration.
    landscape->Get<TankModeLevelCameraTrackSplineGenerator>()->RegenerateCameraTrackSpline();
    Spline::Current->CacheWorldPositions();
  }
  static float TrackAt(float x) { return Spline::Current->EvaluateWorldSpace(x).at(0).y; }
  static Vector3 View() { return Camera::Main()->transform.Position(); }

  Ref<SceneObject> hub;
  Ref<Transform> tank;
};

TEST_F(TankCameras, GlideAlongTheGroundWithoutAJoltWithinTheBoundsAndNearTheTank) {
  Frames(200);
  EXPECT_EQ(View().x, 35);
  float lastStep = 0;
  for (float x = 0; x < 500; x += 0.25f) {
    float before = View().y;
    tank->SetPosition({x, TrackAt(x) + 4});
    Frames(1);
    float step = View().y - before;
    // Compares this frame's step with the last one: the camera may move fast, but its speed may
    // change by no more than 0.02 a frame.
    ASSERT_NEAR(step, std::exchange(lastStep, step), 0.02) << x;
    // The tank may be at most 22.5 * 0.45 = 10.125 above or below the middle of the view.
    ASSERT_NEAR(View().y, tank->Position().y, 22.5 * 0.45 + 0.01);
  }
  // A sudden leap must be followed within one frame, up to that same limit: 80 - 10.125 = 69.875.
  tank->SetPosition({500, 80});
  Frames(1);
  EXPECT_NEAR(View().y, 80 - 22.5 * 0.45, 0.01);
}

TEST_F(TankCameras, HoldTheArenaUntilTheLevelIsContinued) {
  TankModeLevelLogic::Instance = SceneObject::Create("Logic").Add<TankModeLevelLogic>();
  // Switched off, the logic only holds the initializer through which the level and its boss point
  // are found.
  TankModeLevelLogic::Instance->SetEnabled(false);
  auto& initializer = TankModeLevelLogic::Instance->RuntimeLevelInitializer;
  initializer = std::make_shared<TankModeRuntimeLevelInitializer>(nullptr, nullptr, nullptr);
  initializer->SpawnedLevel = landscape->Add<TankModeRuntimeLevel>();
  initializer->SpawnedLevel->BossGeneratePoint = BlockAt(4)->object;
  tank->SetPosition({80, 4});
  Frames(200);
  EventManager::TriggerEvent(GameEventType::ON_PLAYER_TRIGGER_PREPARE_BOSS_CAMERA);
  Frames(150);
  Vector3 arena = View();
  EXPECT_NEAR(arena.x, 120.1, 0.01);
  EXPECT_NEAR(Camera::Main()->View().width, 84.5, 0.01);
  tank->SetPosition({60, 40});
  Frames(60);
  EXPECT_EQ(View(), arena);
  EventManager::continueLevel();
  Frames(300);
  // With the tank waiting at 60, the view comes to rest 20 ahead of it.
  EXPECT_NEAR(View().x, 80, 0.1);
}

TEST_F(TankCameras, HaveATrackThatBridgesMarkedGround) {
  SceneObject& pit = SceneObject::Create("Pit", terrain->transform);
  pit.transform.SetPosition({300, 0});
  // At x 300 a width of 400 covers 100 to 500, the very stretch in which pointsInPit counts.
  pit.Add<BoxCollider>().SetSize({400, 1});
  pit.Add<CameraGround>();
  auto pointsInPit = [] {
    return std::ranges::count_if(Spline::Current->WorldPoints(),
                                 [](const SplinePoint& point) { return std::fabs(point.Position.x - 300) < 200; });
  };
  // Shows that the track had points there before, so that the 0 below means something.
  EXPECT_GT(pointsInPit(), 0);
  LayTrack();
  EXPECT_EQ(pointsInPit(), 0);
}

TEST_F(TankCameras, NeverOutrunTheBackdrop) {
  Ref<ParallaxBackground> woods = ParallaxBackground::Instances().back();
  for (float way : {3.0f, -3.0f})
    for (int frame = 0; frame < 300; frame++) {
      tank->SetPosition(tank->Position() + Vector3(way, 0));
      Frames(1);
      ASSERT_LT(std::fabs(woods->parts[1]->Position().x - View().x), 70);
      // The distance is signed, so the parts have to stay in order from left to right even after
      // one has changed sides.
      ASSERT_NEAR(woods->parts[2]->Position().x - woods->parts[0]->Position().x, 217, 0.02);
    }
}
}  // namespace
