/*
 * Collects what is reported of fingers and keys and turns it into a state for each frame. Press,
 * Move, Release, Cancel, Back and Key merely note things down; Update pumps the events, ages the
 * touches and then applies the notes in order. What a finger can't show yet stays in the queue for
 * a later frame.
 */
#include "runtime/input/Input.h"

#include "runtime/input/Events.h"
#include "runtime/input/Mouse.h"

namespace {
struct Report {
  enum class Kind { Press, Move, Release, Cancel } kind;
  int finger;
  Vector2 position;
};
std::vector<Report> reports;
std::vector<Touch> touches;
int presses = 0;
Vector2 pointer;
std::vector<int> keysReported, keysDown;
bool backReported = false, backDown = false;

bool HasEnded(const Touch& touch) { return touch.phase == TouchPhase::Ended || touch.phase == TouchPhase::Cancelled; }

// False when it has to wait: each frame shows one phase of a finger, however fast it taps.
bool Apply(const Report& report) {
  auto touch =
      std::find_if(touches.begin(), touches.end(), [&](const Touch& each) { return each.finger == report.finger; });
  if (touch == touches.end()) {
    // Anything but a press starts no touch: a release or cancel of an unknown finger is dropped.
    if (report.kind == Report::Kind::Press)
      touches.push_back({report.finger, report.position, {}, TouchPhase::Began, ++presses});
    if (report.kind == Report::Kind::Move) pointer = report.position;  // a mouse without a button
    return true;
  }
  // Press and release in the same frame show as Began now, Ended in the next frame, and gone in
  // the one after.
  if (touch->phase == TouchPhase::Began || HasEnded(*touch)) return false;
  switch (report.kind) {
    case Report::Kind::Press:
    case Report::Kind::Move:
      // Several moves in one frame add up, so delta is the whole way since the last frame.
      touch->delta += report.position - touch->position;
      touch->position = report.position;
      touch->phase = TouchPhase::Moved;
      break;
    case Report::Kind::Release:
      // Who aims by it reads it while it is held: on a slow phone, the end of a quick pull would be lost.
      if (touch->delta != Vector2{}) return false;
      touch->phase = TouchPhase::Ended;
      break;
    case Report::Kind::Cancel: touch->phase = TouchPhase::Cancelled; break;
  }
  return true;
}
}  // namespace

const std::vector<Touch>& Input::Touches() { return touches; }
Vector2 Input::Pointer() { return pointer; }
bool Input::PointerDown() { return !touches.empty() && touches.front().phase == TouchPhase::Began; }
bool Input::PointerHeld() { return !touches.empty() && !HasEnded(touches.front()); }
bool Input::PointerReleased() { return !touches.empty() && HasEnded(touches.front()); }
bool Input::BackDown() { return backDown; }
// Whoever takes it uses it up: later questions in this frame get false.
bool Input::TakeBack() { return std::exchange(backDown, false); }
bool Input::KeyDown(int key) { return std::find(keysDown.begin(), keysDown.end(), key) != keysDown.end(); }

void Input::Press(int finger, Vector2 position) { reports.push_back({Report::Kind::Press, finger, position}); }
void Input::Move(int finger, Vector2 position) { reports.push_back({Report::Kind::Move, finger, position}); }
void Input::Release(int finger) { reports.push_back({Report::Kind::Release, finger, {}}); }
void Input::Cancel(int finger) { reports.push_back({Report::Kind::Cancel, finger, {}}); }
void Input::Back() { backReported = true; }
void Input::Key(int key) { keysReported.push_back(key); }

void Input::Update() {
  // Comes first, so that what it reports counts in this frame already.
  Events::Pump();
  Mouse::Update();

  // Ended touches leave only here, after they could be seen for a frame.
  std::erase_if(touches, HasEnded);
  for (Touch& touch : touches) {
    touch.phase = TouchPhase::Stationary;
    touch.delta = {};
  }
  std::vector<Report> waiting;
  for (const Report& report : reports) {
    // Once one report of a finger waits, its later ones wait too, or a move could overtake its
    // press. Other fingers go on.
    bool afterOther =
        std::any_of(waiting.begin(), waiting.end(), [&](const Report& each) { return each.finger == report.finger; });
    if (afterOther || !Apply(report)) waiting.push_back(report);
  }
  reports = std::move(waiting);
  // With no touch left, the pointer stays where it last was.
  if (!touches.empty()) pointer = touches.front().position;

  backDown = std::exchange(backReported, false);
  keysDown = std::exchange(keysReported, {});
  // Called last, when touches and keys are already those of this frame.
  if (backDown) backPressed();
}
