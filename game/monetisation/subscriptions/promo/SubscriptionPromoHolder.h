#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Image;

namespace UI::Subscriptions {

class SubscriptionPromoItem;
class UISubscriptionPromo;

// The scale that suits a camera's size and a screen's shape. Beyond its two shapes it extrapolates.
struct ScaleCalculation {
  float targetOrthographic = 20;
  float maxTargetScale = 4, minTargetScale = 2.5f;
  float maxTargetRatio = 2.16f, minTargetRatio = 1.33f;
  bool includeAspectRatio = true;
  RECORD(targetOrthographic, maxTargetScale, minTargetScale, maxTargetRatio, minTargetRatio, includeAspectRatio)

  float Calculate(float orthographic, float ratio) const;
};

// Plays the frames of the promo one after the other, and covers each change.
class SubscriptionPromoHolder : public Component {
 public:
  std::vector<Ref<SubscriptionPromoItem>> items;
  Ref<Image> overlayImage;
  ScaleCalculation calculation;
  FIELDS(SubscriptionPromoHolder, Component, items, overlayImage, calculation)

  void SetUIReference(Ref<UISubscriptionPromo> layer) { ui = layer; }
  void ContinuePromo();
  void ForceStopPromo(std::function<void()> callback);  // called when the frame is covered

  void OnCreated() override;
  void OnStart() override;

 private:
  void OnFadeStarted();
  void OnFrameEnded();
  Tween FadeOverlay(float alpha, float delay = 0);

  Ref<UISubscriptionPromo> ui;
  size_t currentIndex = 0;
  Tween delayTween;
};

}  // namespace UI::Subscriptions
