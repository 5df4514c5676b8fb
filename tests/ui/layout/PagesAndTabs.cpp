/*
 * Checks the parts that arrange or move things on a screen: paged scrolls, a grid, tabs, a cover
 * for slow work, effects over windows, a touch block and mirrored places. Each test puts its part
 * on a canvas of its own or opens a real window, lets frames pass and then reads positions or
 * states. The waits matter, because layouts and slides take effect over frames and not within the
 * call.
 */
#include "game/core/events/EventManager.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/util/ActivationStack.h"
#include "game/data/progress/DataManager.h"
#include "game/ui/framework/hands/RightHandMode_PositionChanger.h"
#include "game/ui/framework/layout/ControllableScroll.h"
#include "game/ui/framework/layout/FlexibleGridLayout.h"
#include "game/ui/framework/layout/UISwipeSlideshow.h"
#include "game/ui/framework/widgets/FakeLoadingScreen.h"
#include "game/ui/framework/widgets/slider/UIInfoSliderWindow.h"
#include "game/ui/framework/widgets/tabs/UITabControl.h"
#include "game/ui/framework/windows/adapters/CanvasHider.h"
#include "game/ui/framework/windows/adapters/WindowEffect.h"
#include "game/ui/framework/windows/hooks/BlockInputWhenBossArrived.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/input/Input.h"
#include "tests/ExpectError.h"
#include "tests/ui/UiTest.h"

namespace {
using UICanvas::Window::Common::UIInfoSliderWindow;

class PagesAndTabs : public UiTest {
 protected:
  // The canvas has to come after the base set-up, which makes the main scene anew and would take
  // an earlier one away.
  void SetUp() override {
    UiTest::SetUp();
    screen = RectTransform::Create("Screen");
    screen->object.Add<Canvas>();
  }

  static SceneObject& Add(const std::string& path, Ref<Transform> parent) {
    return *Copy(Content::LoadTemplate(path), parent);
  }
  ScrollView& ShelfOf(int pages) {
    ScrollView& shelf = *Add("UI/Elements/Shelf", screen).Get<ScrollView>();
    while (pages--) RectTransform::Create("Page", shelf.content).SetSize({900, 200});
    return shelf;
  }

  // Waits until the window has finished opening, because the result is dereferenced unchecked and
  // must be there.
  static UIInfoSliderWindow& OpenSlider(size_t pages) {
    UICanvas::Window::Common::UIInfoSliderData data;
    data.titleLocalizationKey = "Loading";
    data.itemTemplate =
        Content::LoadTemplate("UI/InfoSlider/Page")->Get<UICanvas::Window::Common::UIInfoSliderWindowItem>();
    data.dotTemplate =
        Content::LoadTemplate("UI/InfoSlider/Dot")->Get<UICanvas::Window::Common::UIInfoSliderWindowDot>();
    data.items.assign(pages, {Content::Load<Sprite>("Loading/Tank"), "Loading"});
    WindowManager::CreateWindowImmediate(WindowHandler::InfoSliderWindow, [&](auto& window) { window.SetData(data); });
    Wait(2);
    return *WindowManager::Utility::GetWindowIfOpened(WindowHandler::InfoSliderWindow);
  }
  // Moves the view while a finger is down, as a drag would, and then lets go. The release starts
  // the slide to a page, and half a second is enough for it to come to rest.
  static void LetGoAt(ScrollView& view, float position) {
    Input::Press(0, {1, 1});
    Wait(0.05f);
    view.SetPosition({position, 0});
    Input::Release(0);
    Wait(0.5f);
  }

  Ref<Transform> screen;
};

TEST_F(PagesAndTabs, ASwipeOfMoreThanAQuarterTurnsThePage) {
  ScrollView& view = *OpenSlider(3).scrollRect;
  for (auto [letGo, rests] : {std::pair{0.1f, 0.0f}, {0.15f, 0.5f}, {0.95f, 1}, {0.1f, 0}}) {
    LetGoAt(view, letGo);
    EXPECT_NEAR(view.Position().x, rests, 0.001) << letGo;
  }
}

TEST_F(PagesAndTabs, ASinglePageStaysWhereItIs) {
  ScrollView& view = *OpenSlider(1).scrollRect;
  Vector2 before = view.content->Place();
  LetGoAt(view, 0.4f);
  EXPECT_LT(Distance(view.content->Place(), before), 0.5);
}

// The second SetPage comes while the first slide is under way and has to be ignored. Page 2 is the
// last of three, hence position 1.
TEST_F(PagesAndTabs, ASlideshowSlidesToOnePageAtATime) {
  ScrollView& shelf = ShelfOf(3);
  auto& slideshow = shelf.content->object.Add<UISwipeSlideshow>();
  slideshow.scrollBar = shelf;
  Wait(0.1f);
  slideshow.SetPage(2);
  slideshow.SetPage(1);
  Wait(1);
  EXPECT_EQ(slideshow.actualElementId, 2);
  EXPECT_NEAR(shelf.Position().x, 1, 0.01);
}

// Scrolling to item 2 has to bring its right edge onto that of the viewport. When the screen is
// turned by 180 degrees both corners turn with it, so the same comparison holds for either hand.
TEST_F(PagesAndTabs, AScrollBringsAnItemIntoViewAndNamesIt) {
  ScrollView& shelf = ShelfOf(4);
  auto& scroll = shelf.object.Add<ControllableScroll>();
  scroll.scroll = shelf;
  constexpr size_t lowerRight = 3;
  for (float turn : {0.0f, 180.0f}) {  // as in a right-handed player's fight
    screen->SetLocalAngles({0, turn, 0});
    scroll.ScrollToItem(0);
    Wait(1);
    scroll.ScrollToItem(*shelf.content->Child(2));
    Wait(1);
    EXPECT_EQ(scroll.ClosestToCenter(), 2);
    EXPECT_NEAR(RectTransform::Of(*shelf.content->Child(2)).Corners()[lowerRight].x,
                shelf.viewport->Corners()[lowerRight].x, 0.5);
  }
  shelf.content->Child(2)->object.SetActive(false);
  Wait(0.1f);
  EXPECT_NE(scroll.ClosestToCenter(), 2) << "which is gone";
}

// One of the six cells is inactive and must take no room. The other five need a grid of three by
// three, each cell (320 - 2 * 10) / 3 = 100 wide, and the fifth then lies in the very middle of
// the area.
TEST_F(PagesAndTabs, AFlexibleGridFillsItsAreaWithoutGaps) {
  RectTransform& area = RectTransform::Create("Grid", screen);
  area.SetSize({320, 320});
  area.object.Add<FlexibleGridLayout>().Spacing = {10, 10};
  Wait(0.05f);  // empty
  for (int i = 0; i < 6; i++) RectTransform::Create("Cell", area).object.SetActive(i != 1);
  Wait(0.05f);
  Rect last = RectTransform::Of(*area.Child(5)).Bounds();
  EXPECT_NEAR(last.width, 100, 0.01);
  EXPECT_LT(Distance(last.Center(), area.Bounds().Center()), 0.01);
}

// OnTabActivated(0) selects the first tab without calling back. Of the clicks on 0, 2, 2 and 0,
// the first and third hit the tab already selected, which leaves 2 and 0.
TEST_F(PagesAndTabs, ATabCallsBackOnlyWhenItWasNotSelected) {
  auto& tabs = Add("UI/Elements/Tabs", screen).Add<UITabControl>();
  for (int i = 0; i < 3; i++) Add("UI/Elements/ControlledTab", tabs.transform);
  std::vector<int> chosen;
  tabs.Initialize([&](int index) { chosen.push_back(index); });
  tabs.OnTabActivated(0);
  for (int tab : {0, 2, 2, 0}) tabs.items[tab]->Get<Button>()->Click();
  EXPECT_EQ(chosen, (std::vector{2, 0}));
}

// The work throws, yet the cover must go on to its end, report completion and close. CanvasHider
// switches the canvas below off while the cover is up, so a cover that stayed would leave the
// screen dark.
TEST_F(PagesAndTabs, TheLoadingScreenGoesAlsoWhenItsWorkFails) {
  ExpectError("no such language");
  screen->object.Add<UIWindowManager::Adapters::CanvasHider>();
  bool completed = false;
  WindowManager::CreateWindowImmediate(WindowHandler::FakeLoadingScreen, [&](FakeLoadingScreen& cover) {
    cover.Initialize([] { throw std::runtime_error("no such language"); }, 0.4f, 0.4f, 0.3f, [&] { completed = true; });
  });
  Wait(0.45f);
  EXPECT_EQ(Window(), "FakeLoadingScreen");
  EXPECT_FALSE(screen->Get<Canvas>()->Enabled());
  Wait(1);
  EXPECT_TRUE(completed);
  EXPECT_EQ(Window(), "");
  EXPECT_TRUE(screen->Get<Canvas>()->Enabled());
}

TEST_F(PagesAndTabs, AnEffectIsDrawnAboveTheTopmostWindow) {
  int window = OpenSlider(2).SortingOrder().UpperSortingOrder();
  SceneObject& effect = SceneObject::Create("Sparks");
  auto& sparks = effect.Add<SpriteRenderer>();
  effect.Add<UIWindowManager::Adapters::WindowEffect>();
  EXPECT_EQ(sparks.order, window + 10);
}

// Each step ends or renews the block in another way. A pause lifts it only for its own length,
// while the end of the game also makes later arrivals count for nothing until the level is
// continued. The scene change at the end has to free the touches without any EndEntrance.
TEST_F(PagesAndTabs, ABossBlocksTouchesUntilHeIsThereButNeitherThePauseNorTheEndNorTheNextScene) {
  screen->object.Add<BlockInputWhenBossArrived>();
  auto isBlocked = [] { return WindowManager::RaycastBlocker().IsActive(); };
  EventManager::bossShowEffect(0);
  EXPECT_TRUE(isBlocked());
  PauseStack::Pause(1);
  EXPECT_FALSE(isBlocked());
  PauseStack::TryUnpause(1);
  EXPECT_TRUE(isBlocked());
  EventManager::gameEnded(false);
  EXPECT_FALSE(isBlocked());
  EventManager::bossShowEffect(0);
  EXPECT_FALSE(isBlocked()) << "he comes upon a wreck";
  EventManager::continueLevel();
  EventManager::bossShowEffect(0);
  EXPECT_TRUE(isBlocked());
  BlockInputWhenBossArrived::EndEntrance();
  EXPECT_FALSE(isBlocked());
  EventManager::bossShowEffect(0);
  Scenes::MakeEmpty("MapScene");
  EXPECT_FALSE(isBlocked());
}

TEST_F(PagesAndTabs, AnElementChangesPlaceWithTheHand) {
  RectTransform& pause = RectTransform::Create("Pause", screen);
  pause.SetPlace({700, 400});
  // The place for the other hand is found by name, the element's own plus this ending, so the two
  // have to be renamed together. Hand 0 takes -700 from here, and hand 1 goes back to the original
  // 700.
  RectTransform::Create("Pause-right-handed-mode-position", screen).SetPlace({-700, 400});
  pause.object.Add<UI::RightHandedMode::RightHandMode_PositionChanger>();
  for (auto [hand, x] : {std::pair{0, -700}, {1, 700}}) {
    Logic::Global::DataManager::instance->SetControlHand(hand);
    Wait(0.05f);
    EXPECT_NEAR(pause.Place().x, x, 0.01);
  }
}
}  // namespace
