/*
 * Tells taps, double taps and holds apart on one map button and passes them to the map screen or
 * the camera. A press starts a timer that turns into scrolling; a click starts one that ends in a
 * single move, unless a second click comes first and makes it a double. The panel's slide and the
 * back's resize are tweens, each killed before a new one replaces it.
 */
#include "game/meta/map/controls/ScrollMapControl.h"

#include "game/core/scenes/InputManager.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/UIMainMap.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/input/Input.h"

namespace UI::Map {

void ScrollMapControl::OnCreated() {
  if (IsLeft()) changeSeasonButton->object.SetActive(false);
  SetButtonState(*changeSeasonButton, false);
  SetButtonState(*scrollButton, true);
  doubleButtonImage->SetEnabled(false);
}

// What was under way is brought to its end, for the control is back as soon as the other side's is let go.
void ScrollMapControl::OnDisabled() {
  // A waiting single click is dropped, not completed, since completing it would move the map.
  doubleClickTween.Kill();
  // Until backEffect ends both buttons are hidden, so dropping it would leave the control with
  // neither.
  for (Tween effect : {stateEffect, backEffect, doubleImageTween}) effect.Complete();
}

void ScrollMapControl::OnFrame() {
  if (isButtonPressed)
    MainMapCameraController::instance->Translate(speedScrollAfterPressedButton, {IsLeft() ? -1.0f : 1.0f, 0});
}

void ScrollMapControl::SetButtonState(CanvasGroup& button, bool on) {
  button.alpha = on ? 1 : 0;
  button.blocksTouches = button.interactive = on;
}

void ScrollMapControl::DeactivateAllButtons() {
  SetButtonState(*scrollButton, false);
  SetButtonState(*changeSeasonButton, false);
}

void ScrollMapControl::SetControlState(bool on) {
  // isShown starts empty, so the first call sets the panel moving either way, and later calls with
  // the same value do nothing.
  if (std::exchange(isShown, on) == on) return;
  stateEffect.Kill();
  stateEffect = TweenValue(panelRectTransform->Place(), on ? showedPosition : hidedPosition, stateEffectDuration,
                           [this](Vector2 place) { panelRectTransform->SetPlace(place); });
  stateEffect.Owner(panelRectTransform);
}

void ScrollMapControl::SetSeasonButtonState(bool on) {
  if (std::exchange(seasonStateActivated, on) == on) return;
  DeactivateAllButtons();
  // On a reversal midway the old tween's end must not show the wrong button; the new one starts
  // from the size reached so far.
  backEffect.Kill();
  backEffect = TweenValue(scrollBack->Size(), on ? seasonSize : defaultSize, sizeEffectDuration,
                          [this](Vector2 size) { scrollBack->SetSize(size); });
  backEffect.Owner(scrollBack).OnEnd([this, on] { SetButtonState(on ? *changeSeasonButton : *scrollButton, true); });
}

void ScrollMapControl::OnSeasonChangeButtonClick() {
  if (!IsLeft() && !UIBase::IsWindowOpening()) uiMainMap->LoadNextSeason();
}

void ScrollMapControl::OnScrollMapButtonClick() {
  if (Input::Touches().size() > 1 || isButtonPressed) return;
  if (MainMapCameraController::instance->IsScroll || InputManager::Instance().isMapBlockInput) return;
  // With the default delay of 0.4 s, clicks at 0 and 0.3 s make a double, while a second one at
  // 0.5 s starts a new wait, the first having already moved the map.
  if (doubleClickTween.IsActive()) return DoubleClick();
  doubleClickTween = CallAfter(doubleClickDelay, Clock::Real, this, [this] { SingleClick(); });
}

void ScrollMapControl::SingleClick() {
  IsLeft() ? uiMainMap->OnButtonClickMoveLeft() : uiMainMap->OnButtonClickMoveRight();
}

void ScrollMapControl::DoubleClick() {
  doubleClickTween.Kill();
  doubleButtonImage->SetEnabled(true);
  doubleImageTween = CallAfter(0.75f, Clock::Real, doubleButtonImage, [this] { doubleButtonImage->SetEnabled(false); });
  IsLeft() ? uiMainMap->OnButtonClickMoveLeftDouble() : uiMainMap->OnButtonClickMoveRightDouble();
}

void ScrollMapControl::OnButtonPointerDown() {
  uiMainMap->SetScrollState(IsLeft());
  KillScrollTween();
  scrollTween = CallAfter(btnDownDelayScroll, Clock::Real, this, [this] { isButtonPressed = true; });
}

// It counts as held a moment longer, so that the end of a hold is no click.
void ScrollMapControl::OnButtonPointerUp() {
  KillScrollTween();
  // A hold let go at 1.2 s keeps isButtonPressed until 1.3 s, so OnScrollMapButtonClick refuses
  // the click that comes with the release.
  CallAfter(0.1f, Clock::Real, this, [this] {
    isButtonPressed = false;
    uiMainMap->SetActiveScrollButton();
  });
}

}  // namespace UI::Map
