#pragma once
#include "game/ui/framework/widgets/handlers/Destinations.h"
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class SetLocalizationText;

namespace UICanvas::Window {

// Asks whether to leave for the shop. Only the first answer counts.
class UIGoToShopWindow : public AWindowBase, public IGoToShopWindow {
 public:
  Ref<Button> agreeButton, discardButton;
  Ref<SetLocalizationText> question;  // as it stands in a battle
  FIELDS(UIGoToShopWindow, AWindowBase, agreeButton, discardButton, question)

  void SetupWindow(std::function<void()> agree, std::function<void()> discard) override;
  void OnButtonClickAgree();
  void OnButtonClickDiscard();

  void OnStart() override;

 protected:
  void InternalBack() override { OnButtonClickDiscard(); }

 private:
  bool TakeAnswer();

  std::function<void()> onAgree, onDiscard;
  bool answerReceived = false;
};

}  // namespace UICanvas::Window
