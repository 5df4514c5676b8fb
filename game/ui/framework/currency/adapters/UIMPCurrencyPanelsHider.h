#pragma once
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "runtime/canvas/Canvas.h"

namespace UI::CurrencyPanelsBase::Adapters {

// Hides the counters for as long as its own canvas shows.
class UIMPCurrencyPanelsHider : public Component {
  FIELDS(UIMPCurrencyPanelsHider, Component)

 public:
  void OnCreated() override;
  void OnFrame() override;

 private:
  Ref<Canvas> canvas;
};

}  // namespace UI::CurrencyPanelsBase::Adapters
