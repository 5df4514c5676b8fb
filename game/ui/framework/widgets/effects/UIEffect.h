#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

// A small motion of a panel that can be played both ways. A UIEffectControl drives it.
class UIEffect : public Component {
 public:
  float effectDuration = 0.3f;
  Ease effectEase = Ease::OutQuad;
  bool unscaledTime = false;
  FIELDS(UIEffect, Component, effectDuration, effectEase, unscaledTime)

  float EffectDuration() const { return effectDuration; }
  virtual void InitializeEffect() = 0;
  virtual void StartEffect() = 0;
  virtual void RevertEffect() = 0;
  void Halt() { effectTween.Kill(); }

  void OnDisabled() override { Halt(); }

 protected:
  // In place of the one that runs.
  Tween Run(Tween motion) {
    Halt();
    return effectTween = motion.Ease(effectEase).Clock(unscaledTime ? Clock::Real : Clock::Game).Owner(this);
  }

  Tween effectTween;
};
