/*
 * Wires the two buttons and the currency panels when the window is created, then opens it from a
 * routine. From Opening to Closed the window holds its own context on the panels and listens to
 * clicks on gold and jewels.
 */
#include "game/abilities/boosters/windows/ABoostersWindow.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/PurseClicks.h"
#include "game/ui/framework/windows/IAutoOpenedWindow.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/controls/Button.h"

namespace Logic::Boosters::UI {

void ABoostersWindow::OnCreated() {
  AWindowBase::OnCreated();
  SetInputEnabled(true);
  closeButton->clicked.Add(this, &ABoostersWindow::Cancel);
  applyButton->clicked.Add(this, &ABoostersWindow::Apply);
  // Subscribed before the routine starts, so that the opening cannot be missed.
  Opening.Add(this, &ABoostersWindow::TakePurse);
  Closed.Add(this, &ABoostersWindow::LeavePurse);
  StartRoutine(Appear());
}

// The level waits for this window, so it opens even while the loading screen is still fading.
Routine ABoostersWindow::Appear() {
  // A frame later OnCreated has run to its end, in derived windows too.
  co_await NextFrame();
  auto opener = Get<IAutoOpenedWindow>();
  opener->SetAllowFadeWhenLoading(true);
  opener->ManualActivation();
}

void ABoostersWindow::CloseWith(const std::function<void()>& answer) {
  if (!IsOpened()) return;
  // Closing comes before the answer, so the callback runs after the window was told to close. With
  // no callback set, the window just closes.
  CloseWindow();
  if (answer) answer();
}

void ABoostersWindow::CloseWindow() {
  // Switched off before the hiding begins, so that a window on its way out takes no more touches.
  SetInputEnabled(false);
  HideWindow(true);
}

void ABoostersWindow::SetInputEnabled(bool on) { interaction->blocksTouches = on; }

void ABoostersWindow::TakePurse(IWindow&) {
  CurrencyPanels::PushContext(this);
  CurrencyPanels::AddClickedListener(this, &ABoostersWindow::OnPurseClicked,
                                     {CurrencyPanels::Gold(), CurrencyPanels::Jewel()});
}

// Has to mirror TakePurse, with the same listener and the same two panels, or a subscription would
// outlive the window's opening.
void ABoostersWindow::LeavePurse(IWindow&) {
  CurrencyPanels::RemoveContext(this);
  CurrencyPanels::RemoveClickedListener(this, &ABoostersWindow::OnPurseClicked,
                                        {CurrencyPanels::Gold(), CurrencyPanels::Jewel()});
}

void ABoostersWindow::OnPurseClicked(ACurrencyPanel::ClickedEventArgs& args) { StayInScene(*this, args); }

}  // namespace Logic::Boosters::UI
