#pragma once
#include "game/ui/framework/currency/ACurrencyPanel.h"

// Least form: the counter of tickets, by its class.
class UITicketIndicator : public ACurrencyPanel {
  FIELDS(UITicketIndicator, ACurrencyPanel)

 protected:
  void InternalOnButtonClickedHandler(ClickedEventArgs&) override {}
};
