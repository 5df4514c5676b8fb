#include <gtest/gtest.h>

#include <cstdlib>
#include <set>

#include "game/core/sound/SoundChance.h"
#include "game/services/consent/TovPlugin.h"
#include "runtime/Log.h"
#include "runtime/input/Input.h"
#include "runtime/math/Random.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Search.h"
#include "runtime/object/Tags.h"
#include "tests/ExpectError.h"

namespace {
std::set<std::string> logged, expected;

bool Mentions(const std::string& error, const std::string& text) { return error.find(text) != std::string::npos; }

// Every test has the same luck, whichever ran before it.
class SameChance : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override {
    Random::Shared().Seed(1);
    SoundChance().Seed(1);
  }
};

// Who lives for the whole run would keep the next test's own from its office. Some farewells make another. A finger
// that still lies on the screen would be the first of two.
class OwnWorld : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override {
    for (int round = 0; round < 10 && DestroyAll(); round++) Lifecycle::RemoveDestroyed();
    for (const Touch& touch : Input::Touches()) Input::Cancel(touch.finger);
    for (int frame = 0; frame < 2; frame++) Input::Update();  // the cancelled are still seen in the first
  }
  static bool DestroyAll() {
    std::vector<Ref<SceneObject>> left;
    detail::VisitActiveRoots([&](SceneObject& top) {
      left.emplace_back(top);
      return true;
    });
    for (const Ref<SceneObject>& top : left)
      if (top) Destroy(top);
    return !left.empty();
  }
};

// A test that starts the whole game is not asked for its consent.
class NoConsentSteps : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override { TovPlug::TovPlugin::Settings = allOff; }
  Ref<TovPlugSettingsData> allOff = new TovPlugSettingsData;  // never deleted: listeners outlive the table of objects
};

class NoSilentError : public testing::EmptyTestEventListener {
  void OnTestEnd(const testing::TestInfo&) override {
    for (const std::string& error : logged)
      if (std::ranges::none_of(expected, [&](const std::string& text) { return Mentions(error, text); }))
        ADD_FAILURE() << "An error was logged: " << error
                      << "\nIf it is meant, say ExpectError(\"a part of its text\") of tests/ExpectError.h.";
    for (const std::string& text : expected)
      if (std::ranges::none_of(logged, [&](const std::string& error) { return Mentions(error, text); }))
        ADD_FAILURE() << "No such error was logged: " << text;
    logged.clear();
    expected.clear();
  }
};
}  // namespace

void ExpectError(const std::string& text) { expected.insert(text); }

int main(int count, char** arguments) {
  setenv("SDL_AUDIODRIVER", "dummy", 0);  // nobody wants to hear the tests
  Log::write = [](const std::string& error) { logged.insert(error); };
  TagNames().Has("MainCamera");  // read now, they hold for tests with content of their own too
  testing::InitGoogleTest(&count, arguments);
  testing::UnitTest::GetInstance()->listeners().Append(new OwnWorld);
  testing::UnitTest::GetInstance()->listeners().Append(new SameChance);
  testing::UnitTest::GetInstance()->listeners().Append(new NoConsentSteps);
  testing::UnitTest::GetInstance()->listeners().Append(new NoSilentError);
  return RUN_ALL_TESTS();
}
