#include "game/ui/framework/widgets/effects/UIEffect.h"
#include "runtime/canvas/CanvasGroup.h"

// Fades a panel in with all that stands on it.
class UIContentFadeEffect : public UIEffect {
 public:
  Ref<CanvasGroup> contentCanvasGroup;
  float startFadeValue = 0, endFadeValue = 1;
  bool controlRaycasts = false;  // it takes touches from the end of one fade to the end of the other
  FIELDS(UIContentFadeEffect, UIEffect, contentCanvasGroup, startFadeValue, endFadeValue, controlRaycasts)

  void InitializeEffect() override;
  void StartEffect() override { Fade(endFadeValue, true); }
  void RevertEffect() override { Fade(startFadeValue, false); }

 private:
  void Fade(float alpha, bool touchableThen);
  void SetTouchable(bool touchable);
};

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
