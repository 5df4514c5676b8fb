#pragma once
#include <utility>

// What a mouse has beyond a finger, as it is in this frame. For developers' tools.
class Mouse {
 public:
  static int Wheel() { return wheel; }  // above 0: up
  static bool MiddleDown() { return middleDown; }

  // What the window or the director reports; it counts from the next frame on.
  static void Turn(int notches) { wheelReported += notches; }
  static void PressMiddle() { middleReported = true; }

  static void Update() {
    wheel = std::exchange(wheelReported, 0);
    middleDown = std::exchange(middleReported, false);
  }

 private:
  static inline int wheel = 0, wheelReported = 0;
  static inline bool middleDown = false, middleReported = false;
};
