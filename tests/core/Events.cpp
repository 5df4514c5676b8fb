/*
 * Checks how the event manager calls its listeners and how a Hashtable gives back the values put
 * into it. The listeners write to one shared list, which Raise empties before it triggers the
 * event, so a comparison sees the calls of that raise alone. Each test gets its own hub and two
 * listeners in an empty scene.
 */
#include <gtest/gtest.h>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "runtime/Log.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"

namespace {
std::vector<std::string> told;
constexpr GameEventType killed = GameEventType::ON_ENEMY_KILLED;

class Listener : public Component {
  FIELDS(Listener, Component)
  void Tell(const Hashtable&) { told.push_back(Name()); }
  void Throw(const Hashtable&) { throw std::runtime_error("listener"); }
  // Changes the listeners while they are being called: Tell of this one goes, Tell of the other
  // comes, and this method takes itself out last. The running raise still calls a, and only the
  // next one calls b.
  void AddAndRemove(const Hashtable&) {
    told.push_back("changes");
    EventManager::RemoveListener(killed, this, &Listener::Tell);
    EventManager::AddListener(killed, other.Get(), &Listener::Tell);
    EventManager::RemoveListener(killed, this, &Listener::AddAndRemove);
  }
  Ref<Listener> other;
};

class Events : public testing::Test {
 protected:
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    hub = SceneObject::Create("hub").Add<EventManager>().object;
    a = SceneObject::Create("a").Add<Listener>();
    b = SceneObject::Create("b").Add<Listener>();
    a->other = b;
  }
  // The frame after Destroy lets the hub go before the next test adds its own.
  void TearDown() override {
    Destroy(hub);
    Loop::Frame(1 / 60.0f);
  }
  static std::vector<std::string> Raise() {
    told.clear();
    EventManager::TriggerEvent(killed);
    return told;
  }
  using Told = std::vector<std::string>;
  Ref<SceneObject> hub;
  Ref<Listener> a, b;
};

TEST_F(Events, CallInOrderAndForgetAListenerAtOnce) {
  EventManager::AddListener(killed, b.Get(), &Listener::Tell);
  EventManager::AddListener(killed, a.Get(), &Listener::Tell);
  EventManager::AddListener(killed, b.Get(), &Listener::Tell);
  EXPECT_EQ(Raise(), (Told{"b", "a", "b"}));
  // One call takes out both entries of b, as the raise after it reaches a alone.
  EventManager::RemoveListener(killed, b.Get(), &Listener::Tell);
  EXPECT_EQ(Raise(), (Told{"a"}));
  // Nobody removes a as a listener here, so the manager itself has to pass over one that is
  // destroyed.
  Destroy(Ref<SceneObject>(a->object));
  Loop::Frame(1 / 60.0f);
  EXPECT_EQ(Raise(), Told{});
}

TEST_F(Events, HeedWhoComesAndGoesFromTheNextRaiseOn) {
  EventManager::AddListener(killed, a.Get(), &Listener::AddAndRemove);
  EventManager::AddListener(killed, a.Get(), &Listener::Tell);
  EXPECT_EQ(Raise(), (Told{"changes", "a"}));
  EXPECT_EQ(Raise(), (Told{"b"}));
}

TEST_F(Events, EndARaiseWithAnExceptionAndSpareTheRaiser) {
  ExpectError("game: listener");
  EventManager::AddListener(killed, a.Get(), &Listener::Tell);
  EventManager::AddListener(killed, a.Get(), &Listener::Throw);
  EventManager::AddListener(killed, b.Get(), &Listener::Tell);
  int errors = Log::errorCount;
  // The exception keeps b from being told, but it ends in the log as one error and Raise returns
  // as usual.
  EXPECT_EQ(Raise(), (Told{"a"}));
  EXPECT_EQ(Log::errorCount, errors + 1);
}

TEST_F(Events, CarryWhatWasGivenUnderItsName) {
  ExpectError("of another type");
  Ref<Component> base = a;
  Hashtable message{{"value", 3}, {"type", killed}, {"text", "hat"}, {"listener", a.Get()}, {"component", base}};
  EXPECT_EQ(message.Get<int>("value"), 3);
  EXPECT_EQ(message.Get<GameEventType>("type"), killed);
  EXPECT_EQ(message.Get<std::string>("text"), "hat");
  // A reference stored as a Listener can be read as its base type, and one stored as the base can
  // be read as a Listener.
  EXPECT_EQ(message.Get<Ref<Component>>("listener"), base);
  EXPECT_EQ(message.Get<Ref<Listener>>("component"), a);
  EXPECT_EQ(message.Get<int>("absent", 7), 7);
  int errors = Log::errorCount;
  EXPECT_EQ(message.Get<bool>("value"), false);
  EXPECT_EQ(Log::errorCount, errors + 1) << "a listener that asks for the wrong type is told so";
}
}  // namespace
