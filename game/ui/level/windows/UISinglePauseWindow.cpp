/*
 * Shows the number of kills in the pause window of the endless mode and lets the player abandon
 * the run. The exit button goes through Leave to ExitConfirm, which returns to the previous scene
 * and then reports the run as lost, with a different report for each variant of the mode.
 */
#include "game/core/text/LocalizationKey.h"
#include "game/core/text/Wording.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/endless/logic/EndlessAnalytics.h"
#include "game/modes/endless/logic/EndlessModeSelector.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/level/windows/UIPauseWindow.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

// The pause of the endless mode: it shows the run's kills, and leaving it gives the run up.
class UISinglePauseWindow : public UIPauseWindow {
  FIELDS(UISinglePauseWindow, UIPauseWindow)

 public:
  void OnButtonClickOnExit();
  OPERATIONS(UIPauseWindow, OnButtonClickOnExit)

  void OnCreated() override;

 private:
  void ExitConfirm();
};

void UISinglePauseWindow::OnCreated() {
  BaseAwake();
  int kills = Logic::Global::StatisticController::Instance().enemiesKilledInLevel;
  if (dayNumberText) dayNumberText->text = Wording::Label("Kills") + " " + std::to_string(kills);
  ShowBanner();
}

void UISinglePauseWindow::OnButtonClickOnExit() {
  // A tap that lands while the window is still opening is ignored.
  if (IsWindowOpening()) return;
  ClickSoundPlay();
  // The callback may come after the window is gone, so it holds a Ref and checks it first.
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
