#include "game/ui/level/windows/UISinglePauseWindow.h"

#include "game/core/text/LocalizationManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/endless/EndlessAnalytics.h"
#include "game/modes/endless/EndlessModeSelector.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

void UISinglePauseWindow::OnCreated() {
  BaseAwake();
  int kills = Logic::Global::StatisticController::Instance().enemiesKilledInLevel;
  if (dayNumberText) dayNumberText->text = LocalizationManager::GetTextByKey("Kills") + ": " + std::to_string(kills);
  ShowBanner();
}

void UISinglePauseWindow::OnButtonClickOnExit() {
  if (IsWindowOpening()) return;
  ClickSoundPlay();
  Leave(LocalizationKey::Exit, [self = Ref(this)] {
    if (self) self->ExitConfirm();
  });
}

void UISinglePauseWindow::ExitConfirm() {
  ReturnToPreviousScene();
  if (EndlessModeSelector::Mode() == ABEndlessModeTestType::Old)
    EndlessAnalytics::OldEndlessModeLost(false);
  else
    GameMessages::EndlessModeLost(false);
}

}  // namespace UICanvas::Window
