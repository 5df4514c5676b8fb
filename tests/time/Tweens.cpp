/*
 * Plays tweens frame by frame on a fresh scene and checks the values they write and the calls they
 * make. Most tests start tweens on the fixture's stone, let Play advance the loop, and compare the
 * shared notes, which record callbacks in the order in which they came. Sequences, clocks,
 * ownership and routines are tested the same way, while paths, eases and curves are evaluated
 * directly, without frames.
 */
#include <gtest/gtest.h>

#include "runtime/Log.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Tween.h"
#include "tests/ExpectError.h"

namespace {
std::vector<std::string> notes;
// The text is captured by value, because the callback runs long after the argument is gone.
auto Note(const std::string& text) {
  return [text] { notes.push_back(text); };
}
using Notes = std::vector<std::string>;

// Gives tweens a color to fade and a float and an int field to write, and has a routine that waits
// for a tween.
class Painted : public Component {
 public:
  Color color;
  float fill = 0.25f;
  int gold = 0;
  FIELDS(Painted, Component, color, fill, gold)

  Routine WaitFor(Tween tween) {
    co_await tween.End();
    notes.push_back("over");
  }
};

class TweenTest : public testing::Test {
 protected:
  void SetUp() override { notes.clear(); }
  // The time scale is global. A test that stops it would otherwise freeze the tests after it.
  void TearDown() override { Time::scale = 1; }
  void Play(double seconds) {
    // Time is turned into whole frames, 0.25 s into 15. Rounding matters for sums such as 0.25 -
    // 1/60, which must give 14 frames even if the product falls slightly short.
    for (int i = RoundToInt(static_cast<float>(seconds * 60)); i > 0; i--) Loop::Frame(1 / 60.0f);
  }
  // Members are set up in this order, so the scene is there before the stone is created.
  Scene& scene = Scenes::MakeEmpty("Test");
  SceneObject& stone = SceneObject::Create("stone");
  Transform& at = stone.transform;
};

TEST_F(TweenTest, TakesExactlyItsTimeAndEndsAtItsValue) {
  Tween tween = MoveTo(at, {6, 3, 1}, 0.5f).Ease(Ease::Linear).OnEnd(Note("end"));
  Play(0.25);
  EXPECT_NEAR(at.Position().x, 3, 0.01f);
  // Elapsed is a share of the duration, not seconds: 0.25 s of 0.5 s gives 0.5.
  EXPECT_NEAR(tween.Elapsed(), 0.5f, 0.01f);
  // This stops at frame 29 of 30, so the end may not have been told yet.
  Play(0.25 - 1 / 60.0);
  EXPECT_TRUE(notes.empty());
  Play(1 / 60.0);
  EXPECT_EQ(at.Position(), Vector3(6, 3, 1));
  EXPECT_EQ(notes, Notes{"end"});
  EXPECT_FALSE(tween.IsActive());
}

TEST_F(TweenTest, StandsStillInPauseUnlessItRunsInRealTime) {
  Painted& painted = stone.Add<Painted>();
  ScaleTo(at, 2, 0.1f);
  FadeTo(Ref(painted), 0, 0.1f).Clock(Clock::Real);
  CallAfter(0.1f, Clock::Game, Note("game"));
  CallAfter(0.1f, Clock::Real, Note("real"));
  Time::scale = 0;
  Play(0.2);
  // The scale tween runs in game time, which stood still for 12 frames, while the fade and the
  // call in real time are through.
  EXPECT_EQ(at.LocalScale().x, 1);
  EXPECT_EQ(painted.color, Color::White.WithAlpha(0));
  EXPECT_EQ(notes, Notes{"real"});
  Time::scale = 1;
  Play(0.2);
  EXPECT_EQ(at.LocalScale().x, 2);
}

TEST_F(TweenTest, KillKeepsTheValueAndCompleteWritesTheLastOne) {
  Tween killed = MoveXTo(at, 10, 1).Ease(Ease::Linear).OnEnd(Note("killed"));
  Tween completed = MoveYTo(at, 10, 1).OnEnd(Note("completed"));
  Play(0.5);
  killed.Kill();
  // Complete jumps to y = 10 and tells the end at once. The killed tween stays at x = 5, where
  // half of its second had brought it, and tells nothing.
  completed.Complete();
  Play(1);
  EXPECT_NEAR(at.Position().x, 5, 0.01f);
  EXPECT_EQ(at.Position().y, 10);
  EXPECT_EQ(notes, Notes{"completed"});
}

TEST_F(TweenTest, EndsWithoutAWordWhenItsTargetOrItsOwnerIsDestroyed) {
  SceneObject& owner = SceneObject::Create("owner");
  MoveTo(at, {1, 1}, 0.1f).OnEnd(Note("move"));
  TweenValue(0, 1, 0.1f, [](float) { notes.push_back("value"); }).Owner(owner).Delay(0.05f).OnEnd(Note("value end"));
  CallAfter(0.1f, Clock::Game, owner, Note("call"));
  // An owner that is given but null counts as a destroyed one, so this call is dropped. The next
  // has no owner at all and is made.
  CallAfter(0.1f, Clock::Game, Ref<SceneObject>(), Note("call for nobody"));
  CallAfter(0.1f, Clock::Game, Note("free call"));
  Destroy(stone);
  Destroy(owner);
  Play(0.3);
  EXPECT_EQ(notes, Notes{"free call"});
}

TEST_F(TweenTest, GoesOnWhenItsTargetIsDeactivated) {
  MoveTo(at, {1, 1}, 0.1f).OnEnd(Note("end"));
  stone.SetActive(false);
  Play(0.2);
  EXPECT_EQ(notes, Notes{"end"});
}

TEST_F(TweenTest, NeverRunsADelayedCallInsideTheCallThatMadeIt) {
  CallAfter(0, Clock::Real, [] {
    // Even with no delay, the inner call is only queued here, so "outer" is noted first.
    CallAfter(0, Clock::Real, Note("inner"));
    notes.push_back("outer");
  });
  EXPECT_TRUE(notes.empty());
  Play(3 / 60.0);
  EXPECT_EQ(notes, (Notes{"outer", "inner"}));
}

TEST_F(TweenTest, LastStartedWins) {
  // All 150 tweens turn the same transform at the same time. The result must be that of the last
  // one started, even with so many running.
  for (int i = 1; i <= 150; i++) RotateTo(at, static_cast<float>(i), 0.1f);
  Play(0.2);
  EXPECT_NEAR(at.Angle(), 150, 0.01f);
}

TEST_F(TweenTest, TurnsTheShortestWayAndSpinsFullTurns) {
  // From 350 to 10 the short way is 20 degrees up through 360, so halfway the angle is 0. Going
  // down would pass 180 instead.
  at.SetLocalAngles({0, 180, 350});
  RotateLocalTo(at, 10, 0.2f).Ease(Ease::Linear);
  Play(0.1);
  EXPECT_NEAR(DeltaAngle(0, at.LocalAngle()), 0, 0.01f);
  EXPECT_EQ(at.LocalAngles().y, 180) << "the other angles stay";
  Play(0.1);
  Spin(at, -20, 0.1f).Ease(Ease::Linear).Loops(Tween::Endless, Tween::AddingUp);
  Play(0.95);
  // In 0.95 s the spin makes 9.5 loops of -20 degrees, which is -190 from the 10 where the turn
  // ended.
  EXPECT_NEAR(DeltaAngle(at.LocalAngle(), 10 - 190), 0, 0.05f);
}

// One way to repeat a move from 0 to 10, with the x that is expected on the way and at the end.
struct LoopCase {
  Tween::Repeat repeat;
  int loops;
  float middle, last;  // after 1.5 loops, and at the end
};
TEST_F(TweenTest, Loops) {
  // After 1.5 loops, adding up stands at 10 + 5 = 15, while the other two are at 5. Back and forth
  // ends at 0 after an even number of loops and at 10 after an odd one.
  for (auto [repeat, loops, middle, last] :
       {LoopCase{Tween::FromStart, 2, 5, 10}, LoopCase{Tween::BackAndForth, 2, 5, 0},
        LoopCase{Tween::BackAndForth, 3, 5, 10}, LoopCase{Tween::AddingUp, 3, 15, 30}}) {
    at.SetPosition({0, 0});
    Tween tween = MoveTo(at, {10, 0}, 0.2f).Ease(Ease::Linear).Loops(loops, repeat);
    Play(0.3);
    EXPECT_NEAR(at.Position().x, middle, 0.01f) << repeat;
    Play(0.2 * loops - 0.3);
    EXPECT_NEAR(at.Position().x, last, 0.01f) << repeat;
    EXPECT_FALSE(tween.IsActive());
  }
}

TEST_F(TweenTest, SequencePartsReadTheirStartWhenTheirTurnComes) {
  at.SetPosition({1, 0});
  Tween first = MoveXTo(at, 2, 0.1f).Ease(Ease::Linear).OnEnd(Note("first"));
  Tween second = MoveXTo(at, 4, 0.2f).Ease(Ease::Linear).OnStart(Note("second"));
  // The first move takes 0 to 0.1 s, and the wait lasts until 0.2. The second runs from 0.2 to
  // 0.4, with the y move joined at its start. The negative wait takes the end back from 0.4 to
  // 0.3, so "early" comes while the second move is still running.
  Tween::Sequence()
      .Append(first)
      .Call(Note("call"))
      .Wait(0.1f)
      .Append(second)
      .Join(MoveYTo(at, 5, 0.1f))
      .Wait(-0.1f)
      .Call(Note("early"))
      .OnEnd(Note("all"));
  // Moved after the sequence was built, the stone starts from 0 and not 1, so halfway to 2 it is
  // at 1. The second move likewise reads 2 as its start and is at 3 halfway to 4.
  at.SetPosition({0, 0});
  Play(0.05);
  EXPECT_NEAR(at.Position().x, 1, 0.01f);
  Play(0.25);
  EXPECT_NEAR(at.Position().x, 3, 0.01f);
  EXPECT_EQ(at.Position().y, 5);
  EXPECT_EQ(notes, (Notes{"first", "call", "second", "early"}));
  Play(0.1);
  EXPECT_EQ(notes.back(), "all");
  EXPECT_EQ(at.Position().x, 4);
}

TEST_F(TweenTest, SequenceRepeatsFromWhereItsPartsBegan) {
  Tween swing = Tween::Sequence()
                    .Call(Note("again"))
                    .Append(MoveXTo(at, 4, 0.1f).Ease(Ease::Linear))
                    .Append(MoveYTo(at, 4, 0.1f))
                    .Loops(3);
  // A round takes 0.2 s, so this is 0.05 s into the second: x is halfway to 4 again, and y is back
  // at 0.
  Play(0.25);
  EXPECT_NEAR(at.Position().x, 2, 0.01f);
  EXPECT_NEAR(at.Position().y, 0, 0.01f);
  EXPECT_EQ(notes.size(), 2u);
  // Completing plays through the rounds that are left, so the call of the third is still made.
  swing.Complete();
  EXPECT_EQ(notes.size(), 3u);
  EXPECT_EQ(at.Position(), Vector3(4, 4));
}

TEST_F(TweenTest, EmptySequenceStillTellsItsStartAndEndInItsTurn) {
  Tween shot = Tween::Sequence().OnStart(Note("start")).OnEnd(Note("end"));
  // The empty sequence has no length, but as a part it must wait until the turn is over before it
  // tells its start and end.
  Tween::Sequence().Append(RotateTo(at, 90, 0.1f).OnEnd(Note("turned"))).Append(shot);
  Play(0.05);
  EXPECT_TRUE(notes.empty());
  Play(0.1);
  EXPECT_EQ(notes, (Notes{"turned", "start", "end"}));
}

TEST_F(TweenTest, SequenceWithoutAnOwnerEndsWithTheLastThingThatItChanges) {
  SceneObject& other = SceneObject::Create("other");
  SceneObject& owner = SceneObject::Create("owner");
  auto sequence = [&](const std::string& name) {
    // Once the stone is gone, the first sequence has nothing left to change and ends before its
    // call. The second is kept by its owner, the third by the move of the other object.
    return Tween::Sequence().Append(MoveTo(at, {1, 1}, 0.05f)).Wait(0.1f).Call(Note(name));
  };
  sequence("nobody's");
  sequence("owned").Owner(owner);
  sequence("half left").Join(MoveTo(other.transform, {1, 1}, 0.1f));
  Destroy(stone);
  Play(0.4);
  EXPECT_EQ(notes, (Notes{"owned", "half left"}));
}

TEST_F(TweenTest, HasItsOwnTimeScale) {
  float factor = 2;
  // A fixed scale of 0 only holds the tween, which goes on when the scale is set to 1 below. A 0
  // returned by a function, as in the next tween, kills it without telling the end.
  Tween held = MoveXTo(at, 10, 0.1f).TimeScale(0);
  Tween asked = MoveYTo(at, 10, 1).Ease(Ease::Linear).TimeScale([&] { return factor; }).OnEnd(Note("end"));
  Play(0.25);
  EXPECT_EQ(at.Position().x, 0);
  // At double speed, 0.25 s counts as half of the one second.
  EXPECT_NEAR(at.Position().y, 5, 0.01f);
  held.TimeScale(1);
  factor = 0;
  Play(0.2);
  EXPECT_EQ(at.Position().x, 10);
  EXPECT_FALSE(asked.IsActive()) << "a factor of 0 kills it";
  EXPECT_TRUE(notes.empty());
}

TEST_F(TweenTest, KeptTweenCanBePlayedAgain) {
  // Two loops back and forth take 0.2 s, so the pause after 0.1 s catches the scale at its top of
  // 1.2. Keep leaves the finished tween usable for Restart, until Kill ends it for good.
  Tween press = ScaleTo(at, 1.2f, 0.1f)
                    .Loops(2, Tween::BackAndForth)
                    .Keep()
                    .OnPlay(Note("play"))
                    .OnPause(Note("pause"))
                    .OnEnd(Note("end"));
  Play(0.1);
  press.Pause();
  Play(1);
  EXPECT_FALSE(press.IsPlaying());
  EXPECT_NEAR(at.LocalScale().x, 1.2f, 0.001f);
  press.Play();
  Play(0.1);
  EXPECT_TRUE(press.IsComplete());
  press.Restart();
  Play(0.2);
  EXPECT_EQ(notes, (Notes{"play", "pause", "play", "end", "play", "end"}));
  EXPECT_EQ(at.LocalScale().x, 1);
  press.Kill();
  EXPECT_FALSE(press.IsActive());
}

TEST_F(TweenTest, ItsCallsMayKillReplaceAndStartTweens) {
  Tween tween = MoveXTo(at, 10, 1);
  tween.OnUpdate([&, tween] {
    notes.push_back("first");
    // This replaces the callback that is just running. The new one takes over with the next
    // update, then kills the tween and starts another from inside it.
    tween.OnUpdate([tween] {
      notes.push_back("second");
      tween.Kill();
      CallAfter(0, Clock::Game, Note("third"));
    });
  });
  Play(0.2);
  EXPECT_EQ(notes, (Notes{"first", "second", "third"}));
}

TEST_F(TweenTest, MayBeCompletedByItsOwnCalls) {
  Tween tween = MoveXTo(at, 10, 1).OnEnd(Note("end"));
  // Completing from within its own update must still tell the end just once.
  tween.OnUpdate([tween] { tween.Complete(); });
  Play(0.1);
  EXPECT_FLOAT_EQ(at.Position().x, 10);
  EXPECT_EQ(notes, Notes{"end"});
}

TEST_F(TweenTest, BelongsToOneSequenceOnly) {
  Tween part = MoveXTo(at, 10, 0.1f).OnEnd(Note("part"));
  // The part stays with the sequence that took it first. Adding it again, or adding the sequence
  // to itself, changes nothing. The second sequence is therefore empty and tells its end before
  // the part does.
  Tween first = Tween::Sequence().Append(part).Append(part);
  Tween::Sequence().Append(part).OnEnd(Note("second"));
  first.Append(first);
  Play(0.5);
  EXPECT_EQ(notes, (Notes{"second", "part"}));
  EXPECT_FALSE(first.IsActive());
}

TEST_F(TweenTest, AnExceptionEndsOnlyWhatThrewIt) {
  ExpectError("tween: broken");
  ExpectError("tween: start");
  int errors = Log::errorCount;
  // A setter that throws ends its tween without telling the end. A throwing start call is only
  // logged, and its move goes on to the end.
  Tween broken = TweenValue(0, 1, 1, [](float) { throw std::runtime_error("broken"); }).OnEnd(Note("broken"));
  MoveTo(at, {1, 1}, 0.1f).OnStart([] { throw std::runtime_error("start"); }).OnEnd(Note("end"));
  Play(0.2);
  EXPECT_EQ(Log::errorCount, errors + 2);
  EXPECT_FALSE(broken.IsActive());
  EXPECT_EQ(notes, Notes{"end"});
}

TEST_F(TweenTest, RunsInPhysicsSteps) {
  std::vector<int> steps;
  MoveTo(at, {1, 0}, 0.1f).Clock(Clock::Physics).OnUpdate([&] { steps.push_back(Time::steps); });
  int begun = Time::steps;
  Play(0.2);
  // The 0.1 s are covered by five physics steps, so each is 0.02 s long, whatever the frame rate.
  EXPECT_EQ(steps, (std::vector<int>{begun + 1, begun + 2, begun + 3, begun + 4, begun + 5}));
}

TEST_F(TweenTest, RoutinesWaitForItsEndHoweverItComes) {
  Painted& painted = stone.Add<Painted>();
  Tween longer = FieldTo(Ref(painted), &Painted::fill, 1, 5);
  painted.StartRoutine(painted.WaitFor(FieldTo(Ref(painted), &Painted::gold, 70, 0.1f)));
  painted.StartRoutine(painted.WaitFor(longer));
  painted.StartRoutine(painted.WaitFor(Tween()));
  EXPECT_EQ(notes.size(), 1u) << "an empty handle costs no frame";
  Play(0.2);
  EXPECT_EQ(notes.size(), 2u);
  EXPECT_EQ(painted.gold, 70);
  // A killed tween releases its waiting routine too, by the next frame.
  longer.Kill();
  Play(1 / 60.0);
  EXPECT_EQ(notes.size(), 3u);
}

TEST_F(TweenTest, ShakesAndPunchesReturn) {
  at.SetPosition({3, 4});
  float farthest = 0;
  ShakePosition(at, {2, 2}, 0.5f).OnUpdate([&] {
    farthest = std::max(farthest, Distance(at.Position(), Vector3(3, 4)));
  });
  // The punch swings out once, reaching 1 + 0.5 halfway through its 0.3 s, and must not fall below
  // the starting scale on its way back.
  PunchScale(at, {0.5f, 0.5f}, 0.3f, 1).OnUpdate([&] { EXPECT_GE(at.LocalScale().x, 0.999f); });
  Play(0.15);
  EXPECT_NEAR(at.LocalScale().x, 1.5f, 0.01f);
  Play(0.4);
  EXPECT_GT(farthest, 0.5f);
  EXPECT_LE(farthest, 2.001f);
  EXPECT_EQ(at.Position(), Vector3(3, 4));
  EXPECT_NEAR(at.LocalScale().x, 1, 0.001f);
}

TEST_F(TweenTest, FollowsAPathEvenlyAndTellsItsPoints) {
  std::vector<int> reached;
  // The path begins where the stone is, which counts as point 0. It is 1 + 3 = 4 long, so half of
  // it leads to (1, 1), past point 1. There it heads up at 90 degrees, which the -90 turns into 0.
  MoveAlong(at, PathShape::Straight, {{1, 0}, {1, 3}}, 0.4f).FaceAlong(-90).OnPoint([&](int point) {
    reached.push_back(point);
  });
  Play(0.2);
  EXPECT_NEAR(at.Position().x, 1, 0.01f);
  EXPECT_NEAR(at.Position().y, 1, 0.01f);
  EXPECT_NEAR(DeltaAngle(at.Angle(), 0), 0, 0.1f);
  EXPECT_EQ(reached, (std::vector<int>{0, 1}));
  Play(0.2);
  EXPECT_EQ(at.Position(), Vector3(1, 3));
  EXPECT_EQ(reached, (std::vector<int>{0, 1, 2}));
}

TEST(Path, RunsThroughItsPointsAtEvenSpeed) {
  Path smooth(PathShape::Smooth, {0, 0}, {{0, 0}, {4, 0}, {4, 10}});
  // Each group of three is an end point followed by the two control points of the piece that leads
  // to it. The halves mirror each other, so the middle of the length is the first end point, (10,
  // 0).
  Path bezier(PathShape::Bezier, {0, 0}, {{10, 0}, {0, 5}, {10, 5}, {20, 0}, {10, -5}, {20, -5}});
  for (const Path* path : {&smooth, &bezier}) {
    float least = 1e9f, most = 0;
    // Stopping short of 1 keeps the summed-up rounding error from adding a step beyond the end.
    for (float share = 0; share < 0.995f; share += 0.01f) {
      float step = Distance(path->At(share), path->At(share + 0.01f));
      least = std::min(least, step);
      most = std::max(most, step);
    }
    // Equal shares must cover nearly equal distances: the longest step may exceed the shortest by
    // 15 percent at most.
    EXPECT_LT(most, least * 1.15f);
  }
  EXPECT_EQ(smooth.At(1), Vector3(4, 10));
  EXPECT_NEAR(Distance(bezier.At(0.5f), Vector3(10, 0)), 0, 0.01f);
  EXPECT_GT(bezier.At(0.25f).y, 3);
  EXPECT_EQ(bezier.Reached(0.6f), 1);
}

TEST(Ease, BeginsAtNothingAndEndsAtAll) {
  for (Ease ease : ValuesOf<Ease>()) {
    EXPECT_NEAR(Eased(ease, 0), 0, 0.002f) << ToText(ease);
    EXPECT_NEAR(Eased(ease, 1), 1, 0.002f) << ToText(ease);
    // Eases made of two halves must meet in the middle without a jump.
    EXPECT_NEAR(Eased(ease, 0.5f - 1e-4f), Eased(ease, 0.5f + 1e-4f), 0.021f) << ToText(ease);
  }
  // 1 - (1 - 0.5)² = 0.75.
  EXPECT_FLOAT_EQ(Eased(Ease::OutQuad, 0.5f), 0.75f);
  EXPECT_GT(Eased(Ease::OutBack, 0.7f), 1.05f);
}

TEST(Curve, KeepsItsEndValuesAndFollowsItsSlopes) {
  Curve curve{{{0, 1}, {1, 3}, {2, 3, 0, 0}, {4, 0, 0, 0}}};
  // Outside its keys the curve holds the nearest end value, 1 before and 0 after. Between the
  // level slopes at 2 and 4 it passes the mean of 3 and 0.
  for (auto [time, value] : {std::pair{-1.0f, 1.0f}, {0.5f, 2.0f}, {2.0f, 3.0f}, {3.0f, 1.5f}, {9.0f, 0.0f}})
    EXPECT_FLOAT_EQ(curve.At(time), value) << time;
  EXPECT_EQ(curve.Length(), 4);
}
}  // namespace
