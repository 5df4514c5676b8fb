/*
 * Presses, moves and lifts simulated fingers and checks what buttons, lists, sliders and dragged
 * things make of it. Input is given first and takes effect in the frames run after it, so a test
 * must run a frame before it looks. The squares are 100 wide and their canvas has its middle at
 * {800, 450}, so one placed at {300, 0} is touched from 1050 to 1150 across. Time scale, the
 * switch for touches and the fingers outlive a test, so the fixture puts them back.
 */
#include <gtest/gtest.h>

#include "runtime/Log.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/controls/Toggle.h"
#include "runtime/input/Input.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"

namespace {
// Writes down each call in order. OPERATIONS makes both methods callable by name, which the click
// lists below rely on.
class Receiver : public Component {
 public:
  std::string heard;
  FIELDS(Receiver, Component)
  void Hear(std::string text) { heard += text; }
  void Count(float number) { heard += std::to_string(static_cast<int>(number)); }
  OPERATIONS(Component, Hear, Count)
};

// Can be dragged as well as dropped upon, and notes the order of what happens to it.
class Parcel : public Component, public IDraggable, public IDropTarget {
 public:
  std::string heard;
  FIELDS(Parcel, Component)
  void OnDragBegin(const Finger&) override { heard += "begin "; }
  void OnDrag(const Finger& finger) override { transform.SetPosition(finger.position); }
  void OnDragEnd(const Finger&) override { heard += "end "; }
  void OnDrop(const Finger&, SceneObject& dropped) override { heard += "got " + dropped.Name(); }
};

class TouchingTest : public testing::Test {
 protected:
  void SetUp() override { Scenes::MakeEmpty("Test"); }
  // Runs also when a test has failed halfway, so nothing switched off or held down reaches the
  // next one.
  void TearDown() override {
    Time::scale = 1;
    Touchables::enabled = true;
    Input::Release(0);
    Frames(17);  // a tap of the next test is not the second of two
  }

  static Canvas& MakeCanvas(int order, Ref<Transform> parent = nullptr) {
    RectTransform& rect = RectTransform::Create("canvas", parent);
    Canvas& canvas = rect.object.Add<Canvas>();
    rect.object.Add<Raycaster>();
    canvas.order = order;
    return canvas;
  }
  // A square of 100 units around a place, counted from the middle of its parent.
  template <class T = Graphic>
  static T& MakeSquare(const std::string& name, Component& parent, Vector2 place = {}) {
    RectTransform& rect = RectTransform::Create(name, parent.transform);
    rect.SetPlace(place);
    rect.object.Add<Graphic>();
    // A plain graphic is already there and is returned; a second one would be found twice by a
    // touch.
    if constexpr (std::is_same_v<T, Graphic>)
      return *rect.Get<Graphic>();
    else
      return rect.object.Add<T>();
  }
  // Topmost first, each name followed by a space.
  static std::string NamesAt(Vector2 pixel) {
    std::string names;
    for (const Ref<Graphic>& hit : Touchables::At(pixel)) names += hit->Name() + " ";
    return names;
  }
  static void Frames(int count) {
    for (int i = 0; i < count; i++) Loop::Frame(1 / 60.0f);
  }
  // Press and release come without a frame between them, so a tap shorter than a frame must count
  // too. Two taps in a row are two frames apart.
  static void Tap(Vector2 pixel) {
    Input::Press(0, pixel);
    Input::Release(0);
    Frames(2);
  }
  const Vector2 middle{800, 450};
};

TEST_F(TouchingTest, FindsTheTopmostOverAllCanvases) {
  Canvas& high = MakeCanvas(10);
  Canvas& low = MakeCanvas(5);
  MakeSquare("high", high);
  Graphic& under = MakeSquare("low", low);
  MakeSquare("child", under);
  EXPECT_EQ(NamesAt(middle), "high child low ");

  // Its order of 0 has no effect beside the 5 and 10 until overridesSorting is set.
  Canvas& nested = MakeCanvas(0, low.transform);
  MakeSquare("nested", nested);
  EXPECT_EQ(NamesAt(middle), "high nested child low ") << "it stands in its place in the tree";
  nested.overridesSorting = true;
  nested.order = 99;
  EXPECT_EQ(NamesAt(middle), "nested high child low ");
  nested.Get<Raycaster>()->SetEnabled(false);
  EXPECT_EQ(NamesAt(middle), "high child low ");
  high.SetEnabled(false);
  EXPECT_EQ(NamesAt(middle), "child low ");
  under.color = Color::Clear;
  EXPECT_EQ(NamesAt(middle), "child low ") << "what can't be seen still catches touches";
  // The child shrinks with its parent, so both vanish.
  under.transform.SetLocalScale({});
  EXPECT_EQ(NamesAt(middle), "") << "what has shrunk to nothing is nowhere";
  under.transform.SetLocalScale({1, 1, 1});
  low.object.Add<CanvasGroup>().blocksTouches = false;
  EXPECT_EQ(NamesAt(middle), "");
}

TEST_F(TouchingTest, ClicksAtTimeScaleZeroBeforeTheFrameCallbacks) {
  Canvas& canvas = MakeCanvas(0);
  Button& button = MakeSquare<Button>("button", canvas);
  Receiver& receiver = MakeSquare<Receiver>("receiver", canvas, {300, 0});
  // Each entry has a target, an operation and the values to choose from: Hear takes the text,
  // Count the number. They run in the order of the list.
  button.onClick = {{receiver.object, "Hear", "tap", 0, false}, {receiver.object, "Count", "", 7, false}};
  Time::scale = 0;
  Tap(middle);
  EXPECT_EQ(receiver.heard, "tap7");

  struct Case {
    const char* what;
    Vector2 from, to;
    bool clicks;
  };
  // The button reaches from 750 to 850 across and 400 to 500 upright, so 600 is beside it. Both
  // ends must lie on it for a click.
  const Case cases[] = {{"a tap beside it", {800, 600}, {800, 600}, false},
                        {"released beside it", {800, 450}, {800, 600}, false},
                        {"moved on it", {780, 450}, {820, 450}, true}};
  for (const Case& each : cases) {
    receiver.heard.clear();
    Input::Press(0, each.from);
    Input::Move(0, each.to);
    Input::Release(0);
    Frames(3);
    EXPECT_EQ(!receiver.heard.empty(), each.clicks) << each.what;
  }

  receiver.heard.clear();
  CanvasGroup& group = canvas.object.Add<CanvasGroup>();
  group.interactive = false;
  Tap(middle);
  group.interactive = true;
  Touchables::enabled = false;
  Tap(middle);
  EXPECT_EQ(receiver.heard, "") << "locked by its group, then by the whole interface being off";
}

TEST_F(TouchingTest, KeepsTheSecondOfTwoTapsFromWhatTheFirstHasLaidBare) {
  Canvas& canvas = MakeCanvas(0);
  Button& below = MakeSquare<Button>("below", canvas);
  Button& above = MakeSquare<Button>("above", canvas);
  Receiver& receiver = MakeSquare<Receiver>("receiver", canvas, {300, 0});
  below.onClick = {{receiver.object, "Hear", "below ", 0, false}};
  above.onClick = {{receiver.object, "Hear", "above ", 0, false}};
  Tap(middle);
  Tap(middle);
  // Nothing was uncovered between the taps, so both reach the same button.
  EXPECT_EQ(receiver.heard, "above above ");
  Button& beside = MakeSquare<Button>("beside", canvas, {100, 0});
  beside.onClick = {{receiver.object, "Hear", "beside ", 0, false}};
  // At 848 and 852, four pixels apart but on either side of the border at 850. Quick taps on two
  // buttons that were both in reach must both count.
  Tap(middle + Vector2{48, 0});
  Tap(middle + Vector2{52, 0});
  EXPECT_EQ(receiver.heard, "above above above beside ") << "two pedals, and a quick thumb";
  receiver.heard.clear();
  Tap(middle);
  // The button below now lies under the finger, and the second tap, two frames later, must not
  // reach it.
  RectTransform::Of(above.transform).SetPlace({0, 300});
  Tap(middle);
  EXPECT_EQ(receiver.heard, "above ") << "it has only moved away, as a card of a row that is drawn to the middle";
  above.object.SetActive(false);
  Tap(middle);
  EXPECT_EQ(receiver.heard, "above ");
  // A quarter of a second later a tap is one of its own again.
  Frames(15);
  Tap(middle);
  EXPECT_EQ(receiver.heard, "above below ");
}

TEST_F(TouchingTest, StepsThroughARowByTapsAtOnePlace) {
  Parcel& row = MakeSquare<Parcel>("row", MakeCanvas(0));
  int steps = 0;
  for (int i = 0; i < 4; i++) {
    Button& card = MakeSquare<Button>("card", row, {100.0f * i, 0});
    // Each click moves the row by the width of a card, so the next card comes to lie under the
    // same pixel.
    card.clicked.Add(Ref<Button>(card), [&] { RectTransform::Of(row.transform).SetPlace({-100.0f * ++steps, 0}); });
  }
  Tap(middle);
  Tap(middle);
  EXPECT_EQ(steps, 1) << "a double tap means one card";
  for (int i = 0; i < 2; i++) {
    // With the two frames of Tap, 11 frames lie between taps, about 0.18 seconds. A guard against
    // double taps that lasted longer would swallow these.
    Frames(9);
    Tap(middle);
  }
  EXPECT_EQ(steps, 3) << "five taps a second mean one each";
}

TEST_F(TouchingTest, ClicksCallTheNearestAboveThatHasTheOperation) {
  ExpectError("no operation 'Here'");
  Canvas& canvas = MakeCanvas(0);
  canvas.object.Add<Receiver>();
  Receiver& near = MakeSquare<Receiver>("near", canvas);
  Button& button = MakeSquare<Button>("button", near);
  Receiver& other = MakeSquare<Receiver>("other", canvas, {300, 0});
  // An empty target means a search upwards from the button, which meets "near" before the canvas.
  // A target that has been destroyed must not count as empty, or "tap" would be heard twice.
  button.onClick = {{{}, "Hear", "tap", 0, false}, {other.object, "Hear", "tap", 0, false}};
  Destroy(Ref<SceneObject>(other.object));
  // Lets the destruction take effect before the tap.
  Frames(1);
  Tap(middle);
  EXPECT_EQ(near.heard, "tap") << "what was meant for one that is gone reaches nobody else";

  int errors = Log::errorCount;
  button.onClick = {{{}, "Here", "tap", 0, false}};
  Tap(middle);
  EXPECT_EQ(Log::errorCount, errors + 1);
}

TEST_F(TouchingTest, KnowsWhichFingerIsOverTheInterface) {
  MakeSquare("square", MakeCanvas(0));
  Input::Press(3, middle);
  Input::Press(4, {100, 100});
  Frames(1);
  EXPECT_TRUE(Touchables::IsOverInterface(3));
  EXPECT_FALSE(Touchables::IsOverInterface(4));
  EXPECT_FALSE(Touchables::IsOverInterface(5));
  // TearDown releases finger 0 alone, so these must be lifted here.
  Input::Release(3);
  Input::Release(4);
  Frames(1);
  EXPECT_TRUE(Touchables::IsOverInterface(3)) << "still, in the frame in which it lifts";
  Frames(1);
  EXPECT_FALSE(Touchables::IsOverInterface(3));
}

TEST_F(TouchingTest, DragsAListByItsButtons) {
  Canvas& canvas = MakeCanvas(0);
  ScrollView& view = MakeSquare<ScrollView>("view", canvas);
  RectTransform& content = RectTransform::Create("content", view.transform);
  content.SetSize({100, 500});
  view.content = content;
  view.across = false;
  Button& button = MakeSquare<Button>("button", content);
  int clicks = 0;
  button.clicked.Add(Ref<Button>(button), [&clicks] { clicks++; });

  view.SetPosition({0, 1});
  // The content is 400 higher than the view and can move 200 either way from the middle: position
  // 1 is -200, and a place of 0 is position 0.5.
  EXPECT_FLOAT_EQ(content.Place().y, -200) << "its upper edge is at the view's";
  content.SetPlace({});
  EXPECT_FLOAT_EQ(view.Position().y, 0.5f);
  Input::Press(0, middle);
  Input::Move(0, {800, 480});
  Frames(2);
  EXPECT_FLOAT_EQ(content.Place().y, 30);
  // Once the drag has begun, the button loses its press, and lifting the finger later must not
  // click it.
  EXPECT_FALSE(button.IsPressed());
  Input::Press(1, {790, 440});
  Input::Move(1, {790, 400});
  Frames(2);
  EXPECT_FLOAT_EQ(content.Place().y, 30) << "it follows one finger only";
  Input::Release(1);
  Input::Release(0);
  Frames(1);
  EXPECT_EQ(clicks, 0);
  EXPECT_GT(content.Place().y, 30) << "it glides on";

  float caughtAt = content.Place().y;
  // The list is set in motion without a frame before the press, so it must still be where it was
  // when the finger stops it.
  view.SetVelocity({0, 1000});
  Input::Press(0, middle);
  Frames(2);
  Input::Release(0);
  Frames(1);
  EXPECT_EQ(clicks, 0) << "who stops it with his finger doesn't click what was passing by";
  EXPECT_EQ(content.Place().y, caughtAt);
  // Now the list stands still, and the same press and release is a click.
  Input::Press(0, middle);
  Frames(1);
  Input::Release(0);
  Frames(1);
  EXPECT_EQ(clicks, 1);

  // This is 60 beyond the end at 200; two seconds of frames must bring it back.
  content.SetPlace({0, 260});
  Frames(120);
  EXPECT_NEAR(content.Place().y, 200, 0.01f) << "it swings back from beyond its end";
}

TEST_F(TouchingTest, KeepsAListThatIsShorterThanItsViewAtItsBeginning) {
  ScrollView& view = MakeSquare<ScrollView>("view", MakeCanvas(0));
  RectTransform& content = RectTransform::Create("content", view.transform);
  content.SetSize({100, 40});
  view.content = content;
  view.across = false;
  for (float position : {0.0f, 1.0f}) {
    content.SetPlace({});
    view.SetPosition({0, position});
    // Half of the 60 that the content lacks: its upper edge meets the view's, whichever position
    // is asked for.
    EXPECT_FLOAT_EQ(content.Place().y, 30) << position;
  }
}

TEST_F(TouchingTest, DropsWhatWasDraggedOntoWhatLiesBelow) {
  Canvas& canvas = MakeCanvas(0);
  Parcel& shelf = MakeSquare<Parcel>("shelf", canvas, {300, 0});
  Parcel& parcel = MakeSquare<Parcel>("parcel", canvas);
  Input::Press(0, middle);
  Frames(1);
  // Only after the press has been taken, for that needs the graphic. The parcel follows the finger
  // and would otherwise be the topmost at the drop.
  parcel.Get<Graphic>()->catchesTouches = false;  // it must not cover the shelf
  Input::Move(0, {805, 450});
  Frames(1);
  EXPECT_EQ(parcel.heard, "") << "a finger is never quite still";
  Input::Move(0, {1100, 450});
  // The move and the release fall into the same frame, and still the drag must begin, end and drop
  // in that order.
  Input::Release(0);
  Frames(2);
  EXPECT_EQ(parcel.heard, "begin end ");
  EXPECT_EQ(shelf.heard, "got parcel");
}

TEST_F(TouchingTest, SwitchesAndSlides) {
  Canvas& canvas = MakeCanvas(0);
  Toggle& toggle = MakeSquare<Toggle>("toggle", canvas, {0, 200});
  toggle.mark = MakeSquare("mark", toggle);
  // Set before anyone listens and without a report, so the first tap is a change to on.
  toggle.SetOnSilently(false);
  std::string heard;
  toggle.changed.Add(Ref<Toggle>(toggle), [&heard](bool on) { heard += on ? "on " : "off "; });
  Tap({800, 650});
  EXPECT_TRUE(toggle.mark->Enabled());
  // It is already on, so nothing is reported; the tap after it switches it off.
  toggle.SetOn(true);
  Tap({800, 650});
  EXPECT_EQ(heard, "on off ") << "told only of changes";

  Slider& slider = MakeSquare<Slider>("slider", canvas);
  slider.high = 10;
  slider.wholeNumbers = true;
  slider.handle = MakeSquare("handle", slider).rect;
  slider.SetValue(0);
  Input::Press(0, {776, 450});
  Frames(1);
  // The slider starts at 750: 26 of 100 pixels make 2.6 of 10, rounded to 3.
  EXPECT_EQ(slider.Value(), 3);
  Input::Move(0, {2000, 450});
  Frames(1);
  EXPECT_EQ(slider.Value(), 10) << "also with the finger beyond its end";
  // The handle's anchor is the value as a fraction of the range, so it stops at 1.
  EXPECT_EQ(slider.handle->AnchorMin().x, 1);
}
}  // namespace
