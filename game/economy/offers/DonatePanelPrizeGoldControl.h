#pragma once

#include "game/data/records/PurchaseType.h"
#include "game/economy/offers/DonatePanelItemControl.h"
#include "runtime/calendar/DateTime.h"

// Least form: it has no free gold to give yet.
class DonatePanelPrizeGoldControl : public DonatePanelItemControl {
  FIELDS(DonatePanelPrizeGoldControl, DonatePanelItemControl)

 public:
  static inline Event<TimeSpan> OnTimerChanged;
  static inline Event<PurchaseType, bool /*isWeekend*/> Purchased;

  bool CanTakeReward() const { return false; }
};
