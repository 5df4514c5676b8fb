#include "game/ui/framework/widgets/buttons/UIRateButton.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/progression/rating/IRatingsController.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/framework/widgets/notices/UINotificationAnimListener.h"
#include "runtime/canvas/controls/Button.h"

void UIRateButton::OnCreated() {
  rateButton->clicked.Add(this, &UIRateButton::OnRateButtonClick);
  // An animation calls only its own object, and that is the one that hides.
  if (Ref relay = rateButton->Get<UINotificationAnimListener>())
    relay->onAnimationEnded.Add(this, &UIRateButton::OnAnimationEnded);
  rateButton->object.SetActive(false);
  if (InitController::instance->ratingsController->CanShowRateButton() &&
      !InitController::UseBonusLevelOverridedSettings())
    delayTween = CallAfter(2, Clock::Real, this, [this] {
      if (rateButton) rateButton->object.SetActive(true);
    });
}

void UIRateButton::OnEnabled() { EventManager::rateGame.Add(this, &UIRateButton::CheckRateButton); }

void UIRateButton::OnDisabled() {
  EventManager::rateGame.Remove(this, &UIRateButton::CheckRateButton);
  delayTween.Kill();
}

void UIRateButton::CheckRateButton() {
  if (InitController::instance->ratingsController->CanShowRateButton()) return;
  delayTween.Kill();
  rateButton->object.SetActive(false);
}

void UIRateButton::OnRateButtonClick() {
  if (!animationEnded || std::exchange(buttonClicked, true)) return;
  SoundsManager::PlaySound("Click");
  InitController::instance->ratingsController->RatingsAccepted();
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::GameRatings("Button_Rate");
  rateButton->object.SetActive(false);
}
