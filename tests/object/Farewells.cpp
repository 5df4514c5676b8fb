/*
 * Destroys objects and components while their own farewell callbacks interfere: they destroy,
 * revive, create or move others. A Mourner runs whatever a test has put into atDisabled or
 * atDestroyed and counts its farewells. A shared counter catches life after the end. Destruction
 * is completed by the frames played after it or by a change of scene, so the tests play on before
 * they judge.
 */
#include <gtest/gtest.h>

#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/time/Loop.h"

namespace {
// Grows when a Mourner gets a frame after its OnDestroyed, or when its Tick routine gets a step.
// It has to stay 0, and SetUp resets it because the tests share it.
int framesAfterFarewell = 0;

// Does what it is told to at its end.
class Mourner : public Component {
 public:
  FIELDS(Mourner, Component)
  std::function<void()> atDisabled, atDestroyed;
  int farewells = 0;

  void OnFrame() override { framesAfterFarewell += farewells > 0; }
  void OnDisabled() override { Do(atDisabled); }
  void OnDestroyed() override {
    farewells++;
    Do(atDestroyed);
  }
  // Never ends by itself. It is started only from within a farewell, so even a single step counts
  // as a failure.
  Routine Tick() {
    while (true) {
      co_await NextFrame();
      framesAfterFarewell++;
    }
  }

 private:
  // Takes a copy of the function, which stays whole even if the deed destroys or changes the
  // Mourner that holds the original.
  static void Do(std::function<void()> deed) {
    if (deed) deed();
  }
};

class Farewell : public testing::Test {
 protected:
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    framesAfterFarewell = 0;
  }
  static void Play(int frames) {
    for (; frames > 0; frames--) Loop::Frame(0.02f);
  }
  static Mourner& Make(const std::string& name, Ref<Transform> parent = nullptr) {
    return SceneObject::Create(name, parent).Add<Mourner>();
  }
};

TEST_F(Farewell, IsFinalWhateverIsDoneInIt) {
  struct Case {
    const char* name;
    void (*deed)(Mourner& leaving, Mourner& child, Mourner& stranger);
  };
  const Case cases[] = {
      {"destroys its child", [](Mourner&, Mourner& child, Mourner&) { Destroy(child.object); }},
      {"destroys its child's component", [](Mourner&, Mourner& child, Mourner&) { Destroy(Ref<Component>(child)); }},
      {"shows itself again", [](Mourner& leaving, Mourner&, Mourner&) { leaving.object.SetActive(true); }},
      {"enables itself again",
       [](Mourner& leaving, Mourner&, Mourner&) { leaving.SetEnabled(false), leaving.SetEnabled(true); }},
      {"starts a routine", [](Mourner& leaving, Mourner&, Mourner&) { leaving.StartRoutine(leaving.Tick()); }},
      {"makes another child", [](Mourner& leaving, Mourner&, Mourner&) { Make("late child", leaving.transform); }},
      {"takes a stranger in",
       [](Mourner& leaving, Mourner&, Mourner& stranger) { stranger.transform.SetParent(leaving.transform); }},
  };
  // Seven deeds, each with the whole object or just the component destroyed, and each in
  // OnDisabled or in OnDestroyed, make 28 runs.
  for (const auto& [name, deed] : cases)
    for (bool whole : {true, false})
      for (auto moment : {&Mourner::atDisabled, &Mourner::atDestroyed}) {
        SCOPED_TRACE(name);
        Mourner& leaving = Make("leaving");
        Mourner& child = Make("child", leaving.transform);
        Mourner& stranger = Make("stranger");
        // Touches something, so that the solver knows it too.
        for (Mourner* each : {&leaving, &stranger}) {
          each->object.Add<Body>();
          each->object.Add<BoxCollider>();
        }
        Play(2);
        leaving.*moment = [&, deed = deed] { deed(leaving, child, stranger); };
        // The plain reference must not be used once its target is gone, whereas a Ref can still be
        // asked and then turns false.
        Ref<Mourner> known = leaving;
        if (whole)
          Destroy(leaving.object);
        else
          Destroy(Ref<Component>(leaving));
        Play(3);
        EXPECT_FALSE(known);
        EXPECT_EQ(framesAfterFarewell, 0);
        // Clears away the stranger and, where only the component was destroyed, the object left
        // behind, so that the next run starts with an empty scene.
        Scenes::MakeEmpty("Test");
      }
}

// A child may still be moved out during its parent's OnDestroyed. It then stays active and hears
// no farewell, so the children must not be condemned for good before that callback has run.
TEST_F(Farewell, SparesAChildThatIsTakenAwayInTime) {
  Mourner& leaving = Make("leaving");
  Ref<Mourner> child = Make("child", leaving.transform);
  leaving.atDestroyed = [&] { child->transform.SetParent(nullptr); };
  Destroy(leaving.object);
  Play(2);
  ASSERT_TRUE(child);
  EXPECT_TRUE(child->IsActive());
  EXPECT_EQ(child->farewells, 0);
}

// The stranger is put under the first object only in the second one's farewell, when the first may
// already have had its own. It must still go with its new parent and be told so exactly once.
TEST_F(Farewell, IsSaidToThoseWhoComeLate) {
  Mourner &first = Make("first"), &second = Make("second"), &stranger = Make("stranger");
  int farewells = 0;
  stranger.atDestroyed = [&] { farewells++; };
  second.atDestroyed = [&] { stranger.transform.SetParent(first.transform); };
  Destroy(first.object);
  Destroy(second.object);
  Play(1);
  EXPECT_EQ(farewells, 1);
}

TEST_F(Farewell, OfAManagerThatCallsForOthersLeavesNothingBehind) {
  // Static, because the plain function that serves as the callback cannot capture a local. It is
  // therefore set back to 0 below, in case the test runs again in the same process.
  static int made;
  struct Manager {
    static void Make() {
      // Each farewell makes the next manager. The first four calls create one and the fifth only
      // counts, so made ends at 5, and the change of scene has to outlast the whole chain.
      if (made++ < 4) Farewell::Make("manager").atDestroyed = &Manager::Make;
    }
  };
  made = 0;
  Manager::Make();
  Scenes::MakeEmpty("Next");
  EXPECT_EQ(made, 5);
  Play(1);
  EXPECT_EQ(framesAfterFarewell, 0);
  EXPECT_TRUE(FindAll<Mourner>().empty());
}

TEST_F(Farewell, IsNoneOfATransformsOwn) {
  SceneObject& object = SceneObject::Create("object");
  EXPECT_THROW(Destroy(Ref<Component>(object.transform)), std::invalid_argument);
}

// A loaded template is shared by its later copies. Creating, copying or moving something into it
// is refused, and so is moving the template itself into the scene.
TEST_F(Farewell, TemplatesTakeNothingIn) {
  SceneObject& object = SceneObject::Create("object");
  Ref<SceneObject> pattern = Content::Load<SceneObject>("Projectiles/Stone");
  ASSERT_TRUE(pattern);
  EXPECT_THROW(SceneObject::Create("child", pattern->transform), std::invalid_argument);
  EXPECT_THROW(Copy(object, pattern->transform), std::invalid_argument);
  EXPECT_THROW(object.transform.SetParent(pattern->transform), std::invalid_argument);
  EXPECT_THROW(pattern->transform.SetParent(object.transform), std::invalid_argument);
}
}  // namespace
