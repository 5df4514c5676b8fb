#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/buttons/ButtonAnalytic.h"

namespace View::Analytic {
// Reports leaving a level from its pause.
class ButtonAnalytic_PauseExit : public ButtonAnalytic {
 public:
  FIELDS(ButtonAnalytic_PauseExit, ButtonAnalytic)

  void ButtonClicked() override { GameMessages::PauseToMainMenu(); }
};
}  // namespace View::Analytic
