/*
 * Pins down what overlaps, rays, colliders, effectors and layers report, with places and sizes
 * chosen so that the answers can be worked out by hand. The tests fill the scene through the
 * makers of PhysicsTest, and many compare the names of the colliders found, in order, through
 * NamesOf. Queries often follow a change with no step between, so they must see it at once. Tests
 * about bodies in motion call Step first.
 */
#include "tests/physics/PhysicsTest.h"

#include "runtime/object/Layers.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/physics/colliders/CompositeCollider.h"
#include "runtime/physics/colliders/ConvexPieces.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace {
class QueryTest : public PhysicsTest {
 protected:
  using Names = std::vector<std::string>;
  // Keeps order and repeats, so a collider found twice or in the wrong place fails the comparison.
  static Names NamesOf(const std::vector<Ref<Collider>>& found) {
    Names names;
    for (const Ref<Collider>& collider : found) names.push_back(collider->Name());
    return names;
  }
  static Names NamesOf(const std::vector<RayHit>& found) {
    Names names;
    for (const RayHit& hit : found) names.push_back(hit.collider->Name());
    return names;
  }
};

TEST_F(QueryTest, SeesWhatWasJustMovedOrSwitched) {
  Body& box = MakeBox("box", {0, 0});
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({0.4f, 0.4f})), Names{"box"});
  box.transform.SetPosition({10, 0});
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({0, 0})), Names{});
  // The box now ends at x 10.5. A circle around 12 reaches 10.4 with radius 1.6 and touches it,
  // but 10.6 with radius 1.4 and misses. Tripling the width moves the edge to 11.5, so the smaller
  // circle finds it too.
  EXPECT_EQ(NamesOf(Physics::OverlapCircle({12, 0}, 1.6f)), Names{"box"});
  EXPECT_EQ(NamesOf(Physics::OverlapCircle({12, 0}, 1.4f)), Names{});
  box.transform.SetLocalScale({3, 1, 1});
  EXPECT_EQ(NamesOf(Physics::OverlapCircle({12, 0}, 1.4f)), Names{"box"});
  box.Get<BoxCollider>()->SetEnabled(false);
  EXPECT_EQ(NamesOf(Physics::OverlapBox({10, 0}, {5, 5}, 45)), Names{});

  SceneObject& holder = SceneObject::Create("holder");
  SceneObject& other = SceneObject::Create("other");
  MakeWall("held", {0, 0}, {1, 1}).transform.SetParent(holder.transform);
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({})), Names{"held"});
  other.transform.SetPosition({1, 0});
  // Moving the parent has to carry the child's collider along, from 0 to 5, though the child
  // itself was not touched.
  holder.transform.SetPosition({5, 0});
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({})), Names{});
  // A hundred moves of an object without a collider must not make the queries lose track of the
  // wall that moved before.
  for (int i = 0; i < 100; i++) other.transform.SetPosition({static_cast<float>(i), other.transform.Position().x});
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({5, 0})), Names{"held"});
}

TEST_F(QueryTest, HeedsLayersTriggersAndNumbers) {
  MakeWall("a", {0, 0}, {2, 2}).object.SetLayer(2);
  MakeWall("b", {0, 0}, {2, 2}).SetTrigger(true);
  BoxCollider& last = MakeWall("c", {0, 0}, {2, 2});
  last.object.SetLayer(31);
  // Layer 2 is not in the default mask but layer 31 is. A mask of -1 has all bits set, the sign
  // bit for layer 31 among them, and 0 has none.
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({})), (Names{"b", "c"}));
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({}, {.layers = -1})), (Names{"a", "b", "c"}));
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({}, {.layers = 0})), Names{});
  // Both "a" and "c" pass this filter; the limit of one keeps the first.
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({}, {.layers = -1, .triggers = false, .most = 1})), Names{"a"});
  // A collider does not find itself.
  EXPECT_EQ(NamesOf(Physics::Overlap(last)), Names{"b"});
  {
    // A Setting holds its value until its scope ends. The inner one goes first and puts false
    // back, then the outer one restores true, so they must nest.
    Physics::Setting setting(Physics::findsTriggers, false);
    EXPECT_EQ(NamesOf(Physics::OverlapPoint({})), Names{"c"});
    Physics::Setting inner(Physics::findsTriggers, true);
    EXPECT_EQ(NamesOf(Physics::OverlapPoint({})), (Names{"b", "c"}));
  }
  EXPECT_TRUE(Physics::findsTriggers);
}

TEST_F(QueryTest, RaysFindAllFromNearToFar) {
  MakeWall("far", {10, 0}, {2, 2});
  MakeWall("near", {5, 0}, {2, 2});
  MakeWall("here", {0, 0}, {2, 2});
  EXPECT_EQ(NamesOf(Physics::RayAll({}, {2, 0})), (Names{"here", "near", "far"}));
  // The direction's length must not stretch the distance: "far" begins at x 9, which 5 units miss
  // but 5 times the direction's length of 2 would reach.
  EXPECT_EQ(NamesOf(Physics::RayAll({}, {2, 0}, 5)), (Names{"here", "near"}));
  // A ray of no length still finds what surrounds its start.
  EXPECT_EQ(NamesOf(Physics::RayAll({}, {1, 0}, 0)), Names{"here"});
  // Now the box around the start is skipped, and the first hit is the left face of "near" at 5 - 1
  // = 4, its normal pointing back along the ray.
  Physics::Setting setting(Physics::findsStart, false);
  RayHit hit = Physics::Ray({}, {1, 0});
  EXPECT_EQ(hit.collider->Name(), "near");
  EXPECT_NEAR(hit.distance, 4, 1e-3);
  EXPECT_NEAR(hit.place.x, 4, 1e-3);
  EXPECT_NEAR(hit.normal.x, -1, 1e-5);
  EXPECT_FALSE(Physics::Ray({}, {0, 1}));
  EXPECT_EQ(Physics::Line({20, 0}, {0, 0}).collider->Name(), "far");
}

TEST_F(QueryTest, CollidersKnowTheirBoundsAndNearestPoint) {
  SceneObject& object = Make("thing", {10, 0});
  // The mirrored scale turns the offset of 1 into -2, so the capsule's middle is at x 8. Its width
  // of 1 becomes 2, not -2, which gives bounds from 7 to 9. A z scale of 0 must not matter in the
  // plane.
  object.transform.SetLocalScale({-2, 1, 0});
  CapsuleCollider& capsule = object.Add<CapsuleCollider>();
  capsule.SetSize({1, 4});
  capsule.SetOffset({1, 0});
  Rect bounds = capsule.Bounds();
  EXPECT_NEAR(bounds.x, 7, 1e-4);
  EXPECT_NEAR(bounds.y, -2, 1e-4);
  EXPECT_NEAR(bounds.width, 2, 1e-4);
  EXPECT_NEAR(bounds.height, 4, 1e-4);
  EXPECT_NEAR(capsule.NearestPoint({0, 0}).x, 7, 1e-3);
  // A point inside is its own nearest point.
  EXPECT_EQ(capsule.NearestPoint({8, 0.5f}), Vector2(8, 0.5f));
  EXPECT_TRUE(capsule.Contains({8.9f, 0}));
  // The upper cap has radius 1 around (8, 1). This point lies 0.9 away on both axes, about 1.27 in
  // all, so it is within the bounds but outside the round corner.
  EXPECT_FALSE(capsule.Contains({8.9f, 1.9f}));
}

// Sums the cross products of neighbouring corners, the last one paired with the first. The sign
// depends on the way the outline turns, so it is dropped.
float AreaOf(const std::vector<Vector2>& outline) {
  float area = 0;
  for (size_t i = 0; i < outline.size(); i++) area += Cross(outline[i], outline[(i + 1) % outline.size()]) / 2;
  return std::fabs(area);
}

TEST_F(QueryTest, OutlinesOfAnyShapeAreCutIntoConvexPieces) {
  std::vector<Vector2> star, gear;
  // The star is wound the opposite way to the gear, so the cutters have to cope with both
  // directions.
  for (int i = 0; i < 10; i++) star.push_back(Direction(static_cast<float>(-i) * 36) * (i % 2 ? 1.0f : 3.0f));
  for (int i = 0; i < 40; i++) gear.push_back(Direction(static_cast<float>(i) * 9) * (i % 4 < 2 ? 3.0f : 4.0f));
  std::vector<Vector2> letter = {{0, 0}, {3, 0}, {3, 1}, {1, 1}, {1, 2}, {3, 2}, {3, 3}, {0, 3}};
  std::vector<Vector2> hills = {{0, -9}, {3, -8}, {6, -9}, {6, 1}, {5, 2}, {3, 0}, {1, 2}, {0, 1}};
  std::vector<Vector2> pointed = {{0, 0}, {2, -1}, {5, 0}, {4, 2}, {2, 1}, {1, 2}};
  for (auto* cut : {&CutIntoConvexPieces, &CutIntoColumns}) {
    for (const std::vector<Vector2>& outline : {star, gear, letter, hills, pointed}) {
      float area = 0;
      for (const std::vector<Vector2>& piece : cut(outline)) {
        area += AreaOf(piece);
        // A piece may have eight corners at most and must turn counterclockwise. Zero passes as
        // well, so three corners in a line are allowed.
        EXPECT_LE(piece.size(), 8u);
        for (size_t i = 0; i < piece.size(); i++)
          EXPECT_GE(Cross(piece[(i + 1) % piece.size()] - piece[i], piece[(i + 2) % piece.size()] - piece[i]), 0);
      }
      // The pieces together must cover as much as the outline; a lost or doubled piece would show
      // here.
      EXPECT_NEAR(area, AreaOf(outline), 1e-3);
    }
    // Two of the three corners coincide, so there is no area and nothing to cut.
    EXPECT_TRUE(cut({{0, 0}, {0, 0}, {1, 1}}).empty());
  }
  // What stands on a hill is near no piece but those below it.
  for (const std::vector<Vector2>& piece : CutIntoColumns(hills)) {
    // The corners of the hills stand at x 0, 1, 3, 5 and 6, so columns cut at each of them are at
    // most 2 wide.
    auto [left, right] = std::ranges::minmax(piece, {}, &Vector2::x);
    EXPECT_LE(right.x - left.x, 2);
  }
}

// The solver would end the program at one of these.
TEST_F(QueryTest, AShapeThatScalesHaveMadeALineIsLeftOut) {
  Transform& parent = Make("parent", {}).transform;
  BoxCollider& box = MakeWall("box", {}, {1, 1});
  box.transform.SetParent(parent);
  box.transform.SetLocalAngle(30);
  // The first scale draws the turned box out into a sliver millions of units long and a few
  // hundredths high; the second flattens it to no height at all. The step has to survive both.
  for (Vector3 scale : {Vector3{1e7f, 0.02f, 1}, {1, 0, 1}}) {
    parent.SetLocalScale(scale);
    Step();
    EXPECT_TRUE(Physics::OverlapPoint({0, 0}).empty());
  }
}

TEST_F(QueryTest, AnOutlineWithCornersInALineKeepsItsShape) {
  PolygonCollider& polygon = SceneObject::Create("Hull").Add<PolygonCollider>();
  // Three of the corners lie on the top edge between its ends. After turning, rounding can push
  // them slightly in or out of that line.
  polygon.SetPaths({{{0, 0}, {6, 0}, {6, 2}, {4.5f, 2}, {3, 2}, {1.2f, 2}, {0, 2}}});
  // Some 7200 placements, ever farther from the origin where floats are coarser. The tested point
  // sits just inside the corner at (6, 2), so a hull that dropped this corner would miss it.
  for (float angle = 0; angle < 360; angle += 0.05f) {
    polygon.transform.SetPosition({130 + angle, 1});
    polygon.transform.SetAngle(angle);
    ASSERT_TRUE(polygon.Contains(polygon.transform.ToWorld({5.9f, 1.9f}))) << angle;
  }
}

TEST_F(QueryTest, CompositesAreMadeOfOtherShapes) {
  SceneObject& object = Make("cannon", {10, 0});
  object.transform.SetLocalScale({2, 2, 1});
  BoxCollider& stage = MakeWall("stage", {10, 3}, {1, 2});
  // Lying on its side, the stage covers x 9 to 11 and y 2.5 to 3.5, so (10.9, 3.4) is inside and
  // (10, 3.9) is not. The composite's own scale of 2 must not change that.
  stage.transform.SetAngle(90);
  CompositeCollider& whole = object.Add<CompositeCollider>();
  whole.Add(stage);
  // The composite keeps the shape it was given although its source is switched off.
  stage.object.SetActive(false);
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({10.9f, 3.4f})), Names{"cannon"});
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({10, 3.9f})), Names{});
  stage.transform.SetAngle(0);
  // Upright, the stage reaches up to y 4. Regenerate reads it again, inactive as it is.
  whole.Regenerate();
  EXPECT_EQ(NamesOf(Physics::OverlapPoint({10, 3.9f})), Names{"cannon"});
}

TEST_F(QueryTest, PolygonsTakeNewPathsInPlay) {
  Physics::gravity = {0, -10};
  PolygonCollider& ground = Make("ground", {0, 0}).Add<PolygonCollider>();
  ground.SetPaths({{{-40, -5}, {-40, 0}, {40, 0}, {40, -5}}});
  Body& box = MakeBox("box", {0, 0.6f});
  Body& other = MakeBox("other", {20, 0.6f});
  // One second is enough to fall the 0.1 units to the ground and come to rest with the middle at
  // 0.5.
  Step(50);
  EXPECT_NEAR(box.transform.Position().y, 0.5f, 0.08f);
  ground.SetPathCount(3);
  // The new paths leave a gap from -5 to 5 under "box" and keep ground under "other". In 0.4
  // seconds a free fall covers 0.5 * 10 * 0.16 = 0.8 units, which takes the resting box below 0.
  ground.SetPath(0, {{-40, -5}, {-40, 0}, {-5, 0}, {-5, -5}});
  ground.SetPath(1, {{5, -5}, {5, 0}, {40, 0}, {40, -5}});
  ground.SetPath(2, {{7, -5}, {7, 0}, {7, 0}, {7, -5}});  // of no width
  Step(20);
  EXPECT_LT(box.transform.Position().y, 0);
  EXPECT_NEAR(other.transform.Position().y, 0.5f, 0.08f);
  // A path that yields no shape still counts.
  EXPECT_EQ(ground.PathCount(), 3);
}

TEST_F(QueryTest, EffectorsPushWhatTheyTouch) {
  SceneObject& object = Make("blast", {0, 0});
  CircleCollider& reach = object.Add<CircleCollider>();
  reach.SetRadius(5);
  reach.SetTrigger(true);
  reach.SetUsedByEffector(true);
  PointEffector& blast = object.Add<PointEffector>();
  blast.force = 50;
  Body& left = MakeBox("left", {-3, 0});
  Body& spared = MakeBox("spared", {0, 3});
  spared.object.SetLayer(9);
  // Every bit but that of layer 9, so "spared" is in reach but not pushed.
  blast.layers.bits = ~(1 << 9);
  Body& elsewhere = MakeBox("elsewhere", {0, -3});
  elsewhere.object.SetLayer(Layers::Number("IgnoreAll"));
  Body& away = MakeBox("away", {8, 0});
  Step();
  // A force of 50 over 0.02 seconds gives a speed of 1, directed away from the middle.
  EXPECT_NEAR(left.Velocity().x, -1, 1e-3);
  EXPECT_EQ(spared.Velocity(), Vector2());
  // Its left edge is at 7.5, beyond the radius of 5.
  EXPECT_EQ(away.Velocity(), Vector2());
  EXPECT_EQ(elsewhere.Velocity(), Vector2()) << "their layers don't meet";
  blast.SetEnabled(false);
  AreaEffector& wind = object.Add<AreaEffector>();
  wind.force = 100;
  wind.angle = 90;
  Step();
  // With the blast off, the wind's 100 over one step adds 2 upwards; the blast had pushed
  // sideways, so y began at 0.
  EXPECT_NEAR(left.Velocity().y, 2, 1e-3);
}

TEST_F(QueryTest, LayersNameWhoMeetsWhom) {
  // Goes from names to numbers first, so a renamed layer fails here as well as a changed pair.
  auto meet = [](const char* a, const char* b) { return Layers::Meet(Layers::Number(a), Layers::Number(b)); };
  EXPECT_EQ(Layers::Number("PlayerProjectileLayer"), 23);
  EXPECT_FALSE(meet("PlayerProjectileLayer", "PlayerWeaponLayer"));
  EXPECT_TRUE(meet("PlayerProjectileLayer", "EnemyWeaponLayer"));
  EXPECT_TRUE(meet("PlayerProjectileLayer", "EnemyProjectileLayer"));
  EXPECT_FALSE(meet("EnemyWeaponLayer", "EnemyProjectileLayer"));
  EXPECT_TRUE(meet("PartLayer 2", "Ground"));
  EXPECT_FALSE(meet("PlayerWeaponLayer", "PartLayer 2"));
  EXPECT_FALSE(meet("Default", "IgnoreAll"));
}
}  // namespace
