/*
 * Turns script lines into touches, keys and wheel turns, and checks that buttons in view can be
 * reached. Each input is followed by frames, so that a press and its release do not fall together.
 * The fingers map links press, move and release, which come as separate lines: it holds where a
 * finger is, so a move knows its start and a finger that is not down is refused. The check on
 * buttons first finds the windows that cover the screen, then samples each button and counts the
 * points taken by something else.
 */
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/InputField.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/input/Input.h"
#include "runtime/input/Mouse.h"
#include "runtime/input/Screen.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Places.h"

namespace TouchCommands {

std::unordered_map<int, Vector2> fingers;  // those that are down

// A place given as a share of the screen is pressed as it is; only a named object is checked for
// something lying over it.
void Tap(Line& line) {
  Vector2 place;
  if (line.NextIsShare()) {
    place = Director::TakePlace(line);
  } else {
    SceneObject& object = Director::TakeObject(line);
    place = Places::PixelOf(object);
    Places::CheckTouchable(object, place);
  }
  Input::Press(0, place);
  Director::Frames(3);
  Input::Release(0);
  Director::Frames(2);
}

void MoveTo(int finger, Vector2 from, Vector2 to, float seconds) {
  // At least one step, so that zero seconds still brings the finger to its goal. The last step has
  // the share 1 and ends there; four steps give 0.25, 0.5, 0.75 and 1.
  int steps = std::max(1, static_cast<int>(std::lround(seconds / Director::frame)));
  for (int i = 1; i <= steps; i++) {
    Input::Move(finger, from + (to - from) * (static_cast<float>(i) / static_cast<float>(steps)));
    Director::Frame();
  }
  fingers[finger] = to;
}

void Drag(Line& line) {
  Vector2 from = Director::TakePlace(line), to = Director::TakePlace(line);
  float seconds = line.TakeNumberOr(0.5f);
  Input::Press(0, from);
  Director::Frame();
  MoveTo(0, from, to, seconds);
  Input::Release(0);
  Director::Frames(2);
  // MoveTo has entered the finger, but it is up again; a leftover entry would let a later move or
  // release pass.
  fingers.erase(0);
}

void Press(Line& line) {
  int finger = line.TakeWhole("the finger");
  // The right side runs first, so a place that cannot be read throws before the finger is entered
  // as down.
  fingers[finger] = Director::TakePlace(line);
  Input::Press(finger, fingers[finger]);
  Director::Frame();
}

void Move(Line& line) {
  int finger = line.TakeWhole("the finger");
  if (!fingers.contains(finger)) throw Failure("this finger is not down");
  Vector2 to = Director::TakePlace(line);
  MoveTo(finger, fingers[finger], to, line.TakeNumberOr(0));
}

void Release(Line& line) {
  int finger = line.TakeWhole("the finger");
  if (!fingers.erase(finger)) throw Failure("this finger is not down");
  Input::Release(finger);
  Director::Frames(2);
}

void GoBack(Line&) {
  Director::Start();
  Input::Back();
  Director::Frames(2);
}

void TypeLetters(Line& line) {
  InputField::Enter(line.Take("the text").text);
  Director::Frames(2);
}

void TurnWheel(Line& line) {
  Mouse::Turn(line.TakeWhole("the direction"));
  Director::Frames(2);
}

using Hits = std::vector<Ref<Graphic>>;

// Windows and their shades: they lie under two opposite corners of the screen.
Hits FindCovers() {
  Hits covers = Touchables::At({1, 1});
  Hits others = Touchables::At({static_cast<float>(Screen::width - 1), static_cast<float>(Screen::height - 1)});
  // What lies under one corner alone, such as a button there, is dropped.
  std::erase_if(covers, [&](const Ref<Graphic>& each) { return std::ranges::count(others, each) == 0; });
  return covers;
}

// Counted at nine points, without those beyond a list's or the screen's edge. Nothing is lost behind a window.
int PointsLost(const Canvas::Shown& button, Canvas& canvas, const Hits& covers, std::string& thief) {
  Rect screen{0, 0, static_cast<float>(Screen::width), static_cast<float>(Screen::height)};
  std::array<Vector3, 4> corners = button.graphic.rect.Corners();
  int lost = 0;
  for (int i = 0; i < 9; i++) {
    // The shares are 1/6, 3/6 and 5/6 each way, the middles of a three by three grid: i = 5 gives
    // 5/6 to the right and 3/6 up.
    float right = static_cast<float>(i % 3 * 2 + 1) / 6, up = static_cast<float>(i / 3 * 2 + 1) / 6;
    Vector3 place = corners[0] + (corners[3] - corners[0]) * right + (corners[1] - corners[0]) * up;
    Vector2 pixel = canvas.WorldToPixel(place);
    if (!screen.Contains(pixel) || (button.clip && !button.clip->Contains(place))) continue;
    Hits over = Touchables::At(pixel);
    auto isOwn = [&](const Ref<Graphic>& hit) { return hit->transform.IsBelow(button.graphic.transform); };
    // Keeps what comes before the button's own first hit, which relies on At listing the front
    // first. Without an own hit all of it stays, and the point is lost.
    over.erase(std::ranges::find_if(over, isOwn), over.end());
    // One point behind a cover clears the whole button, whatever was counted so far.
    if (std::ranges::find_first_of(over, covers) != over.end()) return 0;
    if (over.empty()) continue;
    thief = Places::PathOf(over.front()->object);
    lost++;
  }
  return lost;
}

void ExpectReachable(Line&) {
  Director::Start();
  Canvas::UpdateAll();
  Hits covers = FindCovers();
  for (const Ref<Canvas>& canvas : Canvas::InDrawingOrder())
    canvas->EachShown([&](const Canvas::Shown& shown) {
      auto* face = dynamic_cast<Image*>(&shown.graphic);
      if (!face || !face->catchesTouches || !shown.group.blocksTouches || !face->Get<Button>()) return;
      // Image and group fade together: 0.5 times 0.15 is 0.075, under the limit, and the button is
      // passed over as good as invisible.
      if (face->color.a * shown.group.alpha < 0.1f) return;
      std::string thief;
      if (PointsLost(shown, *canvas, covers, thief) >= 3)
        throw Failure("'" + Places::PathOf(shown.graphic.object) + "' is covered by '" + thief + "'");
    });
}

const bool known = Commands::Add(
    "Fingers", {{"tap", "PLACE", "presses and releases a finger; fails when something covers the object", &Tap},
                {"expect reachable", "", "holds when no button in view loses a third of its face to what lies over it",
                 &ExpectReachable},
                {"drag", "PLACE PLACE [SECONDS]",
                 "presses at the first place, moves to the second in so many seconds (0.5) and releases", &Drag},
                {"press", "FINGER PLACE", "a finger, by its number, comes down and stays", &Press},
                {"move", "FINGER PLACE [SECONDS]", "it moves on, at once or in so many seconds", &Move},
                {"release", "FINGER", "and goes up", &Release},
                {"type", "TEXT", "into the field that was tapped last", &TypeLetters},
                {"wheel", "1|-1", "turns the wheel of the mouse up or down", &TurnWheel},
                {"back", "", "the device's back key", &GoBack}});

}  // namespace TouchCommands
