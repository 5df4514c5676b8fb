#include "game/ui/framework/widgets/UIDialogWindowAlt.h"

#include "runtime/canvas/controls/Button.h"

namespace UICanvas::Window::Common {

void UIDialogWindowAlt::OnCreated() {
  AAutoOpenWindow::OnCreated();
  cancelButton->clicked.Add(Ref(this), [this] { Close(); });
  acceptButton->clicked.Add(Ref(this), [this] { DoAction(acceptCallback); });
  discardButton->clicked.Add(Ref(this), [this] { DoAction(discardCallback); });
}

void UIDialogWindowAlt::SetDialogInfo(std::function<void()> accept, std::function<void()> discard,
                                      std::function<void()> cancel) {
  acceptCallback = std::move(accept);
  discardCallback = std::move(discard);
  cancelCallback = std::move(cancel);
}

void UIDialogWindowAlt::DoAction(std::function<void()> action) {
  ClickSoundPlay();
  if (action) action();
}

}  // namespace UICanvas::Window::Common
