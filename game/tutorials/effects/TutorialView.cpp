/*
 * Runs fades by tweening alpha from its present value, so a new fade picks up where a stopped one
 * stood.
 */
#include "game/tutorials/effects/TutorialView.h"

#include "runtime/canvas/Canvas.h"

namespace GameTutorial::UI {

float& TutorialView::Alpha() { return Get<CanvasGroup>()->alpha; }

Routine TutorialView::FadeIn(int renderOrder, float duration) {
  Get<Canvas>()->order = renderOrder;
  return FadeTo(ShownAlpha(), duration);
}

Routine TutorialView::FadeTo(float alpha, float duration) {
  fadeTween.Kill();
  fadeTween = TweenValue(Alpha(), alpha, duration, [this](float now) { SetAlpha(now); }).Clock(Clock::Real).Owner(this);
  // Waits slightly past the tween, 0.3 s for a fade of 0.25, and touches no member afterwards.
  co_await RealSeconds(duration + 0.05f);
}

void TutorialView::OnDisabled() {
  // A live tween would write its own alpha over the 0 set next.
  fadeTween.Kill();
  SetAlpha(0);
}

}  // namespace GameTutorial::UI
