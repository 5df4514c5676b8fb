/*
 * Checks that bodies moved in fixed physics steps are drawn evenly in frames of another length.
 * Drawn records its position whenever it is drawn, Play runs frames, and the cases compare
 * neighbouring records. Code that reads a transform between frames gets the place of the last
 * physics step instead, which may be ahead of what was drawn.
 */
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "tests/physics/PhysicsTest.h"

namespace {
// Notes where it is drawn.
class Drawn : public SpriteRenderer {
 public:
  std::vector<Vector2> places;
  FIELDS(Drawn, SpriteRenderer)
  bool Follow() override {
    places.push_back(transform.Position());
    return true;
  }
};

class SmoothMotion : public PhysicsTest {
 protected:
  void TearDown() override {
    // Both values are shared by all tests and are changed here, so they go back even if a case
    // fails.
    Time::scale = 1;
    Time::step = 0.02f;
    PhysicsTest::TearDown();
  }
  static void Play(int frames) {
    for (int i = 0; i < frames; i++) Loop::Frame(1 / 60.0f);
  }
  static void ExpectEvenSteps(const Drawn& drawn, Vector2 aFrame) {
    // Looks at the last 20 frames only, leaving out the start. At least 21 must have been
    // recorded, as each is compared with the one before.
    for (size_t i = drawn.places.size() - 20; i < drawn.places.size(); i++) {
      Vector2 way = drawn.places[i] - drawn.places[i - 1];
      EXPECT_NEAR(way.x, aFrame.x, 0.01f) << drawn.Name() << " in frame " << i;
      EXPECT_NEAR(way.y, aFrame.y, 0.01f) << drawn.Name() << " in frame " << i;
    }
  }
};

TEST_F(SmoothMotion, CarriesABodyAndAllBelowItEvenlyOverTheFrames) {
  struct Pace {
    float scale, step;
  };
  // Normal speed, half speed, and a step that lasts three frames.
  for (auto [scale, step] : {Pace{1, 0.02f}, Pace{0.5f, 0.01f}, Pace{1, 0.05f}}) {
    SCOPED_TRACE(step);
    Scenes::MakeEmpty("Test");
    Time::scale = scale;
    Time::step = step;
    Body& cart = MakeBox("cart", {});
    Body& wheel = MakeBox("wheel", {0, 3});
    wheel.transform.SetParent(cart.transform);
    Drawn& flag = Make("flag", {0, 2}, cart.transform).Add<Drawn>();
    Drawn& hub = Make("hub", {0, 3}, wheel.transform).Add<Drawn>();
    cart.SetVelocity({60, 0});
    // The wheel hangs below the cart but is a body of its own, so its velocity is not added to the
    // cart's.
    wheel.SetVelocity({60, 6});
    // Code that turns a thing on its way, as arrows are turned, must not make it stumble.
    for (int i = 0; i < 40; i++) {
      wheel.transform.SetAngle(static_cast<float>(i));
      Play(1);
    }
    ExpectEvenSteps(flag, {scale, 0});
    // 60 units a second over 60 frames make one unit a frame, and 6 make a tenth, both times the
    // scale.
    ExpectEvenSteps(hub, {scale, scale / 10});
    EXPECT_FLOAT_EQ(flag.transform.Position().x, cart.Position().x) << "code reads where the last step has brought it";
    EXPECT_GT(flag.transform.Position().x, flag.places.back().x - 1e-4f);
  }
}

TEST_F(SmoothMotion, TurnsWhatHangsOnASpinningBody) {
  Body& mill = MakeBox("mill", {});
  Drawn& sail = Make("sail", {10, 0}, mill.transform).Add<Drawn>();
  mill.SetSpin(60);
  Play(40);
  // A spin of 60 degrees a second is one degree a frame.
  for (size_t i = 20; i < 40; i++) EXPECT_NEAR(SignedAngle(sail.places[i - 1], sail.places[i]), 1, 0.01f);
}

TEST_F(SmoothMotion, NeverSmearsWhatIsPutElsewhere) {
  Body& ball = MakeBox("ball", {});
  Drawn& drawn = ball.object.Add<Drawn>();
  ball.SetVelocity({60, 0});
  // A round of five frames lasts 4 1/6 steps of 0.02 seconds, so the move falls at a different
  // point between two steps from one round to the next.
  for (int i = 1; i <= 12; i++) {
    Play(3);
    ball.transform.SetPosition({1000.0f * static_cast<float>(i), 0});
    if (i % 2 == 0) Physics::OverlapPoint({});  // makes the solver take it over at once
    Play(2);
    for (size_t frame = drawn.places.size() - 2; frame < drawn.places.size(); frame++) {
      // A place drawn between the old and the new position would lie below this bound. Above it,
      // two frames at one unit each leave half a unit to spare.
      EXPECT_GE(drawn.places[frame].x, 1000.0f * static_cast<float>(i) - 1e-3f);
      EXPECT_LE(drawn.places[frame].x, 1000.0f * static_cast<float>(i) + 2.5f);
    }
  }
}
}  // namespace
