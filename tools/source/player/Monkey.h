#pragma once
#include "runtime/math/Random.h"
#include "tools/source/player/Hands.h"

namespace AutoPlay {

// Handles the phone as a small child would: taps, drags, leaves fingers lying, presses the back key, and is called
// away. Half of its taps go to buttons, or it would seldom get anywhere.
class Monkey {
 public:
  Monkey(Hands& hands, uint64_t seed) : hands(hands), chance(seed) {}

  void Play(float seconds);

 private:
  void Act();
  void TapButtons();
  void ToggleThumb();
  void Interrupt();
  Vector2 AnyPixel();

  Hands& hands;
  Random chance;
  bool isThumbDown = false;
};

}  // namespace AutoPlay
