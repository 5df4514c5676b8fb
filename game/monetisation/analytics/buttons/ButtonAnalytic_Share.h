#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/buttons/ButtonAnalytic.h"

namespace View::Analytic {
// Reports from where the player shared.
class ButtonAnalytic_Share : public ButtonAnalytic {
 public:
  std::string origin;
  FIELDS(ButtonAnalytic_Share, ButtonAnalytic, origin)

  void ButtonClicked() override { GameMessages::SharePressed(SceneNameOr(origin)); }
};
}  // namespace View::Analytic
