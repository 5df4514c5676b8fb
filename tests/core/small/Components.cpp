/*
 * Tries small components on objects placed by hand: aiming, stretching, punches, splines, links in
 * texts and waits for input or events. Each test builds what it needs in an empty scene, plays a
 * few frames so that the components can act, and reads the result. Touches are simulated in the
 * middle of the view, where ElementInTheMiddle puts its element. Poly needs no scene and stands
 * outside the fixture.
 */
#include "game/core/alignment/KeepInitialWorldShift.h"
#include "game/core/alignment/LookAt.h"
#include "game/core/alignment/RoloutPunch.h"
#include "game/core/alignment/ScaleToTarget.h"
#include "game/core/components/LinkClickEventHandler.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/math/Poly.h"
#include "game/core/math/Spline.h"
#include "game/core/util/ReflectionExtensions.h"
#include "game/core/waits/WaitForEvent.h"
#include "game/core/waits/WaitForUIButtons.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/EventTrigger.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/input/Input.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

namespace {
class SmallComponents : public testing::Test {
 protected:
  void SetUp() override { Scenes::MakeEmpty("Test"); }

  static void Frames(int count) {
    while (count--) Loop::Frame(1 / 60.0f);
  }
  static SceneObject& At(Vector2 place, Ref<Transform> parent = nullptr) {
    SceneObject& object = SceneObject::Create("thing", parent);
    object.transform.SetPosition(place);
    return object;
  }
  // The canvas carries a Raycaster so that presses can find the element. Its 800 by 100 units
  // reach 400 to either side of the middle, which bounds the offsets Press can usefully take.
  static SceneObject& ElementInTheMiddle() {
    RectTransform& canvas = RectTransform::Create("canvas");
    canvas.object.Add<Canvas>();
    canvas.object.Add<Raycaster>();
    RectTransform& element = RectTransform::Create("element", canvas);
    element.SetSize({800, 100});
    return element.object;
  }
  // Plays one frame with the finger down, so that the press is noticed before a release can
  // follow.
  static void Press(float right = 0) {
    Input::Press(0, {800 + right, 450});
    Frames(1);
  }
  static void Release() {
    Input::Release(0);
    Frames(2);
  }
};

TEST_F(SmallComponents, LookAtTurnsTheTopToItsTarget) {
  struct Case {
    Vector2 target;
    bool signedAngle;
    float angle;
  };
  for (auto [target, signedAngle, angle] :
       {Case{{0, 3}, true, 0}, {{3, 0}, true, -90}, {{3, 0}, false, 90}, {{-3, -3}, true, 135}, {{0, 0}, true, 0}}) {
    auto& look = At({}).Add<Utils::Ik::LookAt>();
    look.lookTarget = At(target).transform;
    look.signedAngle = signedAngle;
    Frames(1);
    // Compared as a difference of angles, so that 270 and -90 count as the same.
    EXPECT_NEAR(DeltaAngle(look.transform.Angle(), angle), 0, 0.01);
  }
}

TEST_F(SmallComponents, AStretchedSpriteReachesItsTargetBelowAScaledParent) {
  using Stretch = Utils::Ik::ScaleToTarget::Stretch;
  for (Stretch type : {Stretch::x, Stretch::widht}) {
    SceneObject& parent = At({});
    parent.transform.SetLocalScale({2, 2, 1});
    SceneObject& rod = At({}, parent.transform);
    rod.Add<SpriteRenderer>().sprite = Content::Load<Sprite>("Interface/Icons/Settings");
    auto& stretch = rod.Add<Utils::Ik::ScaleToTarget>();
    // The target (3, 4) is 5 away. The parent doubles everything below it, so the rod must allow
    // for that scale or it would come out 10 wide.
    stretch.staleTarget = At({3, 4}).transform;
    stretch.type = type;
    Frames(2);
    EXPECT_NEAR(rod.Get<SpriteRenderer>()->Bounds().width, 5, 0.01);
  }
}

TEST_F(SmallComponents, AKeptShiftIgnoresItsParentsTurn) {
  SceneObject& parent = At({});
  auto& kept = At({0, 2}, parent.transform).Add<KeepInitialWorldShift>();
  parent.transform.SetPosition({5, 0});
  parent.transform.SetAngle(90);
  // An ordinary child would have turned with its parent to (3, 0). The kept shift of (0, 2) is
  // added to the parent's new place in the world instead, which gives (5, 2).
  Frames(1);
  EXPECT_LT(Distance(kept.transform.Position(), Vector3{5, 2}), 0.001);
}

TEST_F(SmallComponents, PunchesOnTopOfEachOtherEndWhereTheFirstBegan) {
  auto& punch = At({1, 1}).Add<RoloutPunch>();
  punch.Punch();
  Frames(6);
  EXPECT_NEAR(punch.transform.Position().y, 2, 0.1);
  // Starts while the first punch is still about one unit up. If it took that place as its home,
  // the object would end near (1, 2) and climb with every further punch.
  punch.Punch();
  Frames(20);
  EXPECT_EQ(punch.transform.Position(), Vector3(1, 1));
}

TEST_F(SmallComponents, AStraightSplineHasAHeightEverywhere) {
  auto& spline = At({100, 0}).Add<Spline>();
  EXPECT_TRUE(spline.EvaluateWorldSpace(0).empty());
  // The handles are relative to their own points and lie on the line y = x / 2, so the curve is
  // straight. Its world positions are cached and have to be computed again after the points are
  // set.
  spline.Points = {{{0, 0}, {}, {4, 2}}, {{12, 6}, {-4, -2}, {}}};
  spline.CacheWorldPositions();
  // The spline begins at 100, so 105 is 5 along it and 2.5 high. Places before the start or beyond
  // the end take the height of the nearer end.
  for (auto [x, y] : {std::pair{97.0f, 0.0f}, {100, 0}, {105, 2.5f}, {112, 6}, {120, 6}})
    EXPECT_NEAR(spline.EvaluateWorldSpace(x).at(0).y, y, 0.01) << x;
  EXPECT_EQ(spline.InverseTransformPoint(spline.WorldPoints()[1]).EntranceAnchor, (Vector2{-4, -2}));
}

TEST(Poly, HoldsItsLeftEdgeButNotItsRightOne) {
  std::vector<Vector2> square{{0, 0}, {1, 0}, {1, 1}, {0, 1}};
  // Of two squares side by side, a point on the shared edge thus belongs to one and not to both.
  for (auto [x, inside] : {std::pair{-0.5f, false}, {0, true}, {0.5f, true}, {1, false}})
    EXPECT_EQ(Poly::ContainsPoint(square, {x, 0.5f}), inside) << x;
  EXPECT_FALSE(Poly::ContainsPoint({}, {}));
}

TEST_F(SmallComponents, MembersAreFoundByName) {
  namespace Reflection = Utils::Reflection::ReflectionExtensions;
  auto& button = ElementInTheMiddle().Add<Button>();
  // The field found by name must lead to the member of this very button, so addresses are compared
  // and not values. Names are matched with their case: "Click" is found and "click" is not.
  EXPECT_EQ(Reflection::GetField(button, "interactable")->In(button), &button.interactable);
  EXPECT_TRUE(Reflection::IsList(*Reflection::GetField(button, "onClick")->type));
  EXPECT_TRUE(Reflection::GetMethod(button, "Click"));
  EXPECT_FALSE(Reflection::GetMethod(button, "click"));
}

TEST_F(SmallComponents, OnlyTheLinkUnderTheFingerIsClicked) {
  SceneObject& element = ElementInTheMiddle();
  // The id may stand with or without quotes. The two links are parted by plain text, which lies in
  // the middle of the element.
  element.Add<Text>().text = "<link=left>MMMMMM</link> MMMMMM <link=\"right\">MMMMMM</link>";
  auto& handler = element.Add<LinkClickEventHandler>();
  std::string clicked;
  handler.LinkClicked.Add(Ref(handler), [&](const std::string& id) { clicked += id + " "; });
  // The text needs a frame before the first press, so that there is something laid out to hit.
  Frames(1);
  // The offsets hit the right link, the plain text between, the left link, and a place inside the
  // element but beyond its text. The first and third are to be heard.
  for (float right : {170.0f, 0.0f, -170.0f, 390.0f}) {
    Press(right);
    Release();
  }
  EXPECT_EQ(clicked, "right left ");
}

TEST_F(SmallComponents, AWaitForButtonsEndsAtThePressOnlyWhereThatIsTold) {
  SceneObject& element = ElementInTheMiddle();
  element.Add<Graphic>();
  // The empty entry in the list has to be passed over.
  Extensions::CustomYieldInstructions::WaitForUIButtons wait(true, {nullptr, element.Add<Button>()});
  Frames(1);
  Press();
  EXPECT_FALSE(wait.IsOver());
  Release();
  EXPECT_TRUE(wait.IsOver());

  // With an EventTrigger on the element the wait ends at the press already; with the button alone
  // it took the release. Reset must first forget that the wait was over.
  element.Add<EventTrigger>();
  EXPECT_FALSE(wait.Reset().IsOver());
  Press();
  EXPECT_TRUE(wait.IsOver());
  Release();
}

TEST_F(SmallComponents, AWaitForAnEventHearsOnlyItsOwn) {
  using Extensions::CustomYieldInstructions::WaitForEvent;
  At({}).Add<EventManager>();
  EXPECT_TRUE(WaitForEvent("").IsOver());
  // Made before the events are raised, because it can hear just those that come while it exists.
  // An event without a type, or with another one, must leave it waiting.
  WaitForEvent wait("EnemyKilled");
  EventManager::TriggerEvent(GameEventType::ON_TUTORIAL_EVENT, {});
  EventManager::TriggerEvent(GameEventType::ON_TUTORIAL_EVENT, {{"type", "Other"}});
  EXPECT_FALSE(wait.IsOver());
  EventManager::TriggerEvent(GameEventType::ON_TUTORIAL_EVENT, {{"type", "EnemyKilled"}});
  EXPECT_TRUE(wait.IsOver());
}
}  // namespace
