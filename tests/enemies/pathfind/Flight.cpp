/*
 * Tests movement through the sky, mostly on the cell grid that all fliers share. SetUp fits a
 * flier to that grid and enables it; the tests then mark walls, start, pause or stop the flight
 * and watch its place. The later ones cover flight inside a rectangle, frost on a flying unit and
 * the fitting of path points to the screen. Walls go in before StartFlying, as the first leg is
 * planned against them.
 */
#include "game/enemies/modules/pathfind/FlyInRect.h"
#include "game/level/paths/PhysicsPath.h"
#include "game/level/props/small/FlipCamera.h"
#include "tests/enemies/EnemyTest.h"

namespace Logic::Pathfind {

class Flight : public EnemyTest {
 protected:
  void SetUp() override {
    EnemyTest::SetUp();
    SceneObject& flier = SceneObject::Create("Flier");
    flier.transform.SetPosition({30, 10, 0});
    flight = FlyOnGridController::FitTo(flier, {1, 1}, 20);
    // Enabling does not start any movement; each test calls StartFlying when its sky is ready.
    flight->EnableFly();
  }

  static PathFindFlyGrid::PathGrid& Sky() { return *PathFindFlyGrid::instance->GetGridForEnemy(); }
  Vector2 Place() const { return flight->transform.Position(); }

  Ref<FlyOnGridController> flight;
};

TEST_F(Flight, GoesRoundAWall) {
  Sky().Mark(TileType::Wall, [](int column, int row) { return column >= 8 && column <= 11 && row < 7; });
  Rect wall = Rect::Between(Sky().cellsPosition(8, 6), Sky().cellsPosition(11, 0));
  flight->StartFlying();
  float leftmost = Place().x;
  // The condition also records the leftmost point, so one run of sixty seconds shows both that the
  // flier never entered the wall and that it got past it.
  EXPECT_FALSE(Within(60, [&] {
    leftmost = std::min(leftmost, Place().x);
    return wall.Contains(Place());
  }));
  EXPECT_LT(leftmost, wall.x);
}

TEST_F(Flight, WaitsInAWalledSkyAndGoesOnWhenItClears) {
  Sky().Mark(TileType::Wall, [](int, int) { return true; });
  flight->StartFlying();
  // The start has already failed when the walls vanish, so movement has to come from a later try:
  // none in 2.9 seconds, then one by 3.2.
  Sky().indexesGrid.ResetTiles();
  EXPECT_FALSE(Within(2.9f, [&] { return flight->IsMoving(); }));
  EXPECT_TRUE(Within(0.3f, [&] { return flight->IsMoving(); }));
}

TEST_F(Flight, SqueezesThroughAGapThatIsTooSmallForItAtLast) {
  // The gap is one cell high while the flier is fitted as three by three, so it gets through only
  // if it settles for a tighter path.
  Sky().Mark(TileType::Wall, [](int column, int row) { return column == 9 && row != 5; });
  flight->Initialize({3, 3}, 0, 11, 0, 0);
  flight->StartFlying();
  EXPECT_TRUE(Within(10, [&] { return Place().x < Sky().cellsPosition(9, 0).x; }));
}

TEST_F(Flight, KeepsItsGoalsAtTheWantedDistance) {
  flight->minDistanceToNextPointInPoints = 4;
  // A maximum of -1 sets no upper limit, so goals may lie from 4 to 19; with a maximum of 4 they
  // must stay within 1 to 4.
  for (int most : {-1, 4}) {
    flight->maxDistanceToNextPointInPoints = most;
    for (int draw = 0; draw < 20; draw++) {
      Location goal = flight->GetRandomPosition();
      EXPECT_GE(std::min(goal.x, goal.y), most < 0 ? 4 : 1);
      EXPECT_LE(std::max(goal.x, goal.y), most < 0 ? 19 : 4);
    }
  }
}

TEST_F(Flight, ResumesAPausedLegButNotAStoppedOne) {
  flight->StartFlying();
  flight->OnWeaponFreezed();
  // Frost pauses the leg and RestoreMoving takes it up again, but after StopFly there is no leg
  // left to restore.
  EXPECT_FALSE(flight->IsMoving());
  flight->RestoreMoving();
  EXPECT_TRUE(flight->IsMoving());
  flight->StopFly();
  flight->RestoreMoving();
  EXPECT_FALSE(flight->IsMoving() || flight->IsEnabled());
}

TEST_F(Flight, EndsItsLegWhenDisabled) {
  flight->StartFlying();
  // The goal is read before disabling, because the flier still completes this leg and must come to
  // rest there.
  Location goal = flight->ActualPoint();
  flight->DisableFly();
  Wait(8);
  EXPECT_LT(Distance(Place(), Sky().cellsPosition(goal.x, goal.y)), 0.01f);
}

TEST_F(Flight, InARectangleOfNoSizeComesToRest) {
  FlyInRect& hover = SceneObject::Create("Hover").Add<FlyInRect>();
  hover.AllowedRect = {0.5f, 0.75f, 0, 0};
  hover.flySpeed = 5;
  hover.StartFlying();
  Wait(6);
  // The rectangle is given as shares of the view: 0.5 is the middle across, and 0.75 lies a
  // quarter of the height, 11.25 units, above it.
  EXPECT_LE(Distance(Vector2(hover.transform.Position()), Vector2{0, 11.25f}), 1);
}

TEST_F(Flight, InARectangleKeepsOffTheTowerOfEitherHand) {
  for (int hand : {1, 0}) {
    Global::DataManager::instance->SetControlHand(hand);
    Camera::Main()->object.Add<FlipCamera>();
    FlyInRect& hover = SceneObject::Create("Hover").Add<FlyInRect>();
    hover.AllowedRect = {0.75f, 0.5f, 0, 0};
    hover.StartFlying();
    EXPECT_NEAR(hover.AllowedRect.x, 20, 0.1f) << hand;
  }
}

TEST_F(Flight, OfALightUnitIsHeldByFrostOnItsEngineAlone) {
  Enlist("Enemy_Fly_Fish", "Rigs/TrialBalloon");
  Spawn();
  Wait(3);
  FlyOnGridController& own = *unit->Get<FlyOnGridController>();
  // Frost on the first part leaves the flight alone, while frost on the last one halts it until
  // the thaw.
  unit->weaponParts.front()->Freeze(1);
  EXPECT_TRUE(own.IsMoving());
  unit->weaponParts.back()->Freeze(1);
  EXPECT_FALSE(own.IsMoving());
  EXPECT_TRUE(Within(1.5f, [&] { return own.IsMoving(); }));
}

TEST_F(Flight, PathsAreFittedToTheScreenOnce) {
  struct Row {
    bool proportional, fromRight, ignored;
    float x, fitted;
  };
  Camera::Main()->size = 28.125f;  // from -50 to 50
  InfoGameplayController::instance->ResetHorizontalExtend();
  // The half width grows from 41.111 to 50. Proportional points are scaled, 20.5555 * 50 / 41.111
  // = 25, while the others and those measured from the right are shifted by 8.889, so 35 becomes
  // 43.889. An ignored point stays put.
  for (Row row :
       {Row{true, false, false, 20.5555f, 25}, Row{true, false, false, -41.111f, -50},
        Row{true, true, false, 39.111f, 48}, Row{false, false, false, 35, 43.889f}, Row{true, false, true, 35, 35}}) {
    auto& marker = SceneObject::Create("Marker").Add<Additional::PhysicsPathPoint>();
    marker.IsProportionalOffset = row.proportional;
    marker.IsRightSideOffset = row.fromRight;
    marker.IsIgnoreRecalculate = row.ignored;
    marker.transform.SetPosition({row.x, 3, 0});
    auto& path = SceneObject::Create("Path").Add<Additional::PhysicsPath>();
    path.Points = {marker};
    path.RecalculatePositions();
    // Some frames pass so that a second fitting would show: 25 would be scaled on to about 30.4.
    Wait(0.1f);
    EXPECT_NEAR(marker.transform.Position().x, row.fitted, 0.001f) << row.x;
  }
}

}  // namespace Logic::Pathfind
