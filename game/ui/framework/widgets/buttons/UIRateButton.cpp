/*
 * Keeps a rating button hidden until the ratings controller allows it and a delay has passed. A
 * tap then counts only once the button's animation has reported its end, and only the first time.
 * While enabled, it listens to rateGame and takes the button away when asking is no longer
 * allowed.
 */
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/progression/rating/IRatingsController.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/framework/widgets/notices/UINotificationAnimListener.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

// Invites the player to rate the game, a little after its screen has come, and only when it is time to ask.
class UIRateButton : public Component {
 public:
  Ref<Button> rateButton;
  FIELDS(UIRateButton, Component, rateButton)

  void OnRateButtonClick();
  void OnAnimationEnded() { animationEnded = true; }  // until then it takes no tap
  void CheckRateButton();
  OPERATIONS(Component, OnAnimationEnded)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  bool buttonClicked = false, animationEnded = false;
  Tween delayTween;
};

void UIRateButton::OnCreated() {
  rateButton->clicked.Add(this, &UIRateButton::OnRateButtonClick);
  // An animation calls only its own object, and that is the one that hides.
  if (Ref relay = rateButton->Get<UINotificationAnimListener>())
    relay->onAnimationEnded.Add(this, &UIRateButton::OnAnimationEnded);
  // Hidden first, so it stays hidden when the conditions below aren't met.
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
  // A button still waiting must not appear on a screen that has been left.
  delayTween.Kill();
}

void UIRateButton::CheckRateButton() {
  // This only ever hides: while asking is still allowed, the delay and the button are left alone.
  if (InitController::instance->ratingsController->CanShowRateButton()) return;
  delayTween.Kill();
  rateButton->object.SetActive(false);
}

void UIRateButton::OnRateButtonClick() {
  // The order matters: a tap during the animation returns before buttonClicked is set, so it
  // doesn't use up the one click.
  if (!animationEnded || std::exchange(buttonClicked, true)) return;
  SoundsManager::PlaySound("Click");
  InitController::instance->ratingsController->RatingsAccepted();
  Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::GameRatings("Button_Rate");
  rateButton->object.SetActive(false);
}
