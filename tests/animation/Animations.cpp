/*
 * Runs the animator on small clips and controllers that are written as JSON into a temporary
 * folder and loaded through Content. The fixture builds an archer with an arm, a hand and a Bow,
 * Play advances the loop in steps of 0.05 s, and the tests compare the resulting pose, fields,
 * events and state with values worked out from the keys. Content's folder and the time scale are
 * global, so the destructor puts both back.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "runtime/Log.h"
#include "runtime/animation/Animator.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Gradient.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

// Gives clips something to act on: pull and color can be driven by tracks, Shoot and PutAway can
// be called by events, and written counts how often the animator reports that it wrote fields.
class Bow : public Component {
 public:
  float pull = 7;
  Color color;
  FIELDS(Bow, Component, pull, color)

  std::vector<int> shots;
  int written = 0;
  void Shoot(int arrow) { shots.push_back(arrow); }
  void PutAway() { object.SetActive(false); }
  OPERATIONS(Component, Shoot, PutAway)
  void OnFieldsWritten() override { written++; }
};

// Starts the animation anew when it is hidden.
class Shy : public Component {
 public:
  FIELDS(Shy, Component)
  void OnDisabled() override { GetAbove<Animator>()->Rebind(); }
};

class Slopes : public Asset {
 public:
  Curve curve;
  Gradient colors;
  FIELDS(Slopes, Asset, curve, colors)
};

namespace {
// Idle moves the arm from 0 to 10 in one second, so its height is ten times the progress within a
// loop. Shoot gives no length and lasts until its last key at 0.5 s. Broken misspells a state on
// purpose.
const std::pair<const char*, const char*> files[] = {
    {"Idle", R"({ "type": "AnimationClip", "length": 1, "loops": true,
      "tracks": [{ "object": "Arm", "y": [[0, 0], [1, 10]] }], "events": [{ "time": 0.5, "call": "Shoot", "value": 1 }] })"},
    {"Shoot", R"({ "type": "AnimationClip",
      "tracks": [{ "object": "Arm/Hand", "angle": [[0, 0], [0.5, 90]], "active": [[0, 1], [0.4, 1], [0.41, 0]] },
                 { "field": "Bow.pull", "values": [[0, 0], [0.5, 100]] }, { "field": "Bow.color.a", "values": [[0, 1], [0.5, 0]] }],
      "events": [{ "time": 0, "call": "Shoot", "value": 2 }, { "time": 0.5, "call": "Shoot", "value": 3 }] })"},
    {"Wave", R"({ "type": "AnimationClip", "length": 1, "tracks": [{ "object": "Arm", "y": [[0, 20]] }] })"},
    {"Walk", R"({ "type": "AnimationClip", "length": 1, "loops": true, "walkX": [[0, 0], [1, 2]] })"},
    {"Archer", R"({ "type": "AnimationController",
      "parameters": [{ "name": "isShoot", "kind": "Trigger" }, { "name": "Speed", "kind": "Decimal", "value": 1 }],
      "layers": [{ "states": [{ "name": "Idle", "clip": "Animations/Idle", "speedBy": "Speed" }, { "name": "Shoot", "clip": "Animations/Shoot" },
                              { "name": "Walk", "clip": "Animations/Walk" }],
                   "transitions": [{ "from": "Idle", "to": "Shoot", "when": [["isShoot"]] }, { "from": "Shoot", "to": "Idle", "after": 1 },
                                   { "from": "Idle", "to": "Walk", "when": [["Speed", "Above", 5]], "seconds": 0.2 }] },
                 { "weight": 0, "states": [{ "name": "None" }, { "name": "Wave", "clip": "Animations/Wave" }] }] })"},
    {"Tree", R"({ "type": "AnimationController", "parameters": [{ "name": "offset", "kind": "Decimal" }],
      "layers": [{ "states": [{ "name": "Idle", "clip": "Animations/Idle", "startBy": "offset" }] }] })"},
    {"Dance",
     R"({ "type": "AnimationController", "layers": [{ "states": [{ "name": "Dance", "clip": "Animations/Wave" }] }] })"},
    {"Broken",
     R"({ "type": "AnimationController", "layers": [{ "states": [{ "name": "Idle" }], "transitions": [{ "from": "Idel", "to": "Idle" }] }] })"},
    {"Slopes", R"({ "type": "Slopes", "curve": [[0, 0], [1, 2]], "colors": [[0, "#000000"], [1, "#ffffff"]] })"},
};

class AnimationTest : public testing::Test {
 protected:
  // The members are made before this body runs, so usualFolder holds the old folder by the time
  // SetFolder changes it. The files have to exist before the controller is loaded.
  AnimationTest() {
    std::filesystem::create_directory(folder.path / "Animations");
    for (auto [name, text] : files) std::ofstream(folder.path / "Animations" / (std::string(name) + ".json")) << text;
    Content::SetFolder(folder.path);
    animator.controller = Content::Load<AnimationController>("Animations/Archer");
  }
  ~AnimationTest() override {
    Time::scale = 1;
    Content::SetFolder(usualFolder);
  }
  void Play(int frames) {
    for (; frames > 0; frames--) Loop::Frame(0.05f);
  }
  float ArmY() const { return arm.LocalPosition().y; }

  TemporaryFolder folder;
  std::filesystem::path usualFolder = Content::Folder();
  Scene& scene = Scenes::MakeEmpty("Test");
  SceneObject& archer = SceneObject::Create("archer");
  Transform& arm = SceneObject::Create("Arm", archer.transform).transform;
  Transform& hand = SceneObject::Create("Hand", arm).transform;
  Bow& bow = archer.Add<Bow>();
  Animator& animator = archer.Add<Animator>();
};

TEST_F(AnimationTest, PlaysItsFirstStateInLoops) {
  // 25 frames are 1.25 s. Progress keeps counting past the first loop, while the pose uses the
  // remaining 0.25 and gives 2.5. The event at 0.5 has been passed once.
  Play(25);
  EXPECT_EQ(animator.State(), "Idle");
  EXPECT_NEAR(animator.Progress(), 1.25f, 1e-4f);
  EXPECT_NEAR(ArmY(), 2.5f, 1e-3f);
  EXPECT_EQ(bow.shots, std::vector<int>{1});
}

TEST_F(AnimationTest, BeginsWhereAParameterSays) {
  animator.controller = Content::Load<AnimationController>("Animations/Tree");
  animator.Set("offset", 0.5f);
  // It starts at 0.5 and moves on by 0.15, so the arm is at 6.5.
  Play(3);
  EXPECT_NEAR(ArmY(), 6.5f, 1e-3f);
}

TEST_F(AnimationTest, ATriggerLeadsToAStateThatEndsByItself) {
  Play(1);
  animator.Trigger("isShoot");
  // An unknown trigger is ignored, and Has below also wants the right kind, so a trigger is not
  // found as a truth value.
  animator.Trigger("nobody knows this");
  EXPECT_FALSE(animator.Has("isShoot", AnimationController::Kind::Truth));
  EXPECT_EQ(animator.State(), "Idle") << "it takes effect in the animation";
  Play(1);
  EXPECT_EQ(animator.State(), "Shoot");
  EXPECT_EQ(animator.StateLength(), 0.5f);
  EXPECT_EQ(ArmY(), 0) << "what only the old state moved is at rest again";
  // The frame that entered the state stayed at its time 0, so these five reach 0.25 s, half of
  // each track.
  Play(5);
  EXPECT_NEAR(hand.LocalAngle(), 45, 1e-3f);
  EXPECT_NEAR(bow.pull, 50, 1e-3f);
  EXPECT_NEAR(bow.color.a, 0.5f, 1e-5f);
  // One report for the entering frame and five since: two tracks write to the bow, but it is told
  // once a frame.
  EXPECT_EQ(bow.written, 6);
  // At 0.45 s the hand is past its key at 0.41 and switched off.
  Play(4);
  EXPECT_FALSE(hand.object.ActiveSelf());
  // At 0.55 s the clip is over. The bow gets its own pull of 7 back, and the events at the very
  // start and end have each been called once.
  Play(2);
  EXPECT_EQ(animator.State(), "Idle");
  EXPECT_EQ(bow.pull, 7);
  EXPECT_EQ(bow.shots, (std::vector<int>{2, 3}));
}

TEST_F(AnimationTest, HoldsThePoseAtSpeedZeroYetCanBePlacedInIt) {
  animator.speed = 0;
  Play(3);
  EXPECT_EQ(animator.Progress(), 0);
  animator.Play("", 0, 0.3f);
  Play(5);
  EXPECT_NEAR(ArmY(), 3, 1e-4f);
  // A negative speed runs the clip backwards, by 0.05 s in this frame.
  animator.speed = -1;
  Play(1);
  EXPECT_NEAR(ArmY(), 2.5f, 1e-4f);
  animator.Play(Animator::Hash("Idle"));
  Play(1);
  EXPECT_NEAR(ArmY(), 2, 1e-4f) << "a state that already plays goes on";
  // The state's own speed comes from this parameter, so zero stops it although the animator's
  // speed is still -1.
  animator.Set("Speed", 0);
  Play(1);
  EXPECT_NEAR(ArmY(), 2, 1e-4f);
}

TEST_F(AnimationTest, KeepsThePoseWhenOff) {
  Play(4);
  animator.SetEnabled(false);
  Play(4);
  EXPECT_NEAR(ArmY(), 2, 1e-4f);
  // While the animator is off, other code may move the arm and the value stays. Once on, it goes
  // on from 0.2 s and not from the time that passed meanwhile.
  arm.SetLocalPosition({0, -5});
  Play(1);
  EXPECT_EQ(ArmY(), -5);
  animator.SetEnabled(true);
  Play(1);
  EXPECT_NEAR(ArmY(), 2.5f, 1e-4f);
}

TEST_F(AnimationTest, ForgetsItsStateAtDeactivationButNotWhatIsSetAfterwards) {
  animator.Play("Shoot");
  Play(3);
  archer.SetActive(false);
  EXPECT_EQ(animator.State(), "Idle");
  // Asked for while the archer is inactive, after the reset that the deactivation caused, so it
  // must survive the activation.
  animator.Play("Walk");
  archer.SetActive(true);
  Play(1);
  EXPECT_EQ(animator.State(), "Walk");

  animator.keepsState = true;
  archer.SetActive(false);
  archer.SetActive(true);
  EXPECT_EQ(animator.State(), "Walk");
}

TEST_F(AnimationTest, SwapsControllersAndRebinds) {
  Ref<AnimationController> usual = animator.controller;
  Play(4);
  // The hash comes from the name alone, so it still finds the state after the controller was
  // exchanged and put back.
  int state = Animator::Hash(animator.State());
  animator.controller = Content::Load<AnimationController>("Animations/Dance");
  Play(1);
  EXPECT_EQ(ArmY(), 20);
  EXPECT_FALSE(animator.HasState("Idle"));
  animator.controller = usual;
  animator.Play(state, 0, 0.5f);
  animator.Set("Speed", 0);
  Play(1);
  EXPECT_NEAR(ArmY(), 5, 1e-4f);
  // Takes effect without a frame: the arm is at rest, the parameter has its default again and the
  // state starts over.
  animator.Rebind();
  EXPECT_EQ(ArmY(), 0);
  EXPECT_EQ(animator.Value("Speed"), 1);
  EXPECT_EQ(animator.Progress(), 0);
}

TEST_F(AnimationTest, MayBeReboundByWhatItHides) {
  // Shoot switches the hand off at 0.41 s, and Shy then rebinds the animator while it is still
  // applying that pose. The animator has to cope with losing its state in the middle of a frame.
  hand.object.Add<Shy>();
  animator.Play("Shoot");
  Play(10);
  EXPECT_EQ(animator.State(), "Idle");
  EXPECT_TRUE(hand.object.ActiveSelf());
}

TEST_F(AnimationTest, LaterLayersCoverEarlierOnesByTheirWeight) {
  animator.speed = 0;
  animator.Play("Idle", 0, 0.2f);
  animator.Play("Wave", 1);
  // The height is 2 * (1 - weight) + 20 * weight, so half the weight gives 11.
  for (auto [weight, y] : {std::pair{0.0f, 2.0f}, {0.5f, 11.0f}, {1.0f, 20.0f}}) {
    animator.SetWeight(1, weight);
    Play(1);
    EXPECT_NEAR(ArmY(), y, 1e-3f);
  }
}

TEST_F(AnimationTest, WalksWhereItFacesAndBlendsStates) {
  Play(1);
  animator.Set("Speed", 6);
  // The blend takes 0.2 s, or four frames. Halfway through, the old state is still the current one
  // and the new one is next.
  Play(2);
  EXPECT_EQ(animator.State(), "Idle");
  EXPECT_EQ(animator.NextState(), "Walk");
  Play(4);
  EXPECT_EQ(animator.State(), "Walk");
  EXPECT_EQ(archer.transform.Position().x, 0);
  animator.walks = true;
  archer.transform.SetLocalScale({-1, 1, 1});
  // 1.5 s at 2 units a loop make 3, so the step from one loop to the next must not throw the
  // archer back. The mirrored scale turns the way to the left.
  Play(30);
  EXPECT_NEAR(archer.transform.Position().x, -3, 1e-3f);
}

TEST_F(AnimationTest, RunsInRealTimeWhenItIsToldTo) {
  // Game time stands still, so progress can come from the real clock alone: three frames of 0.05
  // s.
  Time::scale = 0;
  Play(3);
  EXPECT_EQ(animator.Progress(), 0);
  animator.clock = Clock::Real;
  Play(3);
  EXPECT_NEAR(animator.Progress(), 0.15f, 1e-4f);
}

TEST_F(AnimationTest, CallsEventsThatCodeAddsAndSaysWhenNobodyListens) {
  ExpectError("nothing there answers to 'Shot'");
  // The events are added to the clip itself, behind the one at 0.5, so the list is no longer in
  // order of time.
  std::vector<AnimationClip::Event>& events = animator.Clip()->events;
  events.push_back({0.2f, "Shoot", 5, ""});
  events.push_back({0.6f, "Shot", 0, ""});
  events.push_back({0.8f, "PutAway", 0, ""});
  events.push_back({0.81f, "Shoot", 6, ""});
  int errors = Log::errorCount;
  // Large steps, so that PutAway at 0.8 and the shot at 0.81 fall into the same frame. Once the
  // archer is hidden, the later event must not be called.
  for (int i = 0; i < 3; i++) Loop::Frame(0.3f);
  EXPECT_EQ(bow.shots, (std::vector<int>{5, 1}));
  EXPECT_EQ(Log::errorCount, errors + 1);
  EXPECT_FALSE(archer.IsActive());
}

TEST_F(AnimationTest, AWrongStateNameStopsTheLoadWithTheRightOne) {
  try {
    // The name is checked while loading, before any animator uses the controller.
    Content::Find(AnimationController::StaticType(), "Animations/Broken");
    FAIL();
  } catch (const ContentError& error) {
    EXPECT_STREQ(error.what(), "Animations/Broken: no state 'Idel'; did you mean 'Idle'?");
  }
}

TEST_F(AnimationTest, ContentDrawsCurvesAndGradientsAsLists) {
  Ref<Slopes> slopes = Content::Load<Slopes>("Animations/Slopes");
  EXPECT_EQ(slopes->curve.At(0.5f), 1);
  // A quarter of the way from black to white; colours written without alpha are opaque.
  EXPECT_EQ(slopes->colors.At(0.25f), (Color{0.25f, 0.25f, 0.25f, 1}));
}
}  // namespace
