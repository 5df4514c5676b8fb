#pragma once
#include "game/ui/framework/currency/ACurrencyPanel.h"

namespace UI::CurrencyPanelsBase {

// While its window is open, only the counters named here show their plus buttons.
class WindowIndicatorsSelector : public Component {
 public:
  INNER_ENUM(IndicatorType, Gold, Jewels, Tickets, Artifacts)
  std::vector<IndicatorType> indicators{IndicatorType::Jewels};
  FIELDS(WindowIndicatorsSelector, Component, indicators)

  std::vector<Ref<ACurrencyPanel>> GetPanelsFromTypes() const;
  static Ref<ACurrencyPanel> GetPanelFromTypes(IndicatorType type);

  void OnCreated() override;
};

}  // namespace UI::CurrencyPanelsBase
