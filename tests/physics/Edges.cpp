/*
 * Checks that chains of edges carry, stop or let through what meets them, whichever way their
 * points run.
 */
#include "runtime/physics/colliders/EdgeCollider.h"
#include "tests/physics/PhysicsTest.h"

namespace {
using Edges = PhysicsTest;

TEST_F(Edges, HaveNoSeamsWhicheverWayTheyRun) {
  Physics::gravity = {0, -10};
  for (float way : {1.0f, -1.0f}) {
    Scenes::MakeEmpty("Test");
    std::vector<Vector2> points;
    for (int i = -60; i <= 60; i++) points.push_back({static_cast<float>(i) * way, 0});
    EdgeCollider& ground = Make("Ground", {}).Add<EdgeCollider>();
    ground.SetPoints(points);
    ground.SetFriction(0);
    Body& sledge = MakeBox("Sledge", {-40, 0.55f});
    sledge.SetVelocity({20, 0});
    // Three seconds at 20 lead from -40 to 20 if no joint between two edges catches the sledge or
    // slows it.
    Step(150);
    EXPECT_NEAR(sledge.transform.Position().x, 20, 0.1f);
    EXPECT_NEAR(sledge.transform.Position().y, 0.55f, 0.06f);
  }
}

TEST_F(Edges, AreSolidFromBothSidesAndHollow) {
  // The point (2, -2) comes twice in a row and must not break the chain; the last point repeats
  // the first to close the ring.
  Make("Ring", {}).Add<EdgeCollider>().SetPoints({{-2, -2}, {2, -2}, {2, -2}, {2, 2}, {-2, 2}, {-2, -2}});
  EXPECT_NEAR(Physics::Ray({0, 5}, {0, -1}).place.y, 2, 1e-3f);
  EXPECT_NEAR(Physics::Ray({0, 0}, {-1, 0}).place.x, -2, 1e-3f);
  EXPECT_TRUE(Physics::OverlapCircle({}, 1).empty());
  EXPECT_EQ(Physics::OverlapCircle({}, 2.1f).size(), 1u);
}

TEST_F(Edges, OfOneSideAreMetOnlyFromTheLeftOfTheirWay) {
  for (float width : {1.0f, -1.0f}) {  // mirrored, its top stays its top
    Scenes::MakeEmpty("Test");
    EdgeCollider& ground = Make("Ground", {}).Add<EdgeCollider>();
    ground.SetPoints({{-9, 0}, {9, 0}});
    ground.SetOneSided(true);
    // A negative width makes the points run from right to left in the world, where the left of
    // their way would be below.
    ground.transform.SetLocalScale({width, 1});
    Body& falling = MakeBox("Falling", {-4, 2});
    Body& rising = MakeBox("Rising", {4, -2});
    falling.SetVelocity({0, -5});
    rising.SetVelocity({0, 5});
    Step(50);
    EXPECT_NEAR(falling.transform.Position().y, 0.5f, 0.06f);
    EXPECT_GT(rising.transform.Position().y, 2);
  }
}
}  // namespace
