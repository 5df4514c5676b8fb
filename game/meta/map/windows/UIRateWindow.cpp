/*
 * Opens with its effects off and its animator stopped, starts both after a short delay, and takes
 * an answer only after a second one. Accept and cancel each close the window, pass the answer to
 * the ratings controller and report it; going back counts as a cancel. Closing clears
 * canClickButtons, so a second tap finds the window locked.
 */
#include "game/meta/map/windows/UIRateWindow.h"

#include "game/core/scenes/InitController.h"
#include "game/meta/progression/rating/IRatingsController.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "runtime/animation/Animator.h"
#include "runtime/time/Tween.h"

using Grindle::Assets::Scripts::Analytics::Analytics;
using Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;

void UIRateWindow::OnCreated() {
  AWindowBase::OnCreated();
  Opened.Add(Ref(this), [](IWindow&) { Analytics::RateWindow_Showed(Analytics::RateProposeSource::PopUpWindow); });
}

void UIRateWindow::OnEnabled() {
  AWindowBase::OnEnabled();
  if (windowAnimator) windowAnimator->speed = 0;
  SetObjectsState(false);
  StartRoutine(Awaken());
  GameMessages::OnRateWindowShowed(1);
}

// The same delay runs twice: with 0.15 the effects start after 0.15 s and taps count from about
// 0.3 s.
Routine UIRateWindow::Awaken() {
  co_await RealSeconds(effectEnableDelay);
  EffectStart();
  co_await RealSeconds(effectEnableDelay);
  canCloseWindow = true;
}

void UIRateWindow::EffectStart() {
  if (windowAnimator) windowAnimator->speed = 1;
  SetObjectsState(true);
}

void UIRateWindow::SetObjectsState(bool state) {
  for (const Ref<SceneObject>& effect : effectObjects)
    if (effect) effect->SetActive(state);
}

bool UIRateWindow::TakesAnswer() const { return canClickButtons && canCloseWindow && !IsWindowOpening(); }

void UIRateWindow::OnRateButtonClicked() {
  if (!TakesAnswer()) return;
  Analytics::Rate_click(Analytics::RateClickSource::PopUpWindow);
  InitController::instance->ratingsController->RatingsAccepted();
  // This call tests TakesAnswer again and then clears canClickButtons itself, so clearing the flag
  // before it would leave the window open.
  OnButtonClickCloseWindow();
  GameMessages::OnRateWindowAccept(1);
  DodIrAreZezuzuvirIrarar::GameRatings("Window_Accept");
}

void UIRateWindow::OnCancelButtonClicked() {
  if (!TakesAnswer()) return;
  OnButtonClickCloseWindow();
  InitController::instance->ratingsController->RatingsCancelled();
  GameMessages::OnRateWindowDiscard(1);
  DodIrAreZezuzuvirIrarar::GameRatings("Window_discard");
}

void UIRateWindow::OnButtonClickCloseWindow() {
  if (!TakesAnswer()) return;
  canClickButtons = false;
  // Without an animator to stop, the effects are switched off half a second later instead.
  if (windowAnimator)
    windowAnimator->speed = 0;
  else
    CallAfter(0.5f, Clock::Real, [this] { SetObjectsState(false); }).Owner(this);
  AWindowBase::OnButtonClickCloseWindow();
}
