/*
 * Runs the cycle of a repeating booster, in which each round books the next one.
 */
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"

namespace Logic::Boosters::Implementations {

void ABoosterContinuous::Activate() {
  PlayActivationSound();
  // Must come before Repeat, which acts at once and needs the implementation.
  InitializeImplementation();
  Repeat();
}

void ABoosterContinuous::Repeat() {
  // Each wait is drawn anew. An inactive booster books no further round, but still finishes this
  // one.
  if (IsActive())
    repeater =
        InvokeDelayedScaled(this, repeatDelay.Random(), &PauseStack::GetSlowmoInverceScaler, [this] { Repeat(); });
  OnCooldownEnded();
}

void ABoosterContinuous::Teardown() {
  repeater.Stop();
  DisposeImplementation();
}

}  // namespace Logic::Boosters::Implementations
