#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Animator;
class Image;

// The steps by which a flash turns the screen into the photograph of a saved game.
class UISaveScreenshot : public UIBase {
 public:
  Ref<Animator> animator;
  Ref<Image> photoEffectImage, photoImage;
  Ref<SceneObject> photoBackground;
  FIELDS(UISaveScreenshot, UIBase, animator, photoEffectImage, photoImage, photoBackground)

  void PrepareWindow();
  void FlashEffect(float fadeValue, float duration);
  void DisableFlashEffect();
  void BackgroundScaleAndTwist(float duration);
  void DoBackgroundScale(float amount, float duration);
  void CloseWindow(float duration);
  void PlayAnimatorStamp();
  OPERATIONS(UIBase, PrepareWindow, DisableFlashEffect, BackgroundScaleAndTwist, CloseWindow, PlayAnimatorStamp)
};
