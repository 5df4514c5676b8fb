/*
 * Writes a count to a label and punches the label's scale when the count has changed. Enabling
 * refreshes at once, while events go through RefreshSoon, which merges a frame's requests into
 * one.
 */
#include "game/modes/tank/display/AUICounter.h"

#include "runtime/canvas/graphics/Text.h"

void AUICounter::OnEnabled() {
  Subscribe();
  Refresh();
}

void AUICounter::OnDisabled() {
  Unsubscribe();
  // Left set, it would keep RefreshSoon from starting a routine after the next enabling.
  isRefreshPending = false;
}

void AUICounter::RefreshSoon() {
  if (!std::exchange(isRefreshPending, true)) StartRoutine(RefreshInNextFrame());
}

Routine AUICounter::RefreshInNextFrame() {
  co_await NextFrame();
  isRefreshPending = false;
  Refresh();
}

void AUICounter::Refresh() {
  int shown = std::exchange(count, GetCount());
  label->text = std::to_string(count);
  if (count == shown) return;
  // Ends the previous punch, so that two never work on the label together.
  animation.Complete();
  animation =
      PunchScale(label->transform, Vector3{1, 1, 1} * animationForce, animationDuration, 1, 1).Clock(Clock::Real);
}
