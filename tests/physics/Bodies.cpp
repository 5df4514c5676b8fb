/*
 * Builds small scenes of boxes and walls, sets or pushes their bodies, steps the simulation and
 * compares transforms and speeds with values worked out by hand. The expected numbers rest on a
 * step of 0.02 s, so Step(50) is one second and a speed of 4 moves a box by 4. Tests about falling
 * set Physics::gravity themselves, and the exact paths in the others count on there being none.
 */
#include "tests/physics/PhysicsTest.h"

#include "runtime/Log.h"
#include "tests/ExpectError.h"

namespace {
using BodyTest = PhysicsTest;

TEST_F(BodyTest, FallsAndLandsOnWhatStands) {
  Physics::gravity = {0, -10};
  MakeWall("ground", {0, -1}, {20, 2});
  Body& box = MakeBox("box", {0, 3});
  Step(10);
  EXPECT_NEAR(box.Velocity().y, -2, 1e-3);
  EXPECT_LT(box.transform.Position().y, 2.9f);
  Step(90);
  EXPECT_NEAR(box.transform.Position().y, 0.5f, 0.07f) << "the solver keeps things a trace apart";
  EXPECT_NEAR(box.Velocity().y, 0, 1e-3);
}

TEST_F(BodyTest, KeepsWhatWasSetWhileItSlept) {
  Body& box = MakeBox("box", {0, 0});
  box.object.SetActive(false);
  box.SetMass(4);
  box.SetVelocity({3, 0});
  box.SetGravityScale(0);
  // The impulse adds 4 / 4 = 1 to the speed of 3 although the body is inactive, and the step below
  // must use up none of it.
  box.ApplyImpulse({4, 0});
  box.transform.SetPosition({10, 0});
  Step();
  box.object.SetActive(true);
  EXPECT_EQ(box.Velocity(), Vector2(4, 0));
  Step(50);
  EXPECT_NEAR(box.transform.Position().x, 14, 1e-3);
  box.object.SetActive(false);
  box.object.SetActive(true);
  EXPECT_EQ(box.Velocity(), Vector2()) << "its speed is forgotten when it goes to sleep";
}

TEST_F(BodyTest, KeepsItsMassOverNewShapesAndKinds) {
  Body& box = MakeBox("box", {0, 0});
  box.SetMass(5);
  auto speedAfterPush = [&] {
    box.Stop();
    box.ApplyForce({500, 0});  // acts in the next step only
    // A force of 500 over 0.02 s gives a mass of 5 a speed of 2; the second step would make it 4
    // if the force were still acting.
    Step(2);
    return box.Velocity().x;
  };
  EXPECT_NEAR(speedAfterPush(), 2, 1e-3);
  // Nine times the area must not change a mass that was set by hand, nor may the spell as a static
  // body below.
  box.Get<BoxCollider>()->SetSize({3, 3});
  EXPECT_NEAR(speedAfterPush(), 2, 1e-3);
  box.SetKind(BodyKind::Static);
  Step();
  box.SetKind(BodyKind::Dynamic);
  EXPECT_NEAR(speedAfterPush(), 2, 1e-3);
  box.SetMass(0);
  EXPECT_GT(box.Mass(), 0);
}

TEST_F(BodyTest, TurnsAsItsSizeAndMassDemand) {
  Body& box = MakeBox("box", {0, 0}, BodyKind::Dynamic, {2, 2});
  box.SetMass(6);
  // A square of side 2 and mass 6 resists with 6 * (2² + 2²) / 12 = 4.
  box.ApplySpinImpulse(8);
  EXPECT_NEAR(box.Spin(), 2 * RadiansToDegrees, 0.01f);
  // An upward impulse of 4, one unit left of the centre, turns by -4 / 4 = -1 radian a second, so
  // 1 of the 2 is left.
  box.ApplyImpulseAt({0, 4}, {-1, 0});
  EXPECT_NEAR(box.Spin(), RadiansToDegrees, 0.01f);
  EXPECT_NEAR(box.Velocity().y, 4.0f / 6, 1e-4);
  Step(50);
  EXPECT_NEAR(box.transform.Angle(), RadiansToDegrees, 0.1f);
}

TEST_F(BodyTest, FliesFasterThanTheSolverLikes) {
  Body& shot = MakeBox("shot", {0, 0});
  shot.SetVelocity({120, 0});
  Step(50);
  EXPECT_NEAR(shot.transform.Position().x, 120, 0.05f);
  EXPECT_NEAR(shot.Velocity().x, 120, 1e-2);
}

TEST_F(BodyTest, RefusesPushesThatAreNoNumbers) {
  ExpectError("is no number");
  Body& box = MakeBox("box", {0, 0});
  int errors = Log::errorCount;
  box.SetVelocity({NAN, 0});
  box.ApplyForce({0, INFINITY});
  box.ApplySpinImpulse(NAN);
  Step();
  // Each refused call logs one error; a single NaN let through would spoil the position checked
  // next.
  EXPECT_EQ(Log::errorCount, errors + 3);
  EXPECT_EQ(box.transform.Position(), Vector3());
}

TEST_F(BodyTest, RidesWithItsParentUnlessTheSolverMovesIt) {
  Body& cart = MakeBox("cart", {0, 0});
  cart.SetVelocity({5, 0});
  struct Case {
    const char* name;
    BodyKind kind;
    bool simulated;
    float speed;
    float expected;
  };
  // The cart covers 5 in the second. A child that the solver doesn't move rides along, a free
  // dynamic one stays behind, and a kinematic one with a speed of its own goes by that speed in
  // the world: -1, not 5 - 1.
  for (const Case& each : {Case{"stuck", BodyKind::Kinematic, true, 0, 5}, Case{"off", BodyKind::Dynamic, false, 0, 5},
                           Case{"static", BodyKind::Static, true, 0, 5}, Case{"free", BodyKind::Dynamic, true, 0, 0},
                           Case{"driven", BodyKind::Kinematic, true, -1, -1}}) {
    Body& child = MakeBox(each.name, {0, 10});
    child.Get<BoxCollider>()->SetTrigger(true);
    child.transform.SetParent(cart.transform);
    child.SetKind(each.kind);
    child.SetSimulated(each.simulated);
    child.SetVelocity({each.speed, 0});
    float start = child.transform.Position().x;
    Step(50);
    EXPECT_NEAR(child.transform.Position().x - start, each.expected, 0.01f) << each.name;
    child.object.SetActive(false);
  }
}

TEST_F(BodyTest, IsCarriedByAMovedParentAndFliesOnFromThere) {
  SceneObject& unit = Make("unit", {0, 0});
  Body& part = MakeBox("part", {1, 0});
  part.transform.SetParent(unit.transform);
  part.SetVelocity({0, 5});
  Step(10);
  unit.transform.SetPosition({100, 0});
  unit.transform.SetAngle(90);
  Vector2 start = part.transform.Position();
  // The part had flown to (1, 1) beside the unit; turned by 90 that is (-1, 1), and 100 further
  // right it is (99, 1).
  EXPECT_NEAR(start.x, 99, 1e-3);
  EXPECT_NEAR(start.y, 1, 1e-3);
  // Its speed is still (0, 5) in the world and didn't turn with the parent, so 0.2 s lift it by 1.
  Step(10);
  EXPECT_NEAR(part.transform.Position().x, 99, 1e-3);
  EXPECT_NEAR(part.transform.Position().y, 2, 1e-3);
  EXPECT_NEAR(part.Angle(), 90, 1e-2);
}

TEST_F(BodyTest, LeavesItsShapesToTheNextBodyAboveOrToTheWorld) {
  Body& cart = MakeBox("cart", {0, 0});
  cart.SetMass(1);
  Body& arm = MakeBox("arm", {0, 3});
  arm.transform.SetParent(cart.transform);
  BoxCollider& shape = *arm.Get<BoxCollider>();
  Step();
  EXPECT_EQ(cart.Colliders().size(), 1u);
  // Only the body component goes; its collider stays and passes to the cart's body, the next one
  // above it.
  Destroy(Ref<Component>(arm));
  Step();
  EXPECT_EQ(shape.GetBody(), Ref<Body>(cart));
  EXPECT_EQ(cart.Colliders().size(), 2u);
  EXPECT_NEAR(cart.WorldCenterOfMass().y, 1.5f, 1e-3);
  // Without a parent the shape has no body and stands still; its underside at 2.5 stops the cart's
  // centre near 2.
  shape.transform.SetParent(nullptr);
  cart.SetVelocity({0, 10});
  Step(50);
  EXPECT_NEAR(shape.transform.Position().y, 3, 1e-3);
  EXPECT_LT(cart.transform.Position().y, 2.1f) << "it can't pass what stands in the world now";
}

TEST_F(BodyTest, TurnsTheSameWayWhenSeenFromBehind) {
  Body& box = MakeBox("box", {0, 0});
  box.transform.SetAngles({0, 180, 30});
  box.SetSpin(90);
  Step(50);
  EXPECT_NEAR(box.transform.Angles().y, 180, 0.01f);
  // Seen from behind, a turn of 90 lowers the angle: 30 - 90 = -60, which reads as 300.
  EXPECT_NEAR(box.transform.Angles().z, 300, 0.1f);
  EXPECT_NEAR(box.transform.Up().x, -std::sin(60 * DegreesToRadians), 2e-3);
}

TEST_F(BodyTest, CountsWholeTurns) {
  Body& wheel = MakeBox("wheel", {0, 0});
  wheel.SetSpin(720);
  Step(50);
  EXPECT_NEAR(wheel.Angle(), 720, 0.1f);
  wheel.transform.Turn(10);
  EXPECT_NEAR(wheel.Angle(), 730, 0.1f);
}

TEST_F(BodyTest, HoldsItsLocks) {
  Physics::gravity = {0, -10};
  Body& rail = MakeBox("rail", {0, 0});
  rail.SetLocks({.x = true, .rotation = true});
  Body& pinned = MakeBox("pinned", {5, 0});
  pinned.SetLocks({.x = true, .y = true});
  rail.ApplyImpulseAt({20, 0}, {0, 0.5f});
  pinned.ApplySpinImpulse(1);
  Step(25);
  EXPECT_NEAR(rail.transform.Position().x, 0, 0.01f);
  EXPECT_NEAR(rail.transform.Angle(), 0, 1e-3);
  EXPECT_LT(rail.transform.Position().y, -1);
  EXPECT_NEAR(pinned.transform.Position().y, 0, 0.01f);
  EXPECT_GT(pinned.transform.Angle(), 10);
  pinned.transform.SetPosition({9, 9});
  pinned.SetLocks({});
  rail.transform.SetPosition({3, 0});
  Step(25);
  EXPECT_NEAR(rail.transform.Position().x, 3, 0.01f) << "it is locked where it was put";
  EXPECT_LT(pinned.transform.Position().y, 8);
}

TEST_F(BodyTest, ArrivesWithinTheStep) {
  struct Case {
    BodyKind kind;
    Vector2 to;
    float angle;
  };
  Physics::gravity = {0, -10};
  for (const Case& each : {Case{BodyKind::Kinematic, {1, 2}, 45}, Case{BodyKind::Dynamic, {1, 2}, 45},
                           Case{BodyKind::Dynamic, {30, -4}, 170}}) {
    Body& body = MakeBox("body", {0, 0});
    body.SetKind(each.kind);
    // Drag, gravity and an off-centre mass would each bend the way, yet a single step must end at
    // the goal. The last case needs a speed of about 1500 for that.
    body.SetDrag(2);
    body.SetCenterOfMass({0.3f, 0.1f});
    body.SetVelocity({0, 1});
    body.MoveTo(each.to);
    body.TurnTo(each.angle);
    Step();
    EXPECT_NEAR(Distance(body.Position(), each.to), 0, 1e-3);
    EXPECT_NEAR(body.transform.Angle(), each.angle, 0.01f);
    EXPECT_NEAR(body.Velocity().y, 1, 1e-4) << "its own speed is as it was";
    Destroy(body.object);
    Step();
  }
}

TEST_F(BodyTest, PushesWhatStandsInTheWayOfAMove) {
  Body& ram = MakeBox("ram", {0, 0}, BodyKind::Kinematic);
  Body& box = MakeBox("box", {1.5f, 0});
  for (int i = 1; i <= 20; i++) {
    ram.MoveTo({i * 0.1f, 0});
    Step();
  }
  // The ram's front ends at 2 + 0.5, so the box's centre should be near 3.
  EXPECT_GT(box.transform.Position().x, 2.8f);
}
}  // namespace
