/*
 * Runs the pause of a level: it shows the day and a banner, and leads back, to a restart, to the
 * map or to the shop. OnCreated sets up the listeners for the shop overlay, which is made when the
 * window opens and closed along with it. A test drive is reported as interrupted before it is left
 * by restart or map. If the level has ended by the time of OnStart, the window removes itself.
 */
#include "game/ui/level/windows/UIPauseWindow.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationKey.h"
#include "game/core/text/LocalizationManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/LevelTitle.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {
namespace {

void ReportInterruptedTestDrive() {
  WeaponTestDriveManager::SendAnalyticEventLevelCompleted(WeaponTestDriveManager::LevelCompletionStatus::Interrupted);
}

// A lesson may take the touches while the window is on its way, and would wait for ever for the pause to end.
Routine GiveWayToLesson(Ref<UIPauseWindow> window) {
  // Both have to hold: before the window is open it can't be resumed from yet, and with touches
  // enabled no lesson is in the way.
  co_await Until([window] { return window->IsOpened() && !Touchables::enabled; });
  window->OnButtonClickResume();
}

}  // namespace

void UIPauseWindow::OnCreated() {
  BaseAwake();
  if (dayNumberText) dayNumberText->text = LevelTitle();
  ShowBanner();
  StartRoutine(GiveWayToLesson(Ref(this)));
}

void UIPauseWindow::BaseAwake() {
  AWindowBase::OnCreated();
  // Outside these three kinds of scene no listeners are added, so the window has no shop overlay
  // there.
  if (!SceneType::IsAnyOf({SceneType::LevelCampain, SceneType::LevelEndless, SceneType::LevelTankMode})) return;
  Opening.Add(this, &Self::OpenShopOverlay);
  Closed.Add(this, &Self::CloseShopOverlay);
}

void UIPauseWindow::ShowBanner() {
  if (Start_Ads::instance) Start_Ads::instance->Show_Small_Banner();
}

// The day may have been won while the window was on its way. Whoever went home from here would lose that.
void UIPauseWindow::OnStart() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  if (!info || !info->levelLogic || !info->levelLogic->IsGameEnded) return;
  // Taken off before the window goes, or its opening could still make an overlay for it.
  Opening.Remove(this, &Self::OpenShopOverlay);
  Destroy(Ref<SceneObject>(object));
}

// Ends the touch that the level may still hold and hides the banner from OnCreated; either
// controller may be gone by now.
void UIPauseWindow::OnDisabled() {
  if (InitController::instance) InitController::instance->EndTouch();
  if (Start_Ads::instance) Start_Ads::instance->Hide_Small_Baner(false);
}

// Any value other than Back and Play means the restart button.
void UIPauseWindow::SetButtonActive(Buttons button, bool status) {
  (button == Buttons::Back ? backBtn : button == Buttons::Play ? playBtn : restartBtn)->object.SetActive(status);
}

void UIPauseWindow::OnButtonClickRestart() {
  if (WeaponTestDriveManager::IsInTestDrive()) ReportInterruptedTestDrive();
  AWindowBase::OnButtonClickRestart();
}

void UIPauseWindow::OnButtonClickBackMapScene() {
  if (!WeaponTestDriveManager::IsInTestDrive()) {
    LoadingScreen::instance->MakeSceneSnapShot("UIPauseWindow");  // for the map, which may be opened much later
    return AWindowBase::OnButtonClickBackMapScene();
  }
  ReportInterruptedTestDrive();
  OnButtonClickExitBonusLevel();
  OnButtonClickShop();
}

void UIPauseWindow::Leave(LocalizationKey title, std::function<void()> leave) {
  // Without a kill there is nothing to lose, so the way is taken at once. From the first kill on
  // it is handed to a dialog.
  if (Logic::Global::StatisticController::Instance().enemiesKilledInLevel < 1) return leave();
  ShowDialogWindow(LocalizationManager::GetTextByKey(ToText(title)),
                   LocalizationManager::GetTextByKey(ToText(LocalizationKey::GoToShop)), std::move(leave), {});
}

void UIPauseWindow::OpenShopOverlay(IWindow&) {
  WindowManager::CreateWindowImmediate(WindowHandler::OverlayShopButton, [self = Ref(this)](UIOverlayShopButton& made) {
    // If the window has gone in the meantime, the new overlay has no owner to close it and is
    // destroyed here.
    self ? self->TakeShopOverlay(made) : Destroy(Ref<SceneObject>(made.object));
  });
}

void UIPauseWindow::TakeShopOverlay(UIOverlayShopButton& overlay) {
  shopOverlay = overlay;
  overlay.ShareButton().SetIsShown(false);
  overlay.ShopButton().Clicked = [self = Ref(this)] {
    // A won level is moved on before the shop opens, and no question is asked, since its kills are
    // not at stake.
    if (InfoGameplayController::instance->isLevelWin) {  // it only waits for a bird to leave
      self->OnButtonClickIncrementLevel();
      return self->OnButtonClickShop();
    }
    Leave(LocalizationKey::ExitMode, [self] {
      if (self) self->OnButtonClickShop();
    });
  };
}

void UIPauseWindow::CloseShopOverlay(IWindow&) {
  if (shopOverlay) shopOverlay->Close();
}

}  // namespace UICanvas::Window
