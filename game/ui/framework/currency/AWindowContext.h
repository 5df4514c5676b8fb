#pragma once
#include "runtime/object/Component.h"

namespace UI::CurrencyPanelsBase {

// The base of what answers clicks on the counters for a window.
class AWindowContext : public Component {
  FIELDS(AWindowContext, Component)
};

}  // namespace UI::CurrencyPanelsBase
