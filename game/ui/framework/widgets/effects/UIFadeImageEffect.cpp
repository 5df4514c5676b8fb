/*
 * Drives the alpha of an image between two values with UIEffect's tween. With disableImage set,
 * the image is also switched on and off around the fades.
 */
#include "game/ui/framework/widgets/effects/UIEffect.h"
#include "runtime/canvas/graphics/Image.h"

// Fades one image in.
class UIFadeImageEffect : public UIEffect {
 public:
  Ref<Image> targetImage;
  float startFadeValue = 0, endFadeValue = 1;
  bool disableImage = false;  // while it is faded out
  FIELDS(UIFadeImageEffect, UIEffect, targetImage, startFadeValue, endFadeValue, disableImage)

  void InitializeEffect() override;
  void StartEffect() override;
  void RevertEffect() override;

 private:
  void SwitchImage(bool on);
};

void UIFadeImageEffect::InitializeEffect() {
  targetImage->color.a = startFadeValue;
  SwitchImage(false);
}

void UIFadeImageEffect::StartEffect() {
  // Switched on before the fade, or the fade would run unseen.
  SwitchImage(true);
  Run(FadeTo(targetImage, endFadeValue, effectDuration));
}

void UIFadeImageEffect::RevertEffect() {
  // Switched off only at the end, so the fading out can be seen.
  Run(FadeTo(targetImage, startFadeValue, effectDuration)).OnEnd([this] { SwitchImage(false); });
}

void UIFadeImageEffect::SwitchImage(bool on) {
  if (disableImage) targetImage->SetEnabled(on);
}
