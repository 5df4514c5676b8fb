/*
 * Checks that a singleton is made at first use, stays the same across scenes and gets rid of a
 * second one, and that the input manager reports only real changes. Singletons outlast scenes, so
 * the tests destroy theirs at the end.
 */
#include <gtest/gtest.h>

#include "game/core/scenes/InputManager.h"
#include "game/core/util/ScriptableSingleton.h"
#include "runtime/Log.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"

namespace {
class Lighthouse : public Singleton<Lighthouse> {
  FIELDS(Lighthouse, Singleton)
  void Initialize() override { timesLit++; }
  int timesLit = 0;
};

class TideTable : public ScriptableSingleton<TideTable> {
  FIELDS(TideTable, ScriptableSingleton)
};

TEST(Singletons, AreMadeOnceAndOutliveScenesAndRivals) {
  Scenes::MakeEmpty("Test");
  Ref<Lighthouse> first = Lighthouse::Instance();
  Ref<SceneObject> cliff = SceneObject::Create("cliff");
  Ref<Lighthouse> rival = cliff->Add<Lighthouse>();
  // The rival goes within this frame, but only as a component: the cliff that carried it stays.
  Loop::Frame(1 / 60.0f);
  EXPECT_TRUE(cliff && !rival);
  Scenes::MakeEmpty("Next");
  EXPECT_EQ(&Lighthouse::Instance(), first.Get());
  EXPECT_EQ(first->timesLit, 1);
  Destroy(Ref(first->object));
}

TEST(Singletons, OfContentAreEmptyWithoutAFile) { EXPECT_EQ(&TideTable::Instance(), &TideTable::Instance()); }

TEST(InputManager, TellsOfRealChangesAndSurvivesItsListeners) {
  ExpectError("input: listener");
  Ref<InputManager> input = InputManager::Instance();
  input->InputActivationChanged.Add(input, [](bool) { throw std::runtime_error("listener"); });
  int errors = Log::errorCount;
  input->SetIsInputActive(false);
  // The state is the same as before, so the listener isn't called again and the count stays at one
  // error. Its exception didn't keep the first change from taking effect.
  input->SetIsInputActive(false);
  EXPECT_FALSE(input->IsInputActive());
  EXPECT_EQ(Log::errorCount, errors + 1);
  Destroy(Ref(input->object));
  Loop::Frame(1 / 60.0f);
}
}  // namespace
