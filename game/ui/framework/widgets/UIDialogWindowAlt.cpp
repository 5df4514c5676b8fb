/*
 * Connects the three buttons of a choice window. Cancel calls Close, while accept and discard go
 * through DoAction, which leaves the window open, so either can be chosen repeatedly.
 */
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/controls/Button.h"

namespace UICanvas::Window::Common {

// A choice between two ways, or neither. Only cancelling closes it.
class UIDialogWindowAlt : public AAutoOpenWindow {
 public:
  Ref<Button> cancelButton, acceptButton, discardButton;
  FIELDS(UIDialogWindowAlt, AAutoOpenWindow, cancelButton, acceptButton, discardButton)

  void SetDialogInfo(std::function<void()> accept, std::function<void()> discard, std::function<void()> cancel);
  void DoAction(std::function<void()> action);

  void OnCreated() override;

 private:
  std::function<void()> cancelCallback, acceptCallback, discardCallback;
};

void UIDialogWindowAlt::OnCreated() {
  AAutoOpenWindow::OnCreated();
  cancelButton->clicked.Add(Ref(this), [this] { Close(); });
  // The member is read at the tap, so SetDialogInfo may be called after OnCreated, or again to
  // replace the answers.
  acceptButton->clicked.Add(Ref(this), [this] { DoAction(acceptCallback); });
  discardButton->clicked.Add(Ref(this), [this] { DoAction(discardCallback); });
}

void UIDialogWindowAlt::SetDialogInfo(std::function<void()> accept, std::function<void()> discard,
                                      std::function<void()> cancel) {
  acceptCallback = std::move(accept);
  discardCallback = std::move(discard);
  cancelCallback = std::move(cancel);
}

// Taking the action by value keeps it alive even if it calls SetDialogInfo and replaces the stored
// callback while running.
void UIDialogWindowAlt::DoAction(std::function<void()> action) {
  ClickSoundPlay();
  if (action) action();
}

}  // namespace UICanvas::Window::Common
