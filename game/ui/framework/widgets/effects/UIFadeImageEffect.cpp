#include "game/ui/framework/widgets/effects/UIFadeImageEffect.h"

#include "runtime/canvas/graphics/Image.h"

void UIFadeImageEffect::InitializeEffect() {
  targetImage->color.a = startFadeValue;
  SwitchImage(false);
}

void UIFadeImageEffect::StartEffect() {
  SwitchImage(true);
  Run(FadeTo(targetImage, endFadeValue, effectDuration));
}

void UIFadeImageEffect::RevertEffect() {
  Run(FadeTo(targetImage, startFadeValue, effectDuration)).OnEnd([this] { SwitchImage(false); });
}

void UIFadeImageEffect::SwitchImage(bool on) {
  if (disableImage) targetImage->SetEnabled(on);
}
