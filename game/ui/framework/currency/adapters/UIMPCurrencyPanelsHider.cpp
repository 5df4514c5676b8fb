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

void UIMPCurrencyPanelsHider::OnCreated() { canvas = Get<Canvas>(); }
void UIMPCurrencyPanelsHider::OnFrame() { CurrencyPanels::SetIsShown(!canvas->Enabled()); }

}  // namespace UI::CurrencyPanelsBase::Adapters
