#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/buttons/ButtonAnalytic.h"

namespace View::Analytic {
// Reports which button ended a level.
class ButtonAnalytic_LevelEndGame : public ButtonAnalytic {
 public:
  FIELDS(ButtonAnalytic_LevelEndGame, ButtonAnalytic)

  void ButtonClicked() override { GameMessages::LevelEndClick(Name()); }
};
}  // namespace View::Analytic
