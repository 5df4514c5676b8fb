/*
 * Carries out the calls on a tween handle, which holds no pointer but two numbers that Run looks
 * up anew each time. Settings and commands pass through With, which changes the run if it is still
 * found and returns the same handle, so that calls can be chained. Sequences and delayed calls are
 * built from tweens without a target, a length or a show function.
 */
#include "runtime/time/Tween.h"

#include "runtime/time/TweenRun.h"

TweenRun* Tween::Run() const { return TweenRun::Find(slot, round); }

Tween Tween::Make(Ref<Object> target, float seconds, std::function<void(float)> show) {
  return TweenRun::Start(target, seconds, std::move(show));
}

// The change is applied before With returns and is never stored. That is why the callers below may
// capture their parameters by reference, which also lets them move a function into the run instead
// of copying it.
template <class Change>
Tween Tween::With(Change change) const {
  if (TweenRun* run = Run()) change(*run);
  return *this;
}

Tween Tween::Ease(::Ease ease) const {
  return With([=](TweenRun& run) { run.ease = ease; });
}
// The run gets its own copy, so the caller's curve need not outlive the call.
Tween Tween::Ease(const Curve& curve) const {
  return With([&](TweenRun& run) { run.curve = std::make_unique<Curve>(curve); });
}
Tween Tween::Clock(::Clock clock) const {
  return With([=](TweenRun& run) { run.SetClock(clock); });
}
Tween Tween::Delay(float seconds) const {
  return With([=](TweenRun& run) { run.delay = std::max(seconds, 0.0f); });
}
Tween Tween::Loops(int count, Repeat repeat) const {
  return With([=](TweenRun& run) {
    run.loops = count;
    run.repeat = repeat;
  });
}
Tween Tween::TimeScale(float scale) const {
  return With([=](TweenRun& run) { run.scale = scale; });
}
Tween Tween::TimeScale(std::function<float()> scale) const {
  return With([&](TweenRun& run) { run.scaleNow = std::move(scale); });
}
// An empty owner ends the tween at once, instead of leaving it to run without one.
Tween Tween::Owner(Ref<Object> owner) const {
  return With([&](TweenRun& run) {
    run.owner = owner;
    if (!owner) run.Kill();
  });
}
Tween Tween::Keep() const {
  return With([](TweenRun& run) { run.kept = true; });
}

Tween Tween::OnStart(std::function<void()> call) const {
  return With([&](TweenRun& run) { run.onStart = std::move(call); });
}
Tween Tween::OnUpdate(std::function<void()> call) const {
  return With([&](TweenRun& run) { run.onUpdate = std::move(call); });
}
Tween Tween::OnEnd(std::function<void()> call) const {
  return With([&](TweenRun& run) { run.onEnd = std::move(call); });
}
Tween Tween::OnPlay(std::function<void()> call) const {
  return With([&](TweenRun& run) { run.onPlay = std::move(call); });
}
Tween Tween::OnPause(std::function<void()> call) const {
  return With([&](TweenRun& run) { run.onPause = std::move(call); });
}
// OnUpdate replaces the earlier function, so whoever wants to add to it can fetch it here and call
// it from the new one.
std::function<void()> Tween::UpdateCall() const { return Run() ? Run()->onUpdate : nullptr; }

void Tween::Play() const {
  With([](TweenRun& run) { run.Play(); });
}
void Tween::Pause() const {
  With([](TweenRun& run) { run.Pause(); });
}
void Tween::Restart() const {
  With([](TweenRun& run) { run.Restart(); });
}
void Tween::Kill() const {
  With([](TweenRun& run) { run.Kill(); });
}
void Tween::Complete() const {
  With([](TweenRun& run) { run.Complete(); });
}

bool Tween::IsActive() const { return Run(); }
// A kept tween is still found after its end, so being found is not enough.
bool Tween::IsPlaying() const { return Run() && !Run()->paused && !Run()->complete; }
bool Tween::IsComplete() const { return Run() && Run()->complete; }
float Tween::Elapsed() const { return Run() ? Run()->Elapsed() : 0; }

Tween Tween::Sequence() { return Make(nullptr, 0, nullptr); }
Tween Tween::Append(Tween part) const {
  return With([=](TweenRun& run) { run.Add(part, run.nextStart); });
}
Tween Tween::Join(Tween part) const {
  return With([=](TweenRun& run) { run.Add(part, run.lastStart); });
}
Tween Tween::Wait(float seconds) const {
  return With([=](TweenRun& run) { run.Wait(seconds); });
}
// A part of no length, whose end is the call; it takes its turn in the row like any other.
Tween Tween::Call(std::function<void()> call) const { return Append(Make(nullptr, 0, nullptr).OnEnd(std::move(call))); }

Tween Tween::OnPoint(std::function<void(int)> call) const {
  return With([&](TweenRun& run) {
    if (run.travel) run.travel->onPoint = std::move(call);
  });
}
Tween Tween::FaceAlong(float turned) const {
  return With([=](TweenRun& run) {
    if (run.travel) run.travel->turned = turned;
  });
}

// The whole wait lies in the delay, as the tween itself has no length. Below 0 it counts as 0.
Tween CallAfter(float seconds, Clock clock, std::function<void()> call) {
  return Tween::Make(nullptr, 0, nullptr).Clock(clock).Delay(seconds).OnEnd(std::move(call));
}
// With an empty owner the tween is killed right here, and the function is not called.
Tween CallAfter(float seconds, Clock clock, Ref<Object> owner, std::function<void()> call) {
  return CallAfter(seconds, clock, std::move(call)).Owner(owner);
}
