#include "game/meta/map/cloud/UISaveScreenshot.h"

#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/math/Random.h"
#include "runtime/time/Tween.h"

void UISaveScreenshot::PrepareWindow() {
  animator->SetEnabled(false);
  photoEffectImage->color = {1, 1, 1, 0};
  photoImage->color = {1, 1, 1, 1};
  photoBackground->SetActive(false);
}

void UISaveScreenshot::FlashEffect(float fadeValue, float duration) {
  photoEffectImage->SetEnabled(true);
  FadeTo(photoEffectImage, fadeValue, duration);
}

void UISaveScreenshot::DisableFlashEffect() { photoEffectImage->SetEnabled(false); }

void UISaveScreenshot::BackgroundScaleAndTwist(float duration) {
  constexpr float widestTwist = 22.6f;  // degrees
  Spin(photoBackground->transform, Random::Shared().Range(-widestTwist, widestTwist), duration);
  DoBackgroundScale(0.5f, duration);
}

void UISaveScreenshot::DoBackgroundScale(float amount, float duration) {
  ScaleTo(photoBackground->transform, amount, duration);
}

void UISaveScreenshot::CloseWindow(float duration) {
  FadeTo(Get<Image>(), 0, duration).Clock(Clock::Real).OnEnd([this] { Destroy(Ref<SceneObject>(object)); });
}

void UISaveScreenshot::PlayAnimatorStamp() { animator->SetEnabled(true); }
