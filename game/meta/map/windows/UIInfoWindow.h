#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class Text;

// A header and a few lines. The map behind it takes no touches.
class UIInfoWindow : public AWindowBase {
 public:
  Ref<Text> InfoText, HeaderText, infoLabel, headerLabel;  // a template may lack any
  Ref<Button> closeButton;
  FIELDS(UIInfoWindow, AWindowBase, InfoText, HeaderText, infoLabel, headerLabel, closeButton)

  void SetHeaderText(const std::string& text);
  void SetText(const std::string& text);
  void OnButtonClickCloseWindow() override;

  void OnCreated() override;
  void OnStart() override;

 protected:
  void InternalBack() override { HideWindow(false); }

 private:
  void FreeMap();
};
