#pragma once
#include <functional>

#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

// Something to be done later, once or again and again, without a routine of one's own:
//   recharge = InvokeDelayed(this, 0.5f, [this] { loaded = true; });
// The host's deactivation ends it; with an inactive or missing host nothing starts.
using Action = std::function<void()>;

RoutineHandle InvokeDelayed(Ref<Component> host, float delay, Action action);
RoutineHandle InvokeDelayedUnscaled(Ref<Component> host, float delay, Action action);
// In seconds that count as many times as the factor says, in each frame anew; below 0 the wait is over.
RoutineHandle InvokeDelayedScaled(Ref<Component> host, float delay, std::function<float()> factor, Action action);

RoutineHandle InvokeDelayedRepeating(Ref<Component> host, float delay, float repeatRate, Action action);
RoutineHandle InvokeDelayedRepeatingUnscaled(Ref<Component> host, float delay, float repeatRate, Action action);
// Ends with a factor below 0.
RoutineHandle InvokeDelayedRepeatingScaled(Ref<Component> host, float delay, float repeatRate,
                                           std::function<float()> factor, Action action);

RoutineHandle InvokeWaitEndOfFrame(Ref<Component> host, Action action);
RoutineHandle InvokeSkipFrames(Ref<Component> host, int framesCount, Action action);
RoutineHandle InvokeSkipOneFrame(Ref<Component> host, Action action);
RoutineHandle InvokeWaitForFixedUpdate(Ref<Component> host, Action action);
RoutineHandle InvokeSkipFixedUpdateFrames(Ref<Component> host, int framesCount, Action action);

RoutineHandle InvokeWaitUntil(Ref<Component> host, std::function<bool()> predicate, Action action);
RoutineHandle InvokeWaitWhile(Ref<Component> host, std::function<bool()> predicate, Action action);

// The same as routines that are not started yet, for another routine to wait for. Give them an action that has a name:
// a lambda written inside a co_await expression may capture only what copies byte by byte.
Routine InvokeCoroutine(float delay, Action action);
Routine InvokeCoroutineUnscaled(float delay, Action action);
Routine InvokeCoroutineScaled(float delay, std::function<float()> factor, Action action);
Routine InvokeCoroutineRepeated(float delay, float repeatRate, Action action);
Routine InvokeCoroutineRepeatedUnscaled(float delay, float repeatRate, Action action);
Routine InvokeCoroutineRepeatedScaled(float delay, float repeatRate, std::function<float()> factor, Action action);
Routine InvokeCoroutineWaitFrame(Action action);
Routine InvokeCoroutineWaitForFixedUpdate(Action action);
Routine InvokeCoroutineSkipFrames(int framesCount, Action action);
Routine InvokeCoroutineSkipFixedFrames(int framesCount, Action action);
Routine CoroutineWaitUntil(std::function<bool()> predicate, Action action);
Routine CoroutineWaitWhile(std::function<bool()> predicate, Action action);

// A handle knows its routine, so no host is needed; one that is empty or over is left alone.
inline void StopAndNullify(RoutineHandle& coroutine) { std::exchange(coroutine, {}).Stop(); }

// Runs in game time, as many times as fast as the provider says at each update; 0 or less kills it.
Tween AsScaled(Tween tween, std::function<float()> timeScaleProvider);

// Game time that counts as many times as the factor says, read anew in each frame. Below 0 the wait is over.
//   co_await WaitForSecondsScaled(2, &PauseStack::SlowmoInverceScaler);
template <class Factor>
class WaitForSecondsScaled : public Wait {
 public:
  static_assert(std::is_trivially_copyable_v<Factor>,
                "capture only this, numbers, Refs, or the routine's own variables by reference");
  WaitForSecondsScaled(float duration, Factor factor) : duration(duration), factor(factor) {}
  // Each wait on it begins with this.
  void Reset() { remaining = duration; }

  bool Begin() override {
    Reset();
    begun = Time::frames;
    return false;
  }
  bool IsOver() override {
    if (Time::frames == begun) return false;  // that frame's time was over before
    float scale = factor();
    remaining -= Time::frame * scale;
    return scale < 0 || remaining <= 0;
  }

 private:
  float duration, remaining = 0;
  int begun = 0;
  Factor factor;
};
