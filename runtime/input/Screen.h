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

  // The window, or whatever stands for it, is now this large. The screen fills it, or as much of it as a fight can use,
  // and stands in the middle.
  static void Fill(int windowWidth, int windowHeight);
  // Whatever the window does, the screen stays as wide for its height as it is now.
  static void KeepShape(bool keeps);
  static inline int barAtSide = 0, barBelow = 0;  // how far from the window's edges it begins
  static bool HasBars() { return barAtSide + barBelow > 0; }
};
