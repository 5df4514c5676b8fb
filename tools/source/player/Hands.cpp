/*
 * Turns touches and waits into played frames. Time moves only through Frame, so a wait, a tap or a
 * drag lets the game run on before it returns.
 */
#include "tools/source/player/Hands.h"

#include "runtime/input/Input.h"
#include "tools/source/player/Sight.h"

namespace AutoPlay {

void Hands::Frame() {
  frames++;
  playFrame();
}

void Hands::Wait(float seconds) {
  // Rounding keeps a small float error from costing a frame: half a second is 30 frames.
  for (long left = std::lround(seconds / frame); left > 0; left--) Frame();
}

bool Hands::WaitUntil(const std::function<bool()>& test, float seconds) {
  for (float end = Now() + seconds; Now() < end; Frame())
    if (test()) return true;
  // The last frame may have brought it about, and with zero seconds this is the only test.
  return test();
}

void Hands::Tap(Vector2 pixel) {
  Input::Press(Index, pixel);
  Wait(3 * frame);
  Input::Release(Index);
  Wait(2 * frame);
}

bool Hands::Tap(Ref<SceneObject> element) {
  if (!Sight::CanTouch(element)) return false;
  Tap(Sight::PixelOf(*element));
  return true;
}

// The finger rests before it lifts, so that nothing glides on.
void Hands::Drag(Vector2 from, Vector2 to, float seconds) {
  Input::Press(Index, from);
  for (float passed = 0; passed < seconds + 0.2f; passed += frame) {
    Frame();
    Input::Move(Index, Lerp(from, to, passed / seconds));
  }
  Input::Release(Index);
  Wait(2 * frame);
}

void Hands::Back() {
  Input::Back();
  Wait(2 * frame);
}

}  // namespace AutoPlay
