#pragma once

#include "game/economy/offers/DonatePanelItemControl.h"

// Least form: it has no free gold to give yet.
class DonatePanelPrizeGoldControl : public DonatePanelItemControl {
  FIELDS(DonatePanelPrizeGoldControl, DonatePanelItemControl)

 public:
  bool CanTakeReward() const { return false; }
};
