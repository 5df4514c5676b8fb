#include "game/ui/framework/widgets/UIDialogWindow.h"

#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window::Common {

void UIDialogWindow::SetDialogInfo(const std::string& title, const std::string& description,
                                   std::function<void()> accept, std::function<void()> discard) {
  dialogTitle->text = title;
  dialogDescription->text = description;
  acceptCallback = std::move(accept);
  discardCallback = std::move(discard);
}

}  // namespace UICanvas::Window::Common
