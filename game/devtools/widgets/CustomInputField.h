#pragma once
#include "runtime/canvas/controls/InputField.h"

// A line that is always typed into at its end.
class CustomInputField : public InputField {
  FIELDS(CustomInputField, InputField)

 public:
  void OnLateFrame() override {
    InputField::OnLateFrame();
    if (HasFocus()) MoveCaretToEnd();
  }
};
