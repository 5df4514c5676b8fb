/*
 * Grows a tip on Show and shrinks it on Hide, which the button, the four-second routine and a
 * press outside all lead to. Both go through Scale, which kills the running tween first so that
 * two never pull at the same size. infoPanelShowed falls only when the shrinking ends.
 */
#include "game/ui/framework/widgets/notices/UITips.h"

#include "game/core/text/LocalizationManager.h"
#include "game/ui/framework/widgets/PressOutside.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

void UITips::OnCreated() {
  SetText();
  // Looked up once, so the tip must already hang below its Raycaster when it is created.
  raycaster = GetAbove<Raycaster>();
  button->clicked.Add(Ref(this), [this] { Hide(false); });
}

void UITips::SetText() {
  // Without a key the text is left alone.
  if (localizationKey != LocalizationKey::None)
    infoText->text = LocalizationManager::GetTextByKey(ToText(localizationKey));
}

void UITips::SetTextDescription(const std::string& description) { infoText->text = description; }

void UITips::Show() {
  if (std::exchange(infoPanelShowed, true)) return;
  Scale(1);
  delayHide.Stop();
  delayHide = StartRoutine(HideAfterDelay());
}

Routine UITips::HideAfterDelay() {
  co_await RealSeconds(4);
  Hide(false);
}

void UITips::OnFrame() {
  if (infoPanelShowed && IsPressedOutside(infoHolder->object, raycaster)) Hide(false);
}

void UITips::Hide(bool immediately) {
  delayHide.Stop();
  Tween shrinking = Scale(0).OnEnd([this] { infoPanelShowed = false; });
  if (immediately) shrinking.Complete();
}

// In real time, for a tip must come and go in a pause as well.
Tween UITips::Scale(float to) {
  scaling.Kill();
  return scaling = ScaleTo(infoHolder, to, durationAnimation).Clock(Clock::Real).Owner(this);
}
