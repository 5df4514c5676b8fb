#include "game/ui/framework/currency/adapters/UIMPCurrencyPanelsHider.h"

namespace UI::CurrencyPanelsBase::Adapters {

void UIMPCurrencyPanelsHider::OnCreated() { canvas = Get<Canvas>(); }
void UIMPCurrencyPanelsHider::OnFrame() { CurrencyPanels::SetIsShown(!canvas->Enabled()); }

}  // namespace UI::CurrencyPanelsBase::Adapters
