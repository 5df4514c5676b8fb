/*
 * Pins down how objects, components and routines live: the order of callbacks, copying, calls by
 * name, poses, waiting and exceptions. The components write their callbacks into the shared list
 * told, and the tests compare it with the expected order after driving Loop::Frame by hand. SetUp
 * empties the scene and the list; some tests empty the list again once their objects stand, to see
 * only what follows.
 */
#include <gtest/gtest.h>

#include "runtime/Log.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Time.h"
#include "tests/ExpectError.h"

namespace {
std::vector<std::string> told;

// None is listed first but has the value 999, while Angry follows Calm and is 1. Reading a name
// must therefore return its value and not its place in the list.
ENUM(Mood, None = 999, Calm = 0, Angry)

struct Meal {
  std::string dish;
  float size = 1;
  RECORD(dish, size)
};

class Animal : public Component {
 public:
  int age = 3;
  Mood mood = Mood::Calm;
  Ref<Animal> friendOf;
  std::vector<Meal> meals;
  FIELDS(Animal, Component, age, mood, friendOf, meals)

  void Feed(std::string dish) { meals.push_back({dish, 2}); }
  void Wake() { mood = Mood::Angry; }
  // Only the operations listed here can be called by name; "Bark" is not among them, so
  // CallOperation returns false for it.
  OPERATIONS(Component, Feed, Wake)

  void OnCreated() override { told.push_back(Name() + " created"); }
  void OnEnabled() override { told.push_back(Name() + " enabled"); }
  void OnStart() override { told.push_back(Name() + " start"); }
  void OnFrame() override { told.push_back(Name() + " frame"); }
  void OnDisabled() override { told.push_back(Name() + " disabled"); }
  void OnDestroyed() override { told.push_back(Name() + " destroyed"); }
};

class ObjectTest : public testing::Test {
 protected:
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    told.clear();
  }
  SceneObject& Make(const std::string& name, Ref<Transform> parent = nullptr) {
    return SceneObject::Create(name, parent);
  }
};

using Told = std::vector<std::string>;

TEST_F(ObjectTest, TellsAComponentItsWholeLifeInOrder) {
  SceneObject& cat = Make("cat");
  Ref<Animal> animal = cat.Add<Animal>();
  Loop::Frame(1 / 60.0f);
  // Destroy only marks the object. It still gets its second frame and is disabled and destroyed at
  // the end of that frame; after that a Ref is false and using it throws.
  Destroy(cat);
  EXPECT_TRUE(animal) << "it can be read until the frame ends";
  Loop::Frame(1 / 60.0f);
  EXPECT_FALSE(animal);
  EXPECT_THROW(animal->age++, MissingReference);
  EXPECT_EQ(told, (Told{"cat created", "cat enabled", "cat start", "cat frame", "cat frame", "cat disabled",
                        "cat destroyed"}));
}

TEST_F(ObjectTest, CopiesATreeWithReferencesPointingIntoTheCopy) {
  SceneObject& parent = Make("cat");
  SceneObject& child = Make("kitten", parent.transform);
  Animal& cat = parent.Add<Animal>();
  Animal& kitten = child.Add<Animal>();
  SceneObject& other = Make("dog");
  Animal& dog = other.Add<Animal>();
  cat.friendOf = kitten;
  kitten.friendOf = dog;
  cat.Feed("fish");
  told.clear();

  Ref<SceneObject> copy = Copy(parent);
  // Only the root's name gets the suffix, and the whole tree is created before any part of it is
  // enabled.
  EXPECT_EQ(told, (Told{"cat(Clone) created", "kitten created", "cat(Clone) enabled", "kitten enabled"}));
  Ref<Animal> copiedKitten = copy->transform.Child(0)->Get<Animal>();
  // A reference to something within the copied tree is turned to its copy, while the kitten's
  // reference to the dog outside still points to the same dog.
  EXPECT_EQ(copy->Get<Animal>()->friendOf, copiedKitten);
  EXPECT_NE(copiedKitten.Id(), kitten.Id());
  EXPECT_EQ(copiedKitten->friendOf, Ref<Animal>(dog));
  EXPECT_EQ(copy->Get<Animal>()->meals.at(0).dish, "fish");
}

// Looks round as soon as it exists.
class Mother : public Component {
 public:
  FIELDS(Mother, Component)
  void OnCreated() override { told.push_back("found " + std::to_string(GetAllBelow<Animal>().size())); }
};

TEST_F(ObjectTest, FindsWhatIsActiveAroundItAtItsCreation) {
  SceneObject& parent = Make("cat");
  for (const char* name : {"kitten", "hidden kitten"}) Make(name, parent.transform).Add<Animal>();
  parent.transform.Child(1)->object.SetActive(false);
  parent.Add<Mother>();
  told.clear();
  Copy(parent);
  // The parent is created first, yet it already finds the active kitten below it, which has not
  // had its own OnCreated. The hidden one is not found and is never enabled, though it is created.
  EXPECT_EQ(told, (Told{"found 1", "kitten created", "hidden kitten created", "kitten enabled"}));
}

TEST_F(ObjectTest, CallsOperationsByName) {
  Animal& cat = Make("cat").Add<Animal>();
  EXPECT_TRUE(CallOperation(cat, "Feed", std::string("mouse")));
  EXPECT_TRUE(CallOperation(cat, "Wake"));
  EXPECT_FALSE(CallOperation(cat, "Bark"));
  EXPECT_EQ(cat.meals.at(0).dish, "mouse");
  EXPECT_EQ(ToText(cat.mood), "Angry");
  EXPECT_EQ(FromText<Mood>("None"), Mood::None);
}

TEST_F(ObjectTest, KeepsPosesUnderMirrorsAndFlatScales) {
  SceneObject& parent = Make("parent");
  // The x axis is mirrored and doubled and z is flattened to nothing. The child's x is 10 + 1 * -2
  // = 8, and its 30 degrees become -30, which reads as 330.
  parent.transform.SetLocalScale({-2, 1, 0});
  parent.transform.SetPosition({10, 0, 5});
  SceneObject& child = Make("child", parent.transform);
  child.transform.SetLocalPosition({1, 1, 1});
  child.transform.SetLocalAngle(30);
  EXPECT_FLOAT_EQ(child.transform.Position().x, 8);
  EXPECT_NEAR(child.transform.Angle(), 330, 1e-3) << "a mirror turns left into right";
  EXPECT_FLOAT_EQ(parent.transform.ToLocal({8, 1, 7}).x, 1);
  // Back along x, (8 - 10) / -2 is 1. Along z there would be a division by the scale 0, and the
  // answer has to be 0 and not infinity.
  EXPECT_FLOAT_EQ(parent.transform.ToLocal({8, 1, 7}).z, 0);
  child.transform.SetAngle(45);
  EXPECT_NEAR(child.transform.Angle(), 45, 1e-3);
  // Leaving the parent keeps the place and angle in the world, so the values from before must
  // still hold.
  child.transform.SetParent(nullptr);
  EXPECT_NEAR(child.transform.Position().x, 8, 1e-5);
  EXPECT_NEAR(child.transform.Angle(), 45, 1e-3);
}

TEST_F(ObjectTest, IsNeitherMovedNorTurnedNorSizedByWhatIsNoNumber) {
  ExpectError("is no number");
  Transform& cat = Make("cat").transform;
  cat.SetPosition({1, 2, 3});
  // One bad component voids the whole call: the position keeps its 1, 2, 3 and does not take over
  // the two zeros.
  cat.SetPosition({NAN, 0, 0});
  cat.SetLocalAngle(INFINITY);
  cat.SetRotation({0, 0, NAN, 1});
  cat.SetLocalScale({1, -INFINITY, 1});
  EXPECT_EQ(cat.Position(), (Vector3{1, 2, 3}));
  EXPECT_EQ(cat.Angles(), Vector3());
  EXPECT_EQ(cat.WorldScale(), (Vector3{1, 1, 1}));
}

Routine CountTo(int* counter, int most) {
  // The wait comes before the increment, so the counter grows by one per frame and stays at 0
  // until the first.
  for (; *counter < most; ++*counter) co_await NextFrame();
}
Routine CountTwice(int* counter) {
  co_await CountTo(counter, 2);
  co_await Until([counter] { return *counter == 2; });
  *counter = 100;
  co_await Seconds(0.1f);
  *counter = 200;
}

// The first frame counts to 1. The second counts to 2, finds the Until already true and sets 100
// within the same frame. The object then falls asleep during the wait of 0.1 seconds, so 200 is
// never reached.
TEST_F(ObjectTest, RunsRoutinesUntilTheirObjectSleeps) {
  Animal& cat = Make("cat").Add<Animal>();
  int counter = 0;
  RoutineHandle handle = cat.StartRoutine(CountTwice(&counter));
  EXPECT_EQ(counter, 0);
  Loop::Frame(1 / 60.0f);
  EXPECT_EQ(counter, 1);
  Loop::Frame(1 / 60.0f);
  EXPECT_EQ(counter, 100) << "a test that already holds costs no frame";
  cat.object.SetActive(false);
  EXPECT_FALSE(handle.IsRunning());
  // Twenty frames are a third of a second, well past the 0.1 seconds that a living routine would
  // have waited.
  for (int i = 0; i < 20; i++) Loop::Frame(1 / 60.0f);
  EXPECT_EQ(counter, 100);
  EXPECT_FALSE(cat.StartRoutine(CountTwice(&counter)).IsRunning()) << "nothing starts on an inactive object";
}

Routine EndAtAWait(Animal* cat, int questions, std::string text) {
  // The test puts its own routine to sleep and then still reads questions and text, which live in
  // that routine. They must last until the test returns, and even its true must not wake the
  // routine again. With 1 question it holds at once, with 2 or 3 only when asked again.
  co_await Until([cat, &questions, &text] {
    if (--questions > 0) return false;
    cat->object.SetActive(false);
    told.push_back(text);
    return true;
  });
  told.push_back("never");
}
Routine EndBeforeAWait(Animal* cat) {
  co_await NextFrame();
  cat->object.SetActive(false);
  told.push_back("still here");
  // This condition already holds and would cost a living routine no frame, but a routine whose
  // object sleeps must stop here all the same.
  co_await Until([] { return true; });
  told.push_back("never");
}

TEST_F(ObjectTest, ARoutineMayEndItselfAndRunsOnToItsNextWait) {
  Animal& cat = Make("cat").Add<Animal>();
  auto play = [&](Routine routine) {
    cat.object.SetActive(true);
    RoutineHandle handle = cat.StartRoutine(std::move(routine));
    for (int i = 0; i < 3; i++) Loop::Frame(1 / 60.0f);
    EXPECT_FALSE(handle.IsRunning());
    // The last entry is the routine's own text, because "cat disabled" is told before it and a
    // sleeping cat adds nothing after it.
    return told.back();
  };
  EXPECT_EQ(play(EndBeforeAWait(&cat)), "still here");
  for (int questions : {1, 2, 3})
    EXPECT_EQ(play(EndAtAWait(&cat, questions, "a text too long for its own place")),
              "a text too long for its own place");
}

// Fails wherever it can.
class Clumsy : public Component {
 public:
  FIELDS(Clumsy, Component)
  void OnCreated() override { Fail("created"); }
  void OnEnabled() override { Fail("enabled"); }
  void OnStart() override {
    // The routine is started before the failure, to show that it runs on although OnStart never
    // finishes.
    StartRoutine(Stumble());
    Fail("start");
  }
  void OnPhysicsStep() override { Fail("step"); }
  void OnFrame() override { Fail("frame"); }
  void OnLateFrame() override { Fail("late"); }
  void OnDisabled() override { Fail("disabled"); }
  void OnDestroyed() override { Fail("destroyed"); }

 private:
  // Each failure is noted before it is thrown, so the number of entries in told must equal the
  // number of errors logged.
  static void Fail(const std::string& where) {
    told.push_back(where);
    throw std::runtime_error(where);
  }
  Routine Stumble() {
    co_await NextFrame();
    Fail("routine");
  }
};

TEST_F(ObjectTest, AnExceptionEndsOnlyTheCallbackThatItLeft) {
  ExpectError("Clumsy::On");
  ExpectError("routine: routine");
  SceneObject& cat = Make("cat");
  int errors = Log::errorCount;
  cat.Add<Clumsy>();
  // A step as long as a frame gives one physics step in each of the two frames. The routine waits
  // one frame and therefore fails in the second, between "frame" and "late".
  Time::step = 0.02f;
  for (int i = 0; i < 2; i++) Loop::Frame(0.02f);
  Destroy(cat);
  Loop::Frame(0);  // no step is due, whatever time others have left over
  EXPECT_EQ(told, (Told{"created", "enabled", "start", "step", "frame", "late", "step", "frame", "routine", "late",
                        "frame", "late", "disabled", "destroyed"}));
  EXPECT_EQ(Log::errorCount, errors + static_cast<int>(told.size()));
}
}  // namespace
