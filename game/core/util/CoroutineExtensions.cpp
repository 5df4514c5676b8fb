#include "game/core/util/CoroutineExtensions.h"

namespace {
RoutineHandle Start(Ref<Component> host, Routine routine) {
  return host ? host->StartRoutine(std::move(routine)) : RoutineHandle();
}

template <class W>
Routine Once(W wait, Action action) {
  co_await wait;
  action();
}

template <class W>
Routine Repeatedly(W first, W next, Action action) {
  co_await first;
  while (true) {
    action();
    co_await next;
  }
}

Routine OnceScaled(float delay, std::function<float()> factor, Action action) {
  WaitForSecondsScaled wait(delay, [&factor] { return factor(); });
  co_await wait;
  action();
}

Routine RepeatedlyScaled(float delay, float repeatRate, std::function<float()> factor, Action action) {
  auto current = [&factor] { return factor(); };
  WaitForSecondsScaled first(delay, current), next(repeatRate, current);
  co_await first;
  while (factor() >= 0) {
    action();
    co_await next;
  }
}

Routine OnceIs(bool wanted, std::function<bool()> predicate, Action action) {
  Until test([&predicate, wanted] { return predicate() == wanted; });
  co_await test;
  action();
}
}  // namespace

RoutineHandle InvokeDelayed(Ref<Component> host, float delay, Action action) {
  return Start(host, Once(Seconds(delay), std::move(action)));
}
RoutineHandle InvokeDelayedUnscaled(Ref<Component> host, float delay, Action action) {
  return Start(host, Once(RealSeconds(delay), std::move(action)));
}
RoutineHandle InvokeDelayedScaled(Ref<Component> host, float delay, std::function<float()> factor, Action action) {
  return Start(host, OnceScaled(delay, std::move(factor), std::move(action)));
}

RoutineHandle InvokeDelayedRepeating(Ref<Component> host, float delay, float repeatRate, Action action) {
  return Start(host, Repeatedly(Seconds(delay), Seconds(repeatRate), std::move(action)));
}
RoutineHandle InvokeDelayedRepeatingUnscaled(Ref<Component> host, float delay, float repeatRate, Action action) {
  return Start(host, Repeatedly(RealSeconds(delay), RealSeconds(repeatRate), std::move(action)));
}
RoutineHandle InvokeDelayedRepeatingScaled(Ref<Component> host, float delay, float repeatRate,
                                           std::function<float()> factor, Action action) {
  return Start(host, RepeatedlyScaled(delay, repeatRate, std::move(factor), std::move(action)));
}

RoutineHandle InvokeWaitEndOfFrame(Ref<Component> host, Action action) {
  return Start(host, Once(EndOfFrame(), std::move(action)));
}
RoutineHandle InvokeSkipFrames(Ref<Component> host, int framesCount, Action action) {
  return Start(host, Once(NextFrame(framesCount), std::move(action)));
}
RoutineHandle InvokeSkipOneFrame(Ref<Component> host, Action action) {
  return InvokeSkipFrames(host, 1, std::move(action));
}
RoutineHandle InvokeWaitForFixedUpdate(Ref<Component> host, Action action) {
  return InvokeSkipFixedUpdateFrames(host, 1, std::move(action));
}
RoutineHandle InvokeSkipFixedUpdateFrames(Ref<Component> host, int framesCount, Action action) {
  return Start(host, Once(AfterPhysicsStep(framesCount), std::move(action)));
}

RoutineHandle InvokeWaitUntil(Ref<Component> host, std::function<bool()> predicate, Action action) {
  return Start(host, OnceIs(true, std::move(predicate), std::move(action)));
}
RoutineHandle InvokeWaitWhile(Ref<Component> host, std::function<bool()> predicate, Action action) {
  return Start(host, OnceIs(false, std::move(predicate), std::move(action)));
}
