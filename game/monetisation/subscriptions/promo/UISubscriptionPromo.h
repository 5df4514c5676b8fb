/*
 * Declares the layer of texts, dots and buttons over the promo frames. The holder calls its On
 * methods as a frame advances, and the layer calls the holder back when a button is pressed.
 */
#pragma once
#include "game/core/text/TextKey.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class CanvasGroup;
class Text;
class UIButton;
namespace View {
class ToggleableObjects;
}

namespace UI::Subscriptions {

class SubscriptionPromoHolder;

// The texts and buttons of the promo, which ends in the subscription's window.
class UISubscriptionPromo : public Component {
 public:
  struct PromoData {
    TextKey TitleKey, DescriptionKey;
    RECORD(TitleKey, DescriptionKey)
  };

  static constexpr const char* SoundName = "VipPromo";

  Ref<SubscriptionPromoHolder> holder;
  Ref<CanvasGroup> globalGroup;
  Ref<UIButton> nextButton, skipButton;
  Ref<Text> panelTitle, panelDescription;
  // The dot whose index equals currentPromoIndex is lit, the others are not.
  std::vector<Ref<::View::ToggleableObjects>> toggleDots;
  std::vector<PromoData> data;  // one for each frame and dot
  Ref<Transform> fingerPosition;
  // Seconds of real time between the idle pose and the finger.
  float fingerDelay = 2;
  FIELDS(UISubscriptionPromo, Component, holder, globalGroup, nextButton, skipButton, panelTitle, panelDescription,
         toggleDots, data, fingerPosition, fingerDelay)

  void OnFrameStarted();
  void OnIdleReached();
  void OnFadeStarted();
  void OnFrameEnded();
  void OnNextButtonClicked();
  void OnSkipButtonClicked();

  void OnCreated() override;
  void OnStart() override;

 private:
  void CreateFinger();
  void HideFinger();
  Tween Fade(float alpha, float seconds);
  void OnStartSceneChange(const std::string&);
  // Static, so it can be handed to the holder as a plain callback.
  static void OpenPurchaseWindow();

  Ref<SceneObject> tutorialFinger;
  // Each is killed before its successor starts or its effect is cancelled.
  Tween globalFadeTween, tutorialTween;
  // Advances at each frame's end and equals data.size() after the last.
  size_t currentPromoIndex = 0;
};

}  // namespace UI::Subscriptions
