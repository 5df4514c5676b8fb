#pragma once
#include "game/ui/framework/widgets/handlers/Destinations.h"
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class Text;

namespace UICanvas::Window::Common {

// A question that the player accepts or discards, once. The tap that brought it can't answer it by accident.
class UIDialogWindow : public AWindowBase, public IDialogWindow {
 public:
  Ref<Text> dialogTitle, dialogDescription;
  Ref<Button> acceptButton, discardButton;
  FIELDS(UIDialogWindow, AWindowBase, dialogTitle, dialogDescription, acceptButton, discardButton)

  void SetDialogInfo(const std::string& title, const std::string& description, std::function<void()> accept,
                     std::function<void()> discard) override;
  void OnAcceptButtonClick() { Decide(acceptCallback); }
  void OnDiscardButtonClick() { Decide(discardCallback); }
  void OnButtonClickCloseWindow() override { OnDiscardButtonClick(); }

  void OnCreated() override;

 private:
  void Decide(std::function<void()> callback);

  std::function<void()> acceptCallback, discardCallback;
  bool windowActive = false, userTookDecision = false;
};

}  // namespace UICanvas::Window::Common
