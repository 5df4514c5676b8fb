#pragma once
#include "runtime/time/Workers.h"

// Other threads make the pictures, for most take longer than a frame may last. Whatever shows one asks for it in each
// frame, and shows what there is until it comes.
class Workshop {
 public:
  using Task = Workers::Task;
  using Urgency = Workers::Urgency;

  static Workers& Threads();

  // For what the frame is to show: most come from the disk in no time. False when the frame has to do without it.
  static bool WaitFor(const Task& task);
  // Saved pictures show everything, as sharp as can be.
  enum class Patience { Brief, None, Endless };
  static void BeginFrame(Patience patience);
  static bool IsExact();  // None or Endless

  // While this is there, pictures are only ordered: many that come into view at once are then made side by side.
  struct Asking {
    Asking() { isNow = true; }
    ~Asking() { isNow = false; }
    static inline bool isNow = false;
  };

  // While this is there, whatever is drawn will not be seen yet, and its pictures are only to lie on the disk.
  struct Ahead {
    Ahead() { isNow = true; }
    ~Ahead() { isNow = false; }
    static inline bool isNow = false;
  };
};
