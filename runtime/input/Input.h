#pragma once
#include <vector>

#include "runtime/math/Vector.h"
#include "runtime/object/Enum.h"
#include "runtime/object/Event.h"

ENUM(TouchPhase, Began, Moved, Stationary, Ended, Cancelled)

struct Touch {
  int finger = 0;
  Vector2 position;  // in pixels from the lower left corner
  Vector2 delta;     // since the frame before
  TouchPhase phase = TouchPhase::Began;
  int press = 0;  // another for each time that a finger comes down; the finger's own number comes again
};

// Fingers, the mouse and keys, as they are in this frame.
class Input {
 public:
  // In the order in which they began; still listed in the frame in which they end.
  static const std::vector<Touch>& Touches();

  // The mouse, or the first finger.
  static Vector2 Pointer();
  static bool PointerDown();  // began in this frame
  static bool PointerHeld();
  static bool PointerReleased();  // ended in this frame

  static bool BackDown();             // the device's back key, in this frame; several may ask
  static bool TakeBack();             // the same, and who asks later hears nothing of it
  static inline Event<> backPressed;  // for what covers the whole game: it takes the key before anybody asks
  static constexpr int RightArrow = 0x4000004f, LeftArrow = 0x40000050;
  static bool KeyDown(int key);  // SDL key codes, for developers' keys

  // What the window or the director reports; it counts from the next frame on.
  static void Press(int finger, Vector2 position);
  static void Move(int finger, Vector2 position);
  static void Release(int finger);
  static void Cancel(int finger);
  static void Back();
  static void Key(int key);

  // Begins a frame: what was reported since the last one counts now.
  static void Update();
};
