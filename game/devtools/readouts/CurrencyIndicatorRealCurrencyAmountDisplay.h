#pragma once
#include "runtime/object/Component.h"

namespace UI::CurrencyPanelsBase::IngameDebug {

// Marks a counter whose true amount a tester watches. It draws nothing.
class CurrencyIndicatorRealCurrencyAmountDisplay : public Component {
  FIELDS(CurrencyIndicatorRealCurrencyAmountDisplay, Component)
};

}  // namespace UI::CurrencyPanelsBase::IngameDebug
