/*
 * Closes the help window by one path for both of its buttons: it switches aiming off in the data
 * manager, hides the dots of the running level and stores the closing under a key in Saved.
 */
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/progress/DataManager.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/storage/Saved.h"

// Says once that the aiming dots are gone now, and where to get them back.
class UIHelpAimingWindow : public AWindowBase {
  FIELDS(UIHelpAimingWindow, AWindowBase)

 public:
  void OnButtonClickOk();
  OPERATIONS(AWindowBase, OnButtonClickOk)
  void OnButtonClickCloseWindow() override;
  static void HideAiming();
  static void SaveCloseWindow();
};

void UIHelpAimingWindow::OnButtonClickOk() { OnButtonClickCloseWindow(); }

void UIHelpAimingWindow::OnButtonClickCloseWindow() {
  ClickSoundPlay();
  HideWindow(false);
  Logic::Global::DataManager::instance->DisableAiming();
  HideAiming();
  SaveCloseWindow();
}

void UIHelpAimingWindow::HideAiming() {
  // Without a gameplay controller there are no dots to hide, and returning here still lets the
  // caller go on to store the closing.
  if (!InfoGameplayController::instance) return;
  for (const auto& point : InfoGameplayController::instance->aimingPoints)
    if (point) point->SetActive(false);
}

void UIHelpAimingWindow::SaveCloseWindow() { Saved::SetInt("AIMING_HELPER_WINDOW_CLOSE", 1); }
