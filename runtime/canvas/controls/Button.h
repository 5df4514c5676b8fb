#pragma once
#include "runtime/canvas/controls/BoundCall.h"
#include "runtime/canvas/controls/Control.h"

class Button : public Control, public IClickable {
 public:
  std::vector<BoundCall> onClick;  // bound in content; they come first
  FIELDS(Button, Control, onClick)

  Event<> clicked;

  // As if it were clicked, whatever its state.
  void Click();
  OPERATIONS(Control, Click)

  void OnClick(const Finger& finger) override;
};
