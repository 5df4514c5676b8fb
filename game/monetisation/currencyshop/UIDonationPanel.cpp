/*
 * Joins the shop's panel to the window system and to the level beneath it. OnStart opens the panel
 * unless the window is activated by hand; a window that stays follows the panel's own events
 * instead. While the shop is open the banner is hidden, and the opener waits in mainPanel until
 * RestoreOpener gives it back its canvas and time. Both the window's close button and the panel's
 * exit button end in CloseDonationPanel.
 */
#include "game/monetisation/currencyshop/UIDonationPanel.h"

#include "game/core/events/EventManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/monetisation/currencyshop/DonationPanel.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/animations/InstantHide.h"
#include "game/ui/framework/windows/animations/InstantOpen.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"

namespace UICanvas::Window {

void UIDonationPanel::OnCreated() {
  AAutoOpenWindow::OnCreated();
  object.Add<UIWindowManager::Adapters::Animations::Implementation::InstantOpen>();
  HideAnimation();
  Opening.Add(Ref(this), [this](IWindow&) { OnShopOpening(); });
  Opened.Add(Ref(this), [this](IWindow&) { SetBackFade(); });
  Closed.Add(Ref(this), [this](IWindow&) { OnShopClosed(); });
}

void UIDonationPanel::OnStart() {
  AAutoOpenWindow::OnStart();
  if (AllowManualActivation()) return;
  panel->InitializePanel();
  // The panel may close by itself, so it gets a callback that takes the window along.
  panel->ShowDonationPanel(initialPanelType, {}, [this] { OnPanelClosed(); });
}

void UIDonationPanel::OnDestroyed() {
  AAutoOpenWindow::OnDestroyed();
  // The flag is lowered here too, for a window that is destroyed before OnShopClosed has run.
  isOpenDonatPanel = false;
}

Ref<Image> UIDonationPanel::Background() const { return panel ? panel->Get<Image>() : nullptr; }

UIDonationPanel::InstantHide& UIDonationPanel::HideAnimation() {
  if (!Get<InstantHide>()) object.Add<InstantHide>();
  return *Get<InstantHide>();
}

void UIDonationPanel::SetDoNotDestroyOnClose(bool stays) {
  doNotDestroyOnClose = stays;
  HideAnimation().DestroyWhenClosed = !stays;
  // Both handlers are removed first, so that a repeated call with true does not attach them twice.
  panel->Opened.Remove(this, &UIDonationPanel::Show);
  panel->Closed.Remove(this, &UIDonationPanel::Hide);
  if (!stays) return;
  panel->Opened.Add(this, &UIDonationPanel::Show);
  panel->Closed.Add(this, &UIDonationPanel::Hide);
}

void UIDonationPanel::OnDonationPanelOpen(Ref<SceneObject> opener) {
  if (Ref<TutorialManager> tutorials = TutorialManager::instance) {
    tutorials->HideBonusLevelFinger();
    tutorials->DisableFinger();
  }
  // RestoreOpener holds the counterpart of this call, so each opening through here needs one
  // closing.
  EventManager::slowMotionPaused();
  mainPanel = opener;
}

void UIDonationPanel::OnButtonDonationPanelClose() {
  if (!isOpenDonatPanel) return;
  // This empties mainPanel. When the panel's closing then calls OnPanelClosed, the opener is not
  // restored a second time and the window is just hidden.
  RestoreOpener();
  panel->CloseDonationPanel();
}

// The exit button closes the panel without asking its window.
void UIDonationPanel::OnPanelClosed() {
  if (mainPanel) RestoreOpener();
  Hide();
}

void UIDonationPanel::RestoreOpener() {
  if (TutorialManager::instance) TutorialManager::instance->EnableFinger();
  Ref<SceneObject> opener = std::exchange(mainPanel, nullptr);
  // The opener may be gone or have no canvas; time is resumed below in either case.
  if (opener && opener->Get<::Canvas>()) opener->Get<::Canvas>()->SetEnabled(true);
  EventManager::resumeGame();
  EventManager::slowMotionUnpaused();
}

void UIDonationPanel::OnShopOpening() {
  isOpenDonatPanel = true;
  // What was on screen is remembered, so that closing does not bring up a banner that was not
  // there before.
  isBannerShownWas = Start_Ads::instance && Start_Ads::instance->IsBannerShown();
  if (isBannerShownWas) Start_Ads::instance->Hide_Small_Baner(false);
  if (Helper::IsActiveSceneIsGameScene()) StartRoutine(GiveWay());
}

// Touches rest while a window is coming, so one that comes right after the shop is the fight's, such as that of a win.
// It would lie under the shop, which has stopped its time, and take all touches.
Routine UIDonationPanel::GiveWay() {
  // The wait is in real time, since the shop has stopped the level's.
  co_await RealSeconds(0.2f);
  // The panel is closed directly, and its callback restores the opener.
  if (!WindowManager::Utility::IsTopmostWindow(*this)) panel->CloseDonationPanel();
}

void UIDonationPanel::SetBackFade() {
  if (backImage) backImage->color = {0, 0, 0, 1};
}

void UIDonationPanel::OnShopClosed() {
  isOpenDonatPanel = false;
  // The adverts object is checked again, as it may have gone while the shop was open.
  if (isBannerShownWas && Start_Ads::instance) Start_Ads::instance->Show_Small_Banner();
}

}  // namespace UICanvas::Window
