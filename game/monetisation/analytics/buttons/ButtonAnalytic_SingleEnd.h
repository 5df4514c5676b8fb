#pragma once
#include "game/monetisation/analytics/buttons/ButtonAnalytic.h"

namespace View::Analytic {
// A button at the end of an endless run; it reports nothing.
class ButtonAnalytic_SingleEnd : public ButtonAnalytic {
 public:
  FIELDS(ButtonAnalytic_SingleEnd, ButtonAnalytic)
};
}  // namespace View::Analytic
