/*
 * Runs a tooltip through springing up, staying and shrinking, with one routine at a time.
 * ShowPanel starts a routine that ends by hiding the panel; ClosePanel replaces it with the hiding
 * alone. infoPanelShowed bars a second opening, closingStarted a second closing, and panelShowed
 * lets a press outside count. ForceClosePanel drops all of it at once.
 */
#include "game/monetisation/currencyshop/InfoButtonControl.h"

#include "game/core/sound/SoundsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/widgets/PressOutside.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/graphics/Text.h"

namespace View::Shop::Donation {
namespace {
// Tweens and the wait in HideInfoPanel share this time, so the flags fall when the shrinking is
// over.
constexpr float tooltipMotionTime = 0.5f;
}

void InfoButtonControl::OnCreated() {
  if (!raycaster) raycaster = GetAbove<Raycaster>();
  ForceClosePanel();
}

void InfoButtonControl::SetInfoText(const std::string& newText) {
  Ref<Text> label = GetBelow<Text>(Inactive::Include);
  if (!label) return GameMessages::Report("There is no text field for info string!");
  label->text = newText;
}

void InfoButtonControl::ShowPanel() {
  if (infoPanelShowed || !object.IsActive()) return;
  infoPanelShowed = true;
  Run(ShowInfoPanel());
  SoundsManager::PlaySound("Click");
}

void InfoButtonControl::ClosePanel() {
  if (closingStarted || !object.IsActive()) return;
  closingStarted = true;
  Run(HideInfoPanel());
}

void InfoButtonControl::OnClosePanelButtonClicked() {
  ClickSoundPlay();
  ClosePanel();
}

void InfoButtonControl::ForceClosePanel() {
  // The routine is stopped before the flags are reset, or the rest of it would still run and start
  // tweens on a closed panel.
  routine.Stop();
  KillTweens();
  panelShowed = infoPanelShowed = closingStarted = false;
  if (panelTransform) panelTransform->SetLocalScale({});
  if (panelBack) panelBack->color.a = 0;
}

void InfoButtonControl::OnFrame() {
  // panelShowed is set when the opening tween ends, so the press that opened the tooltip does not
  // close it at once.
  if (!panelShowed || !infoPanelShowed || closingStarted || !panelTransform || !raycaster) return;
  if (IsPressedOutside(panelTransform->object, raycaster)) ClosePanel();
}

void InfoButtonControl::OnDisabled() {
  UIBase::OnDisabled();
  // Left set, infoPanelShowed would make the next ShowPanel return without doing anything.
  ForceClosePanel();
}

Routine InfoButtonControl::ShowInfoPanel() {
  Animate(targetScale, 0.5f);
  scaleTween.OnEnd([this] { panelShowed = true; });
  // The wait starts together with the opening. With the default of 4 seconds the panel stands
  // fully open for 3.5 and is gone after 4.5.
  co_await RealSeconds(panelShowTime);
  co_await HideInfoPanel();
}

Routine InfoButtonControl::HideInfoPanel() {
  panelShowed = false;
  Animate({}, 0);
  co_await RealSeconds(tooltipMotionTime);
  infoPanelShowed = closingStarted = false;
}

void InfoButtonControl::Run(Routine motion) {
  routine.Stop();
  routine = StartRoutine(std::move(motion));
}

void InfoButtonControl::Animate(Vector3 scale, float backAlpha) {
  // Running tweens end first, so that an opening and a closing do not pull at the same scale.
  KillTweens();
  scaleTween = ScaleTo(panelTransform, scale, tooltipMotionTime).Ease(Ease::OutBounce).Clock(Clock::Real).Owner(this);
  if (panelBack) fadeTween = FadeTo(panelBack, backAlpha, tooltipMotionTime).Clock(Clock::Real);
}

void InfoButtonControl::KillTweens() {
  scaleTween.Kill();
  fadeTween.Kill();
}

}  // namespace View::Shop::Donation
