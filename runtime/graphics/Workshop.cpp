/*
 * Holds the shared worker threads and rations how long a frame waits for them: BeginFrame grants 3
 * milliseconds, and each brief WaitFor uses up some of them.
 */
#include "runtime/graphics/Workshop.h"

namespace {
using SteadyClock = std::chrono::steady_clock;

Workshop::Patience patienceNow = Workshop::Patience::Brief;
SteadyClock::duration timeLeft{};
}  // namespace

Workers& Workshop::Threads() {
  // With 4 hardware threads this gives 3, with 16 it gives 7, and with 0, for unknown, 2.
  static Workers threads(std::clamp(std::thread::hardware_concurrency(), 3u, 8u) - 1);
  return threads;
}

void Workshop::BeginFrame(Patience patience) {
  patienceNow = patience;
  timeLeft = std::chrono::milliseconds(3);
}

bool Workshop::IsExact() { return patienceNow != Patience::Brief; }

bool Workshop::WaitFor(const Task& task) {
  if (Asking::isNow || patienceNow == Patience::None || timeLeft <= SteadyClock::duration::zero()) return task.IsDone();
  SteadyClock::time_point start = SteadyClock::now();
  if (patienceNow == Patience::Endless) return Threads().WaitFor(task, SteadyClock::time_point::max());
  bool isDone = Threads().WaitFor(task, start + timeLeft);
  // May fall below zero when a wait runs over; later calls then only look whether the task is
  // done.
  timeLeft -= SteadyClock::now() - start;
  return isDone;
}
