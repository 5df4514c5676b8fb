/*
 * Checks which objects are told of contacts and triggers, in what order and with what data. A
 * Witness hung on an object by Watch writes each enter and exit into told as it comes, counts the
 * stays, and keeps the data of the latest solid enter in last. The tests let shapes meet, step,
 * and mostly compare told as a whole, so a doubled message fails as well as a missing one. Where a
 * handler has to interfere in the middle of the delivery, it does so through onEnter.
 */
#include "tests/physics/PhysicsTest.h"

#include "runtime/Log.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/World.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "tests/ExpectError.h"

namespace {
// Writes down what it hears of.
class Witness : public Component {
 public:
  std::vector<std::string> told;
  int stays = 0;
  Contact last;
  // Runs after the message is written down, so told has the entry even when this throws.
  std::function<void()> onEnter;
  FIELDS(Witness, Component)

  void OnContactEnter(const Contact& contact) override {
    told.push_back("enter " + contact.other->Name());
    last = contact;
    if (onEnter) onEnter();
  }
  void OnContactStay(const Contact&) override { stays++; }
  void OnContactExit(const Contact& contact) override { told.push_back("exit " + contact.other->Name()); }
  void OnTriggerEnter(Collider& other) override {
    told.push_back("trigger enter " + other.Name());
    if (onEnter) onEnter();
  }
  void OnTriggerStay(Collider&) override { stays++; }
  void OnTriggerExit(Collider& other) override { told.push_back("trigger exit " + other.Name()); }
};
using Told = std::vector<std::string>;

class ContactTest : public PhysicsTest {
 protected:
  static Witness& Watch(Component& thing) { return thing.object.Add<Witness>(); }
};

TEST_F(ContactTest, TellsOfEachPairOnce) {
  Physics::gravity = {0, -10};
  BoxCollider& ground = MakeWall("ground", {0, -1}, {20, 2});
  SceneObject& object = Make("capsule", {0, 0.99f});
  Body& capsule = object.Add<Body>();
  object.Add<CapsuleCollider>().SetSize({2, 1});  // stands on more than one piece
  object.Get<CapsuleCollider>()->SetLying(true);
  object.transform.SetPosition({0, 0.49f});
  Witness& witness = Watch(capsule);
  Witness& below = Watch(ground);
  Step(100);
  EXPECT_EQ(witness.told, Told{"enter ground"});
  EXPECT_EQ(below.told, Told{"enter capsule"});
  // Of the 100 steps the first brings the enter, and each of the other 99 one stay.
  EXPECT_EQ(witness.stays, 99) << "also while it rests";

  // Another shape, size or kind is no new contact.
  object.Get<CapsuleCollider>()->SetSize({2.2f, 1});
  Step();
  object.transform.SetLocalScale({1.1f, 1, 1});
  Step();
  ground.SetFriction(1);
  Step();
  EXPECT_EQ(witness.told, Told{"enter ground"});
  capsule.SetVelocity({0, 20});
  Step(5);
  // The brackets keep the macro from taking the comma inside the braces as the end of its
  // argument.
  EXPECT_EQ(witness.told, (Told{"enter ground", "exit ground"}));
}

TEST_F(ContactTest, ShowsTheHitAsItWasBeforeTheSolversAnswer) {
  MakeWall("wall", {10, 0}, {2, 20});
  Body& shot = MakeBox("shot", {0, 0}, BodyKind::Dynamic, {0.5f, 0.5f});
  Witness& witness = Watch(shot);
  shot.SetVelocity({120, 0});
  Step(10);
  // The later checks read last, which is filled by a solid enter alone, so the test stops here
  // without one.
  ASSERT_EQ(witness.told.size() > 0 ? witness.told[0] : "", "enter wall");
  EXPECT_NEAR(witness.last.relativeVelocity.x, -120, 0.1f) << "the wall comes towards it";
  ASSERT_FALSE(witness.last.points.empty());
  // The wall's near face is at 10 - 1 = 9, and the normal points from the wall back to the shot,
  // which hears the message.
  EXPECT_NEAR(witness.last.points[0].place.x, 9, 0.1f);
  EXPECT_NEAR(witness.last.points[0].normal.x, -1, 1e-3);
  EXPECT_EQ(witness.last.object->Name(), "wall");
  EXPECT_FALSE(witness.last.body);
}

TEST_F(ContactTest, NamesTheBodysObjectInSolidContacts) {
  Body& cart = MakeBox("cart", {0, 0});
  Ref<BoxCollider> arm = MakeWall("arm", {0, 2}, {1, 1});
  // The arm has no body of its own and so belongs to the cart's: other names the collider that was
  // hit, object the owner of the body.
  arm->transform.SetParent(cart.transform);
  Witness& ofCart = Watch(cart);
  Witness& ofArm = Watch(*arm);
  Body& ball = MakeBox("ball", {-1.5f, 2});
  Witness& ofBall = Watch(ball);
  ball.SetVelocity({5, 0});
  Step(10);
  EXPECT_EQ(ofBall.told.at(0), "enter arm");
  EXPECT_EQ(ofBall.last.object->Name(), "cart");
  EXPECT_EQ(ofArm.told.at(0), "enter ball");
  EXPECT_EQ(ofCart.told, Told{}) << "only the collider's own object hears of it";
}

TEST_F(ContactTest, TellsOfTheEndHoweverItComes) {
  struct Case {
    const char* name;
    std::function<void(Body&)> end;
  };
  for (const Case& each : {Case{"collider off", [](Body& body) { body.Get<BoxCollider>()->SetEnabled(false); }},
                           Case{"object off", [](Body& body) { body.object.SetActive(false); }},
                           Case{"not simulated", [](Body& body) { body.SetSimulated(false); }},
                           Case{"destroyed", [](Body& body) { Destroy(body.object); }},
                           Case{"moved away",
                                [](Body& body) {
                                  body.transform.SetPosition({50, 0});
                                }},
                           Case{"off and destroyed", [](Body& body) {
                                  // Switching off already ends the overlap, so destroying the
                                  // object as well must not bring a second exit.
                                  body.object.SetActive(false);
                                  Destroy(body.object);
                                }}}) {
    BoxCollider& zone = MakeWall("zone", {0, 0}, {4, 4});
    zone.SetTrigger(true);
    Witness& witness = Watch(zone);
    // Some cases destroy the box, so it is held by a Ref that can be asked below whether it is
    // still there.
    Ref<Body> box = MakeBox("box", {0, 0});
    Step(2);
    each.end(*box);
    Step(2);
    EXPECT_EQ(witness.told, (Told{"trigger enter box", "trigger exit box"})) << each.name;
    Destroy(zone.object);
    if (box) box->object.SetActive(false);
    Step();
  }
}

TEST_F(ContactTest, TellsOfASwitchedOffAndOnColliderAnew) {
  BoxCollider& zone = MakeWall("zone", {0, 0}, {4, 4});
  zone.SetTrigger(true);
  Body& box = MakeBox("box", {0, 0});
  Witness& witness = Watch(box);
  Step(60);  // it is asleep by now
  zone.SetEnabled(false);
  // The zone is as before by the time of the next step, but the pair still has to end and begin
  // again.
  zone.SetEnabled(true);
  Step();
  EXPECT_EQ(witness.told, (Told{"trigger enter zone", "trigger exit zone", "trigger enter zone"}));
}

TEST_F(ContactTest, KnowsWhichKindsMeet) {
  using enum BodyKind;
  // The boxes overlap by 0.1 from the start. Solid shapes without a dynamic body meet only with
  // full contacts, which it is enough to set on b. A trigger needs no such setting, but two static
  // bodies don't meet even with both.
  struct Case {
    BodyKind a, b;
    bool trigger, full, meet;
  };
  for (const Case& each :
       {Case{Dynamic, Static, false, false, true}, Case{Kinematic, Static, true, false, true},
        Case{Kinematic, Kinematic, true, false, true}, Case{Static, Static, true, true, false},
        Case{Kinematic, Kinematic, false, false, false}, Case{Kinematic, Static, false, true, true}}) {
    Body& a = MakeBox("a", {0, 0}, each.a);
    Body& b = MakeBox("b", {0.9f, 0}, each.b);
    a.Get<BoxCollider>()->SetTrigger(each.trigger);
    b.SetFullContacts(each.full);
    Witness& ofA = Watch(a);
    Witness& ofB = Watch(b);
    Step(3);
    std::string what = each.trigger ? "trigger enter " : "enter ";
    EXPECT_EQ(ofA.told, each.meet ? Told{what + "b"} : Told{}) << ToText(each.a) << " and " << ToText(each.b);
    EXPECT_EQ(ofB.told, each.meet ? Told{what + "a"} : Told{});
    EXPECT_EQ(ofB.stays, each.meet ? 2 : 0);
    if (each.meet && !each.trigger) {
      ASSERT_FALSE(ofA.last.points.empty());
      EXPECT_NEAR(ofA.last.points[0].normal.x, -1, 1e-3);
    }
    Destroy(a.object);
    Destroy(b.object);
    Step();
  }
}

TEST_F(ContactTest, GoesOnWhenABodyChangesItsKind) {
  BoxCollider& zone = MakeWall("zone", {0, 0}, {4, 4});
  zone.SetTrigger(true);
  Witness& witness = Watch(zone);
  Body& box = MakeBox("box", {0, 0});
  Step(2);
  // The overlap lasts through both changes of kind, so neither may bring an exit or a second
  // enter.
  box.SetKind(BodyKind::Kinematic);
  Step(2);
  box.SetKind(BodyKind::Dynamic);
  Step(2);
  EXPECT_EQ(witness.told, Told{"trigger enter box"});
}

TEST_F(ContactTest, DeliversWhatWasNotedAlthoughAHandlerClearsUp) {
  ExpectError("a handler fails");
  Body& first = MakeBox("first", {0, 0});
  Body& second = MakeBox("second", {0.9f, 0});
  Body& third = MakeBox("third", {-0.9f, 0});
  Witness& ofFirst = Watch(first);
  Witness& ofThird = Watch(third);
  // This runs for both of first's enters, so it asks for the same things twice and causes two
  // errors. The enter of third is still delivered although the first run has switched the collider
  // off.
  ofFirst.onEnter = [&] {
    first.Get<BoxCollider>()->SetEnabled(false);
    third.object.SetActive(false);
    Destroy(second.object);
    throw std::runtime_error("a handler fails");
  };
  int errors = Log::errorCount;
  Step();
  EXPECT_EQ(ofFirst.told, (Told{"enter second", "enter third", "exit second"}))
      << "the last before the second one is gone";
  EXPECT_EQ(Log::errorCount, errors + 2);
  EXPECT_EQ(ofThird.told, Told{}) << "it is inactive by then";
  Step();
  EXPECT_EQ(ofFirst.told.back(), "exit third");
}

TEST_F(ContactTest, FastMovesTouchWhatLiesBetween) {
  for (BodyKind kind : {BodyKind::Kinematic, BodyKind::Dynamic}) {
    Body& saw = MakeBox("saw", {0, 0}, kind);
    Body& plank = MakeBox("plank", {3, 0}, BodyKind::Dynamic, {0.1f, 3});
    Witness& witness = Watch(plank);
    // One step over 6 units is a speed of 300. The saw starts left of the plank and ends right of
    // it, overlapping it at neither end, so the contact has to come from the way between.
    saw.MoveTo({6, 0});
    Step(2);
    ASSERT_FALSE(witness.told.empty()) << ToText(kind);
    EXPECT_EQ(witness.told[0], "enter saw");
    EXPECT_GT(witness.last.relativeVelocity.x, 250);
    saw.object.SetActive(false);
    plank.object.SetActive(false);
  }
}

TEST_F(ContactTest, RespectsLayersAndIgnoredPairs) {
  Body& a = MakeBox("a", {0, 0}, BodyKind::Dynamic);
  Body& b = MakeBox("b", {0.5f, 0}, BodyKind::Dynamic);
  Witness& witness = Watch(a);
  // Set on one collider, this holds for the pair: no message comes, and the overlap of 0.5 doesn't
  // push a away.
  a.Get<BoxCollider>()->Ignore(*b.Get<BoxCollider>());
  Step(5);
  EXPECT_EQ(witness.told, Told{});
  EXPECT_EQ(a.transform.Position(), Vector3());
  a.Get<BoxCollider>()->Ignore(*b.Get<BoxCollider>(), false);
  Step();
  EXPECT_EQ(witness.told, Told{"enter b"});
  a.object.SetLayer(Layers::Number("IgnoreAll"));
  Step();
  EXPECT_EQ(witness.told, (Told{"enter b", "exit b"}));
}

// After a minute between two faces of a rock the solver reached this by itself, and everybody in the fight was lost.
TEST_F(ContactTest, APushBeyondAllBoundsMovesNobody) {
  ExpectError("wedged");
  Physics::gravity = {0, -10};
  MakeWall("ground", {0, -1}, {20, 2});
  std::vector<Body*> boxes{&MakeBox("left", {-5, 0.5f}), &MakeBox("right", {5, 0.5f})};
  Step(10);
  // The solver starts a step from the impulses kept from the step before, so the infinite one
  // would reach the bodies in the next step. The ten steps above are needed for a contact with a
  // point to exist.
  World::The().solver.GetContactList()->GetManifold()->points[0].normalImpulse = INFINITY;
  Step(10);
  for (Body* box : boxes) {
    EXPECT_NEAR(box->Position().y, 0.5f, 0.07f) << box->Name();
    EXPECT_NEAR(box->Velocity().Length(), 0, 0.01f) << box->Name();
  }
}
}  // namespace
