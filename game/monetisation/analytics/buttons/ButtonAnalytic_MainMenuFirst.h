#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/buttons/ButtonAnalytic.h"

namespace View::Analytic {
// Reports a button of the main menu.
class ButtonAnalytic_MainMenuFirst : public ButtonAnalytic {
 public:
  FIELDS(ButtonAnalytic_MainMenuFirst, ButtonAnalytic)

  void ButtonClicked() override { GameMessages::MenuFirstClick(Name()); }
};
}  // namespace View::Analytic
