/*
 * Runs one period of damage on a TickTimer and turns the timer's events into DamageTick and Ends.
 * TryStart asks Validated first, then either gives the running timer a new length or raises Starts
 * and makes a new timer. ImposeDamage follows in both cases.
 */
#include "game/combat/dot/ADot.h"

ADot::ADot(TickHandler onDamageTick, SideProvider ownerSideProvider, DotMultipleActivationType activationType)
    : activationType(activationType), ownerSideProvider(std::move(ownerSideProvider)) {
  if (onDamageTick) DamageTick.Add(Ref<ADot>(this), std::move(onDamageTick));
}

const Type& ADot::GetType() const {
  static const Type plain;
  return plain;
}

ADot::ValidationArgs ADot::Validated(float duration) const {
  ValidationArgs args{duration, duration, true};
  if (IsActive() && activationType == DotMultipleActivationType::Ignore) args.canStart = false;
  // This is the whole length, not what is left: a timer of 5 with 2 gone, started again with 3,
  // gets 8 and so has 6 to run.
  if (IsActive() && activationType == DotMultipleActivationType::AddDuration) args.targetDuration += timer->Duration;
  // Listeners change the arguments by reference. CanStart raises this too, without any start.
  Validate(args);
  return args;
}

bool ADot::TryStart(float duration) {
  ValidationArgs args = Validated(duration);
  if (!args.canStart) return false;
  if (IsActive()) {
    timer->Duration = args.targetDuration;
    Updated({args.targetDuration});
  } else {
    Starts({duration});
    StartTimer(duration);
  }
  DamageTick({ImposeDamage});
  return true;
}

void ADot::StartTimer(float duration) {
  timer = std::make_shared<TickTimer>(duration, TickRate, TimeScaler);
  timer->Tick.Add(this, &ADot::OnTick);
  timer->Ends.Add(this, &ADot::OnRunOut);
  timer->Canceled.Add(this, &ADot::OnCanceled);
  timer->Start();
}

void ADot::Stop() {
  if (timer) timer->Stop();
}
