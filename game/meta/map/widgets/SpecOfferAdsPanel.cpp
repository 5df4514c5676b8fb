/*
 * Slides the panel between its place in the layout and one panel height below it. Show and Hide
 * both go through SlideTo, which replaces the running tween.
 */
#include "game/meta/map/widgets/SpecOfferAdsPanel.h"

#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/Button.h"

void SpecOfferAdsPanel::Initialize(std::function<void()> onClicked) {
  clicked = std::move(onClicked);
  // Must be read before the first Hide, which moves the panel away from it.
  localPosition = RectTransform::Of(transform).Place();
  watchAd->clicked.Add(Ref(this), [this] {
    if (clicked) clicked();
  });
  close->clicked.Add(Ref(this), [this] { Hide(); });
  Hide(0);
  animator.Complete();
}

void SpecOfferAdsPanel::Show(float duration) {
  SlideTo(localPosition.y, duration);
  // Set after SlideTo, which makes a new tween and turns the buttons off until this end.
  animator.OnEnd([this] { cg->interactive = true; });
}

void SpecOfferAdsPanel::Hide(float duration) {
  SlideTo(localPosition.y - RectTransform::Of(transform).Height(), duration);
}

void SpecOfferAdsPanel::SlideTo(float y, float duration) {
  cg->interactive = false;
  animator.Kill();
  RectTransform& rect = RectTransform::Of(transform);
  // Place and local position differ by a fixed offset: with local 50 and place 20, a target of -80
  // becomes -50.
  float toLocal = rect.LocalPosition().y - rect.Place().y;
  animator = MoveLocalYTo(transform, y + toLocal, duration).Ease(Ease::OutBack).Clock(Clock::Real);
}
