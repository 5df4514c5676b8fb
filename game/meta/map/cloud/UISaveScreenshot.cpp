/*
 * Provides the separate steps of a photo effect for a caller to play in turn. PrepareWindow sets
 * the starting state and so comes first; CloseWindow comes last, as it destroys the object when
 * its fade ends.
 */
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/math/Random.h"
#include "runtime/time/Tween.h"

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

void UISaveScreenshot::PrepareWindow() {
  // Keeps the stamp from playing until PlayAnimatorStamp enables the animator.
  animator->SetEnabled(false);
  photoEffectImage->color = {1, 1, 1, 0};
  photoImage->color = {1, 1, 1, 1};
  photoBackground->SetActive(false);
}

void UISaveScreenshot::FlashEffect(float fadeValue, float duration) {
  // An earlier DisableFlashEffect leaves the image off, and a fade on it would then be invisible.
  photoEffectImage->SetEnabled(true);
  FadeTo(photoEffectImage, fadeValue, duration);
}

void UISaveScreenshot::DisableFlashEffect() { photoEffectImage->SetEnabled(false); }

void UISaveScreenshot::BackgroundScaleAndTwist(float duration) {
  constexpr float widestTwist = 22.6f;  // degrees
  // The angle is drawn anew at each call, up to 22.6 degrees either way, and takes as long as the
  // shrink to 0.5 below.
  Spin(photoBackground->transform, Random::Shared().Range(-widestTwist, widestTwist), duration);
  DoBackgroundScale(0.5f, duration);
}

void UISaveScreenshot::DoBackgroundScale(float amount, float duration) {
  ScaleTo(photoBackground->transform, amount, duration);
}

void UISaveScreenshot::CloseWindow(float duration) {
  // Runs on the real clock, so a paused or slowed game time doesn't hold up the closing.
  FadeTo(Get<Image>(), 0, duration).Clock(Clock::Real).OnEnd([this] { Destroy(Ref<SceneObject>(object)); });
}

void UISaveScreenshot::PlayAnimatorStamp() { animator->SetEnabled(true); }
