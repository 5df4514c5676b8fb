#include "game/tutorials/legacy/windows/UIHelpAimingWindow.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/progress/DataManager.h"
#include "runtime/storage/Saved.h"

void UIHelpAimingWindow::OnButtonClickOk() { OnButtonClickCloseWindow(); }

void UIHelpAimingWindow::OnButtonClickCloseWindow() {
  ClickSoundPlay();
  HideWindow(false);
  Logic::Global::DataManager::instance->DisableAiming();
  HideAiming();
  SaveCloseWindow();
}

void UIHelpAimingWindow::HideAiming() {
  if (!InfoGameplayController::instance) return;
  for (const auto& point : InfoGameplayController::instance->aimingPoints)
    if (point) point->SetActive(false);
}

void UIHelpAimingWindow::SaveCloseWindow() { Saved::SetInt("AIMING_HELPER_WINDOW_CLOSE", 1); }
