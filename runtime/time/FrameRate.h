#pragma once

// How many frames a second the game asks for. Many turns are so many degrees a frame: only a test tool changes it.
struct FrameRate {
  static inline int target = 60;
};
