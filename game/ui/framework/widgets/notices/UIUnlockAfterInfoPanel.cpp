/*
 * Shows a panel for a while and shrinks it again, by itself or through ClosePanel. infoPanelShowed
 * holds from ShowPanel to the end of the shrinking and turns away a second ShowPanel, while
 * closingStarted does the same for ClosePanel.
 */
#include "game/ui/framework/widgets/notices/UIUnlockAfterInfoPanel.h"

#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/ui/framework/widgets/PressOutside.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/graphics/Text.h"

std::string UnlockedAfterText(int level) {
  return LocalizationManager::GetTextByKey("UnlockedAfter") + " " + std::to_string(level) + " " +
         LocalizationManager::GetTextByKey("AfterDay");
}

void UIUnlockAfterInfoPanel::OnEnabled() {
  EventManager::languageChange.Add(this, &UIUnlockAfterInfoPanel::OnLanguageChanged);
}

void UIUnlockAfterInfoPanel::OnDisabled() {
  EventManager::languageChange.Remove(this, &UIUnlockAfterInfoPanel::OnLanguageChanged);
  // The routine that would have closed it ends with the object.
  if (!infoPanelShowed && !closingStarted) return;
  // Left true, infoPanelShowed would make ShowPanel return at once after the object is enabled
  // again.
  infoPanelShowed = closingStarted = false;
  scaling.Kill();
  if (panelTransform) panelTransform->SetLocalScale({});
}

void UIUnlockAfterInfoPanel::SetInfoText(int level) {
  // Kept so that OnLanguageChanged can build the sentence anew.
  openAfterLevel = level;
  infoTxt->text = UnlockedAfterText(level);
}

void UIUnlockAfterInfoPanel::ShowPanel() {
  if (std::exchange(infoPanelShowed, true)) return;
  // ClosePanel on a hidden panel still starts Shrink, whose end would clear infoPanelShowed in the
  // middle of this showing, so its flag and routine go first.
  closingStarted = false;
  StopRoutines();
  StartRoutine(ShowForAWhile());
}

void UIUnlockAfterInfoPanel::OnFrame() {
  if (infoPanelShowed && !closingStarted && IsPressedOutside(panelTransform->object, GetAbove<Raycaster>()))
    ClosePanel();
}

void UIUnlockAfterInfoPanel::ClosePanel() {
  if (std::exchange(closingStarted, true)) return;
  StopRoutines();
  StartRoutine(Shrink());
}

Routine UIUnlockAfterInfoPanel::ShowForAWhile() {
  Scale({1, 1, 0});
  co_await RealSeconds(4);
  co_await Shrink();
}

Routine UIUnlockAfterInfoPanel::Shrink() {
  Scale({});
  // A fixed wait, so durationAnim must not exceed it if the panel is to be gone when the flags
  // fall.
  co_await RealSeconds(0.5f);
  infoPanelShowed = closingStarted = false;
}

void UIUnlockAfterInfoPanel::Scale(Vector3 to) {
  scaling.Kill();
  scaling = ScaleTo(panelTransform, to, durationAnim).Clock(Clock::Real);
}
