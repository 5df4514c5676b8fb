#pragma once
#include "runtime/object/Component.h"

namespace Logic::Global::GameEvents {
FLAGS(SendedParams, EventProgress = 1, CampainProgress = 2)

// Reports the clicks of the button beside it.
class EventButtonsAnalytic : public Component {
 public:
  bool isManualButtonClick = false;
  std::string btnName = "ButtonName";
  SendedParams params{};
  std::string manualParamName, manualParamValue;  // given both, they are the only parameter
  FIELDS(EventButtonsAnalytic, Component, isManualButtonClick, btnName, params, manualParamName, manualParamValue)

  void OnButtonClick();
  void OnCreated() override;
};
}  // namespace Logic::Global::GameEvents
