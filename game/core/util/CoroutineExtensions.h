#pragma once
#include <functional>

#include "runtime/object/Component.h"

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

// Game time that counts as many times as the factor says, read anew in each frame. Below 0 the wait is over.
//   co_await WaitForSecondsScaled(2, &PauseStack::SlowmoInverceScaler);
template <class Factor>
class WaitForSecondsScaled : public Wait {
 public:
  static_assert(std::is_trivially_copyable_v<Factor>,
                "capture only this, numbers, Refs, or the routine's own variables by reference");
  WaitForSecondsScaled(float duration, Factor factor) : duration(duration), factor(factor) {}
  bool Begin() override {
    remaining = duration;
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
