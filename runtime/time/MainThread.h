#pragma once
#include <functional>

// The game runs on one thread. What goes on beside it (decoding, downloads, services) hands its answer back with this,
// from any thread.
class MainThread {
 public:
  // The function runs once, at the beginning of the next frame.
  static void Run(std::function<void()> answer);
};
