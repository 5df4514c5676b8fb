#include "runtime/time/Routine.h"

#include <vector>

#include "runtime/Log.h"

// One started routine with all the routines that it waits for.
class RoutineRun {
 public:
  explicit RoutineRun(Routine routine) : outermost(std::move(routine)), innermost(outermost.frame) {
    if (innermost) innermost.promise().run = this;
  }

  // Runs on to the next wait that is not over yet.
  void Advance() {
    executing = true;
    waitingFor = nullptr;
    while (innermost && !waitingFor && !stopped) {
      innermost.resume();
      if (innermost.done()) Return();
    }
    executing = false;
    if (!innermost) stopped = true;
    if (stopped) Free();
  }

  // Its test may stop the routine that it belongs to.
  bool IsWaitOver() {
    executing = true;
    bool over = false;
    stopped |= !Guarded("routine", [&] { over = waitingFor->IsOver(); });
    executing = false;
    if (stopped) Free();
    return over && !stopped;
  }

  void Stop() {
    stopped = true;
    if (!executing) Free();
  }

  // A run that is over keeps no frame; what its frames held goes now, not when the last handle does.
  void Free() {
    innermost = {};
    waitingFor = nullptr;
    Routine gone = std::move(outermost);
  }

  void Call(Routine::Handle inner, Routine::Handle caller) {
    inner.promise().run = this;
    inner.promise().caller = caller;
    innermost = inner;
  }

  bool WaitFor(Wait& wait) {
    if (!stopped && wait.Begin() && !stopped) {
      if (++unbroken < 100) return false;
      Log::Error("a routine waits 100 times in a row for what already holds; it goes on in the next frame");
    }
    unbroken = 0;
    waitingFor = &wait;
    return true;
  }

  bool stopped = false;
  bool executing = false;
  bool held = false;
  double heldGame = 0, heldReal = 0;
  Wait* waitingFor = nullptr;

 private:
  void Return() {
    std::exception_ptr exception = innermost.promise().exception;
    innermost = innermost.promise().caller;
    if (innermost || !exception) return;  // the caller hears of the exception
    Guarded("routine", [&] { std::rethrow_exception(exception); });
  }

  Routine outermost;
  Routine::Handle innermost;
  int unbroken = 0;
};

namespace {
std::vector<std::shared_ptr<RoutineRun>> runs;
}

bool Wait::Suspend(RoutineRun& run) { return run.WaitFor(*this); }

void Routine::await_suspend(Handle caller) { caller.promise().run->Call(frame, caller); }

RoutineHandle Routines::Start(Routine routine, std::vector<RoutineHandle>& owned) {
  RoutineHandle handle;
  handle.run = std::make_shared<RoutineRun>(std::move(routine));
  runs.push_back(handle.run);
  owned.push_back(handle);
  handle.run->Advance();
  return handle;
}

void Routines::GoOn(Wait::When when) {
  // Those started meanwhile have their turn in the next frame.
  size_t count = runs.size();
  for (size_t i = 0; i < count; i++) {
    const RoutineRun& next = *runs[i];
    if (next.stopped || next.held || next.executing || !next.waitingFor || next.waitingFor->when != when) continue;
    std::shared_ptr<RoutineRun> run = runs[i];  // the row may grow meanwhile
    if (run->IsWaitOver()) run->Advance();
  }
  std::erase_if(runs, [](const auto& run) { return run->stopped && !run->executing; });
}

bool RoutineHandle::IsRunning() const { return run && !run->stopped; }

void RoutineHandle::Stop() {
  if (IsRunning()) run->Stop();
}

void RoutineHandle::Hold() {
  if (!IsRunning() || run->held) return;
  run->held = true;
  run->heldGame = Time::game;
  run->heldReal = Time::real;
}

void RoutineHandle::GoOn() {
  if (!IsRunning() || !run->held) return;
  run->held = false;
  if (run->waitingFor) run->waitingFor->Postpone(Time::game - run->heldGame, Time::real - run->heldReal);
}
