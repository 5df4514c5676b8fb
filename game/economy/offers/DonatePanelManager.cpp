/*
 * Passes each request to the first control in the list whose panel type matches, and answers false
 * when there is no manager or no such control. Prices are the exception: they are asked of the
 * jewel control alone.
 */
#include "game/economy/offers/DonatePanelManager.h"

#include "runtime/calendar/Calendar.h"

void DonatePanelManager::OnStart() {
  for (const Ref<DonatePanelItemControl>& item : items) item->InitializeControl(this);
}

bool DonatePanelManager::TryPurchaseItem(DonatePanelType panelType, PurchaseType type, bool isWeekend) {
  Ref<DonatePanelItemControl> control = GetItem(panelType);
  return control && control->TryPurchaseItem(type, isWeekend);
}

bool DonatePanelManager::TryPurchaseItem(DonatePanelType panelType, BankId id, bool isWeekend) {
  Ref<DonatePanelItemControl> control = GetItem(panelType);
  return control && control->TryPurchaseItem(id, isWeekend);
}

Ref<DonatePanelItemControl> DonatePanelManager::GetItem(DonatePanelType panelType) {
  if (!instance) return nullptr;
  for (const Ref<DonatePanelItemControl>& item : instance->items)
    if (item->panelType == panelType) return item;
  return nullptr;
}

bool DonatePanelManager::IsWeekend() {
  Weekday today = Calendar::Now().DayOfWeek();
  return today == Weekday::Saturday || today == Weekday::Sunday;
}

bool DonatePanelManager::TryGetPrice(PurchaseType purchase, float& price) {
  // Zeroed before the lookup, so a caller reads 0 and not its old value when there is no jewel
  // control to ask.
  price = 0;
  Ref<DonatePanelItemControl> jewels = GetItem(DonatePanelType::JewelPropose);
  return jewels && jewels->TryGetPrice(purchase, price);
}
