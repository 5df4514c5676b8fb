/*
 * Shows the text, dots and buttons that go with each promo frame, and opens the purchase window at
 * the end. SubscriptionPromoHolder reports the frame's start, idle, fade and end; the next button
 * tells it to continue, and skip makes it stop. Both the last frame and a skip mark the promo as
 * watched. currentPromoIndex must keep step with the holder's own index.
 */
#include "game/monetisation/subscriptions/promo/UISubscriptionPromo.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/subscriptions/Subscriptions.h"
#include "game/monetisation/subscriptions/promo/SubscriptionPromoHolder.h"
#include "game/monetisation/subscriptions/windows/UISubscriptionWindow.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"

namespace UI::Subscriptions {

void UISubscriptionPromo::OnCreated() {
  nextButton->onButtonClick.Add(this, &UISubscriptionPromo::OnNextButtonClicked);
  skipButton->onButtonClick.Add(this, &UISubscriptionPromo::OnSkipButtonClicked);
  // The group stays invisible and deaf to input until the first frame starts.
  globalGroup->alpha = 0;
  globalGroup->interactive = false;
  nextButton->SetInteractable(false);
  holder->SetUIReference(this);
  CreateFinger();
  LoadingScreen::SceneLoadingRequested.Add(this, &UISubscriptionPromo::OnStartSceneChange);
}

void UISubscriptionPromo::CreateFinger() {
  tutorialFinger = Copy(Content::LoadTemplate("Tutorials/FingerTutotialShop"), fingerPosition);
  tutorialFinger->transform.SetLocalPosition({});
  tutorialFinger->transform.SetLocalScale({40, 40, 40});
  tutorialFinger->SetActive(false);
}

void UISubscriptionPromo::OnStart() { SoundsManager::BackgroundMusicStack.PlayMusic(*this, SoundName, 0.8f); }

// The music is stopped as soon as a scene load is requested.
void UISubscriptionPromo::OnStartSceneChange(const std::string&) {
  SoundsManager::BackgroundMusicStack.StopMusic(*this);
}

void UISubscriptionPromo::OnFrameStarted() {
  panelTitle->text = LocalizationManager::GetTextByKey(data.at(currentPromoIndex).TitleKey);
  panelDescription->text = LocalizationManager::GetTextByKey(data.at(currentPromoIndex).DescriptionKey);
  for (size_t i = 0; i < toggleDots.size(); i++) toggleDots[i]->SetObjectState(i == currentPromoIndex);
  // Input returns only when the texts have fully faded in.
  Fade(1, 0.35f).OnEnd([this] { globalGroup->interactive = true; });
}

void UISubscriptionPromo::OnIdleReached() {
  nextButton->SetInteractable(true);
  if (TutorialManager::instance) TutorialManager::instance->HideFinger();
  // The finger appears only if the player has not pressed next within fingerDelay seconds of real
  // time.
  tutorialTween = CallAfter(fingerDelay, Clock::Real, this, [this] { tutorialFinger->SetActive(true); });
}

void UISubscriptionPromo::OnNextButtonClicked() {
  // One press continues one frame; OnIdleReached enables the button again.
  nextButton->SetInteractable(false);
  holder->ContinuePromo();
  HideFinger();
}

void UISubscriptionPromo::OnFadeStarted() {
  globalGroup->interactive = false;
  Fade(0, 0.25f);
}

void UISubscriptionPromo::OnFrameEnded() {
  // The holder calls this before it enables the next item, so the new frame finds its own texts.
  // With three entries the first two ends return here, and the third opens the window.
  if (++currentPromoIndex != data.size()) return;
  IAPStoreManager::instance->subscriptions->PromoWatched();
  OpenPurchaseWindow();
}

void UISubscriptionPromo::OnSkipButtonClicked() {
  nextButton->SetInteractable(false);
  skipButton->SetInteractable(false);  // a second tap would open a second window
  // The window opens when the overlay has covered the frame, not at the tap.
  holder->ForceStopPromo(&OpenPurchaseWindow);
  HideFinger();
  // Saved at once, without waiting for the fade.
  IAPStoreManager::instance->subscriptions->PromoWatched();
}

void UISubscriptionPromo::OpenPurchaseWindow() {
  WindowManager::CreateWindowImmediate(WindowHandler::UISubscriptionWindow,
                                       [](UISubscriptionWindow& window) { window.OpenThroughPromo(); });
}

void UISubscriptionPromo::HideFinger() {
  // Without this a pending delay would show the finger after the press.
  tutorialTween.Kill();
  tutorialFinger->SetActive(false);
}

Tween UISubscriptionPromo::Fade(float alpha, float seconds) {
  globalFadeTween.Kill();
  return globalFadeTween = FadeTo(globalGroup, alpha, seconds).Owner(this);
}

}  // namespace UI::Subscriptions
