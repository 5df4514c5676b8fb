#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Text;

namespace UICanvas::Window::Common {

// Least form: shows its two texts and keeps the two answers.
// A question that the player accepts or discards.
class UIDialogWindow : public AWindowBase {
 public:
  Ref<Text> dialogTitle, dialogDescription;
  FIELDS(UIDialogWindow, AWindowBase, dialogTitle, dialogDescription)

  void SetDialogInfo(const std::string& title, const std::string& description, std::function<void()> accept,
                     std::function<void()> discard);

 private:
  std::function<void()> acceptCallback, discardCallback;
};

}  // namespace UICanvas::Window::Common
