#include "game/ui/framework/currency/UICurrencyIndicator.h"

#include "game/core/events/EventManager.h"
#include "game/data/progress/DataManager.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

void UICurrencyIndicator::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, this, &UICurrencyIndicator::OnAmountChanged);
  OnAmountChanged({});
}

void UICurrencyIndicator::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, this, &UICurrencyIndicator::OnAmountChanged);
}

void UICurrencyIndicator::OnAmountChanged(const Hashtable&) {
  amount->text = std::to_string(Logic::Global::DataManager::instance->GetPlayerMoney());
}

}  // namespace UICanvas::Window
