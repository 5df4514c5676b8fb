/*
 * Blinks a sprite until a timer runs out or the token is cancelled, then switches the object off
 * and raises Ends.
 */
#include "game/combat/frost/ElectroshockEffect.h"

#include "game/core/util/CoroutineExtensions.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void ElectroshockEffect::PlayElectroshockerEffect(float duration, const CancellationToken& token) {
  cancellationToken = token;
  if (!object.IsActive()) return;
  // The timer of an earlier run would otherwise end this one too soon.
  timer.Stop();
  timer = InvokeDelayed(this, duration, [this] { isPlaying = false; });
  isPlaying = true;
  effect.Stop();
  effect = StartRoutine(Blink());
}

Routine ElectroshockEffect::Blink() {
  Ref<SpriteRenderer> renderer = Get<SpriteRenderer>();
  while (isPlaying) {
    renderer->SetEnabled(true);
    co_await Seconds(0.1f);
    // Cancellation is noticed only after a wait, so within about 0.1 s.
    if (cancellationToken.IsCancellationRequested()) break;
    renderer->SetEnabled(false);
    co_await Seconds(0.05f);
    if (cancellationToken.IsCancellationRequested()) break;
  }
  Stop();
}

void ElectroshockEffect::Stop() {
  isPlaying = false;
  StopAndNullify(timer);
  StopAndNullify(effect);
  // Switching off leads through OnDisabled back into Stop, so Ends is raised there first and then
  // here.
  object.SetActive(false);
  Ends(*this);
}
