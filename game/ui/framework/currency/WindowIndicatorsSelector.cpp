/*
 * Turns the indicator types set on a window into panels when it opens, and gives the earlier
 * selection back when it closes.
 */
#include "game/ui/framework/currency/WindowIndicatorsSelector.h"

#include "game/modes/endless/windows/UITicketIndicator.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/windows/IWindow.h"
#include "game/ui/level/coins/UIResurrectStoneIndicator.h"

namespace UI::CurrencyPanelsBase {

void WindowIndicatorsSelector::OnCreated() {
  IWindow& window = *Get<IWindow>();
  // The panels are looked up at each opening, not on creation, so they are the ones of that
  // moment.
  window.Opening.Add(Ref(this), [this](IWindow&) { CurrencyPanels::SelectIndicator(this, GetPanelsFromTypes()); });
  window.Closed.Add(Ref(this), [this](IWindow&) { CurrencyPanels::RestoreSelection(this); });
}

std::vector<Ref<ACurrencyPanel>> WindowIndicatorsSelector::GetPanelsFromTypes() const {
  std::vector<Ref<ACurrencyPanel>> panels;
  // A counter the scene lacks gives a null, which SelectIndicator tolerates because it only
  // compares.
  std::ranges::transform(indicators, std::back_inserter(panels), GetPanelFromTypes);
  return panels;
}

Ref<ACurrencyPanel> WindowIndicatorsSelector::GetPanelFromTypes(IndicatorType type) {
  switch (type) {
    case IndicatorType::Gold: return CurrencyPanels::Gold();
    case IndicatorType::Jewels: return CurrencyPanels::Jewel();
    case IndicatorType::Tickets: return CurrencyPanels::Tickets();
    case IndicatorType::Artifacts: return CurrencyPanels::Artifacts();
  }
  // Reached only by a value outside the four named ones.
  throw std::logic_error("not implemented: " + ToText(type));
}

}  // namespace UI::CurrencyPanelsBase
