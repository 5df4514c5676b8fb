#pragma once
#include "runtime/object/Component.h"

namespace UI::CurrencyPanelsBase::Adapters {

// A test drive shows no counters.
class UITestDriveModeCurrencyPanelsHider : public Component {
  FIELDS(UITestDriveModeCurrencyPanelsHider, Component)

 public:
  void OnStart() override;
};

}  // namespace UI::CurrencyPanelsBase::Adapters
