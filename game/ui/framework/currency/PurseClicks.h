#pragma once
#include "game/ui/framework/currency/UICurrencyIndicator.h"

// For one who shows the purse and must not be left: a tap on its counters does not lead to the shop's scene.
inline void StayInScene(const Component& context, ::UI::CurrencyPanelsBase::ACurrencyPanel::ClickedEventArgs& args) {
  auto* click = dynamic_cast<CurrencyPanels::Indicator::CurrencyClickedEventArgs*>(&args);
  if (click && args.Context().Get() == &context) click->PreventRedirection();
}
