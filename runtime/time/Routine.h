#pragma once
#include <coroutine>
#include <exception>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

#include "runtime/time/Time.h"

class RoutineRun;

// What a routine waits for. An own kind overrides IsOver, which is asked once in each frame.
// It lives in the co_await expression, or in a variable of the routine when it is to be used again.
class Wait {
 public:
  enum When { Frame, PhysicsStep, FrameEnd };

  explicit Wait(When when = Frame) : when(when) {}
  virtual ~Wait() = default;
  // Called when a routine begins to wait; true when there is nothing to wait for.
  virtual bool Begin() { return false; }
  virtual bool IsOver() = 0;
  // The routine was held for so long, and goes on where it stood.
  virtual void Postpone(double /*gameSeconds*/, double /*realSeconds*/) {}

  bool await_ready() const { return false; }
  template <class Promise>
  bool await_suspend(std::coroutine_handle<Promise> routine) {
    return Suspend(*routine.promise().run);
  }
  void await_resume() const {}

  const When when;

 private:
  bool Suspend(RoutineRun& run);
};

// A function that goes on over many frames:
//   Routine Catapult::Fire() {
//     co_await Seconds(0.5f);
//     Shoot();
//   }
//   StartRoutine(Fire());
// Another routine is waited for by co_await Reload(). Take parameters by value, never by reference.
class Routine {
 public:
  struct promise_type {
    RoutineRun* run = nullptr;
    std::coroutine_handle<promise_type> caller;
    std::exception_ptr exception;

    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { exception = std::current_exception(); }
  };
  using Handle = std::coroutine_handle<promise_type>;

  Routine() = default;
  Routine(Routine&& other) noexcept : frame(std::exchange(other.frame, {})) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(frame, other.frame);
    return *this;
  }
  ~Routine() {
    if (frame) frame.destroy();
  }

  bool await_ready() const { return !frame; }
  void await_suspend(Handle caller);
  void await_resume() const {
    if (frame && frame.promise().exception) std::rethrow_exception(frame.promise().exception);
  }

 private:
  friend class RoutineRun;
  explicit Routine(Handle frame) : frame(frame) {}
  Handle frame;
};

// Refers to a started routine, and outlives it.
class RoutineHandle {
 public:
  bool IsRunning() const;
  explicit operator bool() const { return IsRunning(); }
  // With all that it waits for. One that is just executing runs on to its next wait.
  void Stop();
  // Stands still until GoOn, and then waits for the rest of its time.
  void Hold();
  void GoOn();

 private:
  friend class Routines;
  std::shared_ptr<RoutineRun> run;
};

class Routines {
 public:
  // Its handle is noted among those of its owner before the first stretch runs, so that the owner can stop it from
  // within.
  static RoutineHandle Start(Routine routine, std::vector<RoutineHandle>& owned);
  // Continues all whose wait is over, in the order in which they were started.
  static void GoOn(Wait::When when);
};

// Ends in a later frame, never in the one in which it began.
class NextFrame : public Wait {
 public:
  explicit NextFrame(int frames = 1) : frames(frames) {}
  bool Begin() override {
    end = Time::frames + frames;
    return frames <= 0;
  }
  bool IsOver() override { return Time::frames >= end; }

 private:
  int frames, end = 0;
};

// Of game time: stands still in pause.
class Seconds : public Wait {
 public:
  explicit Seconds(float seconds) : seconds(seconds) {}
  bool Begin() override {
    end = Time::game + seconds;
    begun = Time::frames;
    return false;
  }
  bool IsOver() override { return Time::frames > begun && Time::game >= end - 1e-5; }
  void Postpone(double gameSeconds, double) override { end += gameSeconds; }

 private:
  float seconds;
  double end = 0;
  int begun = 0;
};

class RealSeconds : public Wait {
 public:
  explicit RealSeconds(float seconds) : seconds(seconds) {}
  bool Begin() override {
    end = Time::real + seconds;
    begun = Time::frames;
    return false;
  }
  bool IsOver() override { return Time::frames > begun && Time::real >= end - 1e-5; }
  void Postpone(double, double realSeconds) override { end += realSeconds; }

 private:
  float seconds;
  double end = 0;
  int begun = 0;
};

// Begun in a contact callback it means the following step.
class AfterPhysicsStep : public Wait {
 public:
  explicit AfterPhysicsStep(int steps = 1) : Wait(PhysicsStep), steps(steps) {}
  bool Begin() override {
    end = Time::steps + steps;
    return steps <= 0;
  }
  bool IsOver() override { return Time::steps >= end; }

 private:
  int steps, end = 0;
};

// After the drawing.
class EndOfFrame : public Wait {
 public:
  EndOfFrame() : Wait(FrameEnd) {}
  bool Begin() override {
    begun = Time::frameEnds;
    return false;
  }
  bool IsOver() override { return Time::frameEnds > begun; }

 private:
  int begun = 0;
};

// Costs no frame when the test already holds. The compiler destroys the captures of a lambda in a co_await expression
// twice, so it may capture only what copies byte by byte: this, numbers, references.
template <class Test>
class Until : public Wait {
 public:
  static_assert(std::is_trivially_copyable_v<Test>,
                "capture only this, numbers, Refs, or the routine's own variables by reference");
  explicit Until(Test test) : test(test) {}
  bool Begin() override { return test(); }
  bool IsOver() override { return test(); }

 private:
  Test test;
};

template <class Test>
class While : public Wait {
 public:
  static_assert(std::is_trivially_copyable_v<Test>,
                "capture only this, numbers, Refs, or the routine's own variables by reference");
  explicit While(Test test) : test(test) {}
  bool Begin() override { return !test(); }
  bool IsOver() override { return !test(); }

 private:
  Test test;
};
