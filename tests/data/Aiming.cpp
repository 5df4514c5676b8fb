/*
 * Checks how a drag or an enemy's aim becomes a throw. GameMath gives the impulse, and Miss flies
 * it step by step and reports how near it comes to a target, so the tests judge hits and not
 * formulas. LoadMathData has to run before GameMath is asked. Enemies aim with some chance, so
 * their tests set the seed first and look at many shots.
 */
#include <gtest/gtest.h>

#include "game/core/GameSide.h"
#include "game/data/tuning/GameConsts.h"
#include "game/data/tuning/GameMath.h"
#include "runtime/math/Random.h"

namespace {
constexpr float stoneMass = 10, step = 0.02f;

// How close a shot comes to a target, flown in the steps of the physics.
float Miss(Vector2 from, Vector2 impulse, Vector2 target) {
  Vector2 place = from, velocity = impulse / stoneMass;
  float closest = Distance(place, target);
  while (place.y > -20) {
    // Speed is changed before place, and the other order would give a slightly different arc.
    // Distances are taken at the steps alone, so a fast shot may pass nearer than the result says.
    velocity.y -= 9.81f * GameConsts::defaultProjectileGravityScale * step;
    place += velocity * step;
    closest = std::min(closest, Distance(place, target));
  }
  return closest;
}

class AimingTest : public testing::Test {
 protected:
  void SetUp() override { GameMath::LoadMathData(); }
};

TEST_F(AimingTest, SomeDragHitsEveryPlaceWhereIslandsStand) {
  Vector2 catapult{8, 20};
  for (float x : {38.0f, 50.0f, 62.0f})
    for (float y : {10.0f, 20.0f, 30.0f}) {
      float best = 100;
      // Tries drags from 1 to 12 in small steps and keeps the best. It is enough that one of them
      // passes within 1 of the place.
      for (float drag = 1; drag <= 12; drag += 0.05f)
        best = std::min(best, Miss(catapult, GameMath::GetCatapultShootVector(GameSide::Player1, drag, 1), {x, y}));
      EXPECT_LT(best, 1) << x << ", " << y;
    }
}

TEST_F(AimingTest, PullsHarderTheLongerTheDrag) {
  struct {
    // Up to a drag of 1 the power stays at 5, then it grows by 1.82 for each unit: 5 + 1.82 *
    // 10.99 = 25.0018. From 12 on it is held at 25, so the line passes that value slightly just
    // before.
    float drag, power;
  } cases[] = {{0.2f, 5}, {1, 5}, {2, 6.82f}, {11.99f, 25.0018f}, {12, 25}, {40, 25}};
  for (auto [drag, power] : cases) EXPECT_NEAR(GameMath::GetShootPower(drag), power, 1e-3) << drag;
}

TEST_F(AimingTest, TurnsTheSpoonWithTheDrag) {
  EXPECT_FLOAT_EQ(GameMath::AimDistanceToSpoonAngle(0.5f, 80, 10, false), -80);
  EXPECT_FLOAT_EQ(GameMath::AimDistanceToSpoonAngle(12, 80, 10, false), -10);
  EXPECT_FLOAT_EQ(GameMath::AimDistanceToSpoonAngle(0.5f, 80, 10, true), 10);
  EXPECT_FLOAT_EQ(GameMath::AimDistanceToSpoonAngle(12, 80, 10, true), 80);
  // 6.5 lies halfway between the drags 1 and 12, so half of the 70 degrees between 80 and 10 is
  // due.
  EXPECT_FLOAT_EQ(GameMath::AimDistanceToModifySpoonAngle(6.5f, 80, 10), 35);
}

TEST_F(AimingTest, MirrorsTheSecondPlayer) {
  for (bool additional : {false, true}) {
    Vector2 first = GameMath::GetDoubleCatapultShootVector(GameSide::Player1, 12, 2, additional);
    EXPECT_EQ(GameMath::GetDoubleCatapultShootVector(GameSide::Player2, 12, 2, additional), Vector2(-first.x, first.y));
  }
  EXPECT_EQ(GameMath::GetCatapultShootVector(GameSide::Player2, 12, 1), Vector2(-500, 320));
  // The AI throws to the same side as the second player but higher, so it is no mirror image of
  // the first.
  EXPECT_EQ(GameMath::GetCatapultShootVector(GameSide::AI, 12, 1), Vector2(-500, 400));
}

TEST_F(AimingTest, AnEnemyThatLooksPullsHarderFromFarther) {
  Random::Shared().Seed(1);
  Vector2 tower{5, 10}, character{6, 25};
  auto pull = [&](float x) {
    float sum = 0;
    // Shots fly to the left, so x is subtracted to get a positive pull. The mean of 200 evens out
    // the chance in each shot.
    for (int i = 0; i < 200; i++) sum -= GameMath::GetCatapultShootVector({x, 20}, tower, character, 1, true).x;
    return sum / 200;
  };
  EXPECT_LT(pull(30), pull(45));
  EXPECT_LT(pull(45), pull(60));
}

TEST_F(AimingTest, AnEnemyThatDoesNotLookHitsTheTowerNowAndThenFromAnywhere) {
  Random::Shared().Seed(1);
  Vector2 tower{-18, -16}, spoon{0, 8};
  for (Vector2 unit : {Vector2{2, 8}, {8, 3}, {13, 0}, {24, 9}}) {
    int hits = 0;
    for (int i = 0; i < 400; i++) {
      Vector2 impulse = GameMath::GetCatapultShootVector(unit, tower, {}, 1, false);
      // A shot counts when it comes within 6 of a point on the tower or within 4 of a second place
      // above it. More than 80 of 400, a fifth, must do so from each of the four places.
      hits += Miss(unit + spoon, impulse, tower + Vector2(5, 6)) < 6 || Miss(unit + spoon, impulse, {-18, 0}) < 4;
    }
    EXPECT_GT(hits, 80) << unit.x;
  }
}
}  // namespace
