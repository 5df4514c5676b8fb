/*
 * Runs an action later, once or again and again: after a time, some frames or physics steps, or
 * when a condition is met. Functions that return a Routine only prepare it, for the caller to
 * start; their Invoke counterparts hand the same routine to a host through Start. The waiting
 * itself is done by a few private coroutines. These take their arguments by value, as they still
 * need them when the caller has long returned.
 */
#include "game/core/util/CoroutineExtensions.h"

namespace {
// With a missing or inactive host the handle is empty and the action is dropped, not put off until
// the host is active.
RoutineHandle Start(Ref<Component> host, Routine routine) {
  return host && host->object.IsActive() ? host->StartRoutine(std::move(routine)) : RoutineHandle();
}

template <class W>
Routine Once(W wait, Action action) {
  if (!action) co_return;
  co_await wait;
  action();
}

// With a first wait of 2 seconds and a next of 0.5, the action runs at about 2, 2.5 and 3. The
// same "next" is awaited in each round, so W must be a wait that starts afresh every time.
template <class W>
Routine Repeatedly(W first, W next, Action action) {
  if (!action) co_return;
  co_await first;
  // The loop has no end of its own; whoever wants it to end must stop the routine.
  while (true) {
    action();
    co_await next;
  }
}

Routine OnceScaled(float delay, std::function<float()> factor, Action action) {
  // The wait refers to the coroutine's own copy of the factor, which lives as long as the routine
  // does.
  WaitForSecondsScaled wait(delay, [&factor] { return factor(); });
  co_await wait;
  // Unlike in Once, a missing action is noticed only after the wait, so the routine still takes
  // its full time.
  if (action) action();
}

Routine RepeatedlyScaled(float delay, float repeatRate, std::function<float()> factor, Action action) {
  if (!action) co_return;
  auto current = [&factor] { return factor(); };
  WaitForSecondsScaled first(delay, current), next(repeatRate, current);
  co_await first;
  // A negative factor ends the repetition for good. It is looked at after each wait and before the
  // action, so it can prevent even the first run; at 0 the action still runs.
  while (factor() >= 0) {
    action();
    co_await next;
  }
}

// One coroutine serves both conditions: "wanted" is true for waiting until the predicate holds,
// and false for waiting while it does. Without a predicate the action is not run at all.
Routine OnceIs(bool wanted, std::function<bool()> predicate, Action action) {
  if (!predicate || !action) co_return;
  Until test([&predicate, wanted] { return predicate() == wanted; });
  co_await test;
  action();
}

// Called from plain functions and not from within a coroutine, so the exception reaches the caller
// at once and not at some later frame.
std::function<float()> Required(std::function<float()> provider, const std::string& name) {
  if (!provider) throw std::invalid_argument(name + " is missing");
  return provider;
}
}  // namespace

Routine InvokeCoroutine(float delay, Action action) { return Once(Seconds(delay), std::move(action)); }

RoutineHandle InvokeDelayed(Ref<Component> host, float delay, Action action) {
  return Start(host, InvokeCoroutine(delay, std::move(action)));
}

Routine InvokeCoroutineUnscaled(float delay, Action action) { return Once(RealSeconds(delay), std::move(action)); }

RoutineHandle InvokeDelayedUnscaled(Ref<Component> host, float delay, Action action) {
  return Start(host, InvokeCoroutineUnscaled(delay, std::move(action)));
}

Routine InvokeCoroutineScaled(float delay, std::function<float()> factor, Action action) {
  return OnceScaled(delay, Required(std::move(factor), "deltaTimeScalerProvider"), std::move(action));
}

// The factor is checked before the host, so a missing one throws even when there is no host to run
// the routine.
RoutineHandle InvokeDelayedScaled(Ref<Component> host, float delay, std::function<float()> factor, Action action) {
  return Start(host, InvokeCoroutineScaled(delay, std::move(factor), std::move(action)));
}

Routine InvokeCoroutineRepeated(float delay, float repeatRate, Action action) {
  return Repeatedly(Seconds(delay), Seconds(repeatRate), std::move(action));
}

RoutineHandle InvokeDelayedRepeating(Ref<Component> host, float delay, float repeatRate, Action action) {
  return Start(host, InvokeCoroutineRepeated(delay, repeatRate, std::move(action)));
}

Routine InvokeCoroutineRepeatedUnscaled(float delay, float repeatRate, Action action) {
  return Repeatedly(RealSeconds(delay), RealSeconds(repeatRate), std::move(action));
}

RoutineHandle InvokeDelayedRepeatingUnscaled(Ref<Component> host, float delay, float repeatRate, Action action) {
  return Start(host, InvokeCoroutineRepeatedUnscaled(delay, repeatRate, std::move(action)));
}

// The first delay and the repeat rate are both scaled by this factor. It is passed on as a
// function, so its value may change while the routine runs.
Routine InvokeCoroutineRepeatedScaled(float delay, float repeatRate, std::function<float()> factor, Action action) {
  return RepeatedlyScaled(delay, repeatRate, Required(std::move(factor), "deltaTimeScalerProvider"), std::move(action));
}

RoutineHandle InvokeDelayedRepeatingScaled(Ref<Component> host, float delay, float repeatRate,
                                           std::function<float()> factor, Action action) {
  return Start(host, InvokeCoroutineRepeatedScaled(delay, repeatRate, std::move(factor), std::move(action)));
}

Routine InvokeCoroutineWaitFrame(Action action) { return Once(EndOfFrame(), std::move(action)); }

RoutineHandle InvokeWaitEndOfFrame(Ref<Component> host, Action action) {
  return Start(host, InvokeCoroutineWaitFrame(std::move(action)));
}

Routine InvokeCoroutineWaitForFixedUpdate(Action action) { return Once(AfterPhysicsStep(), std::move(action)); }

RoutineHandle InvokeWaitForFixedUpdate(Ref<Component> host, Action action) {
  return Start(host, InvokeCoroutineWaitForFixedUpdate(std::move(action)));
}

Routine InvokeCoroutineSkipFrames(int framesCount, Action action) {
  return Once(NextFrame(framesCount), std::move(action));
}

RoutineHandle InvokeSkipFrames(Ref<Component> host, int framesCount, Action action) {
  return Start(host, InvokeCoroutineSkipFrames(framesCount, std::move(action)));
}

Routine InvokeCoroutineSkipFixedFrames(int framesCount, Action action) {
  return Once(AfterPhysicsStep(framesCount), std::move(action));
}

RoutineHandle InvokeSkipFixedUpdateFrames(Ref<Component> host, int framesCount, Action action) {
  return Start(host, InvokeCoroutineSkipFixedFrames(framesCount, std::move(action)));
}

Routine CoroutineWaitUntil(std::function<bool()> predicate, Action action) {
  return OnceIs(true, std::move(predicate), std::move(action));
}

RoutineHandle InvokeWaitUntil(Ref<Component> host, std::function<bool()> predicate, Action action) {
  return Start(host, CoroutineWaitUntil(std::move(predicate), std::move(action)));
}

Routine CoroutineWaitWhile(std::function<bool()> predicate, Action action) {
  return OnceIs(false, std::move(predicate), std::move(action));
}

RoutineHandle InvokeWaitWhile(Ref<Component> host, std::function<bool()> predicate, Action action) {
  return Start(host, CoroutineWaitWhile(std::move(predicate), std::move(action)));
}

RoutineHandle InvokeSkipOneFrame(Ref<Component> host, Action action) {
  return InvokeSkipFrames(host, 1, std::move(action));
}

// Replaces whatever clock the tween had with the game's, and throws when there is no provider.
Tween AsScaled(Tween tween, std::function<float()> timeScaleProvider) {
  return tween.Clock(Clock::Game).TimeScale(Required(std::move(timeScaleProvider), "timeScaleProvider"));
}
