#pragma once
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/buttons/ButtonAnalytic.h"

namespace View::Analytic {
// Reports the first three clicks on the map's buttons in a run.
class ButtonAnalytic_MapClick : public ButtonAnalytic {
 public:
  static inline int allowedCount = 3;
  FIELDS(ButtonAnalytic_MapClick, ButtonAnalytic)

  void ButtonClicked() override {
    if (allowedCount <= 0) return;
    allowedCount--;
    GameMessages::OnMapWindCameraClick();
  }
};
}  // namespace View::Analytic
