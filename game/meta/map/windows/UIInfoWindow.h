#pragma once
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/graphics/Text.h"

// Least form: shows a header and a text.
class UIInfoWindow : public AWindowBase {
 public:
  Ref<Text> InfoText, HeaderText;
  FIELDS(UIInfoWindow, AWindowBase, InfoText, HeaderText)

  void SetHeaderText(const std::string& text) {
    if (HeaderText) HeaderText->text = text;
  }
  void SetText(const std::string& text) {
    if (InfoText) InfoText->text = text;
  }
};
