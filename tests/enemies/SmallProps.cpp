/*
 * Checks two small helpers of a level: icons whose looped animations keep in step through a shared
 * leader, and a pool of copies that grows when it runs empty.
 */
#include "game/level/props/AnimationSynchronization.h"
#include "game/level/props/CustomPool.h"
#include "tests/enemies/EnemyTest.h"

namespace {
class Blinker : public Logic::Additional::Animations::AnimationSynchronization<Blinker> {
  FIELDS(Blinker, SynchronizedAnimation)
};

Blinker& MakeBlinker() {
  SceneObject& icon = SceneObject::Create("Icon");
  // The icon stays off until its fields are set and Initialize has run, so that it becomes active
  // with its animator, type and name in place.
  icon.SetActive(false);
  auto& blinker = icon.Add<Blinker>();
  blinker.targetAnimator = icon.Add<Animator>();
  blinker.targetAnimator->controller = Content::Load<AnimationController>("Animations/Characters/Standing");
  blinker.animationType = Logic::Additional::Animations::SyncAnimationType::NotificationIcon;
  blinker.animationName = "Breath";
  blinker.Initialize();
  icon.SetActive(true);
  return blinker;
}
}  // namespace

using SmallProps = EnemyTest;

TEST_F(SmallProps, ALoopWaitsForItsLeaderAndTakesOverFromIt) {
  Blinker &first = MakeBlinker(), &second = MakeBlinker(), &third = MakeBlinker();
  // The second reaches the end of its loop while the first leads, so it halts and waits.
  second.OnAnimationEvent();
  EXPECT_EQ(second.targetAnimator->speed, 0);
  // With the leader gone the second takes the lead and runs. The third stays halted until the
  // second's own loop ends.
  first.object.SetActive(false);
  EXPECT_EQ(second.targetAnimator->speed, 1);
  EXPECT_EQ(third.targetAnimator->speed, 0);
  second.OnAnimationEvent();
  EXPECT_EQ(third.targetAnimator->speed, 1);
  EXPECT_EQ(first.targetAnimator->speed, 0);
}

TEST_F(SmallProps, APoolGrowsAndHandsOutWhatCameBack) {
  Logic::Additional::CustomPool pool(SceneObject::Create("Pattern"), nullptr, 1);
  // The pool starts with one element, so the second request makes it grow.
  Ref<SceneObject> first = pool.GetElement(), second = pool.GetElement();
  ASSERT_TRUE(second && second != first);
  EXPECT_FALSE(second->IsActive());
  pool.ReturnElement(*first);
  EXPECT_EQ(pool.GetElement(), first);
}
