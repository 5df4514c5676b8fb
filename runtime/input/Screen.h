#pragma once
#include "runtime/math/Vector.h"

// The surface that the game is drawn on, in pixels.
struct Screen {
  static inline int width = 1600;
  static inline int height = 900;
  static inline float dotsPerInch = 160;
  static inline int refreshRate = 60;  // 60 at most, for many turns are so many degrees a frame
  static inline Rect safeArea{0, 0, 1600, 900};
  static float Aspect() { return static_cast<float>(width) / static_cast<float>(height); }
};
