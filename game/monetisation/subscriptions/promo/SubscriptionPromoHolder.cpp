/*
 * Runs the promo's frames in order and hides each change behind an overlay. The items' callbacks
 * drive it: a fade start covers the screen, and a frame end swaps the items and uncovers it. Each
 * step is passed on to the UI layer, so SetUIReference must come before the first callback.
 */
#include "game/monetisation/subscriptions/promo/SubscriptionPromoHolder.h"

#include "game/monetisation/subscriptions/promo/SubscriptionPromoItem.h"
#include "game/monetisation/subscriptions/promo/UISubscriptionPromo.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"

namespace UI::Subscriptions {

// With the default fields, size 20 and ratio 2.16 give 2.5 + 1.5 = 4, while ratio 1.33 adds
// nothing and gives 2.5. Size 10 halves both results.
float ScaleCalculation::Calculate(float orthographic, float ratio) const {
  float zoom = orthographic / targetOrthographic;
  float extra = (maxTargetScale - minTargetScale) * zoom;
  if (includeAspectRatio) extra *= (ratio - minTargetRatio) / (maxTargetRatio - minTargetRatio);
  return minTargetScale * zoom + extra;
}

void SubscriptionPromoHolder::OnCreated() {
  for (Ref<SubscriptionPromoItem> item : items) {
    item->DisableItem();
    item->OnFrameStarted = [this] { ui->OnFrameStarted(); };
    item->OnIdleReached = [this] { ui->OnIdleReached(); };
    item->OnFadeStarted = [this] { OnFadeStarted(); };
    item->OnFrameEnded = [this] { OnFrameEnded(); };
  }
  overlayImage->color.a = 0;
  // The first frame starts only after every item has its callbacks; an empty list throws here.
  items.at(0)->EnableItem();
}

void SubscriptionPromoHolder::OnStart() {
  if (!Camera::Main()) return;
  float ratio = static_cast<float>(Screen::width) / static_cast<float>(Screen::height);
  float scale = calculation.Calculate(Camera::Main()->size, ratio);
  transform.SetLocalScale({scale, scale, scale});
}

void SubscriptionPromoHolder::ContinuePromo() { items[currentIndex]->ContinuePromo(); }

void SubscriptionPromoHolder::ForceStopPromo(std::function<void()> callback) {
  items[currentIndex]->OnForceStopPromo();
  // The callback runs once the overlay is opaque, and uncovering waits another half second.
  FadeOverlay(1).OnEnd([this, callback] {
    callback();
    FadeOverlay(0, 0.5f);
  });
}

void SubscriptionPromoHolder::OnFadeStarted() {
  ui->OnFadeStarted();
  FadeOverlay(1);
}

void SubscriptionPromoHolder::OnFrameEnded() {
  ui->OnFrameEnded();
  items[currentIndex]->DisableItem();
  bool isLast = currentIndex + 1 == items.size();
  if (!isLast) items[++currentIndex]->EnableItem();
  FadeOverlay(0, isLast ? 0.5f : 0);
}

Tween SubscriptionPromoHolder::FadeOverlay(float alpha, float delay) {
  // One overlay tween runs at a time, otherwise two would pull the alpha in different directions.
  delayTween.Kill();
  return delayTween = FadeTo(overlayImage, alpha, 0.25f).Delay(delay).Owner(this);
}

}  // namespace UI::Subscriptions
