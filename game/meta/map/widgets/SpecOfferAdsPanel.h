#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Button;
class CanvasGroup;

// Slides up in a special offer, with a reward for an advert.
class SpecOfferAdsPanel : public Component {
 public:
  Ref<CanvasGroup> cg;
  Ref<Button> close, watchAd;
  float animationDuration = 0.5f;
  FIELDS(SpecOfferAdsPanel, Component, cg, close, watchAd, animationDuration)

  void Initialize(std::function<void()> onClicked);  // and hide
  void Show() { Show(animationDuration); }
  void Show(float duration);
  void Hide() { Hide(animationDuration); }
  void Hide(float duration);

 private:
  void SlideTo(float y, float duration);

  Tween animator;
  Vector2 localPosition;  // when shown
  std::function<void()> clicked;
};
