#include "runtime/time/Loop.h"

#include <algorithm>
#include <array>
#include <vector>

#include "runtime/Log.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/time/Routine.h"
#include "runtime/time/Time.h"

namespace {
// After a long hitch the game goes on more slowly rather than computing without end.
constexpr float longestFrame = 1.0f / 3;
double dueForSteps = 0;

std::array<std::vector<void (*)()>, static_cast<size_t>(Loop::Phase::Count)>& Hooks() {
  static std::array<std::vector<void (*)()>, static_cast<size_t>(Loop::Phase::Count)> hooks;
  return hooks;
}

void Run(Loop::Phase phase) {
  for (void (*work)() : Hooks()[static_cast<size_t>(phase)]) Guarded("frame", work);
}
}  // namespace

bool Loop::Hook(Phase phase, void (*work)()) {
  Hooks()[static_cast<size_t>(phase)].push_back(work);
  return true;
}

void Loop::PhysicsStep() {
  Lifecycle::StartNew();
  Lifecycle::Call(Component::PhysicsStep);
  Run(Phase::Solve);
  Time::steps++;
  Run(Phase::Contacts);
  Routines::GoOn(Wait::PhysicsStep);
}

void Loop::Frame(float realSeconds) {
  Time::frames++;
  Time::realFrame = realSeconds;
  Time::real += realSeconds;
  float gameSeconds = std::min(realSeconds, longestFrame) * Time::scale;
  Time::frame = gameSeconds;
  Run(Phase::Input);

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
  Run(Phase::BeforeDestruction);
  Lifecycle::RemoveDestroyed();
  Run(Phase::Draw);
  Time::frameEnds++;
  Routines::GoOn(Wait::FrameEnd);
}
