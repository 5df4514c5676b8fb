#pragma once
#include "runtime/math/Vector.h"

struct Touch;

// The finger that aims the player's weapon. All weapons are aimed by a drag: where it begins does not matter, only how
// far and which way it goes.
class ControlFinger {
 public:
  // What it does in this frame. Lost: it is gone, but did not let go of the shot.
  enum class State { None, Pulling, Released, Lost };

  // Without one, takes the finger that comes down nearest to the weapon, unless a button has it.
  State Follow(Vector2 weapon);
  void LetGo() { id = none; }
  Vector2 Swipe() const { return swipeEndPosition - swipeStartPosition; }  // in world units

 private:
  static constexpr int none = -1;
  void Take(Vector2 weapon);

  int id = none;
  Vector2 swipeStartPosition, swipeEndPosition;
};
