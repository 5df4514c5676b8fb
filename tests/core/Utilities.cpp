/*
 * Checks the small helpers that the game's code shares: number and time texts, equations and
 * ballistics, lists, the search through objects, physics switches, and flying coins and messages.
 * Most tests compare a direct call with values worked out by hand. The fixture gives each test an
 * empty scene, which those that create objects rely on, and Play moves time on for the effects
 * that need it.
 */
#include <gtest/gtest.h>

#include "game/core/extensions/BoundsExtensions.h"
#include "game/core/extensions/DateTimeExtensions.h"
#include "game/core/extensions/PhysicUtils.h"
#include "game/core/extensions/StringExtensions.h"
#include "game/core/extensions/TransformExtensions.h"
#include "game/core/math/FormattingNumbers.h"
#include "game/core/math/Kinematics.h"
#include "game/core/math/Math.h"
#include "game/core/util/helper/FlyingReward.h"
#include "game/core/util/helper/Helper.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Physics.h"
#include "runtime/time/Loop.h"

namespace {
class Utilities : public testing::Test {
 protected:
  void SetUp() override { Scenes::MakeEmpty("Test"); }
  static void Play(float seconds) {
    // Rounded, because a float product may lie just below the whole number and would lose a frame:
    // 1.2 seconds are 72 frames.
    for (int i = 0; i < std::lround(seconds * 60); i++) Loop::Frame(1 / 60.0f);
  }
};

TEST_F(Utilities, WriteNumbersTimesAndTextsShort) {
  using namespace Utils::FormattingNumbers;
  // The formatters round differently. FormatShort cuts off, so 999999 stays "999K", while
  // FormatCompact rounds 1500 to "2K". The one with explicit precision picks its unit before
  // rounding, which gives "1000K" and not "1M". A limit of 4 leaves 1234 whole and shortens 12345.
  // Minutes and seconds drop the hours: 3903 seconds are 1:05:03 and become "05:03".
  const std::pair<std::string, std::string> cases[] = {
      {FormatShort(1234567, 5, ShortFormat::GROUPED), "1,234K"},
      {FormatShort(123456, 0), "0.1M"},
      {FormatShort(-1234567), "-1.2M"},
      {FormatShort(999999), "999K"},
      {FormatCompact(1e6, 1), "1M"},
      {FormatCompact(1500), "2K"},
      {FormatCompact(5e15), "5KT"},
      {FormatCompactLimit(1234, 0, 4), "1234"},
      {FormatCompactLimit(12345, 0, 4), "12K"},
      {FormatCompactLimitExplicitPresicion(1234567), "1.235M"},
      {FormatCompactLimitExplicitPresicion(999999), "1000K"},
      {FormatCompactLimitExplicitPresicion(12), "12.000"},
      {Helper::FormatShortTimespanString(TimeSpan::FromHours(53)), "2d 5 h"},
      {Helper::FormatShortTimespanString(TimeSpan::FromSeconds(3599)), "59m 59 s"},
      {CustomFormat_mmss(TimeSpan::FromSeconds(3903)), "05:03"},
      {CustomFormat_ddMMyyyy_HHmmss(DateTime(2024, 3, 9, 14, 7, 5)), "09/03/2024 14:07:05"},
      {std::to_string(ToLong(ToDatetime(1500))), "1500"},
      {ReplaceLast("a.b.c", ".", "_"), "a.b_c"},
      {ReplaceFirst("abc", "x", "_"), "abc"}};
  for (const auto& [written, expected] : cases) EXPECT_EQ(written, expected);
}

TEST_F(Utilities, SolveCubicsWhateverTheirDegree) {
  // Coefficients run from the cube down to the constant. A repeated root is given once: x³ - 3x +
  // 2 is (x - 1)²(x + 2) and yields -2 and 1. With leading zeros the equation is solved as a
  // quadratic or a line, and a bare constant has no root. The order counts too, for the roots are
  // compared place by place.
  const std::pair<Utils::Math::CubicEquation, std::vector<double>> cases[] = {
      {{1, -6, 11, -6}, {3, 2, 1}}, {{1, 0, 0, 8}, {-2}},   {{1, -3, 3, -1}, {1}}, {{1, 0, -3, 2}, {-2, 1}},
      {{0, 1, -3, 2}, {1, 2}},      {{0, 0, 2, -1}, {0.5}}, {{0, 0, 0, 1}, {}}};
  for (const auto& [equation, expected] : cases) {
    std::vector<double> roots = Utils::Math::SolveCubicEquation(equation);
    ASSERT_EQ(roots.size(), expected.size());
    for (size_t i = 0; i < roots.size(); i++) EXPECT_NEAR(roots[i], expected[i], 1e-6);
  }
}

TEST_F(Utilities, FindTheHeightOfAStraightCurve) {
  for (float x : {0.1f, 1.6f, 3.1f}) {
    // The control points lie evenly spaced on y = x - 0.1, so the curve is that line and its cubic
    // and square terms cancel out. The tall vertical line must meet it once, even at the ends 0.1
    // and 3.1.
    auto points = Utils::Math::GetBezierIntersections({0.1f, 0}, {1.1f, 1}, {2.1f, 2}, {3.1f, 3}, {x, -1e4}, {x, 1e4});
    ASSERT_EQ(points.size(), 1u) << x;
    EXPECT_NEAR(points[0].y, x - 0.1f, 1e-4);
  }
}

TEST_F(Utilities, AimAShotThatArrives) {
  using namespace Utils::Physics;
  Vector2 gravity{0, -10}, flat, steep;
  // At speed 25 two arcs lead to (30, 5), and the flag picks the flat or the steep one. Both are
  // flown back through GetTime and GetDisplacement and must be at height 5 when they arrive.
  ASSERT_TRUE(TryGetVelocity({}, {30, 5}, 25, gravity, true, flat));
  ASSERT_TRUE(TryGetVelocity({}, {30, 5}, 25, gravity, false, steep));
  EXPECT_LT(flat.y, steep.y);
  for (Vector2 launch : {flat, steep}) {
    EXPECT_NEAR(launch.Length(), 25, 0.01);
    EXPECT_NEAR(GetDisplacement(launch, GetTime({30, 5}, launch, gravity, 0.01f), gravity).y, 5, 0.01);
  }
  // On level ground the farthest shot is 25² / 10 = 62.5, so 300 is out of reach. The result is
  // false, but a launch is still written: one to the left at 45 degrees, hence x equal to -y.
  EXPECT_FALSE(TryGetVelocity({}, {-300, 0}, 25, gravity, true, flat));
  EXPECT_EQ(flat.x, -flat.y);
}

TEST_F(Utilities, OrderAndDrawFromLists) {
  using List = std::vector<int>;
  List list;
  EXPECT_THROW(PopRandom(list), std::out_of_range);
  EXPECT_EQ(PopLastOrDefault(list), 0);
  // Returns how many were added: the second 1 is skipped, so 4. The list is then 1, 2, 3, 4, and
  // the lines below build on that.
  EXPECT_EQ(AddUnique(list, List{1, 1, 2, 3, 4}), 4);
  // Taken from the end, last first, and filled up with the default value when the list is too
  // short. The list itself stays as it was.
  EXPECT_EQ(TakeLastOrDefault(list, 5), List({4, 3, 2, 1, 0}));
  EXPECT_EQ(DistinctBy(list, [](int number) { return number % 2; }), List({1, 2}));
  // Numbers named in the pattern follow its order; 2 and 4 are missing there and keep their own
  // order behind or before them.
  EXPECT_EQ(SortLike(list, List{3, 1}, std::identity(), SortLikeException::MissingLast), List({3, 1, 2, 4}));
  EXPECT_EQ(SortLike(list, List{3, 1}, std::identity(), SortLikeException::MissingFirst), List({2, 4, 3, 1}));
  EXPECT_TRUE(std::ranges::is_permutation(Helper::ShuffleArray(list), list));
  int drawn[3] = {};
  for (int i = 0; i < 1000; i++) drawn[Helper::GetRandomWeightedIndex({1, 0, 3})]++;
  // Weight 1 of 4 in all means about 250 of 1000 draws. The margin of 60 is over four standard
  // deviations, so chance hardly ever fails it. A weight of 0 is never drawn.
  EXPECT_NEAR(drawn[0], 250, 60);
  EXPECT_EQ(drawn[1], 0);
}

TEST_F(Utilities, TellAnAddressForMail) {
  for (const char* good : {"a@b.cd", "a.b+c@1.22.3.4"}) EXPECT_TRUE(Helper::Net::IsEmailValid(good)) << good;
  for (const char* bad : {"a@b.c", "a@b.cdefg", "a..b@c.de", "@b.cd", "a@b@c.de", "a"})
    EXPECT_FALSE(Helper::Net::IsEmailValid(bad)) << bad;
}

TEST_F(Utilities, SearchBelowByLevelOrByBranch) {
  SceneObject& top = SceneObject::Create("Top");
  // The deeper Gate is created first, so a search branch by branch meets it before the direct
  // child, while a search level by level finds the direct child first.
  SceneObject::Create("Gate", SceneObject::Create("Wall", top.transform).transform);
  SceneObject::Create("Gate", top.transform);
  EXPECT_EQ(GetHierarchyPath(*FindDeepChildB(top.transform, "Gate")), "Top/Gate");
  EXPECT_EQ(GetHierarchyPath(*FindDeepChildD(top.transform, "Gate")), "Top/Wall/Gate");
  EXPECT_FALSE(FindDeepChildD(top.transform, "Top"));
}

// Carts whose lamps had yet to glow were set as high above a raised road as that lies above the origin.
TEST_F(Utilities, MeasureThingsWithoutParticlesThatHaveYetToRise) {
  SceneObject& cart = SceneObject::Create("Cart");
  cart.transform.SetPosition({50, 20});
  ParticleSystem& dust = cart.Add<ParticleSystem>();
  dust.playsByItself = false;
  EXPECT_NEAR(GetLossyBounds(cart).Min().y, 20, 0.1f);
}

TEST_F(Utilities, GiveTheSwitchesOfQueriesBack) {
  {
    PhysicUtils::Physic2DQueriesScope outer(false, false);
    // The inner scope must give back what the outer one had set, not the values from before both.
    // It is disposed by hand and then ends as a temporary, which must not restore anything wrong a
    // second time.
    PhysicUtils::Physic2DQueriesScope::OlyTriggers().Dispose();
    EXPECT_FALSE(Physics::findsTriggers);
  }
  EXPECT_TRUE(Physics::findsTriggers && Physics::findsStart);
}

TEST_F(Utilities, FlyCoinsToTheirCounter) {
  auto coins = Helper::FlyMoney({.startPos = {5, 0}, .targetPos = {-30, 20}, .lifetimeMultiplier = 2, .maxCount = 3});
  Play(1.2f);
  const auto& particles = coins->Get<ParticleSystem>()->Particles();
  ASSERT_EQ(particles.size(), 3u);
  EXPECT_LT(Distance(particles[0].place, Vector3(-30, 20)), 0.01f);
  Play(1);
  // The first flight is over after 2.2 seconds, so its object is used again for this one.
  // Everything the earlier call set has to be set anew, its limit of 3 included.
  ASSERT_EQ(Helper::FlyMoney({.startPos = {5, 0}, .targetPos = {-30, 20}}), coins);
  EXPECT_GT(coins->Get<ParticleSystem>()->most, 3) << "the limit was that of the flight before";
}

TEST_F(Utilities, ShowANotificationForItsTime) {
  Helper::ShowErrorNotification("No", 1);
  Play(0.9f);
  EXPECT_TRUE(SceneObject::FindInScenes("Message"));
  Play(0.6f);
  EXPECT_FALSE(SceneObject::FindInScenes("Message"));
}
}  // namespace
