#include "game/economy/daily/FreeShipsDailyReward_Button.h"

#include "game/economy/daily/FreeShipsDailyRewardManager.h"
#include "runtime/canvas/controls/Button.h"

void Tormalin::FreeShipsDailyReward_Button::OnCreated() {
  Get<Button>()->clicked.Add(&FreeShipsDailyRewardManager::TryOpenWindow);
}
