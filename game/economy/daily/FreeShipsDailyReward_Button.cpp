#include "game/economy/daily/FreeShipsDailyRewardManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Component.h"

namespace Tormalin {

// Makes the button on its object bring up the free gold of the day.
class FreeShipsDailyReward_Button : public Component {
  FIELDS(FreeShipsDailyReward_Button, Component)

 public:
  void OnCreated() override;
};

}  // namespace Tormalin

void Tormalin::FreeShipsDailyReward_Button::OnCreated() {
  Get<Button>()->clicked.Add(&FreeShipsDailyRewardManager::TryOpenWindow);
}
