/*
 * Fades an image between two alpha values as one of the effects of a UIEffectControl, and can
 * switch it off while it is out.
 */
#pragma once
#include "game/ui/framework/widgets/effects/UIEffect.h"

class Image;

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
