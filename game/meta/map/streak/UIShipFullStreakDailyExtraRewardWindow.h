#pragma once
#include "game/meta/map/streak/AGoldPayoutWindow.h"

namespace UI::Windows {

// The extra gold for a streak that the player has kept to its last day.
class UIShipFullStreakDailyExtraRewardWindow : public AGoldPayoutWindow {
 public:
  Ref<Transform> coinsPosition;
  FIELDS(UIShipFullStreakDailyExtraRewardWindow, AGoldPayoutWindow, coinsPosition)

  UIShipFullStreakDailyExtraRewardWindow() { receiveDuration = 0.5f; }

  void Initialize(int amount);
  void CloseWindow() { PayOut(fullStreakExtraReward, coinsPosition, true); }
  void OnCreated() override;

 protected:
  void InternalBack() override;

 private:
  int fullStreakExtraReward = 0;
};

}  // namespace UI::Windows
