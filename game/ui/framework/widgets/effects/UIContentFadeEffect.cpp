#include "game/ui/framework/widgets/effects/UIContentFadeEffect.h"

#include "runtime/canvas/CanvasGroup.h"

void UIContentFadeEffect::InitializeEffect() {
  contentCanvasGroup->alpha = startFadeValue;
  SetTouchable(false);
}

void UIContentFadeEffect::Fade(float alpha, bool touchableThen) {
  Run(FadeTo(contentCanvasGroup, alpha, effectDuration)).OnEnd([this, touchableThen] { SetTouchable(touchableThen); });
}

void UIContentFadeEffect::SetTouchable(bool touchable) {
  if (controlRaycasts) contentCanvasGroup->interactive = contentCanvasGroup->blocksTouches = touchable;
}
