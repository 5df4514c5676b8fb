#include "runtime/time/Loop.h"

#include <algorithm>
#include <array>

#include "runtime/Log.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/time/Routine.h"
#include "runtime/time/Time.h"

namespace {
// After a long hitch the game goes on more slowly rather than computing without end.
constexpr float longestFrame = 1.0f / 3;
double dueForSteps = 0;

constinit std::array<void (*)(), static_cast<size_t>(Loop::Phase::Count)> hooks{};

void Run(Loop::Phase phase) {
  if (void (*work)() = hooks[static_cast<size_t>(phase)]) Guarded("frame", work);
}
}  // namespace

bool Loop::Hook(Phase phase, void (*work)()) {
  hooks[static_cast<size_t>(phase)] = work;
  return true;
}

void Loop::PhysicsStep() {
  Lifecycle::StartNew();
  Lifecycle::Call(Component::PhysicsStep);
  Run(Phase::Solve);
  Time::steps++;
  Run(Phase::Contacts);
  Run(Phase::StepTweens);
  Routines::GoOn(Wait::PhysicsStep);
}

void Loop::Frame(float realSeconds) {
  Time::frames++;
  Time::realFrame = realSeconds;
  Time::real += realSeconds;
  float gameSeconds = std::min(realSeconds, longestFrame) * Time::scale;
  Time::frame = gameSeconds;
  for (Phase phase : {Phase::Answers, Phase::Scenes, Phase::Sounds, Phase::Input, Phase::Taps}) Run(phase);

  dueForSteps += gameSeconds;
  // Rounding must not cost a step: 0.02 s after 0.02 s is due.
  while (Time::scale > 0 && dueForSteps >= Time::step - 1e-6) {
    dueForSteps -= Time::step;
    Time::frame = Time::step;
    PhysicsStep();
  }
  Time::sinceStep = static_cast<float>(dueForSteps);

  Time::frame = gameSeconds;
  Time::game += gameSeconds;
  Lifecycle::StartNew();
  Lifecycle::Call(Component::Frame);
  Routines::GoOn(Wait::Frame);
  Run(Phase::Tweens);
  Run(Phase::Animation);
  Lifecycle::Call(Component::LateFrame);
  Lifecycle::RemoveDestroyed();
  Run(Phase::Layout);
  Run(Phase::Draw);
  Time::frameEnds++;
  Routines::GoOn(Wait::FrameEnd);
  Run(Phase::Save);
}
