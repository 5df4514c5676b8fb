/*
 * Feeds the game random input: Play keeps calling Act, which rolls a die for one deed, until the
 * time is up. Only the aiming thumb outlasts a deed, and isThumbDown remembers it between rounds.
 */
#include "tools/source/player/Monkey.h"

#include "runtime/canvas/controls/Button.h"
#include "runtime/input/Input.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Search.h"
#include "tools/source/player/Sight.h"

namespace AutoPlay {

void Monkey::Play(float seconds) {
  for (float end = hands.Now() + seconds; hands.Now() < end;) {
    Act();
    hands.Wait(chance.Chance(0.5f) ? Hands::frame : chance.Range(0.0f, 0.8f));
  }
  // A thumb left lying would still press after Play has returned.
  if (isThumbDown) ToggleThumb();
  hands.Frame();
}

void Monkey::Act() {
  // The upper end is left out: of 20 rolls 7 tap buttons, 5 tap anywhere, 2 toggle the thumb, and
  // 4 drag.
  int die = chance.Range(0, 20);
  if (die < 7) return TapButtons();
  if (die < 12) return hands.Tap(AnyPixel());
  if (die < 14) return ToggleThumb();
  if (die < 15) return hands.Back();
  if (die < 16) return Interrupt();
  Vector2 from = AnyPixel(), to = AnyPixel();
  hands.Drag(from, to, chance.Range(0.05f, 0.6f));
}

// Now and then twice, before the first tap has had its effect.
void Monkey::TapButtons() {
  std::vector<Ref<Button>> buttons = FindAll<Button>();
  std::erase_if(buttons, [](const Ref<Button>& button) { return !Sight::CanTouch(button->object); });
  if (buttons.empty()) return;
  // Taken once, so both taps hit the same spot even if the button moves.
  Vector2 pixel = Sight::PixelOf(buttons[chance.Range(0, static_cast<int>(buttons.size()))]->object);
  hands.Tap(pixel);
  if (chance.Chance(0.2f)) hands.Tap(pixel);
}

void Monkey::ToggleThumb() {
  isThumbDown = !isThumbDown;
  if (isThumbDown) return Input::Press(Hands::AimingThumb, AnyPixel());
  chance.Chance(0.3f) ? Input::Cancel(Hands::AimingThumb) : Input::Release(Hands::AimingThumb);
}

void Monkey::Interrupt() {
  Lifecycle::TellFocus(false);
  if (chance.Chance(0.5f)) {
    Lifecycle::TellPause(true);
    Lifecycle::TellPause(false);
  } else {
    hands.Wait(0.3f);
  }
  Lifecycle::TellFocus(true);
}

Vector2 Monkey::AnyPixel() {
  // Drawn first on its own, since C++ leaves the order of arguments open, and a seed should repeat
  // its pixels.
  float x = chance.Value();
  return Sight::Pixel(x, chance.Value());
}

}  // namespace AutoPlay
