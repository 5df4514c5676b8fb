#include "game/core/scenes/PauseStack.h"

#include "game/core/events/EventManager.h"
#include "runtime/time/Time.h"

ActivationStack PauseStack::stack("PauseStack");

const bool PauseStack::listening = [] {
  stack.StateShanged.Add(&PauseStack::OnStateChanged);
  EventManager::slowMotionStarted.Add(&PauseStack::OnSlowMotionStarted);
  EventManager::slowMotionEnded.Add(&PauseStack::OnSlowMotionEnded);
  return true;
}();

void PauseStack::ForceRestoreAndUnpause() {
  pausedTimeScale = 1;
  stack.ForceRestoreAndDeactivate();
}

void PauseStack::OnStateChanged(bool isPaused) {
  if (isPaused) {
    pausedTimeScale = Time::scale > 0 ? Time::scale : 1;
    Time::scale = 0;
  } else {
    Time::scale = pausedTimeScale;
  }
  PauseChanged(isPaused);
}

// Whoever slows time down sets the scale first, and tells then.
void PauseStack::OnSlowMotionStarted() {
  slowmoScale = Time::scale > 0 ? Time::scale : 1;
  slowmoInverceScaler /= slowmoScale;
}

// When it ends within a pause, the pause holds, and full speed follows it.
void PauseStack::OnSlowMotionEnded() {
  slowmoInverceScaler *= slowmoScale;
  pausedTimeScale = 1;
  if (IsGamePaused()) Time::scale = 0;
}
