#pragma once
#include "runtime/object/Component.h"

namespace Tormalin {

// Makes the button on its object bring up the free gold of the day.
class FreeShipsDailyReward_Button : public Component {
  FIELDS(FreeShipsDailyReward_Button, Component)

 public:
  void OnCreated() override;
};

}  // namespace Tormalin
