/*
 * Scales a popup up from nothing, waits, and scales it down again. One tween, popupTween, holds
 * first the growth and then the wait, so killing it stops whichever is running.
 */
#include "game/meta/map/widgets/UIInfoPopup.h"

#include "game/ui/framework/widgets/PressOutside.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI::Additional {

void UIInfoPopup::OnCreated() {
  if (!graphicRaycaster) graphicRaycaster = GetAbove<Raycaster>();
  if (closeButton) closeButton->clicked.Add(this, &UIInfoPopup::ClosePopup);
  if (hideOnAwake) transform.SetLocalScale({});
}

void UIInfoPopup::OnFrame() {
  if (popupShowed && popupRectTransform && graphicRaycaster &&
      IsPressedOutside(popupRectTransform->object, graphicRaycaster))
    ClosePopup();
}

void UIInfoPopup::SetPopupText(const std::string& text) {
  if (popupText) popupText->text = text;
}

void UIInfoPopup::ShowPopup() {
  if (!object.IsActive()) return;
  popupShowed = true;
  BounceTo(targetScale, popupShowDuration);
  // By default 0.5 seconds of growth, 4 of waiting and 0.25 of shrinking. Showing it again
  // meanwhile starts the whole count afresh.
  popupTween.OnEnd(
      [this] { popupTween = CallAfter(popupActiveTime, Clock::Real, [this] { ClosePopup(); }).Owner(this); });
}

void UIInfoPopup::ClosePopup() {
  if (!object.IsActive()) return;
  popupShowed = false;
  BounceTo({}, popupShowDuration / 2);
}

void UIInfoPopup::ForceClosePopup() {
  if (object.IsActive()) Vanish();
}

void UIInfoPopup::BounceTo(Vector3 scale, float duration) {
  popupTween.Kill();
  popupTween = ScaleTo(transform, scale, duration).Ease(Ease::OutBounce).Clock(Clock::Real);
}

void UIInfoPopup::Vanish() {
  // Without this a wait left over would still close the popup after it had been hidden at once.
  popupTween.Kill();
  transform.SetLocalScale({});
  popupShowed = false;
}

}  // namespace UI::Additional
