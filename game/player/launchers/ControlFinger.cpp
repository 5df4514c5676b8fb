/*
 * Follows one finger from its press to its end. Follow is meant for one call a frame: without a
 * finger it looks for a new press through Take, and with one it moves the swipe's end or lets go.
 */
#include "game/player/launchers/ControlFinger.h"

#include "game/core/scenes/InitController.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"

namespace {
Vector2 InWorld(const Touch& touch) { return Camera::Main()->ScreenToWorld(touch.position); }
}  // namespace

ControlFinger::State ControlFinger::Follow(Vector2 weapon) {
  if (id == none) {
    // The frame that takes a finger still reports None; pulling starts with the next call.
    Take(weapon);
    return State::None;
  }
  const std::vector<Touch>& touches = Input::Touches();
  auto touch = std::find_if(touches.begin(), touches.end(), [this](const Touch& each) { return each.finger == id; });
  // A held finger was taken in its Began phase, so seeing that phase again means a new press under
  // the same number.
  bool isGone = touch == touches.end() || touch->phase == TouchPhase::Cancelled || touch->phase == TouchPhase::Began;
  if (isGone || touch->phase == TouchPhase::Ended) {
    LetGo();
    // LetGo clears just the number, so Swipe still gives the last pull to whoever fires the shot.
    return isGone ? State::Lost : State::Released;
  }
  swipeEndPosition = InWorld(*touch);
  return State::Pulling;
}

void ControlFinger::Take(Vector2 weapon) {
  float nearest = INFINITY;
  for (const Touch& touch : Input::Touches()) {
    if (touch.phase != TouchPhase::Began || InitController::instance->CheckTouchId(touch.finger)) continue;
    float distance = Distance(InWorld(touch), weapon);
    if (distance >= nearest) continue;
    nearest = distance;
    id = touch.finger;
    // A nearer press overwrites both ends, and a fresh swipe has no length.
    swipeStartPosition = swipeEndPosition = InWorld(touch);
  }
}
