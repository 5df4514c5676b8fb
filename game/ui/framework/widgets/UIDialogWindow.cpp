/*
 * Shows a question and passes the player's answer to one of two callbacks. Both buttons lead to
 * Decide, which runs the chosen callback and then closes the window.
 */
#include "game/ui/framework/widgets/UIDialogWindow.h"

#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/time/Tween.h"

namespace UICanvas::Window::Common {

void UIDialogWindow::OnCreated() {
  AWindowBase::OnCreated();
  acceptButton->clicked.Add(this, &UIDialogWindow::OnAcceptButtonClick);
  discardButton->clicked.Add(this, &UIDialogWindow::OnDiscardButtonClick);
}

void UIDialogWindow::SetDialogInfo(const std::string& title, const std::string& description,
                                   std::function<void()> accept, std::function<void()> discard) {
  dialogTitle->text = title;
  dialogDescription->text = description;
  acceptCallback = std::move(accept);
  discardCallback = std::move(discard);
  // Counted from this call, so without SetDialogInfo no answer is ever taken.
  CallAfter(0.75f, Clock::Real, this, [this] { windowActive = true; });
}

// A window that is still opening can't hide: an answer taken then would leave it there for good.
void UIDialogWindow::Decide(std::function<void()> callback) {
  // The exchange comes last, so a tap that is too early doesn't use up the one decision.
  if (!windowActive || !IsOpened() || std::exchange(userTookDecision, true)) return;
  if (callback) callback();
  // The qualified call is needed: this class's own override leads back to Decide, which would
  // return at once and leave the window open.
  AWindowBase::OnButtonClickCloseWindow();
}

}  // namespace UICanvas::Window::Common
