#pragma once
#include "game/ui/framework/currency/ACurrencyPanel.h"
#include "game/ui/framework/currency/AWindowContext.h"

namespace UI::CurrencyPanelsBase {

// Its window makes way for the currency shop below it when a counter is clicked, so that no second one opens.
class WindowContext_CloseDownToDonatePanel : public AWindowContext {
  FIELDS(WindowContext_CloseDownToDonatePanel, AWindowContext)

 public:
  void OnCreated() override;

 private:
  void OnPanelClicked(ACurrencyPanel::ClickedEventArgs& args);
};

}  // namespace UI::CurrencyPanelsBase
