/*
 * These tests put a sentry on one floating stone, run the game loop by hand and see whether the
 * sentry lives. The stone kills him when it shifts or turns too far from its place, and when its
 * health runs out. Build fills the block and sentry that the tests then move, hit or drop, so it
 * comes first in each of them.
 */
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "tests/modes/garage/ModeTest.h"

class BlockSentry : public Component, public IStandingEntity {
  FIELDS(BlockSentry, Component)

 public:
  Transform& EntityTransform() override { return transform; }
  Event<>& onSpawned() override { return spawned; }
  bool IsDestroyed() const override { return isDead; }
  void DestroyEntity() override { isDead = true; }

 private:
  Event<> spawned;
  bool isDead = false;
};

// A stone that hangs in the air, at rest, with someone on it.
class ObstacleBlock : public ModeTest {
 protected:
  void SetUp() override {
    ModeTest::SetUp();
    Copy(*Content::LoadTemplate("Managers/EventManager"));
  }
  // Gravity is off so that the stone moves only when a test moves it. The checker is started by
  // hand and gets 0.4 seconds to run before a test disturbs anything.
  void Build(float angle) {
    block = Copy(Content::LoadTemplate("Obstacles/Stone"), {}, Quaternion::Turn(angle))->Get<TankModeObstaclePart>();
    block->Get<Body>()->SetGravityScale(0);
    sentry = SceneObject::Create("Sentry").Add<BlockSentry>();
    sentry->transform.SetPosition({0, 4, 0});
    block->OnSpawnedStandingEntity(sentry);
    block->StartRoutine(block->StabilityChecker());
    Pass(0.4f);
  }
  static void Pass(float seconds) {
    // Seconds become whole frames at 60 a second, so 0.4 gives 24.
    for (int frame = 0; frame < RoundToInt(seconds * 60); frame++) Loop::Frame(1 / 60.0f);
  }

  Ref<TankModeObstaclePart> block;
  Ref<BlockSentry> sentry;
};

TEST_F(ObstacleBlock, KillsWhoStandsOnItWhenItLeavesItsPlace) {
  struct Case {
    float from, to, moved;
    bool kills;
  };
  // A shift of 2.9 is borne and 3.1 kills; a turn of 9 degrees is borne and 11 kills, either way
  // round. From 175 to -178 is only 7 degrees across the wrap, though the plain difference is 353.
  for (Case c : {Case{0, 9, 2.9f, false}, {0, 0, 3.1f, true}, {0, -11, 0, true}, {175, -178, 0, false}}) {
    Build(c.from);
    block->transform.SetAngle(c.to);
    block->transform.SetPosition({c.moved, 0, 0});
    Pass(0.4f);
    EXPECT_EQ(sentry->IsDestroyed(), c.kills) << c.from << " to " << c.to << ", moved " << c.moved;
    // The next round builds its own stone and sentry, so this stone must be gone by then.
    Destroy(Ref<SceneObject>(block->object));
    Pass(0.1f);
  }
}

TEST_F(ObstacleBlock, LeavesTheFallenInSightWhenItBreaks) {
  Build(0);
  // The stone has 200 health: 199 leaves it whole with one point, and the next point breaks it.
  block->Hit(199, {}, {});
  EXPECT_FALSE(sentry->IsDestroyed());
  block->Hit(1, {}, {});
  EXPECT_TRUE(sentry->IsDestroyed() && sentry->object.IsActive());
  EXPECT_FALSE(block->object.IsActive());
}

TEST_F(ObstacleBlock, IsHurtByTheFallBeyondItsFirstThreeUnits) {
  Build(0);
  SceneObject& floor = SceneObject::Create("Floor");
  floor.transform.SetPosition({0, -9, 0});
  floor.Add<BoxCollider>().SetSize({20, 1});
  block->Get<Body>()->SetGravityScale(1);
  // A body at rest may be asleep, so it is woken for the fall to begin.
  block->Get<Body>()->WakeUp();
  Pass(1.5f);
  // The fall should cost 20 health and leave 180, give or take 1.5.
  EXPECT_NEAR(block->Health(), 200 - 5 * 4, 1.5f);
}
