/*
 * Moves a panel between hidden, moving and shown, kept in two flags: effectIsOver alone means
 * hidden, effectPreforming means moving, neither means shown. StartEffects and StopEffects set all
 * effects going at once, and a single timer calls the step that ends the motion.
 */
#include "game/ui/framework/widgets/effects/UIEffectControl.h"

#include "game/ui/framework/widgets/effects/UIEffect.h"
#include "runtime/object/SceneObject.h"

void UIEffectControl::OnStart() {
  if (effectPreforming) return;  // its owner was quicker
  initialized = false;
  if (autoInitialize) Initialize();
}

void UIEffectControl::OnDisabled() {
  pauseTween.Kill();
  if (effectPreforming) Reset();  // or it would wait for ever for the end of that motion
}

void UIEffectControl::FillEffectList() { effectList = GetAllBelow<UIEffect>(); }

void UIEffectControl::Initialize() {
  // Only the first call resets, so StartEffects can call this each time without making a shown
  // panel jump back.
  if (!std::exchange(initialized, true)) Reset();
}

void UIEffectControl::Reset() {
  effectIsOver = true;
  effectPreforming = false;
  maxEffectDuration = 0;
  for (const Ref<UIEffect>& effect : effectList) {
    if (!effect) continue;
    // The longest effect sets the time for all: with 0.3 and 0.5 the motion counts as ended after
    // 0.5.
    maxEffectDuration = std::max(maxEffectDuration, effect->EffectDuration());
    effect->Halt();
    effect->InitializeEffect();
  }
}

void UIEffectControl::StartEffects() {
  Initialize();
  if (effectPreforming && waitForEffect) return;
  effectPreforming = true;
  for (const Ref<UIEffect>& effect : effectList) effect->StartEffect();
  After(maxEffectDuration, &UIEffectControl::OnShown);
}

void UIEffectControl::OnShown() {
  effectIsOver = effectPreforming = false;
  if (autoStop) After(closePause, &UIEffectControl::StopEffects);
}

void UIEffectControl::StopEffects() {
  if (effectPreforming && waitForEffect) return;
  effectPreforming = true;
  for (const Ref<UIEffect>& effect : effectList) effect->RevertEffect();
  After(maxEffectDuration, &UIEffectControl::OnHidden);
  // Stopping tells that the hiding has begun, Stopped that it is done.
  Stopping();
}

void UIEffectControl::OnHidden() {
  effectIsOver = true;
  effectPreforming = false;
  Stopped();
}

void UIEffectControl::ForceStop() {
  if (!effectIsOver && !effectPreforming) StopEffects();
}

// Only the last order counts.
void UIEffectControl::After(float seconds, void (UIEffectControl::*step)()) {
  // Hiding a panel halfway through its showing thus cancels OnShown, which would otherwise mark it
  // as shown.
  pauseTween.Kill();
  pauseTween = CallAfter(seconds, Clock::Real, this, [this, step] { (this->*step)(); });
}
