/*
 * Checks what joints do to the bodies they tie: motors, limits, anchors, breaking, and what is
 * kept when a joint, its object or the other body is switched off and on. Tie adds the joint to a
 * body's object, and the test then sets the joint's fields and steps; motors and limits are also
 * changed between steps and must take effect in the running joint. A hinge's angle counts against
 * its object's: where the hinge goes from 0 to 45, the arm turns by -45. Fifty steps make one
 * second.
 */
#include "tests/physics/PhysicsTest.h"

#include "runtime/physics/joints/DistanceJoint.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "runtime/physics/joints/SpringJoint.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace {
class JointTest : public PhysicsTest {
 protected:
  // Tied to another body, or to the world.
  template <class T>
  static T& Tie(Body& body, Ref<Body> other = nullptr) {
    T& joint = body.object.Add<T>();
    // Without another body the joint is left as it was added, which ties it to the world.
    if (other) joint.SetConnectedBody(other);
    return joint;
  }
};

TEST_F(JointTest, HingeTurnsItsObjectDownWhileItsAngleRises) {
  Body& arm = MakeBox("arm", {0, 0});
  arm.transform.SetAngle(20);
  HingeJoint& hinge = Tie<HingeJoint>(arm);
  hinge.useMotor = true;
  hinge.motor = {90, 1000};
  Step(25);
  EXPECT_NEAR(hinge.Angle(), 45, 1);
  EXPECT_NEAR(hinge.Speed(), 90, 0.1f);
  EXPECT_NEAR(arm.Angle(), 20 - hinge.Angle(), 0.01f);
  EXPECT_EQ(hinge.AtLimit(), LimitState::Free);

  hinge.useLimits = true;
  hinge.limits = {60, -30};  // authored the wrong way round
  Step(25);
  EXPECT_EQ(hinge.AtLimit(), LimitState::Upper);
  EXPECT_GT(hinge.Angle(), 60);
  EXPECT_LT(hinge.Angle(), 60.5f);
  // Limits work in either order but are kept as they were written.
  EXPECT_EQ(hinge.limits, (JointLimits{60, -30}));
  hinge.motor.speed = -90;
  Step(100);
  EXPECT_EQ(hinge.AtLimit(), LimitState::Lower);
  EXPECT_LT(hinge.Angle(), -30);
  EXPECT_GT(hinge.Angle(), -30.5f);
  EXPECT_NEAR(arm.transform.Position().x, 0, 0.01f);
  hinge.limits = {-30, -30};
  Step(10);
  EXPECT_EQ(hinge.AtLimit(), LimitState::Both);
  // With the hinge held at -30, the arm stands at 20 + 30 = 50.
  EXPECT_NEAR(arm.Angle(), 50, 0.1f);
}

TEST_F(JointTest, MotorsRunBackAfterALongPressOnTheirLimit) {
  Body& cart = MakeBox("cart", {0, 50}, BodyKind::Kinematic);
  HingeJoint& hinge = Tie<HingeJoint>(MakeBox("arm", {0, 0}), cart);
  SliderJoint& slider = Tie<SliderJoint>(MakeBox("drawer", {10, 0}), cart);
  hinge.useMotor = hinge.useLimits = slider.useMotor = slider.useLimits = true;
  hinge.limits = slider.limits = {-30, 0};
  hinge.motor = slider.motor = {1000, 10000};
  // Five seconds of pressing against the upper limit must leave nothing to work off: the slider,
  // sent back at 1 a second, has to be at -1 after one second.
  Step(250);
  hinge.motor.speed = -100;
  slider.motor.speed = -1;
  Step(50);
  EXPECT_LT(hinge.Angle(), -30);
  EXPECT_NEAR(slider.Travel(), -1, 0.1f);
}

// The solver would end the program at them.
TEST_F(JointTest, LimitsThatAreNoNumbersLimitNothing) {
  for (JointLimits limits : {JointLimits{NAN, 5}, {5, NAN}, {-INFINITY, INFINITY}}) {
    HingeJoint& hinge = Tie<HingeJoint>(MakeBox("arm", {0, 0}));
    SliderJoint& slider = Tie<SliderJoint>(MakeBox("sledge", {9, 0}));
    hinge.useLimits = slider.useLimits = hinge.useMotor = slider.useMotor = true;
    hinge.limits = slider.limits = limits;
    hinge.motor = slider.motor = {50, 1000};
    Step(25);
    // Half a second at 50 gives 25, far past the 5 that stands in two of the pairs.
    EXPECT_NEAR(hinge.Angle(), 25, 2);
    EXPECT_NEAR(slider.Travel(), 25, 2);
    Scenes::MakeEmpty("Test");
  }
}

TEST_F(JointTest, HingeCountsWholeTurns) {
  Body& wheel = MakeBox("wheel", {0, 0});
  HingeJoint& hinge = Tie<HingeJoint>(wheel);
  hinge.useMotor = true;
  hinge.motor = {360, 1000};
  Step(100);
  EXPECT_NEAR(hinge.Angle(), 720, 2);
  hinge.SetEnabled(false);
  wheel.Stop();
  Step();
  hinge.SetEnabled(true);
  hinge.useLimits = true;
  hinge.limits = {0, 900};
  // The count of 720 has outlived the pause: 0.4 s at 360 make 864, still under 900, and the rest
  // of the second would lead to 1080. Had it begun again at 0, the limit would not be reached.
  Step(20);
  EXPECT_EQ(hinge.AtLimit(), LimitState::Free);
  Step(30);
  EXPECT_EQ(hinge.AtLimit(), LimitState::Upper);
  wheel.object.SetActive(false);
  // Switching the object off drops the whole turns, so the wheel's -5 reads as 5 and not as 725.
  wheel.transform.SetAngle(-5);
  wheel.object.SetActive(true);
  EXPECT_NEAR(hinge.Angle(), 5, 0.1f) << "back from a pool, it is as it was made";
}

TEST_F(JointTest, HingeLetsCodeTurnItsObject) {
  Physics::gravity = {0, -10};
  Body& cart = MakeBox("cart", {0, 0}, BodyKind::Kinematic);
  Body& launcher = MakeBox("launcher", {0, 1}, BodyKind::Dynamic, {3, 0.4f});
  HingeJoint& hinge = Tie<HingeJoint>(launcher, cart);
  hinge.useMotor = true;
  // A motor of speed 0 resists turning, but it must not undo the angle that code sets before each
  // step.
  hinge.motor = {0, 1e6f};
  hinge.useLimits = true;
  hinge.limits = {-80, 10};
  for (int i = 1; i <= 60; i++) {
    launcher.transform.SetAngle(static_cast<float>(i));
    Step();
    ASSERT_NEAR(launcher.transform.Angle(), i, 0.1f);
  }
  EXPECT_NEAR(hinge.Angle(), -60, 0.1f);
}

TEST_F(JointTest, ZeroIsTheAuthoredPoseAlsoAfterARest) {
  Body& cart = MakeBox("cart", {0, 0}, BodyKind::Kinematic);
  cart.transform.SetAngle(10);
  Body& arm = MakeBox("arm", {1, 0});
  HingeJoint& hinge = Tie<HingeJoint>(arm, cart);
  // Zero is the pose at the time of tying, with the cart at 10 and the arm at 0. This turn makes
  // the angle 50, and switching off and on must not move the zero.
  arm.transform.Turn(-50);
  Step();
  EXPECT_NEAR(hinge.Angle(), 50, 0.1f);
  hinge.SetEnabled(false);
  Step();
  hinge.SetEnabled(true);
  Step();
  EXPECT_NEAR(hinge.Angle(), 50, 0.1f);
  arm.object.SetActive(false);
  arm.object.SetActive(true);
  Step();
  EXPECT_NEAR(hinge.Angle(), 50, 0.1f);
  hinge.SetConnectedBody(cart);
  EXPECT_NEAR(hinge.Angle(), 0, 0.1f) << "tied anew, it counts from here";
}

TEST_F(JointTest, SliderMovesItsObjectAlongItsAxisToItsLimit) {
  Body& cart = MakeBox("cart", {5, 0}, BodyKind::Kinematic);
  cart.transform.SetAngle(90);
  Body& ram = MakeBox("ram", {5, 3});
  SliderJoint& slider = Tie<SliderJoint>(ram, cart);
  slider.axis = 0;  // of the cart, which points up
  slider.useMotor = true;
  slider.motor = {10, 1000};
  slider.useLimits = true;
  slider.limits = {-1, 2};
  Step(5);
  EXPECT_NEAR(slider.Travel(), 1, 0.05f);
  // A tenth of a second at 10 is a travel of 1, and the cart's axis points up, so y goes from 3 to
  // 4.
  EXPECT_NEAR(ram.transform.Position().y, 4, 0.05f);
  Step(50);
  EXPECT_EQ(slider.AtLimit(), LimitState::Upper);
  EXPECT_GT(slider.Travel(), 2);
  EXPECT_NEAR(ram.transform.Position().y, 5, 0.01f);
  slider.motor.speed = -10;
  Step(50);
  EXPECT_EQ(slider.AtLimit(), LimitState::Lower);
  EXPECT_LT(slider.Travel(), -1);
  slider.limits = {-1, -1};
  Step();
  EXPECT_EQ(slider.AtLimit(), LimitState::Both);
  EXPECT_NEAR(ram.transform.Position().y, 2, 0.03f);
}

TEST_F(JointTest, WheelRollsBySideOfItsJoint) {
  Physics::gravity = {0, -10};
  MakeWall("ground", {0, -1}, {400, 2});
  for (bool onWheel : {true, false}) {
    Body& cart = MakeBox("cart", {0, 1.5f}, BodyKind::Dynamic, {4, 0.5f});
    cart.SetMass(5);
    for (float x : {-1.5f, 1.5f}) {
      SceneObject& object = Make("wheel", {x, 0.5f});
      Body& wheel = object.Add<Body>();
      object.Add<CircleCollider>();
      // The motor turns the joint's own object against the other one, so a joint on the vehicle
      // drives the wheel the other way round and the cart to the left; sign allows for that below.
      WheelJoint& joint = onWheel ? Tie<WheelJoint>(wheel, cart) : cart.object.Add<WheelJoint>();
      if (!onWheel) {
        joint.anchor = {x, -1};
        joint.SetConnectedBody(wheel);
      }
      joint.frequency = 5;
      joint.useMotor = true;
      joint.motor = {360, 1000};
    }
    Step(100);
    float sign = onWheel ? 1 : -1;
    EXPECT_GT(cart.transform.Position().x * sign, 3) << (onWheel ? "on the wheel" : "on the vehicle");
    // One turn a second on a radius of 0.5 is 2 * Pi * 0.5 = Pi.
    EXPECT_NEAR(cart.Velocity().x * sign, Pi, 0.2f);
    EXPECT_NEAR(cart.transform.Position().y, 1.5f, 0.2f) << "the spring stays upright while the wheel turns";
    for (SceneObject* old : {&cart.object}) old->SetActive(false);
    // Wheels are switched off as they are found. The loop counts on FindInScenes passing over
    // inactive objects, or it would find the same wheel for ever.
    for (Ref<SceneObject> wheel = SceneObject::FindInScenes("wheel"); wheel; wheel = SceneObject::FindInScenes("wheel"))
      wheel->SetActive(false);
  }
}

TEST_F(JointTest, SpringAndRodKeepTheirDistance) {
  Body& hung = MakeBox("hung", {3, 0});
  SpringJoint& spring = Tie<SpringJoint>(hung);
  spring.connectedAnchor = {0, 0};
  spring.autoAnchor = false;
  spring.distance = 5;
  spring.frequency = 4;
  spring.damping = 1;
  Body& weight = MakeBox("weight", {0, -20});
  DistanceJoint& rope = Tie<DistanceJoint>(weight);
  rope.connectedAnchor = {0, -18};
  rope.distance = 4;
  rope.rope = true;
  Step(50);
  EXPECT_NEAR(hung.transform.Position().x, 5, 0.05f);
  EXPECT_NEAR(weight.transform.Position().y, -20, 1e-3) << "a slack rope does nothing";
  // The rope spans 2 of its 4, so the weight flies freely until -18 - 4 = -22.
  weight.SetVelocity({0, -10});
  Step(50);
  EXPECT_NEAR(weight.transform.Position().y, -22, 0.05f);
}

TEST_F(JointTest, FixedHoldsWhereItIsSwitchedOnOrSnapsHome) {
  for (bool locksHere : {true, false}) {
    Body& cart = MakeBox("cart", {0, 0}, BodyKind::Kinematic);
    Body& mace = MakeBox("mace", {2, 0});
    FixedJoint& joint = Tie<FixedJoint>(mace, cart);
    joint.autoAnchor = locksHere;
    joint.SetEnabled(false);
    // The mace is moved while the joint is off: with autoAnchor the new place is held, without it
    // the anchors pull it back to 2. The angle of 30 is kept in both cases.
    mace.transform.SetPosition({3, 0});
    mace.transform.SetAngle(30);
    joint.SetEnabled(true);
    Step(50);
    EXPECT_NEAR(mace.transform.Position().x, locksHere ? 3 : 2, 0.02f);
    EXPECT_NEAR(mace.transform.Angle(), 30, 0.1f);
    cart.SetVelocity({0, 5});
    Step(50);
    EXPECT_NEAR(mace.transform.Position().y, 5, 0.2f);
    cart.object.SetActive(false);
    mace.object.SetActive(false);
  }
}

TEST_F(JointTest, BreaksUnderTooMuchForce) {
  Physics::gravity = {0, -10};
  Body& lamp = MakeBox("lamp", {0, 0});
  lamp.SetMass(2);
  Ref<FixedJoint> joint = Tie<FixedJoint>(lamp);
  joint->breakForce = 25;
  Step(20);
  EXPECT_TRUE(joint) << "it weighs 20";
  // Now the lamp weighs 3 * 10 = 30, over the 25 the joint bears; the joint is destroyed, which
  // empties the Ref.
  lamp.SetMass(3);
  Step(20);
  EXPECT_FALSE(joint);
  EXPECT_LT(lamp.transform.Position().y, -0.5f);
}

TEST_F(JointTest, LetsGoWhenTheOtherBodyIsGoneAndHoldsAgainWhenItIsBack) {
  Physics::gravity = {0, -10};
  Body& hook = MakeBox("hook", {0, 0}, BodyKind::Static);
  Body& load = MakeBox("load", {0, -3});
  Tie<HingeJoint>(load, hook);
  Step(10);
  EXPECT_NEAR(load.transform.Position().y, -3, 0.01f);
  // With the hook inactive the joint lets go but isn't destroyed, so it can pull the load home
  // once the hook is back.
  hook.object.SetActive(false);
  Step(10);
  EXPECT_LT(load.transform.Position().y, -3.1f);
  hook.object.SetActive(true);
  Step(50);
  EXPECT_NEAR(load.transform.Position().y, -3, 0.05f);
  Destroy(hook.object);
  Step(20);
  EXPECT_LT(load.transform.Position().y, -3.1f) << "it must not hang on the world";
}

TEST_F(JointTest, FollowsTheScaleOfItsObject) {
  Body& cart = MakeBox("cart", {0, 0}, BodyKind::Kinematic);
  Body& arm = MakeBox("arm", {2, 0});
  HingeJoint& hinge = Tie<HingeJoint>(arm, cart);
  hinge.autoAnchor = false;
  hinge.anchor = {-1, 0};
  hinge.connectedAnchor = {1, 0};
  Step(10);
  EXPECT_NEAR(arm.transform.Position().x, 2, 0.01f);
  // The scale takes the cart's anchor to 1 * -2 = -2, and the arm's own anchor flips to its other
  // side, so the arm has to travel for the two to meet.
  cart.transform.SetLocalScale({-2, 2, 1});
  arm.transform.SetLocalScale({-1, 1, 1});
  Step(50);
  EXPECT_NEAR(hinge.WorldConnectedAnchor().x, -2, 0.01f);
  EXPECT_NEAR(Distance(hinge.WorldAnchor(), hinge.WorldConnectedAnchor()), 0, 0.02f);
}
}  // namespace
