#pragma once
#include "game/ui/framework/currency/ACurrencyPanel.h"

namespace UICanvas::Window {

// Least form: the counter of resurrect stones, by its class.
class UIResurrectStoneIndicator : public ACurrencyPanel {
  FIELDS(UIResurrectStoneIndicator, ACurrencyPanel)

 protected:
  void InternalOnButtonClickedHandler(ClickedEventArgs&) override {}
};

}  // namespace UICanvas::Window
