/*
 * Asks the tutorial manager for pointing fingers and checks where and when they appear. Each test
 * tells fingers apart by their x, which Shown gathers from the scene. What was already used or
 * seen is kept in the saved values, so some tests write these first.
 */
#include "game/core/events/EventManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/graphics/Camera.h"
#include "tests/ui/UiTest.h"

class PointingFingers : public UiTest {
 protected:
  using State = TutorialManager::ShopTutorialState;

  static TutorialManager& Hints() { return *TutorialManager::instance; }
  static void Ask(State state, float x) { Hints().ShowFinger(x, 0, state, 1, nullptr, 0, 0, "UI"); }

  // The x of each that is shown.
  static std::vector<float> Shown() {
    std::vector<float> places;
    // Fingers are found by the start of their object's name. The transform is left out because it
    // is a component too and would list its object once more.
    for (const Ref<Component>& any : FindAll<Component>())
      if (any->object.Name().starts_with("PointingFinger") && any.Get() != &any->transform)
        places.push_back(any->transform.Position().x);
    return places;
  }

  static std::vector<Ref<SceneObject>> Slots() {
    std::vector<Ref<SceneObject>> slots;
    for (const char* name : {"A", "B", "C"}) {
      slots.emplace_back(SceneObject::Create(name));
      // The size is read after the slot was added, so A, B and C stand at x = 1, 2 and 3.
      slots.back()->transform.SetPosition({static_cast<float>(slots.size()), 0, 0});
    }
    return slots;
  }

  static void Use(const std::string& slot) {
    // Saved before the click is announced, so that whatever the event calls already finds it.
    Saved::SetText("BonusLevelTutorial_" + slot, slot);
    EventManager::buttonClickName(slot);
    Wait(0.1f);
  }
};

TEST_F(PointingFingers, OnlyTheLastThatWasAskedForIsShown) {
  Ask(State::MAP_MARKER, 1);
  Wait(2);
  Ask(State::MAP_MARKER, 2);
  // 4.5 s after the first request and 2.5 s after the second, nothing is there: the new request
  // replaced the old one and started the wait anew. One second later its finger is up.
  Wait(2.5f);
  EXPECT_TRUE(Shown().empty());
  Wait(1);
  EXPECT_EQ(Shown(), std::vector<float>{2});
  Ask(State::SECRETLEVEL_PLAY, 3);
  Wait(0.1f);
  EXPECT_EQ(Shown(), std::vector<float>{3});
}

TEST_F(PointingFingers, NoneComesForAButtonThatWasUsed) {
  Saved::SetInt("MapMarkerClicked", 1);
  Ask(State::MAP_MARKER, 1);
  // Longer than the wait for a map marker, as the test above shows.
  Wait(4);
  EXPECT_TRUE(Shown().empty());
}

TEST_F(PointingFingers, ComeFromAboveWhereTheScreenEnds) {
  SceneObject& camera = SceneObject::Create("Camera");
  camera.SetTag("MainCamera");
  camera.Add<Camera>().size = 10;
  for (auto [y, isFromAbove] : {std::pair{0.f, false}, {-9.f, true}}) {
    Hints().ShowFinger(0, y, State::SECRETLEVEL_PLAY, 1, nullptr, 0, 0, "UI");
    EXPECT_EQ(Hints().finger->transform.Find("Gesture/Hand/Glove")->Position().y > y, isFromAbove);
  }
}

TEST_F(PointingFingers, WanderOverBonusSlotsUntilAllAreUsed) {
  Hints().ShowBonusLevelTutorial(Slots());
  for (float slot : {1, 2, 3}) {
    // The finger moves on about every 7 s, so these looks at 0.1, 7.2 and 14.3 s find it at slots
    // 1, 2 and 3.
    Wait(slot == 1 ? 0.1f : 7.1f);
    EXPECT_EQ(Shown(), std::vector<float>{slot});
  }
  Use("B");
  Use("C");
  // With B and C used, the finger has to leave slot 3 and go back to the only one left.
  EXPECT_EQ(Shown(), std::vector<float>{1});
  Use("A");
  EXPECT_TRUE(Shown().empty());
}

TEST_F(PointingFingers, LeaveBonusSlotsThatAreGone) {
  auto slots = Slots();
  Hints().ShowBonusLevelTutorial(slots);
  // The manager was given these slots and must cope with all of them being destroyed.
  for (const Ref<SceneObject>& slot : slots) Destroy(slot);
  Wait(0.1f);
  EXPECT_TRUE(Shown().empty());
}

TEST_F(PointingFingers, ASavedGameBringsBackWhatWasSeen) {
  TutorialSaveContainer windows{{1}, {"TutorialOwlKill"}, 4};
  Hints().SavegameLoaded(0, 1, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, windows, 0, 1);
  // The states are the loaded numbers in their order, without the container that stands between
  // the 17th and the 18th.
  EXPECT_EQ(Hints().GetAllStates(), (TutorialManager::States{0, 1, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1}));
  EXPECT_EQ(Saved::GetText("BonusLevelTutorial_SkillsSlot"), "SkillsSlot");
  EXPECT_EQ(Saved::GetInt("OWL_FLY_COUNTER"), 4);
  // The loaded container names this tutorial as seen, so no window may open for it.
  Hints().ShowTutorial(TutorialType::TutorialOwlKill);
  Wait(0.5f);
  EXPECT_EQ(Window(), "");
}
