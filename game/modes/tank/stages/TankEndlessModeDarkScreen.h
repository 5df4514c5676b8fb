#pragma once
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

// Hides the world while one endless stage takes the place of another. It fades in real time.
class TankEndlessModeDarkScreen : public Component {
  FIELDS(TankEndlessModeDarkScreen, Component)

 public:
  void Initialize(float alpha) {
    fader.Kill();
    canvasGroup->alpha = alpha;
  }
  Tween FadeIn(float duration) { return Fade(1, duration); }
  Tween FadeOut(float duration) { return Fade(0, duration); }

  void OnCreated() override { canvasGroup = Get<CanvasGroup>(); }

 private:
  Tween Fade(float alpha, float duration) {
    fader.Kill();
    return fader = FadeTo(canvasGroup, alpha, duration).Clock(Clock::Real);
  }

  Ref<CanvasGroup> canvasGroup;
  Tween fader;
};
