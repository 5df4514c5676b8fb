/*
 * Runs tutorials written step by step in the tests through the real manager, with a screen and one
 * button to point at. Write registers the steps as a tutorial, the manager starts or schedules it,
 * and taps and waits carry it forward. The tests then check what was stored and that the player
 * has the controls back, also after a tutorial was cut off.
 */
#include "game/tutorials/TutorialSystemManager.h"
#include "game/tutorials/scenarios/TutorialScenarioBase.h"
#include "game/tutorials/targets/TutorialButtonTarget.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "tests/ExpectError.h"
#include "tests/ui/UiTest.h"

namespace {
using GameTutorial::Tree::TreeConstructor;

// Turns a function into a tutorial's steps. The function must be set before the tree is asked for,
// since calling an empty one throws.
class WrittenScenario : public GameTutorial::Scenarios::TutorialScenarioBase {
 public:
  FIELDS(WrittenScenario, TutorialScenarioBase)
  std::string TutorialName() const override { return "Written"; }
  GameTutorial::Tree::TutorialTree GetTutorialTree() override {
    TreeConstructor tree = Begin();
    // The steps go into a sequence that the function needn't close itself.
    write(tree.Sequence());
    return tree.End().Get();
  }
  std::function<void(TreeConstructor&)> write;
};

class Tutorials : public UiTest {
 protected:
  using enum TutorialName;

  void SetUp() override {
    UiTest::SetUp();
    SceneObject& camera = SceneObject::Create("Camera");
    camera.SetTag("MainCamera");
    camera.Add<Camera>();
    Ref<SceneObject> screen = Copy(Content::LoadTemplate("UI/Screen"));
    button = Copy(Content::LoadTemplate("UI/Elements/Button"), screen->transform);
    // Steps find the button by this tag, not by its name.
    button->Add<GameTutorial::Targets::TutorialButtonTarget>().AddTag("Play");
  }

  static TutorialSystemManager& Manager() { return TutorialSystemManager::Instance(); }
  GameTutorial::Data::TutorialData& Write(TutorialName name, std::function<void(TreeConstructor&)> steps) {
    auto& scenario = Manager().object.Add<WrittenScenario>();
    scenario.write = std::move(steps);
    auto& data = records.emplace_back();
    data.tutorialName = name;
    data.scenario = scenario;
    data.scenesToStartTutorial = {SceneIndex::MainScene};
    // The new tutorial goes ahead of those the manager already has.
    Manager().possibleTutorials.insert(Manager().possibleTutorials.begin(), data);
    return data;
  }
  static void TapTheMiddle() {
    Input::Press(0, {800, 450});
    // The finger stays down for a moment so that frames see the press before the release. The
    // second afterwards leaves time for the steps that follow.
    Wait(0.05f);
    Input::Release(0);
    Wait(1);
  }
  void ExpectControlsBack() const {
    EXPECT_FALSE(Manager().IsTutorialActive());
    EXPECT_TRUE(Touchables::enabled && WindowManager::HandleBackButton);
    // The button may be gone after a change of scene, which is fine. If it is still there, it must
    // have lost the canvas and raycaster that lifted it above the darkness.
    EXPECT_FALSE(button && (button->Get<Canvas>() || button->Get<Raycaster>()));
    EXPECT_FALSE(SceneObject::FindInScenes("TutorialDarkPanel"));
  }

  Ref<SceneObject> button;
  // A deque keeps the references that Write returns valid while more records are added at its end.
  std::deque<GameTutorial::Data::TutorialData> records;
};

TEST_F(Tutorials, ALiftedButtonIsTouchedThroughTheDarknessAndThenItIsOver) {
  Write(TankShop, [](auto& tree) { tree.EventState(false).HighlightButton({}, {"Play"}).ResetEventState(); });
  ASSERT_TRUE(Manager().StartTutorial(TankShop));
  Wait(1);
  EXPECT_EQ(button->Get<Canvas>()->order, 98);
  EXPECT_FALSE(WindowManager::HandleBackButton);
  TapTheMiddle();
  ExpectControlsBack();
  // The end is stored under the tutorial's name, and this is why it can't be started a second
  // time.
  EXPECT_EQ(Saved::GetInt("TankShop"), 1);
  EXPECT_FALSE(Manager().StartTutorial(TankShop));
}

TEST_F(Tutorials, AButtonThatIsTappedBeforeTheFingerIsThereIsTapped) {
  Write(TankShop, [](auto& tree) { tree.HighlightButton({.UseDarkPanel = false}, {"Play"}); });
  ASSERT_TRUE(Manager().StartTutorial(TankShop));
  // So soon after the start, the tap comes before the step has finished showing itself, and it
  // must count all the same.
  Wait(0.05f);
  TapTheMiddle();
  Wait(1);
  EXPECT_TRUE(Manager().IsTutorialCompleted(TankShop));
}

TEST_F(Tutorials, AHintGoesByATapThoughAThumbRestsOnTheScreensEdge) {
  Write(TankShop, [](auto& tree) { tree.HighlightHint({}, {"Play"}); });
  ASSERT_TRUE(Manager().StartTutorial(TankShop));
  Wait(1);
  // The second finger stays down at the left edge. Its touch doesn't dismiss the hint, and it
  // mustn't keep the tap of finger 0 from doing so.
  Input::Press(1, {10, 450});
  Wait(1);
  EXPECT_TRUE(Manager().IsTutorialActive());
  TapTheMiddle();
  EXPECT_TRUE(Manager().IsTutorialCompleted(TankShop));
  Input::Release(1);
  Wait(0.05f);
}

TEST_F(Tutorials, HoweverOneIsCutOffTheControlsComeBackAndNothingIsStored) {
  ExpectError("a step fails");
  bool fails = false;
  Write(TankShop, [&](auto& tree) {
    // The flag is read when the step runs, so the same tutorial fails only when the failure case
    // sets it around its tap.
    tree.EventState(false).HighlightHint({}, {"Play"}).Action([&] {
      if (fails) throw std::runtime_error("a step fails");
    });
    tree.HighlightButton({}, {"Play"});
  });
  auto failure = [&] {
    fails = true;
    TapTheMiddle();
    fails = false;
  };
  // The tap takes the tutorial past the hint first, so the scene changes while the button is
  // lifted.
  auto sceneChange = [] {
    TapTheMiddle();
    Scenes::MakeEmpty("ShopScene");
  };
  // Each round can start the same tutorial again only because the one before stored nothing. The
  // change of scene comes last, as the others need the scene with the button.
  for (const auto& cutOff :
       std::vector<std::function<void()>>{[] { Manager().ForceStopTutorial(); }, failure, sceneChange}) {
    ASSERT_TRUE(Manager().StartTutorial(TankShop));
    Wait(1);
    cutOff();
    Wait(0.2f);
    ExpectControlsBack();
    EXPECT_FALSE(Saved::Has("TankShop"));
  }
}

TEST_F(Tutorials, QueuedOnesWaitForTheWindowsAndComeByPriority) {
  std::vector<TutorialName> played;
  // The map is scheduled last but has priority 5, so it plays first. The two with priority 0 keep
  // the order in which they were scheduled.
  for (auto [name, priority] : {std::pair{TankShop, 0}, {TankShopFollow, 0}, {TankMap, 5}})
    Write(name, [&, name](auto& tree) { tree.Action([&, name] { played.push_back(name); }); }).tutorialPriority =
        priority;
  UIBase::ShowDialogWindow("", "", {}, {});
  Wait(2);
  for (TutorialName name : {TankShop, TankShopFollow, TankMap}) EXPECT_TRUE(Manager().ScheduleTutorial(name));
  Wait(1);
  EXPECT_TRUE(played.empty());
  WindowManager::Utility::TopmostWindow()->Close();
  Wait(2);
  EXPECT_EQ(played, (std::vector{TankMap, TankShop, TankShopFollow}));
}

TEST_F(Tutorials, ASelectorDecidesWhenItIsReachedAndAMissingTargetIsSkipped) {
  ExpectError("'Written' has 1 unclosed elements");
  std::string played;
  Write(TankShop, [&](auto& tree) {
    tree.HighlightButton({}, {"Nowhere"}).Action([&] { played += "a"; });
    // The condition is asked when the steps get here. By then "a" has been played, so it is false
    // and the second branch, "c", is taken. Asked while the tree was built, it would have chosen
    // "b". The selector is left open, which gives the expected error.
    tree.Selector([&] { return played.empty(); });
    for (const char* branch : {"b", "c", "d"}) tree.Action([&, branch] { played += branch; });
  });
  Manager().StartTutorial(TankShop);
  Wait(0.5f);
  EXPECT_EQ(played, "ac");
  EXPECT_TRUE(Manager().IsTutorialCompleted(TankShop));
}

TEST_F(Tutorials, OneNeedsThoseBeforeItAndARestoredSaveTakesNoneAway) {
  Write(TankShopFollow, [](auto&) {}).requiredTutorials = {TankShop};
  EXPECT_FALSE(Manager().StartTutorial(TankShopFollow));
  Manager().OverwriteData({{TankShop, true}});
  // Loading false over true must not undo the completion, or the start below would be refused.
  Manager().OverwriteData({{TankShop, false}});
  EXPECT_TRUE(Manager().StartTutorial(TankShopFollow));
}
}  // namespace
