#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/buttons/ButtonAnalytic.h"

namespace View::Analytic {
// Reports from where the player went to the shop.
class ButtonAnalytic_ShopButton : public ButtonAnalytic {
 public:
  std::string origin;
  FIELDS(ButtonAnalytic_ShopButton, ButtonAnalytic, origin)

  void ButtonClicked() override { GameMessages::GoToShop(SceneNameOr(origin)); }
};
}  // namespace View::Analytic
