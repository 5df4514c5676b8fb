#pragma once
#include "game/monetisation/analytics/buttons/ButtonAnalytic.h"

namespace View::Analytic {
// A button of the consent windows; it reports nothing.
class ButtonAnalytic_GDPR : public ButtonAnalytic {
 public:
  std::string GDPRText = "(GDPR) ";
  FIELDS(ButtonAnalytic_GDPR, ButtonAnalytic, GDPRText)
};
}  // namespace View::Analytic
